/*
 * Holds the smith's mastery as plain data: the shape of the bonuses and the two lists that grant
 * them. Nodes are bought once with points and chained through their ids; a late skill hangs behind
 * one node and adds the same effects again with each rank. Both carry a partial bundle, and
 * SkillTree sums what the player owns into one full bundle. Progress is not kept here, so the
 * lists can be shared by any number of trees.
 */
import { LATE_SKILL_BALANCE } from '../../rules/balance/workshop.ts';

/** Everything that the smith's mastery adds to other rules. */
export interface MasteryBundle {
  /**
   * Levels added to the appraisal eye. The three eye nodes give 1 each, so a full branch gives 3.
   */
  appraisalEyeBonus: number;
  /**
   * Flat quality points, not a share: forge1 gives 3 and forge3 another 5, together 8.
   */
  forgeQualityBonus: number;
  /** Percentage points. */
  mutationChanceBonus: number;
  /** The counter uses half of this share: 0.2 lets a buyer pay 10 % more. */
  recommendedMarginBonus: number;
  /** Percentage points. */
  purchaseFloorBonus: number;
  /** A share: 0.15 is 15 %. */
  upkeepReductionPct: number;
  forgeSlotBonus: number;
  /**
   * Fed from two sides: mgmt3 gives 30 once, and every storehouse rank adds storageSlotsPerRank.
   * With 32 a rank, five ranks make 30 + 5 x 32 = 190.
   */
  materialCapacityBonus: number;
  saleFactionRapportBonus: number;
  craftXpBonus: number;
  /** Percentage points. */
  hardMishapRelief: number;
  /**
   * Raised only by the patron skill, so it stays 0 until trade3 is unlocked and a rank has been
   * trained.
   */
  donationStandingCapBonus: number;
  /**
   * Equals the rank of the provisions skill, because each rank adds 1. It is a level, not a
   * percentage.
   */
  expeditionPreparationLevel: number;
  purificationLevel: number;
}

export interface SkillNode {
  /**
   * Saved games list unlocked nodes by this text. After a rename, an old save would still hold the
   * former id, which matches no node and so adds nothing to the bundle.
   */
  id: string;
  branch: string;
  name: string;
  /**
   * Shown text with its numbers typed by hand. A change to the effects, or to a balance value they
   * are taken from, does not reach it and needs the same change here.
   */
  description: string;
  /**
   * Orders the nodes within a branch. It does not gate anything: whether a node may be bought
   * depends on requires and cost alone.
   */
  tier: number;
  /** Mastery points. */
  cost: number;
  /**
   * Id of the one node that must be unlocked first, or null for the start of a branch.
   */
  requires: string | null;
  /**
   * Name only the fields that change and leave the others out. The sum walks the keys that are
   * present, so a key set to undefined would turn its total into NaN.
   */
  effects: Partial<MasteryBundle>;
}

/**
 * Has no cost and no highest rank of its own: every late skill takes both from LATE_SKILL_BALANCE.
 */
export interface LateSkill {
  id: string;
  name: string;
  description: string;
  /**
   * Never null, unlike in a node. Training checks that this node is unlocked, and loading drops
   * the saved ranks of a skill whose node is not.
   */
  requires: string;
  /** What one rank adds. */
  effects: Partial<MasteryBundle>;
}

