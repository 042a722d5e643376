/** Japanese texts are shown as they are written, except these. */
export const texts: Record<string, string> = {
  'language.label': '言語',
  // Badges that need another word than the thing itself in other languages.
  '極域（札）': '極域',
  '英雄（札）': '英雄',
  'collection.legends': '伝説',
};
