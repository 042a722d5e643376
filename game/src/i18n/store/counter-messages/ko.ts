export const texts: Record<string, string> = {
  ' — 同等': ' — 동일',
};
