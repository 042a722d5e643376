export const texts: Record<string, string> = {
  'language.label': 'Sprache',
  'language.changed': 'Anzeigesprache auf Deutsch umgestellt',
  'collection.legends': 'Legenden',
};