/** Each branch is a ladder: a node needs the one before it. */
export const DEFAULT_NODES: readonly SkillNode[] = [
  {
    id: 'eye1',
    branch: '鑑定眼',
    name: '見立て',
    tier: 1,
    cost: 6,
    requires: null,
    effects: { appraisalEyeBonus: 1 },
    description: '鑑定眼の実効Lv+1（客の野心が見えやすく）',
  },
  {
    id: 'eye2',
    branch: '鑑定眼',
    name: '心眼',
    tier: 2,
    cost: 14,
    requires: 'eye1',
    effects: { appraisalEyeBonus: 1 },
    description: '鑑定眼の実効Lv+1（倫理観・器まで読む）',
  },
  {
    id: 'eye3',
    branch: '鑑定眼',
    name: '千里眼',
    tier: 3,
    cost: 28,
    requires: 'eye2',
    effects: { appraisalEyeBonus: 1 },
    description: '鑑定眼の実効Lv+1（寿命すら見通す）',
  },
  {
    id: 'forge1',
    branch: '鍛冶',
    name: '火加減',
    tier: 1,
    cost: 6,
    requires: null,
    effects: { forgeQualityBonus: 3 },
    description: '鍛造品質 +3',
  },
  {
    id: 'forge2',
    branch: '鍛冶',
    name: '鍛えの妙',
    tier: 2,
    cost: 14,
    requires: 'forge1',
    effects: { mutationChanceBonus: 6 },
    description: '鍛冶変異の発生率 +6%',
  },
  {
    id: 'forge3',
    branch: '鍛冶',
    name: '名工の手',
    tier: 3,
    cost: 28,
    requires: 'forge2',
    effects: { forgeQualityBonus: 5, mutationChanceBonus: 6 },
    description: '鍛造品質 +5・変異率 +6%',
  },
  {
    id: 'forge4',
    branch: '鍛冶',
    name: '研鑽の極み',
    tier: 4,
    cost: 50,
    requires: 'forge3',
    effects: { craftXpBonus: 3 },
    description: '鍛冶経験 +3（打つたびスキルが伸びやすく）',
  },
  {
    id: 'trade1',
    branch: '商才',
    name: '目算',
    tier: 1,
    cost: 6,
    requires: null,
    effects: { recommendedMarginBonus: 0.2 },
    description: '話術で客の支払い上限 +10%',
  },
  {
    id: 'trade2',
    branch: '商才',
    name: '顔利き',
    tier: 2,
    cost: 14,
    requires: 'trade1',
    effects: { saleFactionRapportBonus: 1 },
    description: '販売時の勢力評価の上乗せ +1',
  },
  {
    id: 'trade3',
    branch: '商才',
    name: '大商人',
    tier: 3,
    cost: 28,
    requires: 'trade2',
    effects: { recommendedMarginBonus: 0.3, saleFactionRapportBonus: 1 },
    description: '支払い上限 さらに+15%・勢力上乗せ +1',
  },
  {
    id: 'nego1',
    branch: '交渉',
    name: '口上',
    tier: 1,
    cost: 6,
    requires: null,
    effects: { purchaseFloorBonus: 3 },
    description: '購入成約の下限確率 +3%',
  },
  {
    id: 'nego2',
    branch: '交渉',
    name: '押しの一手',
    tier: 2,
    cost: 14,
    requires: 'nego1',
    effects: { purchaseFloorBonus: 3 },
    description: '購入成約の下限確率 +3%',
  },
  {
    id: 'nego3',
    branch: '交渉',
    name: '名うての交渉人',
    tier: 3,
    cost: 28,
    requires: 'nego2',
    effects: { purchaseFloorBonus: 5 },
    description: '購入成約の下限確率 +5%',
  },
  {
    id: 'mgmt1',
    branch: '経営',
    name: '倹約',
    tier: 1,
    cost: 6,
    requires: null,
    effects: { upkeepReductionPct: 0.15 },
    description: '半月の維持費 -15%',
  },
  {
    id: 'mgmt2',
    branch: '経営',
    name: '増炉',
    tier: 2,
    cost: 14,
    requires: 'mgmt1',
    effects: { forgeSlotBonus: 1 },
    description: '同時鍛冶数 +1',
  },
  {
    id: 'mgmt3',
    branch: '経営',
    name: '大倉庫',
    tier: 3,
    cost: 28,
    requires: 'mgmt2',
    effects: { materialCapacityBonus: 30, upkeepReductionPct: 0.1 },
    description: '素材倉庫 +30枠・維持費 -10%',
  },
];

/** Behind the last node of each branch: skills that are trained rank by rank. */
export const LATE_SKILLS: readonly LateSkill[] = [
  {
    id: 'storehouse',
    name: '蔵の増築',
    requires: 'mgmt3',
    effects: { materialCapacityBonus: LATE_SKILL_BALANCE.storageSlotsPerRank },
    description: '1段につき素材倉庫 +32枠。施設と基本技能を合わせて最大300枠。',
  },
  {
    id: 'patron',
    name: '献上の格式',
    requires: 'trade3',
    effects: { donationStandingCapBonus: LATE_SKILL_BALANCE.donationCapPerRank },
    description: '1段につき献上の勢力評価上限 +12。5段で上限80。',
  },
  {
    id: 'steady_hammer',
    name: '渾身の制御',
    requires: 'forge4',
    effects: { hardMishapRelief: LATE_SKILL_BALANCE.hardMishapReliefPerRank },
    description: '1段につき渾身の手滑り率 -2ポイント。下限4%。',
  },
  {
    id: 'provisions',
    name: '遠征の備え',
    requires: 'nego3',
    effects: { expeditionPreparationLevel: 1 },
    description:
      '追加支度を選ぶと、1段につき素材遠征の成功率 +2・死亡率 -1ポイント。追加費用は出発前に表示。',
  },
  {
    id: 'purification',
    name: '清めの技法',
    requires: 'eye3',
    effects: { purificationLevel: 1 },
    description: '教会の盟友なら、在庫の剣を有料で浄化できる。1段につき1回の軽減量 +5。品質は変わらない。',
  },
];
