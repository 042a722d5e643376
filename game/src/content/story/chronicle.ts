import type { CustomerId } from '../../core/rules/ids.ts';
import type { ChronicleType } from '../../core/workshop/swords/sword.ts';
import type { CharacterFate } from './scene.ts';

/** The life of a unique customer: a meeting, a chain of milestones, and the fate of the sword the customer carries. */
export interface CharacterChronicle {
  customerId: CustomerId;
  /** The scene of the first meeting. */
  introSceneId: string;
  /** Reached strictly in this order. */
  required: readonly ChronicleMilestone[];
  /** Side chapters, reached in any order. */
  optional?: readonly ChronicleMilestone[];
  endings: Readonly<Record<CharacterFate, string>>;
}

export interface ChronicleMilestone {
  /** Unique in its chronicle, and kept in saves. */
  milestoneId: string;
  sceneId: string;
  /** Title while the goal is open. */
  objectiveTitle: string;
  completedTitle: string;
  objectiveHint: string;
  conditions: MilestoneCondition;
  /** The sword that the chronicle follows from here on. */
  bindSword?: SwordBinding;
}

export type MilestoneCondition =
  | { kind: 'all' | 'any'; conditions: readonly MilestoneCondition[] }
  | { kind: 'sceneSeen'; sceneId: string }
  | { kind: 'reputation' | 'infamy' | 'totalSales' | 'sourcedMaterials' | 'memorial'; min: number }
  | { kind: 'factionSalesSince'; faction: string; min: number; afterSceneId: string }
  | { kind: 'factionStanding'; faction: string; min: number }
  | { kind: 'masteredMaterials'; min: number; category?: string }
  | { kind: 'discoveredRecipes'; min: number; includeVariations?: boolean }
  | { kind: 'sword'; source: SwordSource; criteria: SwordCriteria }
  | { kind: 'exchangeSince' | 'materialContributorsSince'; min: number; afterSceneId: string }
  | { kind: 'worldFigures'; min: number; affiliation?: string; excludeCustomerId?: CustomerId }
  | { kind: 'fate'; customerId: CustomerId; fate: CharacterFate };

export interface SwordBinding {
  /** "main" is the sword whose fate ends the chronicle. */
  key: string;
  source: SwordSource;
  criteria: SwordCriteria;
}

export type SwordSource =
  { kind: 'any' | 'gallery' } | { kind: 'customer'; customerId: CustomerId } | { kind: 'bound'; key: string };

/** Everything that is given must hold. */
export interface SwordCriteria {
  category?: string;
  element?: string;
  minQuality?: number;
  minErosionAtSale?: number;
  maxErosionAtSale?: number;
  minCurrentErosion?: number;
  minOwnedTurns?: number;
  notLost?: boolean;
  minChronicleEntries?: number;
  chronicleTypes?: readonly ChronicleType[];
  titled?: boolean;
  hasUniqueSkill?: boolean;
  minReforgeCount?: number;
  inGallery?: boolean;
  heldByCustomerId?: CustomerId;
}

function allCondition(...conditions: MilestoneCondition[]): MilestoneCondition {
  return { kind: 'all', conditions };
}

function anyCondition(...conditions: MilestoneCondition[]): MilestoneCondition {
  return { kind: 'any', conditions };
}

function factionStandingCondition(faction: string, min: number): MilestoneCondition {
  return { kind: 'factionStanding', faction, min };
}

function swordCondition(source: SwordSource, criteria: SwordCriteria): MilestoneCondition {
  return { kind: 'sword', source, criteria };
}

/** The chronicle goes on to follow the very sword that reached the milestone. */
function bindingMilestone(
  key: string,
  source: SwordSource,
  criteria: SwordCriteria,
  texts: Omit<ChronicleMilestone, 'conditions' | 'bindSword'>,
): ChronicleMilestone {
  return {
    ...texts,
    conditions: swordCondition(source, criteria),
    bindSword: { key, source, criteria },
  };
}

