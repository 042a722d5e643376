export const texts: Record<string, string> = {
  'アンコモン': 'Необычный',
};
