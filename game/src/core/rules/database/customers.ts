import type {
  CustomerAppearanceDatabase,
  CustomerDatabase,
  Faction,
  SwordCategory,
  UniqueCustomerDefinition,
} from './records.ts';
import { FACTIONS } from './records.ts';

// biome-ignore format: long lists of names
export const CUSTOMER_POOLS: CustomerDatabase = {
  Nicknames: [
    '旅塵の剣客', '港町の用心棒', '山峡の狩人', '遍歴の剣試し', '焔杖の術士', '古地図の蒐集家', '荷馬車の親方', '石畳の巡回士', '葡萄園の地主', '薬草摘みの名人',
    '塔の書記', '関所の古参', '渡り鳥の商人', '鉱山の親方', '篝火の番人', '剣舞の芸人', '麦畑の郷士', '氷湖の漁師', '峠の駅逓士', '革鎧の工匠', '鐘楼の守り',
    '異国の剣収集家', '隊商の若頭', '森番の古株', '運河の船頭', '城下の質屋', '狩猟団の頭', '旧街道の案内人', '酒場の名物亭主', '行脚の修道士', '零細騎士団の従士',
    '辻馬車の御者', '古戦場の案内人', '製紙工房の主', '捕鯨船の銛打ち', '天幕市の目利き',
  ],
  Names: [
    'アルド', 'ミレーユ', 'ガレス', 'ロザリー', 'ヴァイス', 'セレン', 'ドルク', 'イヴリン', 'ノエル', 'カイル', 'ファラ', 'ボルク', 'ティナ',
    'オズワルド', 'マグダ', 'レヴィン', 'シャル', 'バルト', 'ニーナ', 'ヘクター', 'ユフィ', 'アリク', 'ロウェナ', 'ダグ', 'エルマ', 'クヴァス', 'ソフィ',
    'ラング', 'メイヴ', 'ゴドウィン', 'リリス', 'ハンナ', 'クレア', 'モーガン', 'アイナ', 'アルベルト', 'イーディス', 'ウェンデル', 'エレノア', 'オズウィン',
    'カサンドラ', 'ギュンター', 'クローデ', 'ケネス', 'コーデリア', 'サミュエル', 'シェイマス', 'ジュディス', 'スヴェン', 'セルマ', 'ゾフィー', 'タデウス',
    'チェレスタ', 'ディートリヒ', 'トマゾ', 'ナディーン', 'ニルス', 'ネリー', 'ハワード', 'バーバラ', 'ヒルデ', 'フェルナン', 'ブリジット', 'ベアトリス',
    'ホーキン', 'マチルダ', 'ミランダ', 'メイナード', 'モニカ', 'ヤスミン', 'ユルゲン', 'ヨランダ', 'ランドルフ', 'リュシアン', 'ルクレツィア', 'レイモンド',
    'ロザムンド', 'ワンダ', 'ヴィンセント', 'アメリア', 'ジョスラン', 'エルヴィラ', 'バスチアン',
  ],
  SwordCompatibility: ['20', '30', '40', '50', '60', '70', '80', '90'],
  Ambition: ['10', '20', '30', '45', '55', '65', '75', '85', '95'],
  Ethics: ['10', '20', '30', '40', '55', '65', '75', '85', '95'],
  Charisma: ['20', '35', '50', '60', '75', '90'],
  Growth: ['1', '2', '3', '4', '5'],
  Affiliation: [...FACTIONS],
  InitialStrength: ['10', '25', '40', '55', '70', '85', '100'],
};

interface Nature {
  ambition: number;
  ethics: number;
  trust: number;
  compatibility: number;
  /** In turns. */
  lifespan: number;
}

function person(
  id: number,
  name: string,
  appearanceKey: string,
  spawnWeight: number,
  nickname: string,
  affiliation: Faction,
  desiredCategory: SwordCategory,
  nature: Nature,
): UniqueCustomerDefinition {
  return {
    CustomerID: id,
    Name: name,
    AppearanceKey: appearanceKey,
    SpawnWeight: spawnWeight,
    CustomerType: 'Unique',
    Nickname: nickname,
    Affiliation: affiliation,
    DesiredCategory: desiredCategory,
    Ambition: nature.ambition,
    Ethics: nature.ethics,
    Trust: nature.trust,
    SwordCompatibility: nature.compatibility,
    LifespanDays: nature.lifespan,
  };
}

