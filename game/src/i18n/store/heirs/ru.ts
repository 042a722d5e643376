export const texts: Record<string, string> = {
  '止めた者': 'Тот, кто остановил',
  '点呼': 'Перекличка',
};
