export const texts: Record<string, string> = {
  // Rarities
  '並': '普通',
  'アンコモン': '优秀',
  '希少': '稀有',
  '極': '史诗',
  '伝説': '传说',
  '呪': '诅咒',
};
