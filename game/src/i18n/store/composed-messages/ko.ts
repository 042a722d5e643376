export const texts: Record<string, string> = {
  'Common': '일반',
  'Uncommon': '고급',
  'Rare': '희귀',
  'Epic': '극',
  'Legendary': '전설',
  'Cursed': '저주',
};
