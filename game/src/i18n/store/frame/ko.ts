export const texts: Record<string, string> = {
  'language.label': '언어',
  'language.changed': '표시 언어를 한국어로 바꿨어요',
  'collection.legends': '전설',
  'ユーリ': '유리',
  'トマス': '토마스',
};
