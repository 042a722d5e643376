export const texts: Record<string, string> = {
  '受け継ぐ仕事、遺された頁': 'Übernommene Arbeit, bewahrte Geschichten',
  '「あなた自身の話を聞かせてほしい」': '„Erzähl mir von dir selbst.“',
  '先代の頁を開く': 'Die Seiten der Vorgänger öffnen',
  '{name}から受け継いだもの': 'Was {name} hinterlassen hat',
  '第{generation}代': '{generation}. Generation',
};
