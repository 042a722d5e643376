import type { AdventurerRank, AdventurerRow, AppearanceClass, Faction } from './records.ts';

/** The story's own people; the others are ordinary adventurers, who are replaced when they die. */
const LAST_UNIQUE_ID = 24;

const APPEARANCE_BY_AFFILIATION: Record<Faction, AppearanceClass> = {
  騎士団: 'knight',
  商人ギルド: 'merchant',
  魔導院: 'witch',
  傭兵団: 'mercenary',
  教会: 'paladin',
  暗殺者ギルド: 'mercenary',
  王国軍: 'knight',
  冒険者ギルド: 'adventurer',
  盗賊団: 'adventurer',
  竜騎士団: 'knight',
  辺境自警団: 'adventurer',
  闇商会: 'merchant',
};

interface Figures {
  fame: number;
  level: number;
  /** Strength, luck, endurance. */
  body: readonly [number, number, number];
  /** Completed, failed. */
  quests: readonly [number, number];
  /** Share of the lifespan already lived. */
  age: number;
}

function rankFor(completedQuests: number): AdventurerRank {
  if (completedQuests >= 100) return 'Master';
  if (completedQuests >= 50) return 'Expert';
  return completedQuests >= 20 ? 'Intermediate' : 'Novice';
}

function adventurer(
  id: number,
  name: string,
  nickname: string,
  affiliation: Faction,
  figures: Figures,
  bio: string,
): AdventurerRow {
  const { fame, level, body, quests, age } = figures;
  return {
    AdventurerID: id,
    Name: name,
    Nickname: nickname,
    Affiliation: affiliation,
    Bio: bio,
    Fame: fame,
    Level: level,
    Experience: 60 * level ** 2,
    Strength: body[0],
    Luck: body[1],
    Endurance: body[2],
    EquippedSwordID: 0,
    TotalQuestsCompleted: quests[0],
    TotalQuestsFailed: quests[1],
    Rank: rankFor(quests[0]),
    AppearanceKey: APPEARANCE_BY_AFFILIATION[affiliation],
    IsUnique: id <= LAST_UNIQUE_ID,
    InitialAgeRatio: age,
  };
}

