export const texts: Record<string, string> = {
  'language.ko': '한국어',
  'collection.legends': '전설',
};
