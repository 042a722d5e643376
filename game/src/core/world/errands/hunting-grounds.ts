/*
 * Holds the fixed table of places that yield materials, with the conditions under which each can
 * be entered. The ground rules narrow it by tier and category, test the access rules against the
 * state of the world, and pick from what remains with a hash of the material or person. The hash
 * gives a position in a list and not an id, so adding, removing or retiering a ground can send
 * materials and home grounds elsewhere. Reordering the table moves home grounds, while material
 * candidates are sorted first.
 */
import type { Faction, MaterialCategory } from '../../rules/database/records.ts';

/** Rules that open and shut a ground, and what a run there is like. */
export interface GroundAccess {
  /** 0 spring to 3 winter: the seasons in which it is open. */
  seasons?: readonly number[];
  /** Shown whenever the ground is shut, in place of the rule's own text. */
  shutNote?: string;
  /**
   * A context that does not tell of a war counts as peace and keeps such a ground shut. Rules are
   * tested in the order season, war, fame, standing; all must pass, and the first that fails
   * supplies the reason unless there is a shutNote.
   */
  requiresWar?: boolean;
  /**
   * The reverse of requiresWar: a context that does not tell of a war leaves the ground open.
   */
  forbidsWar?: boolean;
  /**
   * Reaching the number is enough: a minimum of 260 shuts at 259 and opens at 260. Missing fame
   * counts as 0.
   */
  minFame?: number;
  /**
   * Tested last, and again reaching the number is enough. A faction missing from the standings
   * counts as 0, so a positive minimum shuts the ground.
   */
  minFactionStanding?: { readonly faction: Faction; readonly standing: number };
  /** People that a run needs; one, if absent. */
  companions?: number;
  /** Percentage points on the success of a run. */
  haulDelta?: number;
  /** Quality that the runner's sword loses on an expedition. */
  bladeWear?: number;
  /** Share by which each recent expedition thins the ground. */
  depletion?: number;
  /** Turns until an expedition is forgotten; 8, if absent. */
  recoveryTurns?: number;
}

/**
 * Tiers 1 to 5 must keep at least one ground apiece, because a pick from an empty list finds
 * nothing. For a home ground, shut places count too.
 */
export interface HuntingGround {
  /**
   * Must be unique. The session files worked runs and last errands under it, so after a rename the
   * earlier entries no longer reach the ground. It also breaks ties between grounds equally far
   * away.
   */
  id: string;
  name: string;
  /** 1 to 5. */
  tier: number;
  /**
   * Narrows the choice within a tier, but does not forbid the rest: if no ground of the tier lists
   * the category, all of them are candidates. No ground of tier 4 lists 木材, so an epic wood of
   * that tier may come from any of the four.
   */
  categories: readonly MaterialCategory[];
  /**
   * Orders the candidates for a material, nearer ones first, within the open and then within the
   * shut ones. It does not weigh in the pick, where a far ground is as likely as a near one.
   */
  travelDays: number;
  /**
   * Describes the place itself; the reason for a shut ground comes from shutNote or the rule.
   */
  note: string;
  /**
   * Without it the ground is open in any context, needs one person and never loses yield.
   */
  access?: Readonly<GroundAccess>;
}

