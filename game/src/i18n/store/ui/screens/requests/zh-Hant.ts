export const texts: Record<string, string> = {
  '『{sword}』（伝説級・品質{quality}以上）／報酬 {reward}G ・ 期限まで {span}': '『{sword}』（傳說級·品質{quality}以上）／報酬 {reward}G · 距期限 {span}',
};
