export const texts: Record<string, string> = {
  ' — 同等': ' — 동일',
  'アンコモン': '고급',
};
