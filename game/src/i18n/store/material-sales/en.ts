export const texts: Record<string, string> = {
  '余剰素材の売却': 'Surplus material sales',
  '素材と品質': 'Material and quality',
  '売る個数': 'Quantity to sell',
  '売る個数を1個減らす': 'Sell one fewer',
  '売る個数を1個増やす': 'Sell one more',
  '今回の入金': 'Money received now',
  '売却後の同品質在庫': 'This quality left after sale',
  '{material}の品質{quality}を売る': 'Sell {material} of quality {quality}',
  '{material}（品質{quality}）を{quantity}個売却し、{price}Gを受け取った。': 'Sold {quantity} {material} (quality {quality}) and received {price} G.',
  '{name}へ{material}（品質{quality}）を{quantity}個売り、{price}Gを受け取った。': 'Sold {quantity} {material} (quality {quality}) to {name} and received {price} G.',
  '素材売却の入金（{n}件）': 'Material sale receipts ({n})',
};
