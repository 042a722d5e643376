export const texts: Record<string, string> = {
  '余剰素材の売却': 'Überschüssige Materialien verkaufen',
  '素材と品質': 'Material und Qualität',
  '売る個数': 'Verkaufsmenge',
  '売る個数を1個減らす': 'Verkaufsmenge um eins senken',
  '売る個数を1個増やす': 'Verkaufsmenge um eins erhöhen',
  '今回の入金': 'Jetziger Geldeingang',
  '売却後の同品質在庫': 'Restbestand dieser Qualität',
  '{material}の品質{quality}を売る': '{material} mit Qualität {quality} verkaufen',
  '{material}（品質{quality}）を{quantity}個売却し、{price}Gを受け取った。': '{material} ×{quantity} (Qualität {quality}) für {price} G verkauft.',
  '{name}へ{material}（品質{quality}）を{quantity}個売り、{price}Gを受け取った。': '{material} ×{quantity} (Qualität {quality}) für {price} G an {name} verkauft.',
  '素材売却の入金（{n}件）': 'Eingänge aus Materialverkäufen ({n})',
};
