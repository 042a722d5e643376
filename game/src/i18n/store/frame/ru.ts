export const texts: Record<string, string> = {
  'language.ru': 'Русский',
  'collection.legends': 'Легенды',
};
