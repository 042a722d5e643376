export const texts: Record<string, string> = {
  'ルミエル': 'Люмиэль',
  'ニナ': 'Нина',
  'ミア': 'Мия',
  'フィロ': 'Фило',
};
