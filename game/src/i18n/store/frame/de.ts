export const texts: Record<string, string> = {
  '携行せず保管': 'Aufbewahrt',
  'collection.legends': 'Legenden',
};
