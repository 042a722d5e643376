export const texts: Record<string, string> = {
  '遺跡の石像兵': '遺蹟石像兵',
};
