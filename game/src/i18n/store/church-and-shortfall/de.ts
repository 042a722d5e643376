export const texts: Record<string, string> = {
  '教会の浄化': 'Läuterung durch die Kirche',
  '呪いの追加浸食': 'Verderbnis durch den Fluch',
  '打ち直しで呪いの追加浸食を清める': 'Beim Umschmieden weicht die Verderbnis, die ein Fluch hinzufügt',
  '呪いの追加浸食をさらに清める': 'Noch mehr Fluchverderbnis weicht',
  '友好になると、打ち直しで呪いの追加浸食を清める': 'Ab „Befreundet“ läutert das Umschmieden die Verderbnis eines Fluchs',
  '盟友になると、呪いの追加浸食をさらに清める': 'Ab „Verbündet“ weicht noch mehr Fluchverderbnis',
  '品質は1〜100、個数は1以上の整数で指定する。': 'Qualität: ganze Zahl von 1 bis 100. Menge: ganze Zahl ab 1.',
  '支払って受け取る': 'Zahlen und annehmen',
  '約束より少ない報酬で受け取った（信頼が下がった）': 'Weniger als versprochen gezahlt (Vertrauen gesunken)',
  '教会の手で清められた（呪いの追加浸食 {before} → {after}）': 'Von der Kirche geläutert (Fluchverderbnis {before} → {after})',
  'この額で譲ってくれる見込み {chance}%': 'Aussicht auf Annahme: {chance}%',
  '成功しても失敗しても信頼 −{loss}（最低0）。': 'Vertrauen −{loss}, ob es gelingt oder nicht (mindestens 0).',
};
