export const texts: Record<string, string> = {
  '「承知した。その返事を、そのまま伝えよう」': '„Ich verstehe. Ich gebe die Antwort weiter, wie sie ist.“',
  '「ありがとうございます。無理して持つところでした」': '„Danke. Sonst hätte ich mich gezwungen, es weiter zu tragen.“',
  '「分かりました。聞いたとおりに、伝えます」': '„Verstehe. Ich sage es genau so weiter.“',
  '難しい': 'Kaum Aussicht',
  '（傍章・期限なし）': ' (Nebenkapitel · ohne Frist)',
};