// biome-ignore format: one adventurer a line
export const ADVENTURERS: AdventurerRow[] = [
  adventurer(1, 'アリア', '黎明の見習い', '冒険者ギルド', { fame: 5, level: 1, body: [10, 8, 12], quests: [0, 0], age: 0.03 }, ''),
  adventurer(2, 'レオン', '辺境の番人', '辺境自警団', { fame: 18, level: 5, body: [25, 15, 28], quests: [15, 3], age: 0.18 }, ''),
  adventurer(3, 'エリカ', '蒼氷の射手', '魔導院', { fame: 42, level: 10, body: [45, 35, 42], quests: [35, 8], age: 0.42 }, ''),
  adventurer(4, 'ガルド', '黒鉄の重騎', '騎士団', { fame: 70, level: 15, body: [68, 42, 75], quests: [65, 12], age: 0.66 }, ''),
  adventurer(5, 'セラフィナ', '白鳩の聖剣士', '教会', { fame: 98, level: 20, body: [95, 88, 92], quests: [120, 15], age: 0.84 }, ''),
  adventurer(6, 'ザイード', '砂塵の隊商守り', '商人ギルド', { fame: 30, level: 8, body: [38, 28, 40], quests: [24, 6], age: 0.36 }, ''),
  adventurer(7, 'ノクス', '夜陰の刺客', '暗殺者ギルド', { fame: 55, level: 14, body: [60, 70, 48], quests: [58, 9], age: 0.58 }, ''),
  adventurer(8, 'ブリギッド', '紅蓮の刃', '傭兵団', { fame: 64, level: 16, body: [78, 40, 70], quests: [72, 18], age: 0.7 }, ''),
  adventurer(9, 'テオ', '駆け出しの楽天家', '冒険者ギルド', { fame: 3, level: 2, body: [12, 20, 14], quests: [2, 1], age: 0.06 }, ''),
  adventurer(10, 'ヴェイン', '竜貫きの槍聖', '竜騎士団', { fame: 88, level: 19, body: [90, 60, 88], quests: [104, 11], age: 0.8 }, ''),
  adventurer(11, 'リーゼ', '星辿りの巡礼', '教会', { fame: 36, level: 11, body: [30, 75, 38], quests: [28, 5], age: 0.46 }, ''),
  adventurer(12, 'グレン', '灰纏いの碩学', '魔導院', { fame: 76, level: 18, body: [48, 65, 60], quests: [90, 20], age: 0.88 }, ''),
  adventurer(13, 'ファルケ', '蒼天の鷹', '王国軍', { fame: 58, level: 13, body: [52, 48, 46], quests: [55, 9], age: 0.54 }, ''),
  adventurer(14, 'オルガ', '鋼鉄の女帝', '騎士団', { fame: 82, level: 17, body: [72, 40, 80], quests: [88, 14], age: 0.72 }, ''),
  adventurer(15, 'ルカ', '駆け出しの吟遊', '冒険者ギルド', { fame: 4, level: 2, body: [11, 22, 13], quests: [2, 1], age: 0.04 }, ''),
  adventurer(16, 'ザザ', '砂海の遊牧', '傭兵団', { fame: 33, level: 9, body: [44, 30, 42], quests: [27, 7], age: 0.44 }, ''),
  adventurer(17, 'ミリア', '銀月の魔女', '魔導院', { fame: 60, level: 14, body: [40, 66, 44], quests: [58, 12], age: 0.6 }, ''),
  adventurer(18, 'ゴーシュ', '不屈の大盾', '辺境自警団', { fame: 70, level: 16, body: [66, 38, 78], quests: [80, 20], age: 0.9 }, ''),
  adventurer(19, 'ニコ', '影縫いの少年', '盗賊団', { fame: 22, level: 6, body: [30, 55, 28], quests: [18, 4], age: 0.2 }, ''),
  adventurer(20, 'ヴェスパー', '黄昏の聖騎士', '教会', { fame: 85, level: 18, body: [70, 52, 74], quests: [95, 11], age: 0.78 }, ''),
  adventurer(21, 'ターニャ', '紅蓮の踊り子', '冒険者ギルド', { fame: 40, level: 11, body: [56, 44, 50], quests: [30, 8], age: 0.4 }, ''),
  adventurer(22, 'ドミトリ', '竜血の槍兵', '竜騎士団', { fame: 64, level: 15, body: [68, 50, 66], quests: [60, 10], age: 0.62 }, ''),
  adventurer(23, 'セシル', '白雪の癒し手', '教会', { fame: 36, level: 10, body: [28, 60, 40], quests: [26, 5], age: 0.5 }, ''),
  adventurer(24, 'バルログ', '業火の傭兵王', '傭兵団', { fame: 92, level: 19, body: [90, 46, 86], quests: [108, 16], age: 0.92 }, ''),
  adventurer(25, 'アイヴァン', '蒼鉄の剣士', '冒険者ギルド', { fame: 40, level: 9, body: [39, 23, 34], quests: [44, 8], age: 0.45 }, ''),
  adventurer(26, 'アーロン', '蒼鉄の射手', '竜騎士団', { fame: 15, level: 3, body: [15, 12, 18], quests: [13, 3], age: 0.83 }, ''),
  adventurer(27, 'イグナーツ', '蒼鉄の斥候', '盗賊団', { fame: 62, level: 16, body: [60, 38, 50], quests: [78, 15], age: 0.42 }, ''),
  adventurer(28, 'イルダ', '蒼鉄の行商護り', '魔導院', { fame: 42, level: 11, body: [40, 31, 46], quests: [53, 6], age: 0.91 }, ''),
  adventurer(29, 'ウルリク', '緋眼の剣士', '辺境自警団', { fame: 10, level: 2, body: [15, 10, 18], quests: [12, 2], age: 0.37 }, ''),
  adventurer(30, 'エイダ', '緋眼の射手', '魔導院', { fame: 30, level: 6, body: [25, 22, 20], quests: [30, 4], age: 0.12 }, ''),
  adventurer(31, 'エドガー', '緋眼の斥候', '冒険者ギルド', { fame: 76, level: 18, body: [64, 47, 60], quests: [92, 17], age: 0.08 }, ''),
  adventurer(32, 'オズマ', '緋眼の行商護り', '商人ギルド', { fame: 16, level: 2, body: [12, 8, 19], quests: [14, 1], age: 0.23 }, ''),
  adventurer(33, 'オリヴェル', '月影の剣士', '冒険者ギルド', { fame: 68, level: 17, body: [57, 41, 54], quests: [83, 20], age: 0.45 }, ''),
  adventurer(34, 'カイン', '月影の射手', '王国軍', { fame: 8, level: 2, body: [18, 5, 14], quests: [10, 1], age: 0.69 }, ''),
  adventurer(35, 'カミラ', '月影の斥候', '教会', { fame: 70, level: 17, body: [61, 46, 54], quests: [87, 16], age: 0.53 }, ''),
  adventurer(36, 'ギデオン', '月影の行商護り', '竜騎士団', { fame: 66, level: 15, body: [58, 34, 52], quests: [73, 14], age: 0.87 }, ''),
  adventurer(37, 'キーラ', '野火の剣士', '商人ギルド', { fame: 35, level: 8, body: [26, 25, 35], quests: [43, 9], age: 0.04 }, ''),
  adventurer(38, 'クルト', '野火の射手', '暗殺者ギルド', { fame: 8, level: 2, body: [19, 10, 15], quests: [10, 1], age: 0.35 }, ''),
  adventurer(39, 'グレタ', '野火の斥候', '王国軍', { fame: 12, level: 2, body: [13, 11, 9], quests: [8, 0], age: 0.63 }, ''),
  adventurer(40, 'ゲルダ', '野火の行商護り', '王国軍', { fame: 73, level: 18, body: [65, 43, 60], quests: [89, 16], age: 0.76 }, ''),
  adventurer(41, 'コンラート', '霜刃の剣士', '竜騎士団', { fame: 12, level: 2, body: [12, 6, 10], quests: [12, 1], age: 0.63 }, ''),
  adventurer(42, 'サイラス', '霜刃の射手', '傭兵団', { fame: 35, level: 7, body: [30, 23, 34], quests: [36, 6], age: 0.28 }, ''),
  adventurer(43, 'サンドラ', '霜刃の斥候', '騎士団', { fame: 69, level: 15, body: [48, 40, 53], quests: [79, 14], age: 0.41 }, ''),
  adventurer(44, 'ジェロム', '霜刃の行商護り', '辺境自警団', { fame: 75, level: 18, body: [56, 40, 58], quests: [92, 11], age: 0.51 }, ''),
  adventurer(45, 'シグルド', '砂風の剣士', '魔導院', { fame: 51, level: 12, body: [38, 28, 45], quests: [58, 12], age: 0.34 }, ''),
  adventurer(46, 'シルヴィ', '砂風の射手', '傭兵団', { fame: 14, level: 3, body: [21, 10, 21], quests: [18, 3], age: 0.09 }, ''),
  adventurer(47, 'ジスラン', '砂風の斥候', '商人ギルド', { fame: 51, level: 12, body: [38, 33, 45], quests: [64, 9], age: 0.87 }, ''),
  adventurer(48, 'セドリック', '砂風の行商護り', '暗殺者ギルド', { fame: 13, level: 2, body: [12, 8, 11], quests: [14, 2], age: 0.03 }, ''),
  adventurer(49, 'ゼノン', '雷走の剣士', '暗殺者ギルド', { fame: 7, level: 2, body: [19, 11, 11], quests: [8, 0], age: 0.71 }, ''),
  adventurer(50, 'ソレイユ', '雷走の射手', '辺境自警団', { fame: 47, level: 10, body: [34, 20, 36], quests: [49, 9], age: 0.36 }, ''),
];
