export const texts: Record<string, string> = {
  '止めた者': 'The One Who Stopped It',
  '点呼': 'Roll Call',
};
