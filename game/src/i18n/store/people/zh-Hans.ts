export const texts: Record<string, string> = {
  'ユーリ': '尤里',
};
