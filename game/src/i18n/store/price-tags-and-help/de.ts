export const texts: Record<string, string> = {
  'いまは売り物。値札 {price} で購入相談を受ける。': 'Derzeit verkäuflich. Kunden können sie für {price} anfragen.',
  'この値は客の見立てより高い。売れれば信頼 {delta}、断られても信頼が下がる。': 'Dieser Preis liegt über dem, was der Kunde erwartet. Vertrauen {delta}, falls er kauft – und es sinkt auch, wenn er ablehnt.',
  'ほか {n} 件': 'noch {n}',
  '製作枠の空き {n}': 'Freie Schmiedeplätze {n}',
};
