/** Japanese texts are shown as they are written, except these. */
export const texts: Record<string, string> = {
  // Badges that need another word than the thing itself in other languages.
  '英雄（札）': '英雄',
};
