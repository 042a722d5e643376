import { writeMarks } from './formats/marks.ts';
import { nestQuotes } from './formats/quotes.ts';
import { getLocale } from './locale.ts';
import { translateText } from './translate.ts';

const TRANSLATED_PROPS = [
  'title',
  'subtitle',
  'label',
  'placeholder',
  'alt',
  'aria-label',
  'description',
] as const;

/** Every element that the page creates passes its properties through here, so no component can forget a text. */
export function translateProps(props: object | null | undefined): Record<string, unknown> {
  const translated: Record<string, unknown> = { ...props };
  for (const name of TRANSLATED_PROPS) {
    const value = translated[name];
    if (typeof value === 'string') translated[name] = showText(value);
  }
  if ('children' in translated) translated.children = translateChildren(translated.children);
  return translated;
}

function translateChildren(child: unknown): unknown {
  if (typeof child === 'string') return setEpithetApart(showText(child), child);
  // A quotation may open in one text and close in a later one.
  if (Array.isArray(child)) return nestQuotes(child.map(translateChildren), getLocale());
  return child;
}

function showText(source: string): string {
  return writeMarks(translateText(source), getLocale());
}

/** An epithet stands beside a name that comes in a text of its own. In Japanese and Chinese its marks are enough. */
function setEpithetApart(shown: string, source: string): string {
  if (!['en', 'de', 'ru'].includes(getLocale())) return shown;
  const apart = source.startsWith('《') ? ` ${shown}` : shown;
  return source.endsWith('》') ? `${apart} ` : apart;
}
