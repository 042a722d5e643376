import type { Element, GenericSwordRow, SwordDatabase } from './records.ts';
import { ELEMENTS } from './records.ts';

export const SWORD_DATABASE: SwordDatabase = {
  /** One for each element, in the order of `ELEMENTS`. */
  Skills: [
    '会心強化',
    '業火',
    '絶氷',
    '雷光',
    '疾風',
    '剛地',
    '清流',
    '聖別',
    '吸命',
    '蝕毒',
    '刻印',
    '虚無',
    '星導',
    '竜気',
    '混沌渦',
    '渇血',
  ],
  Qualities: ['粗悪品', '普通', '良品', '優良品', '傑作', '伝説級'],
};

/** Neighbouring bands share their edge; the lower band comes first and wins it. */
const VALUE_BANDS = [
  { MinValue: '0', MaxValue: '6000', ErosionLevel: '4', Value: '4000', hasSkill: false },
  { MinValue: '6000', MaxValue: '18000', ErosionLevel: '10', Value: '11000', hasSkill: false },
  { MinValue: '18000', MaxValue: '50000', ErosionLevel: '18', Value: '30000', hasSkill: true },
  { MinValue: '50000', MaxValue: '-1', ErosionLevel: '28', Value: '70000', hasSkill: true },
] as const;

const NAMES_BY_BAND: Record<Element, readonly [string, string, string, string]> = {
  鋼: ['鉄の剣', '鋼の剣', '鍛鉄の剣', '銘鋼の魔剣'],
  炎: ['焼刃の剣', '火喰いの剣', '紅蓮の剣', '業火の魔剣'],
  氷: ['氷霜の剣', '凍て刃', '蒼氷の剣', '絶氷の魔剣'],
  雷: ['放電の剣', '雷牙の剣', '紫電の剣', '雷鳴の魔剣'],
  風: ['微風の剣', '疾風の剣', '旋風の剣', '颶風の魔剣'],
  土: ['硬土の剣', '岩塊の剣', '剛岩の剣', '地核の魔剣'],
  水: ['水鏡の剣', '流水の剣', '奔流の剣', '大海の魔剣'],
  聖: ['祈りの剣', '聖印の剣', '聖光の剣', '神聖の魔剣'],
  闇: ['影刃の剣', '黒霧の剣', '暗黒の剣', '深淵の魔剣'],
  毒: ['毒牙の剣', '蝕みの剣', '猛毒の剣', '劇毒の魔剣'],
  時: ['砂時の剣', '刻みの剣', '刻印の剣', '時詠みの魔剣'],
  虚空: ['空隙の剣', '虚ろの剣', '虚空の剣', '因果の魔剣'],
  星辰: ['星霜の剣', '星屑の剣', '星辰の剣', '天命の魔剣'],
  竜: ['竜鱗の剣', '竜牙の剣', '竜爪の剣', '竜骨の魔剣'],
  混沌: ['乱調の剣', '歪みの剣', '混沌の剣', '無秩序の魔剣'],
  血: ['血錆の剣', '血啜りの剣', '紅血の剣', '吸血の魔剣'],
};

/** Names of freely combined swords, by the element of the leading material and the value of all of them. */
export const GENERIC_SWORDS: GenericSwordRow[] = ELEMENTS.flatMap((element, index) =>
  VALUE_BANDS.map(({ hasSkill, ...band }, bandIndex) => ({
    Type: element,
    MinValue: band.MinValue,
    MaxValue: band.MaxValue,
    Name: NAMES_BY_BAND[element][bandIndex]!,
    ErosionLevel: band.ErosionLevel,
    UniqueSkill: hasSkill ? SWORD_DATABASE.Skills[index]! : '',
    Value: band.Value,
  })),
);
