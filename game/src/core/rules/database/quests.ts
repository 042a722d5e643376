/*
 * Lists the quests with their demands, pay and possible material drops. Each reward is built by
 * `drop` or `rareDrop` while the array is evaluated, and both take the material's name from the
 * materials table, so a row gives only the id. Within the table a higher difficulty never has a
 * better base success rate than a lower one. From quest 9 on the pay follows the difficulty, with
 * 120 experience and 250 gold for each point, so difficulty 7 gives 840 and 1750. Quests 1 to 8
 * have figures of their own.
 */
import type { MaterialId } from '../ids.ts';
import { MATERIALS } from './materials.ts';
import type { Quest, QuestReward } from './records.ts';

/**
 * Has to be ready before `QUESTS`, whose rows call `drop` at once. Renaming a material in its own
 * table is enough to rename it in every reward. Should two materials share an id, the later name
 * would win, but the database test rejects such a pair.
 */
const materialNames = new Map(MATERIALS.map((material) => [material.MaterialID, material.MaterialName]));

/**
 * Low end first: `drop` reads the ends by position and neither sorts nor compares them, so a
 * reversed pair would go straight into the reward. Equal ends such as [1, 1] stand for a fixed
 * amount. The type serves quantities and qualities alike, which means the compiler can't tell one
 * from the other when they are swapped in a call.
 */
type Range = readonly [low: number, high: number];

/**
 * Builds a common reward. The chances of one quest are not shares of a whole: quest 6 lists 20,
 * 35, 30 and 70, together 155. From quest 9 on the numbers follow the material's own record.
 * Quality runs from 15 below its `BaseQuality` to 10 above, capped at 100, so a base of 55 gives
 * [40, 65] and a base of 92 gives [77, 100]. Rarity sets the rest: Rare drops 1 to 3 units at 55,
 * Epic 1 to 2 at 45, Legendary a single one at 35.
 */
function drop(id: MaterialId, quantity: Range, chance: number, quality: Range): QuestReward {
  // For `drop(1, [1, 3], 60, [20, 40])` this gives quantities 1 and 3, a rate of 60 and qualities
  // 20 and 40, with the name of material 1 filled in. The fallback keeps the name a string when
  // the id is unknown. Such an id raises no error here, but the database test reports it together
  // with the quest's name.
  return {
    MaterialID: id,
    MaterialName: materialNames.get(id) ?? '',
    MinQuantity: quantity[0],
    MaxQuantity: quantity[1],
    DropRate: chance,
    MinQuality: quality[0],
    MaxQuality: quality[1],
    IsRare: false,
  };
}

/**
 * Takes the same arguments as `drop` and leaves the chance as given, so a low rate has to be
 * written into the row. Being rare belongs to the reward and not to the material: material 3 is a
 * rare find in quest 2 and a common one in quest 3, and material 40 changes in the same way
 * between quests 5 and 6.
 */
function rareDrop(id: MaterialId, quantity: Range, chance: number, quality: Range): QuestReward {
  // `IsRare` must come after the spread, since the later key wins. Placed before it, the false
  // from `drop` would overwrite it.
  return { ...drop(id, quantity, chance, quality), IsRare: true };
}

