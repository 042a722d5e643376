/*
 * Supplies the tables that customers are made from: lists of ready values for ordinary customers,
 * and one fixed row for each member of the cast. In the pools numbers are written as strings, like
 * the '20' to '90' of `SwordCompatibility`, and the affiliations are spread from `FACTIONS`, so a
 * faction added there appears here too. The appearances join both kinds: twelve archetypes that
 * share six appearance keys, and the cast rows, which `visitorRow` builds once while the module
 * loads. The database index freezes the pools and the appearances, while `LATER_NAMES` stands
 * outside both and has to be imported by itself.
 */
import { CAST } from '../../../content/people/cast.ts';
import type { Person } from '../../../content/people/person.ts';
import type { CustomerAppearanceDatabase, CustomerDatabase, UniqueCustomerDefinition } from './records.ts';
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

/** Given once the living bear all names of the pool. */
// biome-ignore format: a long list of names
export const LATER_NAMES: readonly string[] = [
  'アンセルム', 'アルマ', 'イザーク', 'イングリット', 'ヴァルター', 'ヴェラ', 'ウーゴ', 'ウルスラ', 'エーリク', 'エメリン', 'エルンスト',
  'オデット', 'オーギュスト', 'カタリナ', 'カスパル', 'キャスリン', 'ガストン', 'クロティルド', 'クレメンス', 'グウェン', 'グスタフ',
  'コレット', 'コルネリウス', 'ザビーネ', 'ジャスパー', 'ジョアンナ', 'シュテファン', 'シモーヌ', 'シリル', 'スザンナ', 'セヴェリン',
  'ソニア', 'ダーヴィト', 'ダフネ', 'デズモンド', 'ディアナ', 'ドミニク', 'テレーズ', 'トリスタン', 'ドリス', 'ナイジェル', 'ナタリー',
  'ニコデムス', 'ハイディ', 'ハラルド', 'パメラ', 'パスカル', 'フィリッパ', 'フリードリヒ', 'フローラ', 'フランツ', 'ペネロペ',
  'ベネディクト', 'ヘルガ', 'ヘンリク', 'ポーリーン', 'ブルーノ', 'マデレーン', 'マクシム', 'メリッサ', 'マルセル', 'ラウラ', 'モルテン',
  'ラモーナ', 'ヨアヒム', 'ルドミラ', 'ラザール', 'レベッカ', 'ルートヴィヒ', 'ルシンダ', 'ロレンツォ', 'アンジェリカ', 'ロタール',
  'イレーネ', 'アベラール', 'オフェリア', 'エヴァルト', 'コンスタンス', 'オスカー', 'ジネヴラ', 'ギルバート', 'テオドラ', 'グンナル',
  'フレデリカ', 'スタニスラフ', 'アイリス', 'エドムント', 'ヨゼフィーネ', 'バルナバス', 'ハーラン',
  'ニコレッタ', 'フレデリク', 'イザドラ', 'アドリアン', 'フランシス', 'リネット', 'マヌエル', 'チェザーレ', 'テレンス', 'エリーゼ',
  'アレクシス', 'ジルベルト', 'ヘンドリク', 'ダンカン', 'エドウィン', 'ルドルフ', 'リーズベト', 'イルゼ', 'バルタザール', 'ローレンス',
  'ハーゲン', 'ラインハルト', 'ヴィクトル', 'ブランシュ', 'ティボー', 'ヴィルマ', 'エッダ', 'ベルトラン', 'ジークリンデ', 'ペトラ',
  'マーゴット', 'アダム', 'オットー', 'アナベル', 'ヒルデガルト', 'マーサ', 'アクセル', 'シャーロット', 'アルヴィン', 'クララベル',
  'ボリス', 'トルディス', 'スティーグ', 'ピエール', 'アグネス', 'アガタ', 'ハロルド', 'イェンス', 'エリオット', 'ステラ', 'ソフォニスバ',
  'レジーヌ', 'クヌート', 'マノン', 'アルノー', 'アニータ', 'ユージェニー', 'ギゼラ', 'クリスピン', 'マリアンネ', 'ディートリンデ',
  'ラファエル', 'ラルス', 'リチャード', 'ダニエル', 'ルイーゼ', 'ロジャー', 'ウラジミル', 'マルコ', 'アリス', 'ゲルトルート', 'キース',
  'ナジャ', 'ケイトリン', 'クロヴィス', 'チャールズ', 'サラ', 'イザベル', 'シビル', 'カルメン', 'コスタ', 'アーデルハイト', 'モーリッツ',
  'ミロスラフ', 'ゼバスティアン', 'ペーター', 'サムソン', 'ヨハネス', 'エルマー', 'イヴェット', 'レオナルド', 'ジョージ', 'デボラ', 'ドナ',
  'ジョヴァンニ', 'エステバン', 'アントン', 'カリスタ', 'オルランド', 'イライザ', 'ロクサーヌ', 'ファニー', 'ローラント', 'ノルマ',
  'マグヌス', 'セレスト', 'アンナ', 'アーサー', 'ミシェル', 'セザール', 'マルガレーテ', 'グレース', 'フェリシア', 'コリンナ',
  'タンクレード', 'リヒャルダ', 'ジークフリート', 'タチアナ', 'ドノヴァン', 'ネッド', 'ヴァレンティン', 'オーラフ', 'ホルガー',
  'アラリック', 'シェリル', 'ロスヴィータ', 'アマンダ', 'フィリップ', 'エミール', 'フィオナ', 'モード', 'レナーテ', 'イニゴ', 'ニコラ',
  'ジャンヌ', 'グスティ', 'ラヴィニア', 'ヴァネッサ', 'ヘスター', 'ビルギット', 'ダリア', 'エヴァ', 'デリア', 'カシミール', 'オディール',
  'エルザ', 'メラニー', 'エマ', 'パウラ', 'ブランドン', 'ルーファス', 'ゴットフリート', 'ヴィルヘルム', 'フランチェスカ', 'サビーナ',
  'ベルナデット', 'マーカス', 'ゲオルク', 'ヒラリー', 'ブルンヒルト', 'ヘレネ', 'ジュリエッタ', 'ファビアン', 'マリウス', 'ギー',
  'ダリウス', 'ジュール', 'アーダ', 'リュドヴィク', 'サイモン', 'カロリーヌ', 'レオポルディーネ', 'ユーリア', 'パーシヴァル', 'ベアーテ',
  'ステファニア', 'カール', 'ラースロー', 'エンツォ', 'クラウス', 'オーウェル', 'メルヴィン', 'ピエトラ', 'ジェマ', 'ヴェロニカ',
  'ヨハンナ', 'クリスティーネ', 'ロイド', 'グレゴール', 'ドロレス', 'コンラディン', 'ノルベルト', 'ロバート', 'ハリエット', 'マーティン',
  'ハーマン', 'カーラ', 'クラーラ', 'ジャック', 'トルステン', 'ミリアム', 'ウィニフレッド', 'オーレリア',
];

