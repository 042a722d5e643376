export const texts: Record<string, string> = {
  // What happened in a skipped half-month
  '{visitor}が「{sword}」の購入を希望している': '{visitor} wants to buy “{sword}”',
  '炉から剣が上がった': 'A blade left the forge',
  '{customers}人が扉を押した': '{customers} {customers|visitor|visitors} pushed open the door',
  '頼んでいた荷が届いた': 'An ordered shipment arrived',
  '発った者が戻った': 'Someone you sent out returned',
  '剣を託した相手に動きがあった': 'There was news of someone who carries your blade',
  '誰も訪れなかった': 'No one came',

  // Errands
  'その冒険者は見当たらない': 'That adventurer is nowhere to be found.',
  '提示額では譲れないと断られた。素材は持ち帰られ、信頼が下がった。': 'Your price was refused. The materials were taken away, and trust fell.',
  '約束より少ない報酬で受け取った（信頼が下がった）。{growth}': 'Paid less than promised (trust fell). {growth}',
  '約束どおり支払った（信頼が育った）。{growth}': 'Paid as promised (trust increased). {growth}',
  '追加支度には研鑽の「遠征の備え」が必要。': 'Extra provisions require “Expedition outfitting” under Mastery.',
  '{name}「{wish}を探している。打てたら報せてくれ」': '{name}: “I am looking for {wish}. Let me know when you can forge one.”',
  '{rarity}級の{category}': '{rarity} {category}',
  '素材の持ち込み': 'Material Delivery',

  // Orders and offerings
  '{faction} 取次': '{faction} Liaison',
  '品質{quality}以上・{reward}G': 'quality {quality}+ · {reward} G',
  '「{sword}」を{faction}へ献上した — 縁 +{standing}・名声 +{fame}（代金は取らなかった） {surge}': 'Offered “{sword}” to the {faction} — ties +{standing}, fame +{fame} (no payment taken) {surge}',

  // Those who come after
  '{previous}の注文を{heir}が引き継いだ。取り置きは解き、改めて品を選ぶ。': '{heir} has taken over {previous}’s order. The reservation is released, and a blade will be chosen anew.',
  '{previous}の注文を閉じた。取り置きは解き、店の落ち度には数えない。': '{previous}’s order is closed. The reservation is released, and it does not count against the shop.',
  '{previous}の歩みを帳面に残した。{heir}は仕事を継ぐが、ここからはその人自身の歩みになる。': '{previous}’s path is written in the ledger. {heir} takes up the work, but the road from here is their own.',

  // Where hearsay goes
  'その連れ': 'their companions',
  '同じ界隈': 'their circle',
  '街': 'the town',
  '見慣れぬ客': 'an unfamiliar customer',

  '騎士団': 'Knightly Order',
  '商人ギルド': 'Merchants Guild',
};
