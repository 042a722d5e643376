/*
 * Writes the short notes shown when something happens in the shop for the first time: a story,
 * advice on how to go on, and a few buttons. A trigger's id picks its writer from one table; the
 * writer reads the game and the day's summary and returns the content, or null when the occasion
 * has passed. buildMilestoneNote then adds the id and cuts the list of actions, so writers put the
 * most important ones first.
 */
import { CLOSED_CASE_STAGES } from '../core/lives/cases/book/case-records.ts';
import { formatSpan } from '../core/rules/date-text.ts';
import type { CustomerId } from '../core/rules/ids.ts';
import type { ShopStatusSummary } from '../core/session/day/shop-status.ts';
import type { GameSession } from '../core/session/game-session.ts';
import type { NavigationFocus } from '../ui/window/navigation-context.ts';
import type { GuideText } from './learning-tasks.ts';
import { SCREEN_CATALOGUE, type ScreenId } from './screen-catalogue.ts';

export type MilestoneId =
  | 'reopen'
  | 'firstTalk'
  | 'firstForge'
  | 'shortage'
  | 'firstSale'
  | 'firstDeed'
  | 'ownerChange'
  | 'swordReturned';

/** Something that happened in the shop for the first time. */
export interface MilestoneTrigger {
  id: MilestoneId;
  customerId?: CustomerId;
  /** Of the person whom it is about. */
  name?: string;
}

/**
 * The two forms are told apart by their keys: an action with dest opens a screen, and one with
 * tour has no destination.
 */
export type NoteAction = { label: string } & (
  | { dest: ScreenId; focus?: NavigationFocus }
  /** Goes round the workshop. */
  | { tour: true }
);

/** What happened, how to go on, and the ways there. */
export interface MilestoneNote {
  id: MilestoneId;
  story: GuideText[];
  how: string;
  actions: NoteAction[];
}

type NoteContent = Omit<MilestoneNote, 'id'>;
type NoteWriter = (
  trigger: MilestoneTrigger,
  game: GameSession,
  summary: ShopStatusSummary,
) => NoteContent | null;

const MOST_ACTIONS = 3;

/**
 * Leaves the values key out altogether when there are none. With values, a placeholder such as
 * {name} in the text stands for the entry of that key.
 */
const say = (text: string, values?: GuideText['values']): GuideText => (values ? { text, values } : { text });
const open = (dest: ScreenId): NoteAction => ({ label: SCREEN_CATALOGUE[dest].open, dest });

/** The way to the crystal while it is cracked. */
export const REPAIR_CRYSTAL: NoteAction = { label: '普請で水晶を直す', dest: 'workshop' };

/**
 * While observation is locked the ledger would be closed, so the button leads to the workshop
 * where the crystal is repaired.
 */
function crystalAction({ craft }: GameSession): NoteAction {
  return craft.isObservationUnlocked() ? { label: '観察の水晶を開く', dest: 'ledger' } : REPAIR_CRYSTAL;
}

/**
 * Returns a list so that callers can spread it: without a customer it adds nothing, rather than a
 * button that leads to nobody.
 */
function personAction(label: string, customerId: CustomerId | undefined): NoteAction[] {
  return customerId === undefined ? [] : [{ label, dest: 'roster', focus: { customerId } }];
}

function writeShortage(game: GameSession, summary: ShopStatusSummary): NoteContent | null {
  // With no free forge a lack of material holds nothing up, so there is no shortage to speak of.
  if (summary.canForgeNow || summary.forgeFree === 0) return null;
  const hasMerchant = game.hasMerchant();
  const isWaiting = summary.incoming > 0 || summary.errands > 0;
  // A running errand is enough by itself, since the quests screen then has something to follow
  // even if nobody new can be asked.
  const canAsk =
    summary.errands > 0 || game.isCommissionBoardUnlocked() || game.getCommissionCandidates().length > 0;
  const actions: NoteAction[] = [];
  // At most three actions arise here: goods under way, the inventory, and the quests. That just
  // fits the limit, so none of them is cut off.
  if (summary.incoming > 0) {
    actions.push({ label: '入荷待ちを見る', dest: 'inventory', focus: { tab: 'orders' } });
  }
  actions.push(
    hasMerchant
      ? { label: '市場で発注する', dest: 'inventory', focus: { tab: 'market' } }
      : open('inventory'),
  );
  if (canAsk) actions.push(open('quests'));
  const waysOut = hasMerchant
    ? '素材は、市場で発注するか、会った冒険者に頼んで手に入れる。発注は代金を先に払い、届くまで幾月かかる。'
    : 'まだ卸してくれる相手がいない。素材は、会った冒険者に頼むか、客との話の中から手に入れる。';
  return {
    story: [say('棚の素材では、もう一振りが組めない。工房だけでは得られないものは、人に頼むしかない。')],
    how: isWaiting
      ? '頼んだ荷は道中にある。届く時期は、素材棚の「入荷待ち」と「素材依頼・遠征」で分かる。待つあいだに別の手を打ってもいい。'
      : waysOut,
    actions,
  };
}

/**
 * Tells of the deed and, if the same hero has caused an equipment order that is still open, puts
 * the way to that order first. With a known customer and such an order there are three actions;
 * without the order, the person and the crystal remain.
 */
