/*
 * Turns a compact list of people into full adventurer records when the module loads. Each entry
 * passes through one builder, which copies the given figures into flat columns and derives the
 * rest: experience from level, rank from completed quests, appearance from affiliation and the
 * unique flag from the id. The builder runs while the table is being initialised, so the id limit
 * and the imported appearance lookup must already have their values by then; moving the limit
 * below the table would make loading fail. The result is one exported array, not frozen here, so
 * every importer sees the same record objects.
 */
import { APPEARANCE_BY_AFFILIATION } from '../people/appearances.ts';
import type { AdventurerRank, AdventurerRow, Faction } from './records.ts';

/** The story's own people; the others are ordinary adventurers, who are replaced when they die. */
const LAST_UNIQUE_ID = 24;

/**
 * The numbers of one adventurer under short names, so that an entry in the table still fits on one
 * line. It serves only as input: the builder spreads it over the columns of the record and the
 * object itself is not kept. The tuples have a fixed length, so a forgotten number fails the type
 * check, but two numbers in the wrong order do not. With `body: [68, 42, 75]`, adventurer 4 gets
 * Strength 68, Luck 42 and Endurance 75.
 */
interface Figures {
  /**
   * Copied as it is and used for no other column. Rank in particular does not follow from it:
   * adventurers 3 and 28 both have fame 42, yet 35 completed quests make the first Intermediate
   * and 53 make the second Expert. The table uses values from 3 to 98.
   */
  fame: number;
  /**
   * Also decides the starting experience, which grows with its square, so changing a level here
   * changes two columns. Level 5 gives 1500 and level 10 gives 6000, four times as much. The rank
   * does not depend on it: adventurers 2 and 59 are both level 5, but with 15 and 28 completed
   * quests they are Novice and Intermediate. The table uses levels 1 to 20.
   */
  level: number;
  /** Strength, luck, endurance. */
  body: readonly [number, number, number];
  /** Completed, failed. */
  quests: readonly [number, number];
  /** Share of the lifespan already lived. */
  age: number;
}

/**
 * Tests the limits from the highest down and returns at the first one reached, so each later test
 * can rely on the count being below the earlier limits. Only completed quests count; failures do
 * not pull a rank down, and adventurer 12 is Expert with 90 completed despite 20 failed. The
 * builder calls this once for each record and stores the answer, so a later change to the record's
 * quest total does not by itself change its rank.
 */
function rankFor(completedQuests: number): AdventurerRank {
  // Has to stay ahead of the lower limits, because a count of 120 would pass those as well and
  // come out as Expert. The limit is inclusive, so exactly 100 is enough. In the table adventurers
  // 5, 10 and 24 get here with 120, 104 and 108, while adventurer 20 with 95 does not.
  if (completedQuests >= 100) return 'Master';
  // Covers 50 to 99, since larger counts have already returned. Adventurer 62 with 52 completed is
  // Expert; adventurer 50 with 49 falls through to the next line.
  if (completedQuests >= 50) return 'Expert';
  // Splits what is left at 20, again inclusive: adventurer 54 has exactly 20 and is Intermediate,
  // adventurer 19 has 18 and is Novice. Novice is also the fallback, so a newcomer with no
  // completed quest, such as adventurer 1, needs no case of their own.
  return completedQuests >= 20 ? 'Intermediate' : 'Novice';
}

/**
 * Builds a fresh record on each call and changes nothing outside it. The id does more than
 * identify: ids up to and including the limit mark a unique person, so 24 is unique and 25 is not,
 * and a new ordinary adventurer needs an id above the limit. Nothing here compares ids with each
 * other, so keeping them distinct is up to the table, which runs from 1 to 100 without a gap.
 * Name, nickname and biography are all plain strings, so the type check does not notice if they
 * are swapped.
 */
