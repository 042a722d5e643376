export const texts: Record<string, string> = {
  'ガレオン': '갈레온',
  'ジン': '진',
  'オーウェン': '오언',
  'セラ': '세라',
};
