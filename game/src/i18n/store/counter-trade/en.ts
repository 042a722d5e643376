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
  '引き渡しの条件を決める': 'Settle the terms of the hand-over',
  '初旅の一振り': 'A Blade for the First Road',
  '「今度は、町の外まで行くんです！　強い剣なら安心だけど……そう簡単な話じゃ、ないですよね？」': '“I’m going beyond the town this time! A strong sword would feel safe……but it isn’t that simple, is it?”',
  '旅支度を済ませた財布は薄い。買える中から、いまのニナの手に合う一振りを選ぶことになる。': 'Packing for a journey thins a purse. From what she can afford, you would choose the one that suits Nina’s hand as it is now.',
  '手の届く剣の中から、一緒に選ぶ': 'Choose together from the swords within her reach',
  '先に、素材集めの仕事を頼む': 'Ask her to gather materials first',
  '今日は見送り、望みを書き留める': 'Let it rest today and note down what she wants',
  'いまの自分に合う剣': 'A Blade for Who I Am Now',
  '「前に託してもらった剣の、その次を相談したい。いまの自分は、何を持てばいい？」': '“I’d like your advice on what comes after the sword you entrusted to me. What should I be carrying now?”',
  'あの剣の働きと、いまの腕前を見比べる。次を急がせるか、もう少し見守るか。': 'You weigh what that sword has done against the skill before you. Hurry the next one, or keep watching a while.',
  '今の剣と見比べて、次の一振りを選ぶ': 'Compare with the present sword and choose the next',
  '望みを聞いて、書き留める': 'Hear what they want and write it down',
  '今の剣を、もう少し使い込んでもらう': 'Have them wear in the present sword a while longer',
  '剣と、約束の残り': 'The Sword and the Rest of the Promise',
  '「これで、あの剣の代金は全部だ。……待っていてくれて、助かった」': '“With this, that sword is paid for in full. ……You waited. It helped.”',
  '帳面の未払いの欄に、線を一本引いた。あの日渡した剣と今日の金が、ようやく同じ行に並ぶ。': 'You draw a line through the unpaid column. The sword handed over that day and today’s money stand on one row at last.',
  '約束の残りを、帳面に書き入れる': 'Enter the rest of the promise in the ledger',
};
