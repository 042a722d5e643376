export const texts: Record<string, string> = {
  'ルミエル': '루미엘',
  'ニナ': '니나',
  'ミア': '미아',
  'フィロ': '필로',
};
