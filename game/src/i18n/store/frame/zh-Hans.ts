export const texts: Record<string, string> = {
  'language.label': '语言',
  'language.changed': '显示语言已切换为简体中文',
  'collection.legends': '传说',
};
