export const texts: Record<string, string> = {
  '読み合わせの詳細': 'Compatibility details',
  'スキルの効果': 'Skill effects',
  '値付けの内訳': 'Price breakdown',
  'もっと向き合えば分かる': 'Get to know them better to find out',
  'およそ {span}': 'About {span}',
  '半月ごとに +{value}': '+{value} per half-month',
};