/** A spawn weight of 0 means that the person only comes when the story sends them. */
// biome-ignore format: one person a line
const UNIQUE_CUSTOMERS: UniqueCustomerDefinition[] = [
  person(1001, '黒鎧のガレオン', 'galeon', 3, '復讐の騎士', '辺境自警団', '両手剣', { ambition: 85, ethics: 25, trust: 40, compatibility: 70, lifespan: 90 }),
  person(1002, '聖女ルミエル', 'lumiel', 3, '白百合の聖女', '教会', '片手剣', { ambition: 30, ethics: 92, trust: 55, compatibility: 75, lifespan: 120 }),
  person(1003, '蒐集卿ヴァルド', 'vald', 2, '黄金の蒐集家', '商人ギルド', '大剣', { ambition: 55, ethics: 55, trust: 50, compatibility: 60, lifespan: 150 }),
  person(1004, '闇商会のセレナ', 'serena', 0, '夜陰の女商人', '闇商会', '短剣', { ambition: 80, ethics: 20, trust: 30, compatibility: 65, lifespan: 90 }),
  person(1005, '竜騎士カイゼル', 'kaiser', 2, '竜睨みの槍兵', '竜騎士団', '大剣', { ambition: 60, ethics: 60, trust: 45, compatibility: 80, lifespan: 110 }),
  person(1006, '王女アデライド', 'adelaide', 1, '黎明の王女', '王国軍', '片手剣', { ambition: 50, ethics: 80, trust: 60, compatibility: 70, lifespan: 200 }),
  person(1007, '暗殺者ギルド長ジン', 'jin', 2, '霧隠れの長', '暗殺者ギルド', '短剣', { ambition: 78, ethics: 35, trust: 35, compatibility: 85, lifespan: 100 }),
  person(1008, '老鍛冶ドワルキン', 'dwalkin', 2, '炉端の古老', '商人ギルド', '片手剣', { ambition: 30, ethics: 80, trust: 70, compatibility: 90, lifespan: 180 }),
  person(1009, '魔導院長フェリス', 'feris', 1, '灰被りの賢者', '魔導院', '片手剣', { ambition: 65, ethics: 60, trust: 50, compatibility: 70, lifespan: 130 }),
  person(1010, '傭兵王バルガス', 'bargas', 2, '無銘の傭兵王', '傭兵団', '両手剣', { ambition: 70, ethics: 45, trust: 45, compatibility: 80, lifespan: 100 }),
  person(1011, '盗賊頭リコ', 'rico', 2, '砂塵の頭目', '盗賊団', '短剣', { ambition: 72, ethics: 38, trust: 35, compatibility: 75, lifespan: 90 }),
  person(1012, '聖騎士団長オーウェン', 'owen', 1, '不動の山', '騎士団', '大剣', { ambition: 45, ethics: 85, trust: 60, compatibility: 80, lifespan: 150 }),
  person(1013, '吟遊詩人ノクト', 'noct', 2, '誓いの薔薇', '冒険者ギルド', '片手剣', { ambition: 50, ethics: 60, trust: 50, compatibility: 55, lifespan: 110 }),
  person(1014, '辺境伯モルガナ', 'morgana', 1, '深淵を覗く者', '辺境自警団', '片手剣', { ambition: 82, ethics: 30, trust: 40, compatibility: 70, lifespan: 120 }),
  person(1015, '星詠みの巫女セラ', 'sera', 1, '星詠みの巡礼', '魔導院', '片手剣', { ambition: 40, ethics: 75, trust: 55, compatibility: 80, lifespan: 140 }),
  person(1016, '血盟の戦鬼グファ', 'gufa', 1, '血盟の戦鬼', '傭兵団', '両手剣', { ambition: 90, ethics: 15, trust: 30, compatibility: 85, lifespan: 80 }),
  person(1017, '商隊長ハディス', 'hadis', 2, '砂塵の隊商', '商人ギルド', '片手剣', { ambition: 58, ethics: 55, trust: 50, compatibility: 50, lifespan: 130 }),
  person(1018, '若き勇者ティム', 'tim', 3, '黎明の盾', '冒険者ギルド', '片手剣', { ambition: 55, ethics: 70, trust: 50, compatibility: 60, lifespan: 100 }),
  person(1019, '竜の巫女リンドヴルム', 'lindwurm', 0, '竜睨みの巫女', '竜騎士団', '大剣', { ambition: 60, ethics: 65, trust: 45, compatibility: 85, lifespan: 120 }),
  person(1020, '影の枢機卿', 'cardinal', 0, '黒鉄の枢機卿', '教会', '片手剣', { ambition: 75, ethics: 40, trust: 35, compatibility: 70, lifespan: 110 }),
  person(1021, '新人冒険者ニナ', 'nina', 3, '黎明の駆け出し', '冒険者ギルド', '片手剣', { ambition: 45, ethics: 72, trust: 55, compatibility: 55, lifespan: 110 }),
  person(1022, '見習い魔導士ミア', 'mia', 2, '灯火の見習い', '魔導院', '短剣', { ambition: 35, ethics: 78, trust: 50, compatibility: 60, lifespan: 130 }),
  person(1023, '行商の少女フィロ', 'filo', 2, '砂猫の行商', '商人ギルド', '短剣', { ambition: 55, ethics: 60, trust: 55, compatibility: 45, lifespan: 140 }),
  person(1024, '依頼人ユーリ', 'heir', 3, '継承の依頼人', '冒険者ギルド', '片手剣', { ambition: 40, ethics: 80, trust: 70, compatibility: 65, lifespan: 200 }),
];

