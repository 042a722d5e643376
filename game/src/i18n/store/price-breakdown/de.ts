export const texts: Record<string, string> = {
  '読み合わせの詳細': 'Eignung im Detail',
  'スキルの効果': 'Fähigkeitseffekte',
  '値付けの内訳': 'Preisaufschlüsselung',
  'もっと向き合えば分かる': 'Lerne diese Person besser kennen',
  'およそ {span}': 'Etwa {span}',
  '半月ごとに +{value}': '+{value} je Halbmonat',
};
