import type { MaterialId } from '../ids.ts';
import { MATERIALS } from './materials.ts';
import type { Quest, QuestReward } from './records.ts';

const materialNames = new Map(MATERIALS.map((material) => [material.MaterialID, material.MaterialName]));

type Range = readonly [low: number, high: number];

function drop(id: MaterialId, quantity: Range, chance: number, quality: Range): QuestReward {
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

function rareDrop(id: MaterialId, quantity: Range, chance: number, quality: Range): QuestReward {
  return { ...drop(id, quantity, chance, quality), IsRare: true };
}

// biome-ignore format: a quest is a block of three lines
export const QUESTS: Quest[] = [
  { QuestID: 1, QuestName: 'スライム討伐', Description: '', Category: 'Combat',
    Difficulty: 1, BaseSuccessRate: 80, RequiredLevel: 1, ExperienceReward: 50, GoldReward: 100, Duration: 1,
    PossibleRewards: [drop(1, [1, 3], 60, [20, 40]), drop(10, [1, 2], 40, [15, 30])] },
  { QuestID: 2, QuestName: '廃坑の探索', Description: '', Category: 'Exploration',
    Difficulty: 3, BaseSuccessRate: 65, RequiredLevel: 3, ExperienceReward: 150, GoldReward: 300, Duration: 1,
    PossibleRewards: [drop(2, [2, 5], 70, [30, 50]), rareDrop(3, [1, 3], 30, [40, 60])] },
  { QuestID: 3, QuestName: '火山の洞窟調査', Description: '', Category: 'Gathering',
    Difficulty: 5, BaseSuccessRate: 55, RequiredLevel: 8, ExperienceReward: 400, GoldReward: 800, Duration: 2,
    PossibleRewards: [rareDrop(20, [1, 4], 50, [40, 70]), drop(3, [2, 4], 60, [50, 65])] },
  { QuestID: 4, QuestName: '氷の洞窟探検', Description: '', Category: 'Exploration',
    Difficulty: 6, BaseSuccessRate: 50, RequiredLevel: 10, ExperienceReward: 600, GoldReward: 1200, Duration: 2,
    PossibleRewards: [rareDrop(21, [1, 3], 45, [50, 75]), rareDrop(30, [1, 2], 25, [60, 80])] },
  { QuestID: 5, QuestName: '雷龍討伐', Description: '', Category: 'Combat',
    Difficulty: 8, BaseSuccessRate: 40, RequiredLevel: 15, ExperienceReward: 1200, GoldReward: 3000, Duration: 3,
    PossibleRewards: [rareDrop(22, [2, 5], 60, [60, 85]), rareDrop(40, [1, 3], 40, [70, 90]), drop(4, [3, 6], 50, [65, 80])] },
  { QuestID: 6, QuestName: '古竜の巣', Description: '', Category: 'Combat',
    Difficulty: 10, BaseSuccessRate: 30, RequiredLevel: 20, ExperienceReward: 2500, GoldReward: 8000, Duration: 5,
    PossibleRewards: [rareDrop(41, [1, 1], 20, [85, 100]), rareDrop(5, [2, 5], 35, [80, 95]), rareDrop(23, [1, 3], 30, [75, 90]), drop(40, [3, 8], 70, [80, 95])] },
  { QuestID: 7, QuestName: '闇の遺跡調査', Description: '', Category: 'Exploration',
    Difficulty: 7, BaseSuccessRate: 45, RequiredLevel: 12, ExperienceReward: 800, GoldReward: 2000, Duration: 3,
    PossibleRewards: [rareDrop(24, [2, 4], 50, [65, 85]), drop(6, [3, 7], 60, [55, 75]), rareDrop(42, [1, 2], 35, [60, 80])] },
  { QuestID: 8, QuestName: '森の素材採取', Description: '', Category: 'Gathering',
    Difficulty: 2, BaseSuccessRate: 75, RequiredLevel: 2, ExperienceReward: 80, GoldReward: 200, Duration: 1,
    PossibleRewards: [drop(10, [3, 8], 80, [25, 45]), drop(1, [2, 4], 50, [30, 50])] },
  { QuestID: 9, QuestName: '風霊の谷', Description: '', Category: 'Gathering',
    Difficulty: 4, BaseSuccessRate: 55, RequiredLevel: 6, ExperienceReward: 480, GoldReward: 1000, Duration: 2,
    PossibleRewards: [rareDrop(25, [1, 3], 55, [40, 65]), rareDrop(12, [1, 3], 55, [40, 65])] },
  { QuestID: 10, QuestName: '大地の鉱脈', Description: '', Category: 'Exploration',
    Difficulty: 4, BaseSuccessRate: 55, RequiredLevel: 6, ExperienceReward: 480, GoldReward: 1000, Duration: 2,
    PossibleRewards: [rareDrop(26, [1, 3], 55, [43, 68]), rareDrop(58, [1, 3], 55, [45, 70])] },
  { QuestID: 11, QuestName: '水鏡の泉', Description: '', Category: 'Gathering',
    Difficulty: 4, BaseSuccessRate: 55, RequiredLevel: 6, ExperienceReward: 480, GoldReward: 1000, Duration: 2,
    PossibleRewards: [rareDrop(27, [1, 3], 55, [37, 62]), rareDrop(12, [1, 3], 55, [40, 65])] },
  { QuestID: 12, QuestName: '毒沼の探索', Description: '', Category: 'Combat',
    Difficulty: 5, BaseSuccessRate: 50, RequiredLevel: 8, ExperienceReward: 600, GoldReward: 1250, Duration: 2,
    PossibleRewards: [rareDrop(28, [1, 3], 55, [35, 60]), rareDrop(45, [1, 2], 45, [63, 88])] },
  { QuestID: 13, QuestName: '世界樹の梢', Description: '', Category: 'Exploration',
    Difficulty: 6, BaseSuccessRate: 45, RequiredLevel: 10, ExperienceReward: 720, GoldReward: 1500, Duration: 3,
    PossibleRewards: [rareDrop(11, [1, 2], 45, [65, 90]), rareDrop(25, [1, 3], 55, [40, 65])] },
  { QuestID: 14, QuestName: '業火の溶岩洞', Description: '', Category: 'Combat',
    Difficulty: 7, BaseSuccessRate: 40, RequiredLevel: 12, ExperienceReward: 840, GoldReward: 1750, Duration: 3,
    PossibleRewards: [rareDrop(33, [1, 2], 45, [65, 90]), rareDrop(46, [1, 2], 45, [69, 94])] },
  { QuestID: 15, QuestName: '永久氷河', Description: '', Category: 'Exploration',
    Difficulty: 7, BaseSuccessRate: 40, RequiredLevel: 12, ExperienceReward: 840, GoldReward: 1750, Duration: 3,
    PossibleRewards: [rareDrop(34, [1, 2], 45, [65, 90]), rareDrop(32, [1, 1], 35, [73, 98])] },
  { QuestID: 16, QuestName: '雷鳴の尖塔', Description: '', Category: 'Combat',
    Difficulty: 7, BaseSuccessRate: 40, RequiredLevel: 12, ExperienceReward: 840, GoldReward: 1750, Duration: 3,
    PossibleRewards: [rareDrop(35, [1, 2], 45, [68, 93]), rareDrop(9, [1, 2], 45, [67, 92])] },
  { QuestID: 17, QuestName: '聖堂の地下', Description: '', Category: 'Exploration',
    Difficulty: 7, BaseSuccessRate: 40, RequiredLevel: 12, ExperienceReward: 840, GoldReward: 1750, Duration: 3,
    PossibleRewards: [rareDrop(36, [1, 2], 45, [68, 93]), rareDrop(59, [1, 2], 45, [65, 90])] },
  { QuestID: 18, QuestName: '深淵の裂け目', Description: '', Category: 'Combat',
    Difficulty: 7, BaseSuccessRate: 40, RequiredLevel: 12, ExperienceReward: 840, GoldReward: 1750, Duration: 3,
    PossibleRewards: [rareDrop(37, [1, 2], 45, [67, 92]), rareDrop(31, [1, 2], 45, [70, 95])] },
  { QuestID: 19, QuestName: '大地核への道', Description: '', Category: 'Exploration',
    Difficulty: 8, BaseSuccessRate: 35, RequiredLevel: 14, ExperienceReward: 960, GoldReward: 2000, Duration: 3,
    PossibleRewards: [rareDrop(38, [1, 2], 45, [65, 90]), rareDrop(44, [1, 2], 45, [65, 90])] },
  { QuestID: 20, QuestName: '海淵の神殿', Description: '', Category: 'Exploration',
    Difficulty: 8, BaseSuccessRate: 35, RequiredLevel: 14, ExperienceReward: 960, GoldReward: 2000, Duration: 3,
    PossibleRewards: [rareDrop(39, [1, 2], 45, [67, 92]), rareDrop(29, [1, 2], 45, [63, 88])] },
  { QuestID: 21, QuestName: '紅血の儀式場', Description: '', Category: 'Combat',
    Difficulty: 8, BaseSuccessRate: 35, RequiredLevel: 15, ExperienceReward: 960, GoldReward: 2000, Duration: 3,
    PossibleRewards: [rareDrop(57, [1, 2], 45, [63, 88]), rareDrop(42, [1, 2], 45, [60, 85])] },
  { QuestID: 22, QuestName: '時の砂漠', Description: '', Category: 'Exploration',
    Difficulty: 9, BaseSuccessRate: 30, RequiredLevel: 18, ExperienceReward: 1080, GoldReward: 2250, Duration: 4,
    PossibleRewards: [rareDrop(50, [1, 2], 45, [65, 90]), rareDrop(51, [1, 1], 35, [75, 100])] },
  { QuestID: 23, QuestName: '虚空の狭間', Description: '', Category: 'Combat',
    Difficulty: 10, BaseSuccessRate: 25, RequiredLevel: 20, ExperienceReward: 1200, GoldReward: 2500, Duration: 4,
    PossibleRewards: [rareDrop(52, [1, 2], 45, [68, 93]), rareDrop(53, [1, 1], 35, [77, 100])] },
  { QuestID: 24, QuestName: '星墜ちの地', Description: '', Category: 'Exploration',
    Difficulty: 10, BaseSuccessRate: 25, RequiredLevel: 20, ExperienceReward: 1200, GoldReward: 2500, Duration: 4,
    PossibleRewards: [rareDrop(54, [1, 2], 45, [65, 90]), rareDrop(55, [1, 1], 35, [78, 100])] },
  { QuestID: 25, QuestName: '混沌の祭壇', Description: '', Category: 'Combat',
    Difficulty: 10, BaseSuccessRate: 25, RequiredLevel: 22, ExperienceReward: 1200, GoldReward: 2500, Duration: 4,
    PossibleRewards: [rareDrop(56, [1, 1], 35, [75, 100]), rareDrop(43, [1, 1], 35, [77, 100])] },
];
