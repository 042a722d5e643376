export const texts: Record<string, string> = {
  'スロットに残していない続きがある': 'Dein letzter Spielstand liegt in keinem Slot',
  '続きを手放して始める': 'Aufgeben und beginnen',
  '「続きから」で戻れる工房（{date}）は、どのスロットにも保存していない。ほかの記録で始めると、その続きは消える。': 'Die Werkstatt, zu der „Fortsetzen“ zurückführt ({date}), ist in keinem Slot gespeichert. Ein anderes Spiel überschreibt sie.',
  'セーブデータを削除できなかった': 'Der Spielstand konnte nicht gelöscht werden',
};
