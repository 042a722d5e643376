export const texts: Record<string, string> = {
  '止めた者': '出手的人',
  '点呼': '点名',
};
