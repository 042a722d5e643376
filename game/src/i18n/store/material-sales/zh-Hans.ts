export const texts: Record<string, string> = {
  '余剰素材の売却': '出售多余素材',
  '素材と品質': '素材与品质',
  '売る個数': '出售数量',
  '売る個数を1個減らす': '出售数量减少1个',
  '売る個数を1個増やす': '出售数量增加1个',
  '今回の入金': '本次入账',
  '売却後の同品質在庫': '售后同品质库存',
  '{material}の品質{quality}を売る': '出售品质{quality}的{material}',
  '{material}（品質{quality}）を{quantity}個売却し、{price}Gを受け取った。': '出售{quantity}个{material}（品质{quality}），收到{price} G。',
  '{name}へ{material}（品質{quality}）を{quantity}個売り、{price}Gを受け取った。': '向{name}出售{quantity}个{material}（品质{quality}），收到{price} G。',
  '素材売却の入金（{n}件）': '素材出售入账（{n}笔）',
};
