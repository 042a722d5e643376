export const texts: Record<string, string> = {
  'language.changed': '顯示語言已切換為繁體中文',
};
