export const texts: Record<string, string> = {
  '記録あり': '已有紀錄',
};