// biome-ignore format: one look a line
export const CUSTOMER_APPEARANCES: CustomerAppearanceDatabase = {
  MobSpawnWeight: 100,
  MobArchetypes: [
    { Id: 'knight', AppearanceKey: 'knight', Weight: 2, Affiliations: ['騎士団', '王国軍'], DesiredCategories: ['片手剣', '両手剣'] },
    { Id: 'mercenary', AppearanceKey: 'mercenary', Weight: 3, Affiliations: ['傭兵団'], DesiredCategories: ['片手剣', '両手剣'] },
    { Id: 'witch', AppearanceKey: 'witch', Weight: 1, Affiliations: ['魔導院'] },
    { Id: 'adventurer', AppearanceKey: 'adventurer', Weight: 3, Affiliations: ['冒険者ギルド'] },
    { Id: 'paladin', AppearanceKey: 'paladin', Weight: 1, Affiliations: ['教会', '騎士団'], DesiredCategories: ['大剣', '両手剣'] },
    { Id: 'merchant', AppearanceKey: 'merchant', Weight: 2, Affiliations: ['商人ギルド'] },
    { Id: 'assassin', AppearanceKey: 'mercenary', Weight: 2, Affiliations: ['暗殺者ギルド', '盗賊団'], DesiredCategories: ['短剣'] },
    { Id: 'priest', AppearanceKey: 'paladin', Weight: 1, Affiliations: ['教会'], DesiredCategories: ['片手剣'] },
    { Id: 'royal', AppearanceKey: 'merchant', Weight: 1, Affiliations: ['王国軍'], DesiredCategories: ['大剣'] },
    { Id: 'thief', AppearanceKey: 'adventurer', Weight: 2, Affiliations: ['盗賊団'], DesiredCategories: ['短剣'] },
    { Id: 'dragoon', AppearanceKey: 'knight', Weight: 1, Affiliations: ['竜騎士団'], DesiredCategories: ['両手剣', '大剣'] },
    { Id: 'scholar', AppearanceKey: 'witch', Weight: 1, Affiliations: ['魔導院'], DesiredCategories: ['短剣', '片手剣'] },
  ],
  UniqueCustomers: UNIQUE_CUSTOMERS,
};
