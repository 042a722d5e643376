export const texts: Record<string, string> = {
  // Selling materials
  'その素材は扱えない。素材棚で選び直そう。': 'This material cannot be sold. Choose another from the shelf.',
  'この個数では売却額が1Gに届かない。個数を増やそう。': 'This quantity is worth less than 1G. Sell more of it.',
  '指定した品質の在庫が足りない。素材棚で選び直そう。': 'Not enough stock of that quality. Choose again from the shelf.',
  '見積後に在庫か価格が変わった。選び直して見積を確かめよう。': 'Stock or price changed after the quote. Choose again and check the new quote.',
  '素材を引き渡し、代金を受け取った。帳面に記録した。': 'The materials changed hands and you were paid. It is in the ledger.',

  // Selling swords
  '販売に失敗した': 'The sale failed.',
  'この来店の商談は終わっている。': 'Business with this visit is finished.',
  'この相手とは、もう取引できない。': 'You can no longer trade with this person.',
  '提示後に条件が変わったため、この金額では取引できない。': 'The terms have changed since the offer, so this price no longer stands.',
  '販売はカウンターで行う。': 'Sales are made at the counter.',
  '{name}が「{sword}」を返した。工房の在庫に戻った。': '{name} returned “{sword}”. It is back in stock.',
  '{name}に{material}を頼んだ。依頼の帳面に約束を残した。': 'You asked {name} for {material}. The promise stands in the request ledger.',
  '取り置き中の魔剣は使えません（先に取り置きを解除してください）': 'A reserved magic sword can’t be used (release the reservation first).',

  // What moves a price
  '購買意欲': 'Willingness to buy',
  '「{name}の剣を打った店」の評判': 'Renown as “the shop that forged {name}’s blade”',
};
