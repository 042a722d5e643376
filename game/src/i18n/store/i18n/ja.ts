/** Japanese texts are shown as they are written, except these. */
export const texts: Record<string, string> = {
  'language.label': '言語',
};
