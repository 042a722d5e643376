export const texts: Record<string, string> = {
  'language.label': 'Язык',
  'language.changed': 'Язык интерфейса: русский',
  'collection.legends': 'Легенды',
  'ユーリ': 'Юри',
  'トマス': 'Томас',
};
