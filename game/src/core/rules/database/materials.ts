/*
 * Defines every material of the game and, beside the records, a map from material name to element.
 * Both come out of the same calls: while the array is built, `material` returns a record and files
 * the element on the side. The map is therefore complete only once `MATERIALS` has been evaluated,
 * which importing the module guarantees. The database index turns the map into `MaterialTypeMap`,
 * and the quests look up material names by id. Ids do not follow the order of the rows, so a
 * record has to be found by its id and not by its position.
 */
import type { Element, MaterialCategory, MaterialRecord, MaterialSource, Rarity } from './records.ts';

/**
 * Must stand above `MATERIALS`, because building that array already writes into it.
 * `MATERIAL_ELEMENTS` is this same map under a read-only type, not a copy, so whatever is added
 * here later would show there too.
 */
const elementsByName = new Map<string, Element>();

/** The element is no field of the record: the loader looks it up by name in `MaterialTypeMap`. */
function material(
  id: number,
  name: string,
  element: Element,
  category: MaterialCategory,
  rarity: Rarity,
  quality: number,
  price: number,
  source: MaterialSource,
  stack: number,
  description: string,
): MaterialRecord {
  // A map keeps the order of insertion, which is why the exported elements follow the rows and why
  // the index can group them without losing that order: the steel group comes out as ids 1, 31, 7,
  // 8. Names have to be unique, as a second row of the same name would overwrite the element of
  // the first and leave one entry for two records. The database test checks this.
  elementsByName.set(name, element);
  // The arguments are positional, and id, quality, price and stack are all plain numbers, so the
  // compiler does not notice two that are swapped. In the first row 30 is the quality, 350 the
  // price and 99 the stack. The source matters beyond display: the recipe test demands a good
  // enough quest drop for each recipe material marked 'Quest'.
  return {
    MaterialID: id,
    MaterialName: name,
    Description: description,
    Category: category,
    Rarity: rarity,
    BaseQuality: quality,
    BasePrice: price,
    Source: source,
    StackSize: stack,
  };
}