// biome-ignore format: a quest is a block of three lines
export const QUESTS: Quest[] = [
  { QuestID: 1, QuestName: 'スライム討伐', Description: '街の近くに現れたスライムを倒してほしい', Category: 'Combat',
    Difficulty: 1, BaseSuccessRate: 80, RequiredLevel: 1, ExperienceReward: 50, GoldReward: 100, Duration: 1,
    PossibleRewards: [drop(1, [1, 3], 60, [20, 40]), drop(10, [1, 2], 40, [15, 30])] },
  { QuestID: 2, QuestName: '廃坑の探索', Description: '打ち捨てられた坑道に、鉱脈が残っていないか調べてほしい', Category: 'Exploration',
    Difficulty: 3, BaseSuccessRate: 65, RequiredLevel: 3, ExperienceReward: 150, GoldReward: 300, Duration: 1,
    PossibleRewards: [drop(2, [2, 5], 70, [30, 50]), rareDrop(3, [1, 3], 30, [40, 60])] },
  { QuestID: 3, QuestName: '火山の洞窟調査', Description: '火山の洞窟で、まだ熱い石を集めてくる任務', Category: 'Gathering',
    Difficulty: 5, BaseSuccessRate: 55, RequiredLevel: 8, ExperienceReward: 400, GoldReward: 800, Duration: 2,
    PossibleRewards: [rareDrop(20, [1, 4], 50, [40, 70]), drop(3, [2, 4], 60, [50, 65])] },
  { QuestID: 4, QuestName: '氷の洞窟探検', Description: '氷の洞窟の奥、誰も印をつけていない道を調べてほしい', Category: 'Exploration',
    Difficulty: 6, BaseSuccessRate: 50, RequiredLevel: 10, ExperienceReward: 600, GoldReward: 1200, Duration: 2,
    PossibleRewards: [rareDrop(21, [1, 3], 45, [50, 75]), rareDrop(30, [1, 2], 25, [60, 80])] },
  { QuestID: 5, QuestName: '雷龍討伐', Description: '山頂に棲む雷龍を討伐する危険な任務', Category: 'Combat',
    Difficulty: 8, BaseSuccessRate: 40, RequiredLevel: 15, ExperienceReward: 1200, GoldReward: 3000, Duration: 3,
    PossibleRewards: [rareDrop(22, [2, 5], 60, [60, 85]), rareDrop(40, [1, 3], 40, [70, 90]), drop(4, [3, 6], 50, [65, 80])] },
  { QuestID: 6, QuestName: '古竜の巣', Description: '伝説の古竜の巣に挑む。最高難易度の任務', Category: 'Combat',
    Difficulty: 10, BaseSuccessRate: 30, RequiredLevel: 20, ExperienceReward: 2500, GoldReward: 8000, Duration: 5,
    PossibleRewards: [rareDrop(41, [1, 1], 20, [85, 100]), rareDrop(5, [2, 5], 35, [80, 95]), rareDrop(23, [1, 3], 30, [75, 90]), drop(40, [3, 8], 70, [80, 95])] },
  { QuestID: 7, QuestName: '闇の遺跡調査', Description: '灯りの続かない遺跡の、見取り図を作ってほしい', Category: 'Exploration',
    Difficulty: 7, BaseSuccessRate: 45, RequiredLevel: 12, ExperienceReward: 800, GoldReward: 2000, Duration: 3,
    PossibleRewards: [rareDrop(24, [2, 4], 50, [65, 85]), drop(6, [3, 7], 60, [55, 75]), rareDrop(42, [1, 2], 35, [60, 80])] },
  { QuestID: 8, QuestName: '森の素材採取', Description: '森で木材を集め、鉄鉱石も見かけたら拾ってきてほしい', Category: 'Gathering',
    Difficulty: 2, BaseSuccessRate: 75, RequiredLevel: 2, ExperienceReward: 80, GoldReward: 200, Duration: 1,
    PossibleRewards: [drop(10, [3, 8], 80, [25, 45]), drop(1, [2, 4], 50, [30, 50])] },
  { QuestID: 9, QuestName: '風霊の谷', Description: '風の鳴る谷に入り、鳴る石を探してほしい', Category: 'Gathering',
    Difficulty: 4, BaseSuccessRate: 55, RequiredLevel: 6, ExperienceReward: 480, GoldReward: 1000, Duration: 2,
    PossibleRewards: [rareDrop(25, [1, 3], 55, [40, 65]), rareDrop(12, [1, 3], 55, [40, 65])] },
  { QuestID: 10, QuestName: '大地の鉱脈', Description: '竜骨の埋まる古い鉱脈を、もう少し掘り進めてほしい', Category: 'Exploration',
    Difficulty: 4, BaseSuccessRate: 55, RequiredLevel: 6, ExperienceReward: 480, GoldReward: 1000, Duration: 2,
    PossibleRewards: [rareDrop(26, [1, 3], 55, [43, 68]), rareDrop(58, [1, 3], 55, [45, 70])] },
  { QuestID: 11, QuestName: '水鏡の泉', Description: '顔の映らない泉から、濡れた石をすくい上げてほしい', Category: 'Gathering',
    Difficulty: 4, BaseSuccessRate: 55, RequiredLevel: 6, ExperienceReward: 480, GoldReward: 1000, Duration: 2,
    PossibleRewards: [rareDrop(27, [1, 3], 55, [37, 62]), rareDrop(12, [1, 3], 55, [40, 65])] },
  { QuestID: 12, QuestName: '毒沼の探索', Description: '毒沼の主を退け、水際の結晶を持ち帰ってほしい', Category: 'Combat',
    Difficulty: 5, BaseSuccessRate: 50, RequiredLevel: 8, ExperienceReward: 600, GoldReward: 1250, Duration: 2,
    PossibleRewards: [rareDrop(28, [1, 3], 55, [35, 60]), rareDrop(45, [1, 2], 45, [63, 88])] },
  { QuestID: 13, QuestName: '世界樹の梢', Description: '世界樹を登り、落ちかけた枝を譲り受けてくる任務', Category: 'Exploration',
    Difficulty: 6, BaseSuccessRate: 45, RequiredLevel: 10, ExperienceReward: 720, GoldReward: 1500, Duration: 3,
    PossibleRewards: [rareDrop(11, [1, 2], 45, [65, 90]), rareDrop(25, [1, 3], 55, [40, 65])] },
  { QuestID: 14, QuestName: '業火の溶岩洞', Description: '溶岩洞に巣をかけた火の鳥を追い払ってほしい', Category: 'Combat',
    Difficulty: 7, BaseSuccessRate: 40, RequiredLevel: 12, ExperienceReward: 840, GoldReward: 1750, Duration: 3,
    PossibleRewards: [rareDrop(33, [1, 2], 45, [65, 90]), rareDrop(46, [1, 2], 45, [69, 94])] },
  { QuestID: 15, QuestName: '永久氷河', Description: '氷河の割れ目に下り、いちばん古い氷を切り出す任務', Category: 'Exploration',
    Difficulty: 7, BaseSuccessRate: 40, RequiredLevel: 12, ExperienceReward: 840, GoldReward: 1750, Duration: 3,
    PossibleRewards: [rareDrop(34, [1, 2], 45, [65, 90]), rareDrop(32, [1, 1], 35, [73, 98])] },
  { QuestID: 16, QuestName: '雷鳴の尖塔', Description: '雷のやまない塔を登り、頂の獣を倒してほしい', Category: 'Combat',
    Difficulty: 7, BaseSuccessRate: 40, RequiredLevel: 12, ExperienceReward: 840, GoldReward: 1750, Duration: 3,
    PossibleRewards: [rareDrop(35, [1, 2], 45, [68, 93]), rareDrop(9, [1, 2], 45, [67, 92])] },
  { QuestID: 17, QuestName: '聖堂の地下', Description: '埋もれた地下聖堂で、祭具の行方を確かめてほしい', Category: 'Exploration',
    Difficulty: 7, BaseSuccessRate: 40, RequiredLevel: 12, ExperienceReward: 840, GoldReward: 1750, Duration: 3,
    PossibleRewards: [rareDrop(36, [1, 2], 45, [68, 93]), rareDrop(59, [1, 2], 45, [65, 90])] },
  { QuestID: 18, QuestName: '深淵の裂け目', Description: '裂け目から這い出すものを、日暮れまで食い止める任務', Category: 'Combat',
    Difficulty: 7, BaseSuccessRate: 40, RequiredLevel: 12, ExperienceReward: 840, GoldReward: 1750, Duration: 3,
    PossibleRewards: [rareDrop(37, [1, 2], 45, [67, 92]), rareDrop(31, [1, 2], 45, [70, 95])] },
  { QuestID: 19, QuestName: '大地核への道', Description: '地竜の掘った道をたどり、大地の核を目指す任務', Category: 'Exploration',
    Difficulty: 8, BaseSuccessRate: 35, RequiredLevel: 14, ExperienceReward: 960, GoldReward: 2000, Duration: 3,
    PossibleRewards: [rareDrop(38, [1, 2], 45, [65, 90]), rareDrop(44, [1, 2], 45, [65, 90])] },
  { QuestID: 20, QuestName: '海淵の神殿', Description: '潮の引いているあいだに、沈んだ神殿を調べてほしい', Category: 'Exploration',
    Difficulty: 8, BaseSuccessRate: 35, RequiredLevel: 14, ExperienceReward: 960, GoldReward: 2000, Duration: 3,
    PossibleRewards: [rareDrop(39, [1, 2], 45, [67, 92]), rareDrop(29, [1, 2], 45, [63, 88])] },
  { QuestID: 21, QuestName: '紅血の儀式場', Description: '赤い月の晩に開かれる儀式を止めてほしい', Category: 'Combat',
    Difficulty: 8, BaseSuccessRate: 35, RequiredLevel: 15, ExperienceReward: 960, GoldReward: 2000, Duration: 3,
    PossibleRewards: [rareDrop(57, [1, 2], 45, [63, 88]), rareDrop(42, [1, 2], 45, [60, 85])] },
  { QuestID: 22, QuestName: '時の砂漠', Description: '入った日より前に帰る者もいる砂漠を渡る任務', Category: 'Exploration',
    Difficulty: 9, BaseSuccessRate: 30, RequiredLevel: 18, ExperienceReward: 1080, GoldReward: 2250, Duration: 4,
    PossibleRewards: [rareDrop(50, [1, 2], 45, [65, 90]), rareDrop(51, [1, 1], 35, [75, 100])] },
  { QuestID: 23, QuestName: '虚空の狭間', Description: '世界の裂け目、虚空の狭間へ挑む', Category: 'Combat',
    Difficulty: 10, BaseSuccessRate: 25, RequiredLevel: 20, ExperienceReward: 1200, GoldReward: 2500, Duration: 4,
    PossibleRewards: [rareDrop(52, [1, 2], 45, [68, 93]), rareDrop(53, [1, 1], 35, [77, 100])] },
  { QuestID: 24, QuestName: '星墜ちの地', Description: '星の落ちた窪地で、まだ光る欠片を探してほしい', Category: 'Exploration',
    Difficulty: 10, BaseSuccessRate: 25, RequiredLevel: 20, ExperienceReward: 1200, GoldReward: 2500, Duration: 4,
    PossibleRewards: [rareDrop(54, [1, 2], 45, [65, 90]), rareDrop(55, [1, 1], 35, [78, 100])] },
  { QuestID: 25, QuestName: '混沌の祭壇', Description: '誰も建てた覚えのない祭壇を、使われる前に壊してほしい', Category: 'Combat',
    Difficulty: 10, BaseSuccessRate: 25, RequiredLevel: 22, ExperienceReward: 1200, GoldReward: 2500, Duration: 4,
    PossibleRewards: [rareDrop(56, [1, 1], 35, [75, 100]), rareDrop(43, [1, 1], 35, [77, 100])] },
];