const CHRONICLES: readonly CharacterChronicle[] = [
  {
    customerId: 1003,
    introSceneId: 'char_valdo',
    required: [
      bindingMilestone(
        'display',
        { kind: 'gallery' },
        { minQuality: 80, inGallery: true },
        {
          milestoneId: 'legacy',
          sceneId: 'char_valdo_legacy',
          objectiveTitle: '黄金の檻の扉',
          completedTitle: '値の代わりの日付',
          objectiveHint: '私室に品質80以上の魔剣を一振り展示する（期限なし）',
        },
      ),
      bindingMilestone(
        'main',
        { kind: 'gallery' },
        { titled: true, minChronicleEntries: 4, inGallery: true },
        {
          milestoneId: 'scars',
          sceneId: 'char_valdo_scars',
          objectiveTitle: '消さない傷',
          completedTitle: '傷という来歴',
          objectiveHint: '異名と四つ以上の来歴を持つ剣を、私室に展示する（期限なし）',
        },
      ),
      {
        milestoneId: 'release',
        sceneId: 'char_valdo_release',
        objectiveTitle: '檻を出る剣',
        completedTitle: '剣を帯びた蒐集家',
        objectiveHint: '展示していたその剣を私室から外し、ヴァルドに託す（期限なし）',
        conditions: swordCondition(
          { kind: 'bound', key: 'main' },
          { inGallery: false, heldByCustomerId: 1003 },
        ),
      },
    ],
    endings: { Hero: 'char_valdo_hero', Berserk: 'char_valdo_berserk', Dead: 'char_valdo_dead' },
  },
  {
    customerId: 1004,
    introSceneId: 'char_selena',
    required: [
      bindingMilestone(
        'main',
        { kind: 'customer', customerId: 1004 },
        { category: '短剣', minErosionAtSale: 40 },
        {
          milestoneId: 'price',
          sceneId: 'char_selena_price',
          objectiveTitle: '夜に値札はない',
          completedTitle: '消えない帳面',
          objectiveHint: '浸食40以上の短剣をセレナに託す（期限なし）',
        },
      ),
    ],
    endings: { Hero: 'char_selena_hero', Berserk: 'char_selena_berserk', Dead: 'char_selena_dead' },
  },
  {
    customerId: 1005,
    introSceneId: 'char_kaiser',
    required: [
      bindingMilestone(
        'main',
        { kind: 'customer', customerId: 1005 },
        { category: '大剣', element: '竜', minQuality: 75 },
        {
          milestoneId: 'dragon',
          sceneId: 'char_kaiser_dragon',
          objectiveTitle: '竜火を映す刃',
          completedTitle: '鞘の内の村',
          objectiveHint: '竜属性で品質75以上の大剣を、カイゼルに託す（期限なし）',
        },
      ),
      {
        milestoneId: 'bone',
        sceneId: 'char_kaiser_bone',
        objectiveTitle: '骨が語る違い',
        completedTitle: '竜は一つではない',
        objectiveHint: '竜素材を二種類、精通するまで使い込む（期限なし）',
        conditions: { kind: 'masteredMaterials', min: 2, category: '竜素材' },
      },
      {
        milestoneId: 'heat',
        sceneId: 'char_kaiser_heat',
        objectiveTitle: '熱を喜んだ手',
        completedTitle: '打ち明けた熱',
        objectiveHint: 'カイゼルの大剣の浸食が60に達するのを見届ける（期限なし）',
        conditions: swordCondition({ kind: 'bound', key: 'main' }, { minCurrentErosion: 60 }),
      },
      {
        milestoneId: 'sky',
        sceneId: 'char_kaiser_sky',
        objectiveTitle: '空の下の逃げ道',
        completedTitle: '追わない竜騎士',
        objectiveHint: '竜騎士団との縁を「友好」まで深める（期限なし）',
        conditions: factionStandingCondition('竜騎士団', 25),
      },
    ],
    endings: { Hero: 'char_kaiser_hero', Berserk: 'char_kaiser_berserk', Dead: 'char_kaiser_dead' },
  },
  {
    customerId: 1006,
    introSceneId: 'char_adelaide',
    required: [
      {
        milestoneId: 'trust',
        sceneId: 'char_adelaide_trust',
        objectiveTitle: '黎明へ集う声',
        completedTitle: '清書されない声',
        objectiveHint: '王国軍との縁を10以上にする（期限なし）',
        conditions: factionStandingCondition('王国軍', 10),
      },
      {
        milestoneId: 'decree',
        sceneId: 'char_adelaide_decree',
        objectiveTitle: '取り下げた布告',
        completedTitle: '兵が選ぶ剣',
        objectiveHint: '前の章のあとで王国軍の客に三振り売り、売った剣を通算30振りにする（期限なし）',
        conditions: allCondition(
          { kind: 'factionSalesSince', faction: '王国軍', min: 3, afterSceneId: 'char_adelaide_trust' },
          { kind: 'totalSales', min: 30 },
        ),
      },
      bindingMilestone(
        'main',
        { kind: 'customer', customerId: 1006 },
        { category: '片手剣', minQuality: 85, maxErosionAtSale: 30 },
        {
          milestoneId: 'scabbard',
          sceneId: 'char_adelaide_scabbard',
          objectiveTitle: '三つの手の留め金',
          completedTitle: 'ひとりでは抜けない剣',
          objectiveHint: '品質85以上、浸食30以下の片手剣をアデライドに託す（期限なし）',
        },
      ),
      {
        milestoneId: 'dawn',
        sceneId: 'char_adelaide_dawn',
        objectiveTitle: '戴冠の前夜',
        completedTitle: '女王の名簿',
        objectiveHint: '名声を250以上にし、王国軍との縁を「友好」まで深める（期限なし）',
        conditions: allCondition({ kind: 'reputation', min: 250 }, factionStandingCondition('王国軍', 25)),
      },
    ],
    endings: { Hero: 'char_adelaide_hero', Berserk: 'char_adelaide_berserk', Dead: 'char_adelaide_dead' },
  },
  {
    customerId: 1008,
    introSceneId: 'char_dwarkin',
    required: [
      {
        milestoneId: 'reforge',
        sceneId: 'char_dwarkin_reforge',
        objectiveTitle: '鉄の二度目の声',
        completedTitle: '継がれた傷',
        objectiveHint: '二つ以上の来歴を持つ剣を、一度打ち直す（期限なし）',
        conditions: swordCondition({ kind: 'any' }, { minReforgeCount: 1, minChronicleEntries: 2 }),
      },
      {
        milestoneId: 'last_appraisal',
        sceneId: 'char_dwarkin_last_appraisal',
        objectiveTitle: '最後の見立て',
        completedTitle: '三度目の音',
        objectiveHint: '同じ剣を三度打ち直し、五種類の素材に精通する（期限なし）',
        conditions: allCondition(swordCondition({ kind: 'any' }, { minReforgeCount: 3 }), {
          kind: 'masteredMaterials',
          min: 5,
        }),
      },
    ],
    endings: { Hero: 'char_dwarkin_hero', Berserk: 'char_dwarkin_berserk', Dead: 'char_dwarkin_dead' },
  },
  {
    customerId: 1009,
    introSceneId: 'char_felis',
    required: [
      {
        milestoneId: 'law',
        sceneId: 'char_felis_law',
        objectiveTitle: '三つの灰',
        completedTitle: '消された第四の法則',
        objectiveHint: '三種類の素材に精通する（期限なし）',
        conditions: { kind: 'masteredMaterials', min: 3 },
      },
      {
        milestoneId: 'unbroken',
        sceneId: 'char_felis_unbroken',
        objectiveTitle: '破らない研究簿',
        completedTitle: '刃を入れない証明',
        objectiveHint: '八種類の素材を精通し、自由配合を含むレシピを20種発見する（期限なし）',
        conditions: allCondition(
          { kind: 'masteredMaterials', min: 8 },
          { kind: 'discoveredRecipes', min: 20, includeVariations: true },
        ),
      },
      bindingMilestone(
        'main',
        { kind: 'customer', customerId: 1009 },
        { hasUniqueSkill: true, minErosionAtSale: 45, maxErosionAtSale: 60 },
        {
          milestoneId: 'boundary',
          sceneId: 'char_felis_boundary',
          objectiveTitle: '越えない三行',
          completedTitle: '賢者が引いた線',
          objectiveHint: '固有スキルを宿し、浸食が45から60の剣をフェリスに託す（期限なし）',
        },
      ),
    ],
    endings: { Hero: 'char_felis_hero', Berserk: 'char_felis_berserk', Dead: 'char_felis_dead' },
  },
  {
    customerId: 1010,
    introSceneId: 'char_vargas',
    required: [
      bindingMilestone(
        'main',
        { kind: 'customer', customerId: 1010 },
        { category: '両手剣', minQuality: 80 },
        {
          milestoneId: 'return',
          sceneId: 'char_vargas_return',
          objectiveTitle: '百人の帰路',
          completedTitle: '縫いつけた百の名',
          objectiveHint: '品質80以上の両手剣をバルガスに託す（期限なし）',
        },
      ),
      {
        milestoneId: 'pay',
        sceneId: 'char_vargas_pay',
        objectiveTitle: '本名で払う給金',
        completedTitle: '死者の取り分',
        objectiveHint: '前の章のあとで傭兵団の客に五振り売り、傭兵団との縁を「友好」まで深める（期限なし）',
        conditions: allCondition(
          { kind: 'factionSalesSince', faction: '傭兵団', min: 5, afterSceneId: 'char_vargas_return' },
          factionStandingCondition('傭兵団', 25),
        ),
      },
      {
        milestoneId: 'no_throne',
        sceneId: 'char_vargas_no_throne',
        objectiveTitle: '玉座のない陣',
        completedTitle: '王の要らない傭兵団',
        objectiveHint: '傭兵団の者が二人、列伝に名を残すのを見届ける（期限なし）',
        conditions: { kind: 'worldFigures', min: 2, affiliation: '傭兵団' },
      },
    ],
    endings: { Hero: 'char_vargas_hero', Berserk: 'char_vargas_berserk', Dead: 'char_vargas_dead' },
  },
  {
    customerId: 1011,
    introSceneId: 'char_rico',
    required: [
      bindingMilestone(
        'main',
        { kind: 'customer', customerId: 1011 },
        { category: '短剣', element: '風' },
        {
          milestoneId: 'wind',
          sceneId: 'char_rico_wind',
          objectiveTitle: '風は掟を越えるか',
          completedTitle: '柄に巻いた掟',
          objectiveHint: '風属性の短剣をリコに託す（期限なし）',
        },
      ),
      {
        milestoneId: 'red_thread',
        sceneId: 'char_rico_red_thread',
        objectiveTitle: '二つに切った赤い糸',
        completedTitle: '奪ったものの重さ',
        objectiveHint: '前の章のあとで客の剣を一度持ち替えさせ、悪名を15以上にする（期限なし）',
        conditions: allCondition(
          { kind: 'exchangeSince', min: 1, afterSceneId: 'char_rico_wind' },
          { kind: 'infamy', min: 15 },
        ),
      },
    ],
    endings: { Hero: 'char_rico_hero', Berserk: 'char_rico_berserk', Dead: 'char_rico_dead' },
  },
  {
    customerId: 1013,
    introSceneId: 'char_noct',
    required: [
      {
        milestoneId: 'verse',
        sceneId: 'char_noct_verse',
        objectiveTitle: '剣が得た第一節',
        completedTitle: '名もない人の節',
        objectiveHint: '異名と三つ以上の来歴を持つ剣を世に出す（期限なし）',
        conditions: swordCondition({ kind: 'any' }, { titled: true, minChronicleEntries: 3 }),
      },
      {
        milestoneId: 'truth',
        sceneId: 'char_noct_truth',
        objectiveTitle: '最後に唄う名',
        completedTitle: '書き直しの残る唄',
        objectiveHint: '英雄か災いの顛末を見届け、異名と五つ以上の来歴を持つ剣を世に出す（期限なし）',
        conditions: allCondition(
          anyCondition(
            { kind: 'sceneSeen', sceneId: 'char_noct_hero_verse' },
            { kind: 'sceneSeen', sceneId: 'char_noct_ruin_verse' },
            allCondition(
              { kind: 'worldFigures', min: 1, excludeCustomerId: 1013 },
              swordCondition({ kind: 'any' }, { chronicleTypes: ['Hero'] }),
            ),
            allCondition(
              { kind: 'memorial', min: 1 },
              swordCondition({ kind: 'any' }, { chronicleTypes: ['Berserk', 'Returned'] }),
            ),
          ),
          swordCondition({ kind: 'any' }, { titled: true, minChronicleEntries: 5 }),
        ),
      },
    ],
    optional: [
      {
        milestoneId: 'hero_verse',
        sceneId: 'char_noct_hero_verse',
        objectiveTitle: '英雄譚の余白',
        completedTitle: '救えなかった人の証言',
        objectiveHint: 'ノクトのほかの誰かが、あなたの剣で英雄になるのを見届ける（傍章・期限なし）',
        conditions: allCondition(
          { kind: 'sceneSeen', sceneId: 'char_noct_verse' },
          { kind: 'worldFigures', min: 1, excludeCustomerId: 1013 },
          swordCondition({ kind: 'any' }, { chronicleTypes: ['Hero'] }),
        ),
      },
      {
        milestoneId: 'ruin_verse',
        sceneId: 'char_noct_ruin_verse',
        objectiveTitle: '飾らない悲劇',
        completedTitle: '唄わなかった一節',
        objectiveHint: '持ち主を呑んだ剣の顛末を見届ける（傍章・期限なし）',
        conditions: allCondition(
          { kind: 'sceneSeen', sceneId: 'char_noct_verse' },
          { kind: 'memorial', min: 1 },
          swordCondition({ kind: 'any' }, { chronicleTypes: ['Berserk', 'Returned'] }),
        ),
      },
    ],
    endings: { Hero: 'char_noct_hero', Berserk: 'char_noct_berserk', Dead: 'char_noct_dead' },
  },
  {
    customerId: 1014,
    introSceneId: 'char_morgana',
    required: [
      bindingMilestone(
        'main',
        { kind: 'customer', customerId: 1014 },
        { category: '片手剣', element: '闇' },
        {
          milestoneId: 'abyss',
          sceneId: 'char_morgana_abyss',
          objectiveTitle: '深淵の輪郭',
          completedTitle: '釦で止まる影',
          objectiveHint: '闇属性の片手剣をモルガナに託す（期限なし）',
        },
      ),
      {
        milestoneId: 'boundary',
        sceneId: 'char_morgana_boundary',
        objectiveTitle: '開く門と止める鍵',
        completedTitle: '門番に渡した鍵',
        objectiveHint:
          'モルガナの剣の浸食が70に達するのを見届け、辺境自警団との縁を「友好」まで深める（期限なし）',
        conditions: allCondition(
          swordCondition({ kind: 'bound', key: 'main' }, { minCurrentErosion: 70 }),
          factionStandingCondition('辺境自警団', 25),
        ),
      },
    ],
    endings: { Hero: 'char_morgana_hero', Berserk: 'char_morgana_berserk', Dead: 'char_morgana_dead' },
  },
  {
    customerId: 1016,
    introSceneId: 'char_gufa',
    required: [
      bindingMilestone(
        'main',
        { kind: 'customer', customerId: 1016 },
        { category: '両手剣', element: '血' },
        {
          milestoneId: 'blood',
          sceneId: 'char_gufa_blood',
          objectiveTitle: '血盟の名',
          completedTitle: '斬ってはならない名',
          objectiveHint: '血属性の両手剣をグファに託す（期限なし）',
        },
      ),
    ],
    endings: { Hero: 'char_gufa_hero', Berserk: 'char_gufa_berserk', Dead: 'char_gufa_dead' },
  },
  {
    customerId: 1017,
    introSceneId: 'char_hadis',
    required: [
      {
        milestoneId: 'routes',
        sceneId: 'char_hadis_routes',
        objectiveTitle: '十五本の道',
        completedTitle: '戸口を通る地図',
        objectiveHint: '十五種類の素材に入手先を得る（期限なし）',
        conditions: { kind: 'sourcedMaterials', min: 15 },
      },
      {
        milestoneId: 'many_hands',
        sceneId: 'char_hadis_many_hands',
        objectiveTitle: '分け合う道',
        completedTitle: '商売敵の積み荷',
        objectiveHint: '二十五種類の素材に入手先を得て、商人ギルドとの縁を「友好」まで深める（期限なし）',
        conditions: allCondition(
          { kind: 'sourcedMaterials', min: 25 },
          factionStandingCondition('商人ギルド', 25),
        ),
      },
      {
        milestoneId: 'winter',
        sceneId: 'char_hadis_winter',
        objectiveTitle: '冬を渡る荷',
        completedTitle: '五人の運び手',
        objectiveHint: '前の章のあとで五人から素材を受け取り、五種類の素材に精通する（期限なし）',
        conditions: allCondition(
          { kind: 'materialContributorsSince', min: 5, afterSceneId: 'char_hadis_many_hands' },
          { kind: 'masteredMaterials', min: 5 },
        ),
      },
    ],
    endings: { Hero: 'char_hadis_hero', Berserk: 'char_hadis_berserk', Dead: 'char_hadis_dead' },
  },
  {
    customerId: 1018,
    introSceneId: 'char_tim',
    required: [
      bindingMilestone(
        'main',
        { kind: 'customer', customerId: 1018 },
        { category: '片手剣', minQuality: 70, maxErosionAtSale: 35 },
        {
          milestoneId: 'measure',
          sceneId: 'char_tim_measure',
          objectiveTitle: '器に合う光',
          completedTitle: '引っぱらない剣',
          objectiveHint: '品質70以上、浸食35以下の片手剣をティムに託す（期限なし）',
        },
      ),
      {
        milestoneId: 'before_name',
        sceneId: 'char_tim_before_name',
        objectiveTitle: '名より先に',
        completedTitle: '称号のない一人',
        objectiveHint: '名声を150以上にし、売った剣を通算25振りにする（期限なし）',
        conditions: allCondition({ kind: 'reputation', min: 150 }, { kind: 'totalSales', min: 25 }),
      },
      {
        milestoneId: 'catches_up',
        sceneId: 'char_tim_catches_up',
        objectiveTitle: '追いついた日',
        completedTitle: '大きくなった手',
        objectiveHint: '託した片手剣を、ティムが十ヶ月持ちつづけるのを見届ける（期限なし）',
        conditions: swordCondition({ kind: 'bound', key: 'main' }, { minOwnedTurns: 20, notLost: true }),
      },
    ],
    endings: { Hero: 'char_tim_hero', Berserk: 'char_tim_berserk', Dead: 'char_tim_dead' },
  },
  {
    customerId: 1019,
    introSceneId: 'char_lindwurm',
    required: [
      bindingMilestone(
        'main',
        { kind: 'customer', customerId: 1019 },
        { category: '大剣', element: '竜', maxErosionAtSale: 45 },
        {
          milestoneId: 'bridge',
          sceneId: 'char_lindwurm_bridge',
          objectiveTitle: '鎖ではなく橋',
          completedTitle: '吠えない返事',
          objectiveHint: '竜属性で浸食45以下の大剣を、リンドヴルムに託す（期限なし）',
        },
      ),
      {
        milestoneId: 'valley',
        sceneId: 'char_lindwurm_valley',
        objectiveTitle: '谷の二つの返事',
        completedTitle: '断るという答え',
        objectiveHint: '託した大剣を、リンドヴルムが一年と三ヶ月持ちつづけるのを見届ける（期限なし）',
        conditions: swordCondition({ kind: 'bound', key: 'main' }, { minOwnedTurns: 30, notLost: true }),
      },
      {
        milestoneId: 'two_shores',
        sceneId: 'char_lindwurm_two_shores',
        objectiveTitle: '両岸の卓',
        completedTitle: '橋のまんなか',
        objectiveHint: '竜騎士団と辺境自警団、どちらとの縁も「友好」まで深める（期限なし）',
        conditions: allCondition(
          factionStandingCondition('竜騎士団', 25),
          factionStandingCondition('辺境自警団', 25),
        ),
      },
    ],
    optional: [
      {
        milestoneId: 'two_gazes',
        sceneId: 'char_dragon_two_gazes',
        objectiveTitle: '竜を見る二つの目',
        completedTitle: '取り替えた見張り',
        objectiveHint:
          'カイゼルの「熱を喜んだ手」と、リンドヴルムの「谷の二つの返事」を読む（傍章・期限なし）',
        conditions: allCondition(
          { kind: 'sceneSeen', sceneId: 'char_kaiser_heat' },
          { kind: 'sceneSeen', sceneId: 'char_lindwurm_valley' },
        ),
      },
    ],
    endings: { Hero: 'char_lindwurm_hero', Berserk: 'char_lindwurm_berserk', Dead: 'char_lindwurm_dead' },
  },
  {
    customerId: 1020,
    introSceneId: 'char_cardinal',
    required: [
      {
        milestoneId: 'balance',
        sceneId: 'char_cardinal_balance',
        objectiveTitle: '白昼と夜の秤',
        completedTitle: '白と黒の封蝋',
        objectiveHint: '教会との縁を10以上、悪名を20以上にする（期限なし）',
        conditions: allCondition(factionStandingCondition('教会', 10), { kind: 'infamy', min: 20 }),
      },
      {
        milestoneId: 'unredacted',
        sceneId: 'char_cardinal_unredacted',
        objectiveTitle: '墨の下の名',
        completedTitle: '戻された名',
        objectiveHint:
          '教会との縁を「友好」、悪名を30以上にし、慰霊録に三件が載り、異名を持つ剣が戻るのを見届ける（期限なし）',
        conditions: allCondition(
          factionStandingCondition('教会', 25),
          { kind: 'infamy', min: 30 },
          { kind: 'memorial', min: 3 },
          swordCondition({ kind: 'any' }, { titled: true, chronicleTypes: ['Returned'] }),
        ),
      },
    ],
    endings: { Hero: 'char_cardinal_hero', Berserk: 'char_cardinal_berserk', Dead: 'char_cardinal_dead' },
  },
];

export const CHARACTER_CHRONICLES: ReadonlyMap<CustomerId, CharacterChronicle> = new Map(
  CHRONICLES.map((chronicle) => [chronicle.customerId, chronicle]),
);
