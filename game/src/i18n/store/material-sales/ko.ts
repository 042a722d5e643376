export const texts: Record<string, string> = {
  '余剰素材の売却': '남는 재료 팔기',
  '素材と品質': '재료와 품질',
  '売る個数': '팔 개수',
  '売る個数を1個減らす': '팔 개수 1개 줄이기',
  '売る個数を1個増やす': '팔 개수 1개 늘리기',
  '今回の入金': '이번 입금',
  '売却後の同品質在庫': '판매 뒤 같은 품질 재고',
  '{material}の品質{quality}を売る': '품질 {quality} {material} 팔기',
  '{material}（品質{quality}）を{quantity}個売却し、{price}Gを受け取った。': '{material} (품질 {quality}) {quantity}개를 팔아 {price} G를 받았어요.',
  '{name}へ{material}（品質{quality}）を{quantity}個売り、{price}Gを受け取った。': '{name}에게 {material} (품질 {quality}) {quantity}개를 팔아 {price} G를 받았어요.',
  '素材売却の入金（{n}件）': '재료 판매 입금 ({n}건)',
};
