export const texts: Record<string, string> = {
  '止めた者': '멈춘 사람',
  '点呼': '점호',
};
