export const texts: Record<string, string> = {
  '記録なし': '기록 없음',
};
