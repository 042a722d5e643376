export const texts: Record<string, string> = {
  '体験版の続きから': 'Continue from the demo',
  '自動セーブ': 'Autosave',
  '記録を再確認': 'Check for saves again',
  '次の営業': 'Next opening',
  'この保存先で再開': 'Save here and resume',
  '保存先を上書きして再開': 'Overwrite this slot and resume',
};
