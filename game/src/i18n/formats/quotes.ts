import type { Locale } from '../locale.ts';

interface NestedQuote {
  close: string;
  inner: readonly [open: string, close: string];
}

type NestedQuotes = Readonly<Record<string, NestedQuote>>;

const CORNERS: NestedQuotes = { '「': { close: '」', inner: ['『', '』'] } };
const CURLY: NestedQuotes = { '“': { close: '”', inner: ['‘', '’'] } };

const NESTED_QUOTES: Readonly<Record<Locale, NestedQuotes>> = {
  ja: CORNERS,
  'zh-Hant': CORNERS,
  'zh-Hans': CURLY,
  en: CURLY,
  ko: CURLY,
  ru: { '«': { close: '»', inner: ['„', '“'] } },
  de: { '„': { close: '“', inner: ['‚', '‘'] }, '»': { close: '«', inner: ['›', '‹'] } },
};

/**
 * Writes a quotation inside a quotation with the inner marks. The children of one element are read as one
 * text, so a quotation may open in one and close in a later one.
 */
export function nestQuotes<T>(children: readonly T[], locale: Locale): T[] {
  const quotes = NESTED_QUOTES[locale];
  const open: NestedQuote[] = [];
  return children.map((child) => {
    if (typeof child !== 'string' || !/[「」«»„“”]/.test(child)) return child;
    let text = '';
    for (const mark of child) {
      const [outermost] = open;
      const innermost = open.at(-1);
      if (mark === innermost?.close) {
        open.pop();
        text += open.length === 0 ? mark : outermost!.inner[1];
      } else if (quotes[mark]) {
        text += outermost ? outermost.inner[0] : mark;
        open.push(quotes[mark]);
      } else {
        text += mark;
      }
    }
    return text as T;
  });
}
