export const texts: Record<string, string> = {
  '余剰素材の売却': 'Продажа лишних материалов',
  '素材と品質': 'Материал и качество',
  '売る個数': 'Сколько продать',
  '売る個数を1個減らす': 'На 1 меньше',
  '売る個数を1個増やす': 'На 1 больше',
  '今回の入金': 'Вы получите',
  '売却後の同品質在庫': 'Останется этого качества',
  '{material}の品質{quality}を売る': 'Продать: {material}, качество {quality}',
  '{material}（品質{quality}）を{quantity}個売却し、{price}Gを受け取った。': 'Продано: {material} (качество {quality}) ×{quantity}. Получено {price} G.',
  '{name}へ{material}（品質{quality}）を{quantity}個売り、{price}Gを受け取った。': 'Продано: {material} (качество {quality}) ×{quantity}. Покупатель: {name}. Получено {price} G.',
  '素材売却の入金（{n}件）': 'Выручка за материалы (продаж: {n})',
};
