export const texts: Record<string, string> = {
  '記録なし': 'Нет записи',
};
