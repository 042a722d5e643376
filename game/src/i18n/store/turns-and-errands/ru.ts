export const texts: Record<string, string> = {
  '{visitor}が「{sword}」の購入を希望している': '{visitor} хочет купить «{sword}»',
  '{customers}人が扉を押した': 'Посетителей в лавке: {customers}',
};
