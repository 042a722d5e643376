export const texts: Record<string, string> = {
  '{visitor}が「{sword}」の購入を希望している': '{visitor}想购买“{sword}”',
  '{customers}人が扉を押した': '{customers}人推门而入',
};
