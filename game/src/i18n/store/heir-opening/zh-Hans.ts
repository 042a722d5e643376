export const texts: Record<string, string> = {
  '受け継ぐ仕事、遺された頁': '承下的工作，留下的篇页',
  '「あなた自身の話を聞かせてほしい」': '“我想听听你自己的故事。”',
  '先代の頁を開く': '翻开前人的篇页',
  '{name}から受け継いだもの': '从{name}手中接过的事物',
  '第{generation}代': '第{generation}代',
};