/**
 * Flattens a person of the cast into a customer row. Only the id and the portrait come from the
 * person itself, while all else comes from the nested `visitor` part, so a person without that
 * part would throw while the module loads. `CAST.map` calls this once for each person and keeps
 * the order of the cast, so the rows follow that order. Fields are picked one by one: a new field
 * on `visitor` does not reach the customer data until it is copied here as well.
 */
function visitorRow({ id, portrait, visitor }: Person): UniqueCustomerDefinition {
  // The values pass through unchanged, and just the names differ: `portrait` becomes
  // `AppearanceKey`, `compatibility` becomes `SwordCompatibility`, and `lifespan` becomes
  // `LifespanDays`, so the cast has to give it in days already. `CustomerType` is the same
  // constant in each row. `CustomerID` must not repeat within the cast, and the database test
  // fails on a second use. An array or object taken from `visitor` stays shared with the cast, as
  // nothing is cloned here. The archetypes below keep id and look apart in the same way:
  // 'assassin' has the look 'mercenary'.
  return {
    CustomerID: id,
    Name: visitor.name,
    AppearanceKey: portrait,
    SpawnWeight: visitor.spawnWeight,
    CustomerType: 'Unique',
    Nickname: visitor.nickname,
    Affiliation: visitor.affiliation,
    DesiredCategory: visitor.desiredCategory,
    Ambition: visitor.ambition,
    Ethics: visitor.ethics,
    Trust: visitor.trust,
    SwordCompatibility: visitor.compatibility,
    LifespanDays: visitor.lifespan,
  };
}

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
  UniqueCustomers: CAST.map(visitorRow),
};
