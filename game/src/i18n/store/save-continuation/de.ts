export const texts: Record<string, string> = {
  '体験版の続きから': 'Demo fortsetzen',
  '自動セーブ': 'Automatischer Spielstand',
  '記録を再確認': 'Spielstände erneut suchen',
  '次の営業': 'Nächste Öffnung',
  'この保存先で再開': 'Hier speichern und fortsetzen',
  '保存先を上書きして再開': 'Speicherplatz überschreiben und fortsetzen',
};
