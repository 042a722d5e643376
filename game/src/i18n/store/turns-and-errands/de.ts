export const texts: Record<string, string> = {
  '{visitor}が「{sword}」の購入を希望している': '{visitor} möchte „{sword}“ kaufen',
  '{customers}人が扉を押した': '{customers} {customers|Besucher trat ein|Besucher traten ein}',
};
