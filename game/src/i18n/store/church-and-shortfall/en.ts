export const texts: Record<string, string> = {
  '教会の浄化': 'Church purification',
  '呪いの追加浸食': 'Erosion added by a curse',
  '打ち直しで呪いの追加浸食を清める': 'Reforging removes erosion added by a curse',
  '呪いの追加浸食をさらに清める': 'Removes more erosion added by a curse',
  '友好になると、打ち直しで呪いの追加浸食を清める': 'At friendly standing, reforging removes erosion added by a curse',
  '盟友になると、呪いの追加浸食をさらに清める': 'As allies, more erosion added by a curse is removed',
  '品質は1〜100、個数は1以上の整数で指定する。': 'Quality must be an integer from 1 to 100; quantity must be a positive integer.',
  '支払って受け取る': 'Pay and accept',
  '約束より少ない報酬で受け取った（信頼が下がった）': 'Accepted for less than the agreed reward (trust fell)',
  '教会の手で清められた（呪いの追加浸食 {before} → {after}）': 'Purified by the church (erosion added by a curse {before} → {after})',
  'この額で譲ってくれる見込み {chance}%': 'Chance of accepting this offer: {chance}%',
  '成功しても失敗しても信頼 −{loss}（最低0）。': 'Trust −{loss} whether accepted or refused (minimum 0).',
};
