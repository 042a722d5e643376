export const texts: Record<string, string> = {
  '鉄の剣': '铁剑',
};
