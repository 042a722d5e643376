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

/** One word for one thing: longer phrases come before the words they hold. */
const GERMAN_TERM_FIXES: readonly (readonly [string, string])[] = [
  ['「', '„'],
  ['」', '“'],
  ['『', '‚'],
  ['』', '‘'],
  ['Magic Sword', 'Magieschwert'],
  ['magic sword', 'Magieschwert'],
  ['Zauberschwert', 'Magieschwert'],
  ['Magie Schwert', 'Magieschwert'],
  ['Character Chronicle', 'Figurenchronik'],
  ['Character Chapter', 'Figurenkapitel'],
  ['Greatswords', 'Großschwerter'],
  ['Greatsword', 'Großschwert'],
  ['Scout Party', 'Spähertrupp'],
  ['Magic Schwert', 'Magieschwert'],
  ['Mercenary Company', 'Söldnertruppe'],
  ['Shadow Consortium', 'Schattenkonsortium'],
  ['Shadow Company', 'Schattengesellschaft'],
  ['Skyborne Company', 'Himmelskompanie'],
  ['Vanguard Company', 'Vorhutkompanie'],
  ['Dust-Road Caravan', 'Staubstraßen-Karawane'],
  ['Dragon Materials', 'Drachenmaterialien'],
  ['Dragon Knight', 'Drachenritter'],
  ['Dragon Order', 'Drachenorden'],
  ['Frontier Watch', 'Grenzwacht'],
  ['Sworn Ally', 'Verbündet'],
  ['White-Lily Saint', 'Heilige der weißen Lilie'],
  ['Weißlilie Saint', 'Heilige der weißen Lilie'],
  ['Dawn Princess', 'Prinzessin der Morgenröte'],
  ['Dawn Rookie', 'Neuling der Morgenröte'],
  ['Shield of Dawn', 'Schild der Morgenröte'],
  ['Chip im Edge', 'Scharte'],
  ['Kapitel der Charaktere', 'Figurenkapitel'],
  ['Titel Kapitel', 'Figurenkapitel'],
  ['auf dem Display', 'in der Auslage'],
  ['Display', 'Auslage'],
  ['Storefront', 'Ladenfront'],
  ['Ledger', 'Kontobuch'],
  ['Vault', 'Gewölbe'],
  ['Caravan', 'Karawane'],
  ['Trader', 'Händler'],
  ['Sorry', 'Verzeihung'],
  ['Scouts', 'Späher'],
  ['Scout', 'Späher'],
  ['Archers', 'Bogenschützen'],
  ['Archer', 'Bogenschütze'],
  ['Abyss', 'Abgrund'],
  ['Dawn', 'Morgenröte'],
  ['Saint', 'Heilige'],
  ['Appraisal Eye', 'Kennerblick'],
  ['Sword Codex', 'Magieschwert-Kodex'],
  ['Schwert-Codex', 'Magieschwert-Kodex'],
  ['Material Codex', 'Materialkodex'],
  ['Merchant Guild', 'Händlergilde'],
  ["Merchants' Guild", 'Händlergilde'],
  ['Adventurers Guild', 'Abenteurergilde'],
  ['Adventurer Guild', 'Abenteurergilde'],
  ['Material Requests', 'Materialaufträge'],
  ['Skill Tree', 'Fertigkeitsbaum'],
  ['Save Slots', 'Speicherplätze'],
  ['Save-Daten', 'Speicherdaten'],
  ['Smithing', 'Schmiedekunst'],
  ['Smithy', 'Schmiede'],
  ['Smiths', 'Schmieds'],
  ['Smith', 'Schmied'],
  ['Workshops', 'Werkstätten'],
  ['Workshop', 'Werkstatt'],
  ['Quests', 'Aufträge'],
  ['Quest', 'Auftrag'],
  ['Mastery', 'Meisterschaft'],
  ['Adventurer', 'Abenteurer'],
  ['Forge', 'Schmiede'],
  ['Shops', 'Läden'],
  ['Shop', 'Laden'],
  [' (Deutsche Übersetzung)', ''],
  [' (Deutsche Ausgabe)', ''],
  [' Übersetzungen', ''],
  [' Ubersetzungen', ''],
  [' Übersetzung', ''],
];

/** The names of slots are no words and stay as they are. */
export function polishGerman(text: string): string {
  return text
    .split(/(\{\w+)/)
    .map((part) => (part.startsWith('{') ? part : fixTerms(part)))
    .join('');
}

function fixTerms(text: string): string {
  return GERMAN_TERM_FIXES.reduce((fixed, [from, to]) => fixed.replaceAll(from, to), text);
}
