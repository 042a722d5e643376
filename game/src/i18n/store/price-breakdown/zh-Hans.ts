export const texts: Record<string, string> = {
  '読み合わせの詳細': '契合详情',
  'スキルの効果': '技能效果',
  '値付けの内訳': '定价明细',
  'もっと向き合えば分かる': '多些交谈便会了解',
  'およそ {span}': '约{span}',
  '半月ごとに +{value}': '每半月 +{value}',
};
