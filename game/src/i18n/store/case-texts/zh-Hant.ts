export const texts: Record<string, string> = {
  '栞を挟む': '夾入書籤',
  '栞を抜く': '取出書籤',
};
