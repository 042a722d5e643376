export const texts: Record<string, string> = {
  '前の記録': '上一筆記錄',
  '次の記録': '下一筆記錄',
};
