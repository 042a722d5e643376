export const texts: Record<string, string> = {
  'ガレオン': 'Галеон',
  'ジン': 'Джин',
  'オーウェン': 'Оуэн',
  'セラ': 'Сера',
};
