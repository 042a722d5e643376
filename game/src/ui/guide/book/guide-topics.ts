/*
 * Answers a fixed list of player questions with facts from the running game. buildGuideTopics
 * computes the menu locks once, bundles them with the game and the summary, and calls the state
 * and actions functions of the rows in TOPICS. followLocks then takes out buttons to closed
 * screens and puts the reasons into the state lines. Nothing here translates or navigates: texts
 * keep their slots, such as {n}, and buttons are plain data for the view.
 */
import { formatSpan } from '../../../core/rules/date-text.ts';
import type { ShopStatusSummary } from '../../../core/session/day/shop-status.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import type { GuideText } from '../../../guide/learning-tasks.ts';
import { getMenuLocks, type MenuLocks } from '../../../guide/menu-locks.ts';
import { type NoteAction, REPAIR_CRYSTAL } from '../../../guide/milestone-notes.ts';
import { SCREEN_CATALOGUE, type ScreenId } from '../../../guide/screen-catalogue.ts';
import { formatGold } from '../../kit/numbers.ts';
import type { NavigationFocus } from '../../window/navigation-context.ts';

/** A question of the player, answered for this shop as it is now. */
export interface GuideTopic {
  /**
   * Has to be unique and stable: the tab finds the chosen topic by it, and the row 'locked' gets
   * special treatment in buildGuideTopics.
   */
  id: string;
  q: string;
  a: string;
  state: GuideText[];
  /**
   * Only actions whose screen is not locked; the view paints the first one gold, so order matters.
   */
  actions: NoteAction[];
}

/**
 * What a row may read to answer; one such object serves the whole list in a call, so the rows
 * agree on the same locks.
 */
interface Shop {
  game: GameSession;
  summary: ShopStatusSummary;
  locks: MenuLocks;
}

/**
 * A topic before it meets the shop. A row without state or actions starts with an empty list for
 * it.
 */
interface TopicRow {
  id: string;
  q: string;
  a: string;
  state?: (shop: Shop) => GuideText[];
  actions?: (shop: Shop) => NoteAction[];
}

/**
 * Turns the slot values into strings, so { n: 3 } becomes { n: '3' }; without values the record is
 * empty.
 */
const say = (text: string, values: Record<string, string | number> = {}): GuideText => ({
  text,
  values: Object.fromEntries(Object.entries(values).map(([slot, value]) => [slot, `${value}`])),
});
/**
 * The label comes from the catalogue; rows that want their own wording on the button write the
 * action out instead.
 */
const open = (dest: ScreenId, focus?: NavigationFocus): NoteAction => ({
  label: SCREEN_CATALOGUE[dest].open,
  dest,
  focus,
});
/**
 * Left out here, a closed quests screen adds no reason to the answer, as it would if followLocks
 * met the button.
 */
const askForMaterials = ({ locks }: Shop): NoteAction[] => (locks.quests?.locked ? [] : [open('quests')]);

/**
 * The keys are the slots {cost} and {gold} in the texts of 'time' and 'money'; renaming one means
 * changing both texts.
 */
const upkeepAndGold = (game: GameSession) => ({
  cost: formatGold(game.getDailyUpkeep()),
  gold: formatGold(game.getGold()),
});

/**
 * The order is the order on screen, and the first row is what the tab shows when no topic is
 * chosen.
 */
