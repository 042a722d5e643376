export const texts: Record<string, string> = {
  '【伝説級】': '【전설급】',
  '【希少】': '【희귀】',
};
