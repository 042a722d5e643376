export const texts: Record<string, string> = {
  '魔石': '마석',
};