// biome-ignore format: one material a line
export const MATERIALS: MaterialRecord[] = [
  material(1, '鉄鉱石', '鋼', '金属', 'Common', 30, 350, 'Both', 99, 'もっとも基本的な金属鉱石'),
  material(2, '銀鉱石', '聖', '金属', 'Common', 40, 900, 'Both', 99, '月明かりに似た、鈍い光の鉱石'),
  material(3, '金鉱石', '星辰', '金属', 'Rare', 60, 3000, 'Both', 99, '掘り当てた者の口数が減る鉱石'),
  material(4, 'プラチナ鉱石', '氷', '金属', 'Rare', 75, 7000, 'Quest', 99, '溶けるまで炉を離れられない白い鉱石'),
  material(5, 'オリハルコン', '聖', '金属', 'Legendary', 90, 28000, 'Quest', 50, '伝説の金属。神話にのみ登場する'),
  material(6, '黒曜石', '闇', '金属', 'Rare', 65, 4500, 'Quest', 99, '火山が置いていった黒い硝子'),
  material(10, '木材', '土', '木材', 'Common', 25, 120, 'Market', 99, '剣の柄に使う丈夫な木材'),
  material(20, '火炎石', '炎', '魔石', 'Rare', 50, 2600, 'Quest', 50, '握ると手のひらの温まる赤い石'),
  material(21, '氷結晶', '氷', '魔石', 'Rare', 55, 2900, 'Quest', 50, '夏の日なたでも溶けない氷'),
  material(22, '雷晶石', '雷', '魔石', 'Epic', 70, 6500, 'Quest', 30, '雷の落ちた跡から掘り出す結晶'),
  material(23, '聖なる宝石', '聖', '宝石', 'Legendary', 85, 22000, 'Quest', 20, '祈りの絶えない聖堂で見つかる宝石'),
  material(24, '闇の結晶', '闇', '魔石', 'Epic', 75, 9000, 'Quest', 30, '灯りのそばに置くと濃くなる結晶'),
  material(30, 'ミスリル', '虚空', '金属', 'Epic', 80, 12000, 'Quest', 50, '軽くて強い幻の金属'),
  material(31, 'アダマンタイト', '鋼', '金属', 'Epic', 85, 15000, 'Quest', 30, '金槌のほうを先に傷める金属'),
  material(32, '神秘の金属', '混沌', '金属', 'Legendary', 88, 26000, 'Quest', 20, '見た者の話が、一度も揃わない金属'),
  material(40, '竜の鱗', '竜', '竜素材', 'Epic', 80, 18000, 'Quest', 20, '生え替わりの季節に、崖の下で拾う鱗'),
  material(41, '古竜の心臓', '竜', '竜素材', 'Legendary', 95, 70000, 'Quest', 5, '止まって久しい心臓。まだ温かい'),
  material(42, '悪魔の角', '闇', '魔物素材', 'Epic', 75, 13000, 'Quest', 15, '折った者が、多くを語らない角'),
  material(7, '鋼', '鋼', '金属', 'Common', 45, 700, 'Both', 99, '鉄を鍛え直した強靭な金属'),
  material(8, 'ダマスカス鋼', '鋼', '金属', 'Rare', 68, 5200, 'Both', 99, '木目のような刃紋の浮く鋼'),
  material(9, '隕鉄', '星辰', '金属', 'Epic', 82, 16000, 'Quest', 20, '落ちた夜を、村の誰もが覚えている鉄'),
  material(11, '世界樹の枝', '時', '木材', 'Epic', 80, 9000, 'Quest', 20, '折られて何年も経つのに、葉の出る枝'),
  material(12, '黒檀', '闇', '木材', 'Rare', 55, 1400, 'Market', 99, '水に沈むほど重い黒い木'),
  material(25, '風霊石', '風', '魔石', 'Rare', 55, 2700, 'Quest', 50, '窓辺に置くと、小さく鳴る石'),
  material(26, '大地の結晶', '土', '魔石', 'Rare', 58, 3000, 'Quest', 50, '畑の底で、何代もかけて育つ結晶'),
  material(27, '水霊石', '水', '魔石', 'Rare', 52, 2500, 'Quest', 50, '乾いた布で包んでも濡れている石'),
  material(28, '毒結晶', '毒', '魔石', 'Rare', 50, 2400, 'Quest', 50, '沼の水が引いたあとに残る結晶'),
  material(33, '業炎石', '炎', '魔石', 'Epic', 80, 12000, 'Quest', 25, '水をかけると、怒ったように燃える石'),
  material(34, '永久氷晶', '氷', '魔石', 'Epic', 80, 12000, 'Quest', 25, '氷河のいちばん古い層から切り出す結晶'),
  material(35, '雷霆核', '雷', '魔石', 'Epic', 83, 14000, 'Quest', 20, '嵐が去っても、鳴りやまない核'),
  material(36, '神聖結晶', '聖', '宝石', 'Epic', 83, 15000, 'Quest', 20, '触れると、手の震えが止まる結晶'),
  material(37, '深淵核', '闇', '魔石', 'Epic', 82, 14000, 'Quest', 20, 'のぞき込んでも、底の見えない核'),
  material(38, '大地核', '土', '魔石', 'Epic', 80, 12500, 'Quest', 20, '置いた床が、少し沈む核'),
  material(39, '海淵の涙', '水', '宝石', 'Epic', 82, 15000, 'Quest', 20, '光の届かない海の底で固まった雫'),
  material(29, '嵐の核', '風', '魔石', 'Epic', 78, 11000, 'Quest', 25, '嵐の真ん中の、静かな場所で拾う核'),
  material(43, '竜の逆鱗', '竜', '竜素材', 'Legendary', 92, 55000, 'Quest', 8, '竜が誰にも触れさせない、ただ一枚の鱗'),
  material(44, '地竜の骨', '土', '竜素材', 'Epic', 80, 17000, 'Quest', 15, '山崩れのあとに見つかる太い骨'),
  material(45, '毒竜の牙', '毒', '魔物素材', 'Epic', 78, 14000, 'Quest', 15, '抜け落ちてからも、毒の尽きない牙'),
  material(46, '不死鳥の羽', '炎', '魔物素材', 'Epic', 84, 20000, 'Quest', 10, '燃やしても、灰の中から出てくる羽'),
  material(58, '竜骨', '竜', '竜素材', 'Rare', 60, 4000, 'Quest', 30, '名も残らなかった竜の、白くなった骨'),
  material(50, '時の砂', '時', '魔石', 'Epic', 80, 18000, 'Quest', 12, '日によって、落ちる速さの違う砂'),
  material(51, 'クロノサイト', '時', '宝石', 'Legendary', 90, 45000, 'Quest', 6, '打つより先に、割れる音のする宝石'),
  material(52, '虚空結晶', '虚空', '魔石', 'Epic', 83, 20000, 'Quest', 10, '秤に載せても、針の動かない結晶'),
  material(53, '因果石', '虚空', '宝石', 'Legendary', 92, 52000, 'Quest', 5, '探すのをやめた者の足元にある宝石'),
  material(54, '星屑', '星辰', '魔石', 'Epic', 80, 17000, 'Quest', 12, '流れ星の多い夜が明けて、草の上で集める屑'),
  material(55, '星核', '星辰', '宝石', 'Legendary', 93, 60000, 'Quest', 4, '燃え尽きた星の、まだ光っている芯'),
  material(56, '混沌核', '混沌', '魔石', 'Legendary', 90, 48000, 'Quest', 6, '二度と同じ形に見えない核'),
  material(57, '紅血石', '血', '魔石', 'Epic', 78, 16000, 'Quest', 12, '傷のそばで、色の濃くなる石'),
  material(59, '精霊銀', '風', '金属', 'Epic', 80, 13000, 'Quest', 20, '磨くと、誰かの笑い声に似た音を立てる銀'),
  material(13, '銅鉱石', '雷', '金属', 'Common', 28, 300, 'Both', 99, '雨ざらしで青く染まる、ありふれた鉱石'),
  material(60, '魔鋼', '混沌', '金属', 'Rare', 62, 4800, 'Both', 99, '打つ者の機嫌を映す鋼'),
  material(61, '竜鉄', '竜', '金属', 'Epic', 84, 17000, 'Both', 20, '竜の巣の下で、何百年も焼かれた鉄'),
  material(62, '紫水晶', '虚空', '宝石', 'Rare', 58, 3400, 'Both', 99, '夜明け前の空の色をした水晶'),
  material(63, '深海真珠', '水', '宝石', 'Epic', 80, 15000, 'Both', 12, '潜った者の半分が、持ち帰れなかった真珠'),
  material(64, '妖精の鱗粉', '風', '宝石', 'Rare', 56, 3200, 'Both', 40, '袖につくと、三日は落ちない粉'),
  material(65, '巨人の骨', '氷', '魔物素材', 'Epic', 80, 16000, 'Both', 12, '長いあいだ、橋の梁に使われていた骨'),
  material(66, '夜魔の血', '血', '魔物素材', 'Epic', 76, 12000, 'Both', 15, '日が昇ると固まる黒い血'),
];

/** In the order of `MATERIALS`. */
export const MATERIAL_ELEMENTS: ReadonlyMap<string, Element> = elementsByName;
