export const texts: Record<string, string> = {
  '二周目': '2회차',
};
