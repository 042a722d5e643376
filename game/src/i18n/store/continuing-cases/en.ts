export const texts: Record<string, string> = {
  // What a case is about
  'ニナは荷を守る仕事を引き受けたい。フィロは早着の利益と、荷を失う危険を比べている。': 'Nina wants the job of guarding the cargo. Filo is weighing the profit of an early arrival against the risk of losing it.',
  '産地の噂が届いた。証言、痕跡、現物は別の証拠。調査費に素材代は含まれない。': 'A rumour of where it comes from has arrived. Testimony, traces and the thing itself are separate evidence. The search fee does not include the material.',
  '二人の要望を満たす在庫が一振りしかない。優先する相手を決めても、もう一人の注文は消えない。': 'Only one blade in stock answers both requests. Deciding who comes first does not cancel the other order.',
  '二人の使い手が別々の剣を帯びている。片方を護衛、片方を荷の管理に回す共同の仕事だ。': 'Two wielders carry two different blades. It is a shared job: one guards, the other minds the cargo.',
  '託した剣の働きを受けて、街から次の装備の相談が来た。原因の一本と、今の需要を確かめる。': 'The deeds of a blade you entrusted have brought a new request for equipment from the town. Look at the blade that caused it, and at what is wanted now.',

  // Taking it up and closing it
  '調査の相談を引き受けた。調査ごとに費用を確認して依頼する。まだ支払いはない。': 'You took up the search. Each inquiry is ordered separately, at a cost shown beforehand. Nothing has been paid yet.',
  '相談を引き受けた。剣も代金もまだ動いていない。期限内に条件を整える。': 'You took up the request. Neither blade nor gold has changed hands. Meet the terms before the deadline.',
  'この相談を終えた。成立済みの売買は残り、支払い済みの調査費は戻らない。': 'You ended this request. Completed trades stand, and search fees already paid are not returned.',
  '相手の身に変化があり、この仕事は続けられなくなった。成立済みの取引は巻き戻さない。': 'Something has happened to the other party, and this job cannot go on. Completed trades stand.',
  '準備の期限を過ぎた。仕事は取りやめ、すでに売った剣と支払った費用はそのまま残る。': 'The time to prepare has run out. The job is off; blades already sold and costs already paid stay as they are.',
  '精算を終えた。情報と剣の来歴は、相談が終わっても残る。': 'Accounts are settled. What you learned, and the blade’s chronicle, remain after the request ends.',
  '結果を受け取った。素材の買い取りはせず、本人へ返した。': 'You took the report. You did not buy the materials, and they went back to their owner.',

  // Two orders, one blade
  '二人の注文が成立した。追加の一本を用意する時間と費用も、それぞれの取引に残った。': 'Both orders were filled. The time and cost of the second blade stand in each trade.',
  '一人へ剣を渡した。もう一人の要望は終了した。選ばなかった注文の利益は得ていない。': 'One of them has the blade. The other request has ended, and you earned nothing from the order you passed over.',
  'どちらの要望も終了した。剣の売上は生まれなかった。': 'Both requests have ended. No blade was sold.',
  '先に{name}へ連絡した。売買はカウンターで確定し、他の注文の条件もそのまま残る。': 'You contacted {name} first. The sale is settled at the counter, and the terms of the other orders stand.',

  // When the person behind it is gone
  '便りの主は帰らなかった。この仕事を継ぐ人はなく、帳面を閉じた。支払った金は戻らない。': 'The one who wrote to you never came back. No one takes up the work, and the ledger is closed. The gold you paid is not returned.',
  '{heir}が、{previous}の仕事の続きを申し出た。これまでの取引は先代の記録に残す。': '{heir} offers to carry on {previous}’s work. The trades so far stay in the predecessor’s record.',
  '届いている品は引き継がれた。新たな荷や代金は増えていない。': 'The goods that have arrived were passed on. No new cargo or payment was added.',
  '続けるかは、改めて返事を出そう。旅の途中だった荷は届かず、次の出発には支度が要る。': 'Whether to go on is yours to answer anew. The cargo on the road did not arrive, and the next departure needs provisions.',
  '休止中に人物や剣の状態が変わったため、この相談を閉じた。過去の取引・支払済み費用・荷の記録は残る。追加の支払いや返金はない。': 'People or blades changed while this request was paused, so it was closed. Past trades, costs paid and cargo records remain. There is nothing more to pay, and no refund.',
  '休止していた相談を再開した。残りの期間と届いている品を引き継ぎ、支払済み費用は再請求しない。': 'The paused request resumes. The remaining time and the goods that arrived carry over, and costs already paid are not charged again.',

  // Inquiries
  '今回は調査条件が変わり、確認できなかった。素材も確定した産地も得ていない。': 'Conditions changed and nothing could be confirmed this time. You have neither the material nor a certain place of origin.',
  '証言：「{place}で見た」という話を聞いた。発言は記録したが、現物は未確認。': 'Testimony: someone “saw it at {place}”. Their words are on record; the thing itself is unconfirmed.',
  '{place}では今回、対応する痕跡が見つからなかった。この土地に永久に無いとまでは言えない。': 'No matching trace was found at {place} this time. That does not mean it will never be found there.',
  '{place}で噂に合う痕跡を確認した。現物回収を頼める。まだ素材は工房にない。': 'Traces that fit the rumour were confirmed at {place}. You can now ask someone to recover the thing itself. The material is not in the workshop yet.',
  '{name}が現物を持ち帰った。今回の産地は{place}。買い取るまでは本人の品だ。': '{name} brought back the thing itself, this time from {place}. It is theirs until you buy it.',
  '痕跡はあったが、持ち帰れる現物は得られなかった。証拠は残る。別の規模・相手・季節で再調査できる。': 'There were traces, but nothing that could be brought back. The evidence remains. Try again on another scale, with someone else or in another season.',

  // Transport
  '街道の報告：渡し場に荷車の跡がある。全量を守る見込み +10ポイント。安全の保証ではない。': 'Word from the road: there are cart tracks at the ferry. Chance of keeping the whole cargo +10 points. It is no promise of safety.',
  '持ち主や装備の状態が変わり、輸送は中断した。荷は届かず、支度費も戻らなかった。': 'The owners or their equipment changed, and the transport was broken off. The cargo did not arrive, and the provisions are not refunded.',
  '荷は早く全量届いた。早着の余裕で、今回の素材買値は一割下がった。': 'The whole cargo arrived early. With time to spare, this time the materials cost a tenth less.',
  '遠回りで荷は全量届いた。早着の値引きはないが、品はここにある。': 'The whole cargo arrived the long way round. There is no discount for speed, but the goods are here.',
  '輸送中に荷の一部を失った。戻った数量だけを買い取れる。': 'Part of the cargo was lost on the way. You can buy only what came back.',
};
