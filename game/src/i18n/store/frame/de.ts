export const texts: Record<string, string> = {
  'language.label': 'Sprache',
  'language.changed': 'Anzeigesprache auf Deutsch umgestellt',
  '携行せず保管': 'Aufbewahrt',
  'collection.legends': 'Legenden',
};
