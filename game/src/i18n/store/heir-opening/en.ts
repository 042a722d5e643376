export const texts: Record<string, string> = {
  '受け継ぐ仕事、遺された頁': 'Work inherited, lives remembered',
  '「あなた自身の話を聞かせてほしい」': '“Tell me about yourself.”',
  '先代の頁を開く': 'Open the predecessors’ pages',
  '{name}から受け継いだもの': 'What {name} left behind',
  '第{generation}代': 'Generation {generation}',
};
