import type { CaseKind, CaseStage } from '../../../../core/lives/cases/book/case-records.ts';
import type { VisibleCase } from '../../../../core/lives/cases/book/continuing-cases.ts';
import type { CustomerId } from '../../../../core/rules/ids.ts';
import type { GameSession } from '../../../../core/session/game-session.ts';
import { caseText } from '../../parts/case-text.ts';

export const CASE_STAGE_LABELS: Readonly<Record<CaseStage, string>> = {
  offered: '届いた相談',
  preparing: '準備と商談',
  travelling: '帰還待ち',
  decision: '報告から次を選ぶ',
  result: '結果と精算',
  closed: '完了',
  interrupted: '中断',
  declined: '辞退',
  cancelled: '取りやめ',
};

/** How the letter opens, or what the smith notes about the matter. */
export const CASE_PREMISES: Readonly<Record<CaseKind, string>> = {
  convoy:
    'ニナの護衛で、次の荷を運びたいの。早く着けば仕入れも安く済むけれど、荷を失ったら元も子もない。あの子の剣、あなたに見繕ってほしい。',
  investigation:
    '珍しい素材の噂を聞いた。まだ、この目で確かめたわけではない。話を辿る者がいれば、何か掴めるかもしれない。',
  competition:
    '二枚の注文書を並べた。どちらにも合う剣は、棚に一振り。先に誰へ渡すか。もう一人を待たせるなら、次の一本も考えておきたい。',
  cooperation:
    '今度は二人で荷を運ぶ。一人が道を払い、一人が荷を見る。それぞれに託された剣が、どこまで支えになるだろう。',
  city: 'あの剣の噂とともに、街から二通の注文が届いた。求めるものも、背負う旗も違う。次に炉へかける一本を、誰に託そうか。',
};

export const INHERITED_PREMISE =
  '先代が残した仕事を、今の顔ぶれで続けられるだろうか。剣と支度を、もう一度確かめよう。';

export const NOT_AGREED = '条件が変わったか、資金・在庫・相手の都合が足りない。現在の条件を確かめる。';

/** The name under which the matter began; an heir may answer to the same number today. */
export function casePersonName(game: GameSession, record: VisibleCase, id: CustomerId): string {
  return caseText(record.personNames?.[id] ?? game.customer.getCustomerName(id));
}
