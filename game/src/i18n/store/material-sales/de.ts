export const texts: Record<string, string> = {
  '余剰素材の売却': 'Überzähliges Material verkaufen',
  '素材と品質': 'Material und Qualität',
  '売る個数': 'Menge',
  '売る個数を1個減らす': 'Ein Stück weniger verkaufen',
  '売る個数を1個増やす': 'Ein Stück mehr verkaufen',
  '今回の入金': 'Du erhältst',
  '売却後の同品質在庫': 'Danach noch in dieser Qualität',
  '{material}の品質{quality}を売る': '{material} verkaufen (Qualität {quality})',
  '{material}（品質{quality}）を{quantity}個売却し、{price}Gを受け取った。': '{material} ×{quantity} (Qualität {quality}) für {price} G verkauft.',
  '{name}へ{material}（品質{quality}）を{quantity}個売り、{price}Gを受け取った。': '{material} ×{quantity} (Qualität {quality}) für {price} G an {name} verkauft.',
  '素材売却の入金（{n}件）': 'Einnahmen aus Material ({n})',
};