function writeFirstDeed({ customerId, name }: MilestoneTrigger, game: GameSession): NoteContent {
  // The check for undefined matters: without it, a trigger that names no customer would match a
  // city record that has no source person.
  const consultation = game
    .getContinuingCases()
    .find(
      (record) =>
        record.kind === 'city' &&
        customerId !== undefined &&
        record.sourcePerson === customerId &&
        !CLOSED_CASE_STAGES.includes(record.stage),
    );
  const story = [say('託した剣が、遠くで仕事をした。')];
  if (consultation) story.push(say('あの剣をきっかけに、新しい装備の相談が届いた。'));
  if (name) story.push(say('{name}の手柄が、工房まで届いた。', { name }));
  return {
    story,
    how: '手柄は名鑑で読み返せる。最初の手柄は、同じ勢力と別の勢力から装備相談が届くきっかけにもなる。届いた相談は「人と剣の帳面」で、原因の一本と一緒に確かめられる。',
    actions: [
      ...(consultation
        ? [
            {
              label: 'この剣から生まれた相談を見る',
              dest: 'records' as const,
              focus: { caseId: `${consultation.id}` },
            },
          ]
        : []),
      ...personAction('名鑑で本人を見る', customerId),
      crystalAction(game),
    ],
  };
}

/**
 * The type demands a writer for each MilestoneId, so a new id does not compile until its note is
 * added here.
 */
const NOTES: Readonly<Record<MilestoneId, NoteWriter>> = {
  reopen: (_trigger, _game, { canForgeNow }) => ({
    story: [
      say(canForgeNow ? '炉はまだ使える。棚には、打ち始めるだけの素材も残っている。' : '炉はまだ使える。'),
      say('まずは一振り。人に託せる剣を、この工房から送り出そう。'),
    ],
    how: '魔剣は炉で打つ。客と話して剣を売るのはカウンター、素材を確かめるのは素材棚。設備を選ぶか、右上の一覧から開ける。次の一手は、下の「やること」にいつも一行で出ている。',
    actions: [open('forge'), { label: '工房を見回す', tour: true }],
  }),
  // The spread keeps the roster's usual label and adds a focus only if the customer is known.
  // Otherwise the roster opens without one.
  firstTalk: ({ customerId }) => ({
    story: [say('人には、それぞれの事情がある。今日の話は、いつか剣の行き先を決める手がかりになる。')],
    how: '聞いた話は後から確かめられる。人の事情と託した剣は「名鑑」に、客が欲しがっている剣は「客の要望」に残る。',
    actions: [
      { ...open('roster'), ...(customerId !== undefined && { focus: { customerId } }) },
      open('requests'),
    ],
  }),
  // Nothing is said once no job is running. If the soonest end is unknown, the text leaves out the
  // time instead of showing an unfilled {span}.
  firstForge: (_trigger, _game, { forging, forgeSoonest }) =>
    forging === 0
      ? null
      : {
          story: [
            forgeSoonest === null
              ? say('炉に火を入れた。')
              : say('炉に火を入れた。完成まで、あと{span}。', { span: formatSpan(forgeSoonest) }),
            say('その間も、接客や素材の準備はできる。'),
          ],
          how: '画面を眺めているだけでは、半月は進まない。「店を開ける」で半月が進み、炉の仕事もそのぶん進む。読む・選ぶ・画面を開くだけでは、日付は動かない。',
          actions: [
            { label: '客の様子を見る', dest: 'forecast' },
            { label: '素材棚を見る', dest: 'inventory' },
          ],
        },
  shortage: (_trigger, game, summary) => writeShortage(game, summary),
  // Both the advice and the crystal button ask whether observation is unlocked, so the text and
  // the way offered agree.
  firstSale: ({ customerId, name }, game) => ({
    story: [
      name ? say('この一本が、{name}の人生に入った。', { name }) : say('この一本が、誰かの人生に入った。'),
    ],
    how: game.craft.isObservationUnlocked()
      ? '売った剣と持ち主のその後は、名鑑のその人の札と「観察の水晶」で追える。売上は「工房の帳簿」に残る。'
      : '売った剣と持ち主のその後は、名鑑のその人の札で追える。観察の水晶は罅割れていて、普請で修復すると、その後が映るようになる。',
    actions: [...personAction('名鑑でこの人を見る', customerId), crystalAction(game), open('records')],
  }),
  firstDeed: writeFirstDeed,
  ownerChange: ({ customerId, name }, game) => ({
    story: [
      say('あの取引の続きが返ってきた。'),
      ...(name ? [say('{name}の剣に、変化が起きた。', { name })] : []),
    ],
    how: '報せの続きは、名鑑の本人の札と「観察の水晶」で読める。',
    actions: [...personAction('名鑑で本人を見る', customerId), crystalAction(game)],
  }),
  swordReturned: () => ({
    story: [say('同じ一本が、変わって戻ってきた。')],
    how: '人の手を渡った剣は、戻ると素性が変わっていることがある。鑑定台で読み解いてから、売るか、遺すか、打ち直すかを決める。',
    actions: [open('appraise'), { label: '手元の魔剣を見る', dest: 'forge', focus: { tab: 'stock' } }],
  }),
};

/** Nothing while there is nothing to say, such as for a shortage that has passed. */
export function buildMilestoneNote(
  trigger: MilestoneTrigger,
  game: GameSession,
  summary: ShopStatusSummary,
): MilestoneNote | null {
  const content = NOTES[trigger.id](trigger, game, summary);
  // A null from the writer passes straight through. The cut to MOST_ACTIONS drops actions from the
  // end.
  return content && { id: trigger.id, ...content, actions: content.actions.slice(0, MOST_ACTIONS) };
}
