export const texts: Record<string, string> = {
  '教会の浄化': 'Läuterung durch die Kirche',
  '呪いの追加浸食': 'Zusätzliche Verderbnis durch einen Fluch',
  '打ち直しで呪いの追加浸食を清める': 'Beim Neuschmieden wird zusätzliche Verderbnis durch einen Fluch entfernt',
  '呪いの追加浸食をさらに清める': 'Entfernt mehr zusätzliche Verderbnis durch einen Fluch',
  '友好になると、打ち直しで呪いの追加浸食を清める': 'Bei Freundschaft entfernt Neuschmieden die Fluch-Verderbnis',
  '盟友になると、呪いの追加浸食をさらに清める': 'Als Verbündete wird mehr zusätzliche Verderbnis durch einen Fluch entfernt',
  '品質は1〜100、個数は1以上の整数で指定する。': 'Qualität muss eine ganze Zahl von 1 bis 100 sein; die Menge muss eine positive ganze Zahl sein.',
  '支払って受け取る': 'Bezahlen und annehmen',
  '約束より少ない報酬で受け取った（信頼が下がった）': 'Für weniger als den vereinbarten Lohn erhalten (Vertrauen gesunken)',
  '教会の手で清められた（呪いの追加浸食 {before} → {after}）': 'Durch die Kirche geläutert (zusätzliche Verderbnis durch einen Fluch {before} → {after})',
  'この額で譲ってくれる見込み {chance}%': 'Annahmechance für dieses Angebot: {chance}%',
  '成功しても失敗しても信頼 −{loss}（最低0）。': 'Vertrauen −{loss}, ob angenommen oder abgelehnt (mindestens 0).',
};
