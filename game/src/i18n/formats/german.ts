/** The form that a length of time takes after "in", "vor", "seit" and "nach". */
export function germanDative(span: string): string {
  if (span === 'einen halben Monat') return 'einem halben Monat';
  if (!/^(\d+ Jahre?( \d+ Monate?)?|\d+½? Monate?)$/.test(span)) return span;
  return span.replace(/\b(Jahre|Monate)\b/g, '$1n');
}

const JOINED_ARTICLES = { 'bei dem': 'beim', 'Bei dem': 'Beim', 'von dem': 'vom', 'Von dem': 'Vom' };

/** Where a name such as "dem Ritterorden" was inserted, its article melts into the preposition: "beim Ritterorden". */
export function joinArticle(text: string, dative: string): string {
  if (!dative.startsWith('dem ')) return text;
  const name = dative.slice('dem '.length);
  return Object.entries(JOINED_ARTICLES).reduce(
    (joined, [apart, together]) => joined.replaceAll(`${apart} ${name}`, `${together} ${name}`),
    text,
  );
}

/** A kind of sword is no name: „die Sache mit ‚Dolch‘“ becomes „die Sache mit dem Dolch“. */
export function fitGermanSlot(text: string, slot: string, value: string): string {
  if (!/^(?:Einhandschwert|Zweihandschwert|Großschwert|Dolch)$/.test(value)) return text;
  return text.replace(`mit ‚${slot}‘`, `mit dem ${slot}`);
}