const TOPICS: readonly TopicRow[] = [
  {
    id: 'stock',
    q: '今ある素材を見たい',
    a: '素材棚の「在庫」に、手元の素材が並ぶ。同じ素材でも品質ごとに倉庫の枠を一つ使う。',
    state: ({ game }) => {
      const { materialManager } = game.craft;
      const held = materialManager
        .getAllMaterials()
        .filter(({ MaterialID }) => materialManager.getMaterialQuantity(MaterialID) > 0);
      // kinds counts materials with a quantity above zero, used counts warehouse slots; one
      // material in two qualities is one kind but takes two slots.
      return [
        say('いま：素材 {kinds} 種・倉庫 {used}/{cap} 枠', {
          kinds: held.length,
          used: materialManager.getUsedStackSlots(),
          cap: materialManager.getCapacity(),
        }),
      ];
    },
    actions: () => [open('inventory', { tab: 'stock' })],
  },
  {
    id: 'arrival',
    q: '頼んだ素材がいつ届くか知りたい',
    a: '市場に発注したものは素材棚の「入荷待ち」、冒険者に頼んだものは「素材依頼・遠征」に、届くまでの残りが出る。',
    state: ({ game, summary: { errands } }) => {
      const orders = game.craft.getMaterialOrders();
      // With no orders Math.min() gives Infinity; that value goes unused, as the text below reads
      // soonest only when there is an order.
      const soonest = Math.min(...orders.map(({ RemainingDays }) => RemainingDays));
      return [
        orders.length > 0
          ? say('入荷待ち {n} 件・いちばん早い入荷まで {span}', {
              n: orders.length,
              span: formatSpan(soonest),
            })
          : say('入荷待ちはない'),
        errands > 0 ? say('人に頼んでいること {n} 件', { n: errands }) : say('人に頼んでいることはない'),
      ];
    },
    actions: (shop) => [
      { label: '入荷待ちを見る', dest: 'inventory', focus: { tab: 'orders' } },
      ...askForMaterials(shop),
    ],
  },
  {
    id: 'getMaterials',
    q: '素材を増やすには？',
    a: '素材は場所ではなく人から来る。卸してくれる相手ができれば市場で発注でき、名の知れた素材は会った冒険者に頼める。客との話から手に入ることもある。',
    state: ({ game, locks }) => [
      game.hasMerchant()
        ? say('卸してくれる相手がいる — 市場で発注できる')
        : say('まだ卸してくれる相手がいない'),
      say(locks.quests?.reason ?? '冒険者に素材を頼める'),
    ],
    actions: (shop) => [
      shop.game.hasMerchant()
        ? { label: '市場で発注する', dest: 'inventory', focus: { tab: 'market' } }
        : open('inventory'),
      ...askForMaterials(shop),
    ],
  },
  {
    id: 'blades',
    q: '完成した剣はどこにある？',
    a: '打ち上がった剣は、炉の「手元の魔剣」にある。製作中の剣は「炉の中」で、完成までの残りが分かる。',
    state: ({ game, summary }) => [
      say('手元の魔剣 {n} 振り・炉で打っているもの {m}', {
        n: game.craft.craftingSystem.getSwordsInStock().length,
        m: summary.forging,
      }),
    ],
    actions: () => [
      { label: '手元の魔剣を見る', dest: 'forge', focus: { tab: 'stock' } },
      { label: '炉の中を見る', dest: 'forge', focus: { tab: 'running' } },
    ],
  },
  {
    id: 'howToForge',
    q: '剣の打ち方が知りたい',
    a: '炉の「レシピから打つ」は覚えた製法の再現で、要る素材が分かっている。「配合して掘り当てる」は素材を組み合わせて、新しい製法や変異を探す。どちらでも炉に火が入る。',
    state: ({ summary: { forgeFree } }) => [
      forgeFree > 0 ? say('製作枠の空き {n}', { n: forgeFree }) : say('炉はすべて稼働中'),
    ],
    actions: () => [
      { label: 'レシピから打つ', dest: 'forge', focus: { tab: 'recipe' } },
      { label: '配合して掘り当てる', dest: 'forge', focus: { tab: 'free' } },
    ],
  },
  {
    id: 'wants',
    q: 'あの客は何を欲しがっていた？',
    a: '「客の要望」に、見送った客が残した要望書と、冒険者の要望が並ぶ。名鑑のその人の札にも要望が載る。',
    state: ({ summary: { wanted, wantedReady } }) => [
      wanted > 0
        ? say('応えを待っている望み {n} 件（いま応えられる {m} 件）', { n: wanted, m: wantedReady })
        : say('いま求められている剣はない'),
    ],
    actions: () => [open('requests'), open('roster')],
  },
  {
    id: 'factions',
    q: '誰に売ると、勢力はどう変わる？',
    a: '売った相手の所属勢力との縁が深まる。縁は価格や注文、勢力ごとの恩恵につながり、軍事力とは別に動く。販売前に見込み、成立後に実際の変化を確かめられる。',
    state: () => [say('世界図では現在の恩恵と次の段階、所属する人、届いている注文を見られる。')],
    actions: () => [open('world')],
  },
  {
    id: 'people',
    q: 'あの人の話を読み返したい',
    a: '名鑑の「縁のある人」に、言葉を交わした人の事情・託した剣・次に起きそうなことが残る。人物章もそこから読み返せる。本筋の場面は「物語」から。',
    state: ({ game }) => {
      // As many as the register lists.
      const known = game.getPeopleThreads(undefined, true).length;
      return [known > 0 ? say('縁のある人 {n} 人', { n: known }) : say('まだ誰とも言葉を交わしていない')];
    },
    actions: () => [open('roster', { tab: 'people' }), open('campaign')],
  },
  {
    id: 'sold',
    q: '売った剣はどうなった？',
    a: '名鑑のその人の札にある「剣と手柄を見る」から、託した剣のその後を読み返せる。持ち主が世界でどう生きているかは「観察の水晶」が映す。',
    state: ({ game: { craft } }) => {
      const sold = craft.observationSystem.getAllOwners().length;
      return [
        sold > 0 ? say('託した剣 {n} 振り', { n: sold }) : say('まだ剣を託していない'),
        say(
          craft.isObservationUnlocked()
            ? '観察の水晶は使える'
            : '観察の水晶は罅割れている — 普請で修復すると、その後が映る',
        ),
      ];
    },
    actions: () => [open('roster', { tab: 'people' }), open('ledger')],
  },
  {
    id: 'time',
    q: '何をすると時間が進む？',
    a: '読む・選ぶ・画面を開く・客に会うだけでは、日付は進まない。「店を閉める」で半月の維持費を払い、「店を開ける」で次の半月が始まる。炉の鍛冶も頼んだ荷も、そこで半月ぶん進む。「炉を見つめる」は、何かが起きるまで半月ずつ送る。',
    state: ({ game }) => [
      say(
        game.isDayOpen()
          ? 'いまは営業中 — 客を迎えるか、店を閉める'
          : 'いまは閉店中 — 店を開けると次の半月へ進む',
      ),
      say('半月の維持費 {cost}・手元 {gold}', upkeepAndGold(game)),
    ],
    actions: () => [open('goals')],
  },
  {
    id: 'money',
    q: 'お金の出入りを確かめたい',
    a: '店を閉めるたびに維持費を払う。炉や設備を増やすほど維持費は上がる。売った額から上納を引いた残りが手取りになる。これまでの売上は「工房の帳簿」で見られる。',
    state: ({ game }) => [say('手元 {gold}・半月の維持費 {cost}', upkeepAndGold(game))],
    actions: () => [open('records')],
  },
  {
    id: 'counter',
    q: '接客の途中で、ほかの画面を見たい',
    a: 'カウンターの「中断（客は待つ）」で窓を閉じても、客は帰らない。炉や素材棚を見てから、下の「接客に戻る」で続きから話せる。「客を見送る」で、その来店の応対は終わる。',
    state: ({ game }) => [
      game.isDayOpen()
        ? say('この半月の残りの客 {n} 人', { n: game.getRemainingCustomers() })
        : say('店を開けると客が訪れる'),
    ],
  },
  {
    id: 'mastery',
    q: '熟練点は何に使う？',
    a: '取引と歳月で積まれる熟練点は、「研鑽」で鍛冶師の技に換える。何に使うかは自分で決めてよく、貯めておいてもよい。',
    state: ({ summary: { mastery } }) => [
      mastery > 0 ? say('使える熟練点 {n}', { n: mastery }) : say('使える熟練点はない'),
    ],
    actions: () => [open('skilltree')],
  },
  {
    id: 'locked',
    q: '開かない入口がある',
    a: '暗く錠のかかった入口は、まだ開いていない。観察の水晶は「普請」で修復すると開く。「素材依頼・遠征」は、誰かと面識ができるか、冒険者ギルドと縁ができると開く。',
    // Looks at two screens alone, ledger and quests; an entry that is absent counts as open.
    state: ({ locks }) =>
      [locks.ledger, locks.quests].flatMap((lock) => (lock?.locked ? [say(lock.reason)] : [])),
    actions: () => [open('workshop')],
  },
  {
    id: 'next',
    q: '次に何をすればいい？',
    a: '「やること」に、次に何をすると話が進むかが一行で出ている。店内の下の札にも同じ一行がある。何を作り、誰に売るかは決まっていない——そこはあなたが選ぶ。',
    actions: () => [open('goals')],
  },
];

