export const texts: Record<string, string> = {
  '現在の提示額': '當前報價',
};
