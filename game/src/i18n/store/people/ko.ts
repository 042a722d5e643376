export const texts: Record<string, string> = {
  'ユーリ': '유리',
};