function adventurer(
  id: number,
  name: string,
  nickname: string,
  affiliation: Faction,
  figures: Figures,
  bio: string,
): AdventurerRow {
  // Two of these values feed more than one column: `level` gives both the level and the
  // experience, and the first number of `quests` gives both the completed total and the rank. Both
  // tuples are read by position below and not stored, which keeps the record flat.
  const { fame, level, body, quests, age } = figures;
  // The declared return type checks this literal, so a column newly required by the record type is
  // reported here once and can be filled for all adventurers in one place. The power is taken
  // before the multiplication: adventurer 25 at level 9 gets 60 * 81 = 4860 experience, and with
  // 44 completed quests is Intermediate. The equipped sword starts at 0 for everyone. The age
  // stays a share of the lifespan, so 0.45 is stored as 0.45 and not turned into years or turns.
  // Adventurers of the same affiliation start with the same appearance key, because the
  // affiliation is all that the lookup uses.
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
  adventurer(1, 'アリア', '黎明の見習い', '冒険者ギルド', { fame: 5, level: 1, body: [10, 8, 12], quests: [0, 0], age: 0.03 }, 'ギルドの門を叩いたばかりの新人。素直で物覚えが早い。'),
  adventurer(2, 'レオン', '辺境の番人', '辺境自警団', { fame: 18, level: 5, body: [25, 15, 28], quests: [15, 3], age: 0.18 }, '村を守るため剣を取った若者。夜番を代わってほしいと言ったことがない。'),
  adventurer(3, 'エリカ', '蒼氷の射手', '魔導院', { fame: 42, level: 10, body: [45, 35, 42], quests: [35, 8], age: 0.42 }, '氷の矢をつがえる魔導院の射手。冷静で計算高い。'),
  adventurer(4, 'ガルド', '黒鉄の重騎', '騎士団', { fame: 70, level: 15, body: [68, 42, 75], quests: [65, 12], age: 0.66 }, '重装の前衛。口は重いが、盾は誰より早く出る。'),
  adventurer(5, 'セラフィナ', '白鳩の聖剣士', '教会', { fame: 98, level: 20, body: [95, 88, 92], quests: [120, 15], age: 0.84 }, '白鳩の紋を負う教会の聖剣士。困っている者からは礼を受け取らない。'),
  adventurer(6, 'ザイード', '砂塵の隊商守り', '商人ギルド', { fame: 30, level: 8, body: [38, 28, 40], quests: [24, 6], age: 0.36 }, '砂の道で隊商を守る剣士。水の分け方で人を見る。'),
  adventurer(7, 'ノクス', '夜陰の刺客', '暗殺者ギルド', { fame: 55, level: 14, body: [60, 70, 48], quests: [58, 9], age: 0.58 }, '影に生きる刺客。過去は語らず、報酬の話だけをする。'),
  adventurer(8, 'ブリギッド', '紅蓮の刃', '傭兵団', { fame: 64, level: 16, body: [78, 40, 70], quests: [72, 18], age: 0.7 }, '先陣を譲ったことのない傭兵。弔いの酒だけは静かに飲む。'),
  adventurer(9, 'テオ', '駆け出しの楽天家', '冒険者ギルド', { fame: 3, level: 2, body: [12, 20, 14], quests: [2, 1], age: 0.06 }, 'まだ失敗を数えたことのない駆け出し。明日はうまくいくと本気で思っている。'),
  adventurer(10, 'ヴェイン', '竜貫きの槍聖', '竜騎士団', { fame: 88, level: 19, body: [90, 60, 88], quests: [104, 11], age: 0.8 }, '竜を三頭貫いたという槍の名手。弟子の前では竜の話をしない。'),
  adventurer(11, 'リーゼ', '星辿りの巡礼', '教会', { fame: 36, level: 11, body: [30, 75, 38], quests: [28, 5], age: 0.46 }, '星をたどって歩く教会の巡礼。道を訊かれると、まず空を見る。'),
  adventurer(12, 'グレン', '灰纏いの碩学', '魔導院', { fame: 76, level: 18, body: [48, 65, 60], quests: [90, 20], age: 0.88 }, '焼ける書庫から本を運び出した学者。皮肉屋。'),
  adventurer(13, 'ファルケ', '蒼天の鷹', '王国軍', { fame: 58, level: 13, body: [52, 48, 46], quests: [55, 9], age: 0.54 }, '誰より先に敵影を見つける王国軍の物見。手柄の話になると席を外す。'),
  adventurer(14, 'オルガ', '鋼鉄の女帝', '騎士団', { fame: 82, level: 17, body: [72, 40, 80], quests: [88, 14], age: 0.72 }, '騎士団の門を正面から叩いた女騎士。部下の名を一人も間違えない。'),
  adventurer(15, 'ルカ', '駆け出しの吟遊', '冒険者ギルド', { fame: 4, level: 2, body: [11, 22, 13], quests: [2, 1], age: 0.04 }, '剣より先に竪琴を買った若者。負け戦の唄ほど、よく覚えている。'),
  adventurer(16, 'ザザ', '砂海の遊牧', '傭兵団', { fame: 33, level: 9, body: [44, 30, 42], quests: [27, 7], age: 0.44 }, '家を持たず、砂海を渡り歩く傭兵。屋根の下では眠りが浅い。'),
  adventurer(17, 'ミリア', '銀月の魔女', '魔導院', { fame: 60, level: 14, body: [40, 66, 44], quests: [58, 12], age: 0.6 }, '月の満ち欠けで術を選ぶ魔女。新月の晩は誰にも会わない。'),
  adventurer(18, 'ゴーシュ', '不屈の大盾', '辺境自警団', { fame: 70, level: 16, body: [66, 38, 78], quests: [80, 20], age: 0.9 }, '自警団でいちばん古い盾持ち。膝は痛むが心は折れぬ。'),
  adventurer(19, 'ニコ', '影縫いの少年', '盗賊団', { fame: 22, level: 6, body: [30, 55, 28], quests: [18, 4], age: 0.2 }, '屋根から屋根へ渡る盗賊団の少年。盗んだ物より、返した物をよく覚えている。'),
  adventurer(20, 'ヴェスパー', '黄昏の聖騎士', '教会', { fame: 85, level: 18, body: [70, 52, 74], quests: [95, 11], age: 0.78 }, '黄昏時に祈りを捧げる寡黙な聖騎士。'),
  adventurer(21, 'ターニャ', '紅蓮の踊り子', '冒険者ギルド', { fame: 40, level: 11, body: [56, 44, 50], quests: [30, 8], age: 0.4 }, '剣を持っても足運びの変わらない踊り子。野次にも礼を返す。'),
  adventurer(22, 'ドミトリ', '竜血の槍兵', '竜騎士団', { fame: 64, level: 15, body: [68, 50, 66], quests: [60, 10], age: 0.62 }, '竜の血を浴びて生き残った槍兵。風邪をひかないのが自慢。'),
  adventurer(23, 'セシル', '白雪の癒し手', '教会', { fame: 36, level: 10, body: [28, 60, 40], quests: [26, 5], age: 0.5 }, '雪の峠で旅人を看る癒し手。自分の手当ては後回しにする。'),
  adventurer(24, 'バルログ', '業火の傭兵王', '傭兵団', { fame: 92, level: 19, body: [90, 46, 86], quests: [108, 16], age: 0.92 }, '名を聞いただけで敵が陣を下げる傭兵。勝った晩ほど早く寝る。'),
  adventurer(25, 'アイヴァン', '蒼鉄の剣士', '冒険者ギルド', { fame: 40, level: 9, body: [39, 23, 34], quests: [44, 8], age: 0.45 }, '剣を抜く前に、必ず相手の名を訊く。酒場では聞き役に回ることが多い。'),
  adventurer(26, 'アーロン', '蒼鉄の射手', '竜騎士団', { fame: 15, level: 3, body: [15, 12, 18], quests: [13, 3], age: 0.83 }, '寝る前に矢を一本ずつ数える。引退後は小さな農園を持つのが夢。'),
  adventurer(27, 'イグナーツ', '蒼鉄の斥候', '盗賊団', { fame: 62, level: 16, body: [60, 38, 50], quests: [78, 15], age: 0.42 }, '足音を立てずに店へ入ってくる。口数は少ないが約束は違えない。'),
  adventurer(28, 'イルダ', '蒼鉄の行商護り', '魔導院', { fame: 42, level: 11, body: [40, 31, 46], quests: [53, 6], age: 0.91 }, '護衛と行商の二足の草鞋。酒場では聞き役に回ることが多い。'),
  adventurer(29, 'ウルリク', '緋眼の剣士', '辺境自警団', { fame: 10, level: 2, body: [15, 10, 18], quests: [12, 2], age: 0.37 }, '鍔の鳴る剣は買わない。口数は少ないが約束は違えない。'),
  adventurer(30, 'エイダ', '緋眼の射手', '魔導院', { fame: 30, level: 6, body: [25, 22, 20], quests: [30, 4], age: 0.12 }, '風のない日は弓を持たない。酒場では聞き役に回ることが多い。'),
  adventurer(31, 'エドガー', '緋眼の斥候', '冒険者ギルド', { fame: 76, level: 18, body: [64, 47, 60], quests: [92, 17], age: 0.08 }, '靴底を自分で張り替える。口数は少ないが約束は違えない。'),
  adventurer(32, 'オズマ', '緋眼の行商護り', '商人ギルド', { fame: 16, level: 2, body: [12, 8, 19], quests: [14, 1], age: 0.23 }, '荷をほどく前に空の色を見る。故郷に仕送りを続けている。'),
  adventurer(33, 'オリヴェル', '月影の剣士', '冒険者ギルド', { fame: 68, level: 17, body: [57, 41, 54], quests: [83, 20], age: 0.45 }, '朝いちばんの素振りを欠かさない。酒場では聞き役に回ることが多い。'),
  adventurer(34, 'カイン', '月影の射手', '王国軍', { fame: 8, level: 2, body: [18, 5, 14], quests: [10, 1], age: 0.69 }, '半人前と呼ばれるのを何より嫌う。口数は少ないが約束は違えない。'),
  adventurer(35, 'カミラ', '月影の斥候', '教会', { fame: 70, level: 17, body: [61, 46, 54], quests: [87, 16], age: 0.53 }, '道に迷うと、かえって機嫌がいい。故郷に仕送りを続けている。'),
  adventurer(36, 'ギデオン', '月影の行商護り', '竜騎士団', { fame: 66, level: 15, body: [58, 34, 52], quests: [73, 14], age: 0.87 }, '値切られると、黙って茶を淹れる。引退後は小さな農園を持つのが夢。'),
  adventurer(37, 'キーラ', '野火の剣士', '商人ギルド', { fame: 35, level: 8, body: [26, 25, 35], quests: [43, 9], age: 0.04 }, '自分を負かした相手に手紙を書く。酒場では聞き役に回ることが多い。'),
  adventurer(38, 'クルト', '野火の射手', '暗殺者ギルド', { fame: 8, level: 2, body: [19, 10, 15], quests: [10, 1], age: 0.35 }, '外した的のことだけを覚えている。故郷に仕送りを続けている。'),
  adventurer(39, 'グレタ', '野火の斥候', '王国軍', { fame: 12, level: 2, body: [13, 11, 9], quests: [8, 0], age: 0.63 }, '人より先に橋を渡ってみせる。引退後は小さな農園を持つのが夢。'),
  adventurer(40, 'ゲルダ', '野火の行商護り', '王国軍', { fame: 73, level: 18, body: [65, 43, 60], quests: [89, 16], age: 0.76 }, '馬に話しかけるときだけ声が優しい。口数は少ないが約束は違えない。'),
  adventurer(41, 'コンラート', '霜刃の剣士', '竜騎士団', { fame: 12, level: 2, body: [12, 6, 10], quests: [12, 1], age: 0.63 }, '半人前と呼ばれるのを何より嫌う。酒場では聞き役に回ることが多い。'),
  adventurer(42, 'サイラス', '霜刃の射手', '傭兵団', { fame: 35, level: 7, body: [30, 23, 34], quests: [36, 6], age: 0.28 }, '借りた金は、その日のうちに返す。引退後は小さな農園を持つのが夢。'),
  adventurer(43, 'サンドラ', '霜刃の斥候', '騎士団', { fame: 69, level: 15, body: [48, 40, 53], quests: [79, 14], age: 0.41 }, '報酬を受け取ると、まず半分を包み直す。故郷に仕送りを続けている。'),
  adventurer(44, 'ジェロム', '霜刃の行商護り', '辺境自警団', { fame: 75, level: 18, body: [56, 40, 58], quests: [92, 11], age: 0.51 }, '借りた金は、その日のうちに返す。酒場では聞き役に回ることが多い。'),
  adventurer(45, 'シグルド', '砂風の剣士', '魔導院', { fame: 51, level: 12, body: [38, 28, 45], quests: [58, 12], age: 0.34 }, '鞘の傷で、いつの年だったかを思い出す。引退後は小さな農園を持つのが夢。'),
  adventurer(46, 'シルヴィ', '砂風の射手', '傭兵団', { fame: 14, level: 3, body: [21, 10, 21], quests: [18, 3], age: 0.09 }, '弦の張り替えを人に任せない。酒場では聞き役に回ることが多い。'),
  adventurer(47, 'ジスラン', '砂風の斥候', '商人ギルド', { fame: 51, level: 12, body: [38, 33, 45], quests: [64, 9], age: 0.87 }, '雨の匂いを半日前に当てる。口数は少ないが約束は違えない。'),
  adventurer(48, 'セドリック', '砂風の行商護り', '暗殺者ギルド', { fame: 13, level: 2, body: [12, 8, 11], quests: [14, 2], age: 0.03 }, '売り物の鍋で飯を炊く。故郷に仕送りを続けている。'),
  adventurer(49, 'ゼノン', '雷走の剣士', '暗殺者ギルド', { fame: 7, level: 2, body: [19, 11, 11], quests: [8, 0], age: 0.71 }, '半人前と呼ばれるのを何より嫌う。引退後は小さな農園を持つのが夢。'),
  adventurer(50, 'ソレイユ', '雷走の射手', '辺境自警団', { fame: 47, level: 10, body: [34, 20, 36], quests: [49, 9], age: 0.36 }, '一矢で足りた日を、良い日と呼ぶ。故郷に仕送りを続けている。'),
  adventurer(51, 'ダミアン', '雷走の斥候', '辺境自警団', { fame: 36, level: 7, body: [35, 18, 26], quests: [34, 3], age: 0.33 }, '地図の余白に、その日の食事を書き留める。酒場では聞き役に回ることが多い。'),
  adventurer(52, 'タリア', '雷走の行商護り', '竜騎士団', { fame: 69, level: 17, body: [56, 40, 56], quests: [85, 17], age: 0.3 }, '秤を二つ持ち歩いている。故郷に仕送りを続けている。'),
  adventurer(53, 'チェスタ', '鴉羽の剣士', '教会', { fame: 40, level: 8, body: [29, 27, 29], quests: [41, 3], age: 0.83 }, '手入れの油にだけは金を惜しまない。酒場では聞き役に回ることが多い。'),
  adventurer(54, 'ディルク', '鴉羽の射手', '騎士団', { fame: 18, level: 4, body: [23, 11, 19], quests: [20, 2], age: 0.24 }, '高い所に登ると口笛が出る。故郷に仕送りを続けている。'),
  adventurer(55, 'テッサ', '鴉羽の斥候', '商人ギルド', { fame: 39, level: 9, body: [40, 28, 32], quests: [41, 5], age: 0.64 }, '宿では必ず扉に近い寝台を取る。口数は少ないが約束は違えない。'),
  adventurer(56, 'デューク', '鴉羽の行商護り', '竜騎士団', { fame: 43, level: 9, body: [35, 26, 36], quests: [44, 4], age: 0.87 }, '街道の噂を、次の町まで只で運ぶ。酒場では聞き役に回ることが多い。'),
  adventurer(57, 'トバイア', '白霧の剣士', '冒険者ギルド', { fame: 13, level: 3, body: [19, 17, 17], quests: [18, 2], age: 0.16 }, '古い傷の由来が、訊くたびに変わる。故郷に仕送りを続けている。'),
  adventurer(58, 'ドロテア', '白霧の射手', '騎士団', { fame: 17, level: 4, body: [23, 15, 20], quests: [17, 2], age: 0.38 }, '焚き火の番を譲らない。酒場では聞き役に回ることが多い。'),
  adventurer(59, 'ナタン', '白霧の斥候', '盗賊団', { fame: 27, level: 5, body: [29, 20, 22], quests: [28, 3], age: 0.89 }, '足音を立てずに店へ入ってくる。故郷に仕送りを続けている。'),
  adventurer(60, 'ニケ', '白霧の行商護り', '盗賊団', { fame: 44, level: 11, body: [39, 34, 45], quests: [56, 11], age: 0.89 }, '護衛と行商の二足の草鞋。引退後は小さな農園を持つのが夢。'),
  adventurer(61, 'ネストル', '黒燕の剣士', '魔導院', { fame: 8, level: 2, body: [20, 7, 11], quests: [9, 1], age: 0.9 }, '剣を抜く前に、必ず相手の名を訊く。故郷に仕送りを続けている。'),
  adventurer(62, 'ノーラ', '黒燕の射手', '冒険者ギルド', { fame: 44, level: 11, body: [47, 32, 45], quests: [52, 10], age: 0.18 }, '寝る前に矢を一本ずつ数える。酒場では聞き役に回ることが多い。'),
  adventurer(63, 'ハインツ', '黒燕の斥候', '商人ギルド', { fame: 9, level: 1, body: [8, 5, 17], quests: [9, 1], age: 0.36 }, '靴底を自分で張り替える。故郷に仕送りを続けている。'),
  adventurer(64, 'バジル', '黒燕の行商護り', '傭兵団', { fame: 16, level: 2, body: [11, 13, 12], quests: [11, 2], age: 0.55 }, '荷をほどく前に空の色を見る。口数は少ないが約束は違えない。'),
  adventurer(65, 'パトリス', '銀糸の剣士', '魔導院', { fame: 51, level: 11, body: [41, 30, 43], quests: [53, 6], age: 0.91 }, '鍔の鳴る剣は買わない。酒場では聞き役に回ることが多い。'),
  adventurer(66, 'ヒューゴ', '銀糸の射手', '傭兵団', { fame: 65, level: 15, body: [50, 40, 49], quests: [73, 8], age: 0.9 }, '風のない日は弓を持たない。故郷に仕送りを続けている。'),
  adventurer(67, 'ビアンカ', '銀糸の斥候', '王国軍', { fame: 53, level: 12, body: [48, 32, 47], quests: [56, 11], age: 0.23 }, '道に迷うと、かえって機嫌がいい。酒場では聞き役に回ることが多い。'),
  adventurer(68, 'ファビオ', '銀糸の行商護り', '暗殺者ギルド', { fame: 24, level: 6, body: [28, 23, 24], quests: [28, 5], age: 0.05 }, '値切られると、黙って茶を淹れる。故郷に仕送りを続けている。'),
  adventurer(69, 'フィデル', '茜空の剣士', '暗殺者ギルド', { fame: 34, level: 7, body: [32, 23, 33], quests: [36, 5], age: 0.78 }, '朝いちばんの素振りを欠かさない。口数は少ないが約束は違えない。'),
  adventurer(70, 'フォルカー', '茜空の射手', '教会', { fame: 56, level: 13, body: [48, 40, 42], quests: [64, 11], age: 0.64 }, '外した的のことだけを覚えている。引退後は小さな農園を持つのが夢。'),
  adventurer(71, 'ブラム', '茜空の斥候', '冒険者ギルド', { fame: 76, level: 18, body: [66, 45, 62], quests: [86, 17], age: 0.22 }, '人より先に橋を渡ってみせる。故郷に仕送りを続けている。'),
  adventurer(72, 'フレイヤ', '茜空の行商護り', '騎士団', { fame: 13, level: 2, body: [13, 14, 12], quests: [13, 3], age: 0.69 }, '馬に話しかけるときだけ声が優しい。酒場では聞き役に回ることが多い。'),
  adventurer(73, 'ベルンド', '潮騒の剣士', '魔導院', { fame: 64, level: 16, body: [59, 41, 58], quests: [79, 9], age: 0.53 }, '自分を負かした相手に手紙を書く。故郷に仕送りを続けている。'),
  adventurer(74, 'ホレス', '潮騒の射手', '冒険者ギルド', { fame: 52, level: 12, body: [43, 31, 41], quests: [62, 10], age: 0.34 }, '弦の張り替えを人に任せない。引退後は小さな農園を持つのが夢。'),
  adventurer(75, 'マティス', '潮騒の斥候', '教会', { fame: 52, level: 13, body: [45, 33, 46], quests: [64, 12], age: 0.34 }, '雨の匂いを半日前に当てる。故郷に仕送りを続けている。'),
  adventurer(76, 'マルグリット', '潮騒の行商護り', '魔導院', { fame: 45, level: 10, body: [39, 25, 35], quests: [46, 5], age: 0.36 }, '売り物の鍋で飯を炊く。引退後は小さな農園を持つのが夢。'),
  adventurer(77, 'ミハイル', '樫盾の剣士', '竜騎士団', { fame: 65, level: 16, body: [53, 45, 57], quests: [78, 7], age: 0.43 }, '報酬を受け取ると、まず半分を包み直す。酒場では聞き役に回ることが多い。'),
  adventurer(78, 'ムスタフ', '樫盾の射手', '辺境自警団', { fame: 40, level: 8, body: [31, 23, 35], quests: [41, 8], age: 0.56 }, '借りた金は、その日のうちに返す。故郷に仕送りを続けている。'),
  adventurer(79, 'メレディス', '樫盾の斥候', '騎士団', { fame: 58, level: 14, body: [55, 40, 46], quests: [68, 10], age: 0.26 }, '報酬を受け取ると、まず半分を包み直す。口数は少ないが約束は違えない。'),
  adventurer(80, 'モーリス', '樫盾の行商護り', '商人ギルド', { fame: 71, level: 17, body: [63, 46, 60], quests: [82, 8], age: 0.17 }, '借りた金は、その日のうちに返す。口数は少ないが約束は違えない。'),
  adventurer(81, 'ヤコブ', '燈火の剣士', '暗殺者ギルド', { fame: 28, level: 6, body: [26, 18, 26], quests: [32, 5], age: 0.8 }, '鞘の傷で、いつの年だったかを思い出す。酒場では聞き役に回ることが多い。'),
  adventurer(82, 'ユスティナ', '燈火の射手', '辺境自警団', { fame: 59, level: 14, body: [53, 40, 45], quests: [69, 9], age: 0.41 }, '一矢で足りた日を、良い日と呼ぶ。口数は少ないが約束は違えない。'),
  adventurer(83, 'ヨナス', '燈火の斥候', '暗殺者ギルド', { fame: 63, level: 15, body: [52, 44, 56], quests: [75, 16], age: 0.42 }, '地図の余白に、その日の食事を書き留める。故郷に仕送りを続けている。'),
  adventurer(84, 'ライナー', '燈火の行商護り', '暗殺者ギルド', { fame: 28, level: 6, body: [29, 17, 26], quests: [28, 2], age: 0.49 }, '秤を二つ持ち歩いている。口数は少ないが約束は違えない。'),
  adventurer(85, 'ラケル', '峰標の剣士', '竜騎士団', { fame: 18, level: 4, body: [26, 18, 24], quests: [21, 2], age: 0.06 }, '手入れの油にだけは金を惜しまない。故郷に仕送りを続けている。'),
  adventurer(86, 'リオネル', '峰標の射手', '王国軍', { fame: 40, level: 9, body: [33, 30, 33], quests: [44, 7], age: 0.6 }, '高い所に登ると口笛が出る。酒場では聞き役に回ることが多い。'),
  adventurer(87, 'リディア', '峰標の斥候', '辺境自警団', { fame: 19, level: 3, body: [14, 10, 15], quests: [15, 2], age: 0.76 }, '宿では必ず扉に近い寝台を取る。引退後は小さな農園を持つのが夢。'),
  adventurer(88, 'ルーベン', '峰標の行商護り', '盗賊団', { fame: 5, level: 1, body: [17, 7, 10], quests: [6, 1], age: 0.25 }, '街道の噂を、次の町まで只で運ぶ。口数は少ないが約束は違えない。'),
  adventurer(89, 'レギン', '枯野の剣士', '教会', { fame: 56, level: 13, body: [52, 39, 50], quests: [61, 6], age: 0.48 }, '古い傷の由来が、訊くたびに変わる。酒場では聞き役に回ることが多い。'),
  adventurer(90, 'レナード', '枯野の射手', '盗賊団', { fame: 13, level: 2, body: [13, 14, 11], quests: [14, 2], age: 0.43 }, '半人前と呼ばれるのを何より嫌う。故郷に仕送りを続けている。'),
  adventurer(91, 'ロヴィーサ', '枯野の斥候', '王国軍', { fame: 28, level: 5, body: [24, 18, 23], quests: [22, 3], age: 0.86 }, '足音を立てずに店へ入ってくる。酒場では聞き役に回ることが多い。'),
  adventurer(92, 'ロデリック', '枯野の行商護り', '騎士団', { fame: 80, level: 18, body: [60, 47, 55], quests: [87, 16], age: 0.17 }, '護衛と行商の二足の草鞋。故郷に仕送りを続けている。'),
  adventurer(93, 'ワレリー', '霧笛の剣士', '傭兵団', { fame: 42, level: 10, body: [36, 31, 39], quests: [47, 5], age: 0.79 }, '剣を抜く前に、必ず相手の名を訊く。口数は少ないが約束は違えない。'),
  adventurer(94, 'ヴィオラ', '霧笛の射手', '教会', { fame: 12, level: 3, body: [20, 16, 21], quests: [16, 3], age: 0.75 }, '焚き火の番を譲らない。故郷に仕送りを続けている。'),
  adventurer(95, 'ヴォルフ', '霧笛の斥候', '傭兵団', { fame: 13, level: 3, body: [21, 16, 17], quests: [14, 3], age: 0.32 }, '靴底を自分で張り替える。引退後は小さな農園を持つのが夢。'),
  adventurer(96, 'ウーナ', '霧笛の行商護り', '魔導院', { fame: 55, level: 12, body: [42, 29, 44], quests: [57, 6], age: 0.27 }, '荷をほどく前に空の色を見る。酒場では聞き役に回ることが多い。'),
  adventurer(97, 'エステル', '宵闇の剣士', '傭兵団', { fame: 35, level: 8, body: [29, 20, 27], quests: [37, 4], age: 0.9 }, '鍔の鳴る剣は買わない。引退後は小さな農園を持つのが夢。'),
  adventurer(98, 'オクタヴィア', '宵闇の射手', '商人ギルド', { fame: 26, level: 5, body: [26, 16, 28], quests: [26, 5], age: 0.33 }, '寝る前に矢を一本ずつ数える。口数は少ないが約束は違えない。'),
  adventurer(99, 'キリアン', '宵闇の斥候', '王国軍', { fame: 36, level: 7, body: [26, 17, 26], quests: [33, 4], age: 0.48 }, '道に迷うと、かえって機嫌がいい。引退後は小さな農園を持つのが夢。'),
  adventurer(100, 'ロミルダ', '宵闇の行商護り', '商人ギルド', { fame: 48, level: 10, body: [37, 27, 41], quests: [49, 5], age: 0.91 }, '値切られると、黙って茶を淹れる。酒場では聞き役に回ることが多い。'),
];
