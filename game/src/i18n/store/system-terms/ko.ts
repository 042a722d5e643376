export const texts: Record<string, string> = {
  '並': '일반',
  '希少': '희귀',
  '極': '영웅',
  '伝説': '전설',
  '呪': '저주',
  '伝説級': '전설급',
};
