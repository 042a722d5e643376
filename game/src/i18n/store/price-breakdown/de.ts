export const texts: Record<string, string> = {
  '読み合わせの詳細': 'Passung im Einzelnen',
  'スキルの効果': 'Wirkung der Fertigkeiten',
  '値付けの内訳': 'Wie der Preis entsteht',
  'もっと向き合えば分かる': 'Besser kennenlernen',
  'およそ {span}': 'Etwa {span}',
  '半月ごとに +{value}': '+{value} im Träger je Halbmonat',
};
