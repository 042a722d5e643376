export const texts: Record<string, string> = {
  '岩喰い蜥蜴': '噬巖蜥蜴',
  '遺跡の石像兵': '遺蹟石像兵',
  '稜線の岩巨人': '山脊巖巨人',
};