/** Where materials come from. The order is that of the lists on screen, and picks count along it. */
export const HUNTING_GROUNDS: readonly Readonly<HuntingGround>[] = [
  {
    id: 'roadside',
    name: '街道沿いの雑木林',
    tier: 1,
    categories: ['木材', '金属'],
    travelDays: 1,
    note: '半日で往復できる。誰でも行ける代わりに、大したものは出ない',
  },
  {
    id: 'oldmine',
    name: '打ち捨てられた坑道',
    tier: 1,
    categories: ['金属', '魔石'],
    travelDays: 2,
    note: '坑道の浅いところ。落盤さえなければ、鉄には困らない',
  },
  {
    id: 'mistfen',
    name: '霧の湿地',
    tier: 2,
    categories: ['魔物素材', '木材', '魔石'],
    travelDays: 3,
    note: '足を取られる。だが湿地の魔物は、いい素材を落とす',
  },
  {
    id: 'crystal_cave',
    name: '晶洞の洞',
    tier: 2,
    categories: ['魔石', '宝石', '金属'],
    travelDays: 3,
    note: '奥へ行くほど結晶が育つ。奥へ行くほど戻れなくなる',
  },
  {
    id: 'ruins',
    name: '忘れられた遺跡',
    tier: 3,
    categories: ['宝石', '魔石', '金属'],
    travelDays: 4,
    note: '誰かが持ち出した跡がある。まだ残っているものもある',
  },
  {
    id: 'dragon_ridge',
    name: '竜骨の稜線',
    tier: 3,
    categories: ['竜素材', '金属', '魔物素材'],
    travelDays: 5,
    note: '骨は拾える。生きているのに出くわしたら、それまでだ',
  },
  {
    id: 'ashfall',
    name: '灰降る火口',
    tier: 4,
    categories: ['金属', '竜素材', '魔石', '宝石'],
    travelDays: 6,
    note: '灰で息ができない。ここで採れる鉄は、他とは違う',
  },
  {
    id: 'abyss',
    name: '深淵の裂け目',
    tier: 5,
    categories: ['宝石', '竜素材', '魔石', '金属', '魔物素材', '木材'],
    travelDays: 8,
    note: '帰ってきた者の話しか無い。帰ってこなかった者の話は、誰もできない',
  },
  {
    id: 'ironsand',
    name: '川原の砂鉄場',
    tier: 1,
    categories: ['金属'],
    travelDays: 1,
    note: '掬えば砂鉄が出る。掬いすぎれば、しばらく何も出なくなる',
    access: { seasons: [0, 2, 3], depletion: 0.45, recoveryTurns: 6, shutNote: '雨季で川が濁っている' },
  },
  {
    id: 'charcoal',
    name: '炭焼きの窯跡',
    tier: 1,
    categories: ['木材', '金属'],
    travelDays: 1,
    note: '危ないものは何も出ない。代わりに、大したものも出ない',
  },
  {
    id: 'shepherd_hill',
    name: '羊飼いの丘',
    tier: 1,
    categories: ['魔物素材', '木材'],
    travelDays: 2,
    note: '骨も角も落ちている。ただし、丘は羊飼いのものだ',
    access: { minFame: 25, shutNote: '丘に入る話を通せる顔がまだ無い' },
  },
  {
    id: 'saltflat',
    name: '塩の干潟',
    tier: 2,
    categories: ['魔石', '宝石'],
    travelDays: 3,
    note: '潮が引いた半月だけ、海底が道になる',
    access: { seasons: [1, 2], haulDelta: 8, shutNote: '潮が満ちている。次に引くのを待つしかない' },
  },
  {
    id: 'drowned_pit',
    name: '水没した廃坑',
    tier: 2,
    categories: ['金属', '魔石'],
    travelDays: 3,
    note: '死にはしない。ただ、抱えたものはたいてい水に持っていかれる',
    access: { haulDelta: -30 },
  },
  {
    id: 'hive_wood',
    name: '蜂群の樹海',
    tier: 2,
    categories: ['木材', '魔物素材'],
    travelDays: 4,
    note: '一人で入って戻った者はいない。二人なら、片方が囮になれる',
    access: { companions: 2 },
  },
  {
    id: 'thunder_hill',
    name: '落雷の丘',
    tier: 2,
    categories: ['魔石'],
    travelDays: 3,
    note: '嵐の日ほど石が育つ。嵐の日ほど、人も落ちる',
    access: { seasons: [1, 3], haulDelta: 12, shutNote: '空が凪いでいる。石は育っていない' },
  },
  {
    id: 'shipwreck',
    name: '沈没船の墓場',
    tier: 3,
    categories: ['金属', '宝石'],
    travelDays: 6,
    note: '遠い。行って帰るだけで、季節がひとつ変わる',
  },
  {
    id: 'ashterrace',
    name: '火山灰の段丘',
    tier: 3,
    categories: ['金属', '竜素材'],
    travelDays: 5,
    note: '熱で刃が焼ける。持たせた剣は、帰ってくる頃には鈍っている',
    access: { bladeWear: 6 },
  },
  {
    id: 'giant_bones',
    name: '巨人の骨場',
    tier: 3,
    categories: ['魔物素材', '宝石'],
    travelDays: 5,
    note: '一度掘れば、次に骨が現れるまで十年は待つ',
    access: { depletion: 0.8, recoveryTurns: 20 },
  },
  {
    id: 'rime_wood',
    name: '霧氷の樹海',
    tier: 3,
    categories: ['木材', '魔石'],
    travelDays: 4,
    note: '凍っている間だけ、沼の上を歩いて渡れる',
    access: { seasons: [3], haulDelta: 15, shutNote: '沼が凍っていない。渡れるのは冬だけだ' },
  },
  {
    id: 'dragon_husk',
    name: '竜の抜け殻',
    tier: 4,
    categories: ['竜素材'],
    travelDays: 6,
    note: '脱ぎ捨てた殻だ。……主が戻ってくることも、ある',
    access: { minFame: 120, shutNote: '場所を知る者に、まだ名が通っていない' },
  },
  {
    id: 'starfall',
    name: '星が落ちた窪地',
    tier: 4,
    categories: ['魔石', '宝石'],
    travelDays: 7,
    note: '当たれば一生ぶん。外れれば、ただの焼けた土だ',
    access: { haulDelta: -20 },
  },
  {
    id: 'royal_crypt',
    name: '王墓の回廊',
    tier: 4,
    categories: ['宝石', '金属'],
    travelDays: 5,
    note: '衛兵が前線へ抜けている間だけ、扉が開く',
    access: {
      requiresWar: true,
      minFactionStanding: { faction: '王国軍', standing: 10 },
      shutNote: '衛兵が固めている。戦が始まり、軍に顔が利くのでなければ入れない',
    },
  },
  {
    id: 'world_root',
    name: '世界樹の根',
    tier: 5,
    categories: ['木材', '魔石', '宝石'],
    travelDays: 9,
    note: '死ぬような場所ではない。ただ、あまりに遠い',
    access: { minFame: 200, shutNote: '根へ降りる道を教えてくれる相手が、まだいない' },
  },
  {
    id: 'stilled_field',
    name: '時の止まった戦場',
    tier: 5,
    categories: ['竜素材', '金属', '魔物素材'],
    travelDays: 7,
    note: 'ここでは時が歪んでいる。あなたは平気だ。連れて行く者は、そうではない',
    access: {
      minFame: 260,
      minFactionStanding: { faction: '冒険者ギルド', standing: 25 },
      shutNote: 'この場所の名を、まだ誰も口にしていない',
    },
  },
];

/**
 * Built once from the table and holding the same objects, so a ground found here is identical to
 * the one in the list. An unknown id gives undefined. If an id stood twice in the table, the later
 * entry would win here while the list kept both.
 */
export const GROUNDS_BY_ID: ReadonlyMap<string, Readonly<HuntingGround>> = new Map(
  HUNTING_GROUNDS.map((ground) => [ground.id, ground]),
);
