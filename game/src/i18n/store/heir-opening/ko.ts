export const texts: Record<string, string> = {
  '受け継ぐ仕事、遺された頁': '물려받은 일, 남겨진 쪽',
  '「あなた自身の話を聞かせてほしい」': '“자네 이야기를 들려주게.”',
  '先代の頁を開く': '선대의 기록 펼치기',
  '{name}から受け継いだもの': '{name}에게서 물려받은 것',
  '第{generation}代': '제{generation}대',
};