/** A button to a closed screen would lead nowhere: its reason stands in its place. */
function followLocks(topic: GuideTopic, locks: MenuLocks): GuideTopic {
  // Copied because reasons are pushed below; the topic passed in stays as it was.
  const state = [...topic.state];
  const actions: NoteAction[] = [];
  for (const wanted of topic.actions) {
    const leadsToCrystal = 'dest' in wanted && wanted.dest === 'ledger' && locks.ledger?.locked;
    // The replacement goes through the lock check as well: if the workshop is closed, the repair
    // button vanishes and the workshop's reason appears.
    const action = leadsToCrystal ? REPAIR_CRYSTAL : wanted;
    const lock = 'dest' in action ? locks[action.dest] : null;
    // Two buttons closed for the same reason add that line once; only the texts are compared, not
    // their values.
    if (!lock?.locked) actions.push(action);
    else if (!state.some(({ text }) => text === lock.reason)) state.push(say(lock.reason));
  }
  return { ...topic, state, actions };
}

/**
 * Expects a summary of the same game at the same moment, since the answers mix numbers from both.
 */
export function buildGuideTopics(game: GameSession, summary: ShopStatusSummary): GuideTopic[] {
  const shop: Shop = { game, summary, locks: getMenuLocks(game, summary) };
  return TOPICS.map(({ id, q, a, state, actions }) => {
    const topic = followLocks(
      { id, q, a, state: state?.(shop) ?? [], actions: actions?.(shop) ?? [] },
      shop.locks,
    );
    // Tested after followLocks, so a reason that came from the closed workshop button also keeps
    // the all-open line away.
    const isAllOpen = id === 'locked' && topic.state.length === 0;
    return isAllOpen ? { ...topic, state: [say('いま閉じている入口はない')] } : topic;
  });
}
