import type { MaterialCategory } from '../../core/rules/database/records.ts';

/** What the bearers of sold swords fight at a hunting ground. */
export interface GroundFoe {
  /** Unique among all grounds, and kept in saves. */
  id: string;
  name: string;
  /** What a trophy taken from it can be. */
  drops: readonly MaterialCategory[];
}

/** By hunting ground, the nearer grounds first. */
export const GROUND_FOES: ReadonlyMap<string, readonly GroundFoe[]> = new Map<string, readonly GroundFoe[]>([
  [
    'roadside',
    [
      { id: 'tusk_boar', name: '牙猪', drops: ['魔物素材', '木材'] },
      { id: 'wood_wolves', name: '森狼の群れ', drops: ['魔物素材'] },
    ],
  ],
  [
    'oldmine',
    [
      { id: 'mine_spider', name: '坑道蜘蛛', drops: ['魔物素材', '魔石'] },
      { id: 'iron_rats', name: '鉄喰い鼠の群れ', drops: ['金属'] },
    ],
  ],
  [
    'ironsand',
    [
      { id: 'river_catfish', name: '川底の大鯰', drops: ['魔物素材'] },
      { id: 'sand_eater', name: '砂鉄喰らい', drops: ['金属'] },
    ],
  ],
  [
    'charcoal',
    [
      { id: 'soot_bear', name: '煤まみれの熊', drops: ['魔物素材', '木材'] },
      { id: 'kiln_bandits', name: '窯跡に巣くう野盗', drops: ['金属'] },
    ],
  ],
  [
    'shepherd_hill',
    [
      { id: 'lamb_eagle', name: '羊攫いの大鷲', drops: ['魔物素材'] },
      { id: 'grey_wolf', name: '丘の灰色狼', drops: ['魔物素材', '木材'] },
    ],
  ],
  [
    'mistfen',
    [
      { id: 'fen_serpent', name: '沼大蛇', drops: ['魔物素材', '木材'] },
      { id: 'mist_wisp', name: '霧の鬼火', drops: ['魔石'] },
    ],
  ],
  [
    'crystal_cave',
    [
      { id: 'rock_lizard', name: '岩喰い蜥蜴', drops: ['金属', '宝石'] },
      { id: 'crystal_beetle', name: '晶殻の甲虫', drops: ['宝石', '魔石'] },
    ],
  ],
  [
    'saltflat',
    [
      { id: 'flat_crab', name: '干潟の大蟹', drops: ['宝石', '魔石'] },
      { id: 'salt_serpent', name: '塩喰いの海蛇', drops: ['魔石'] },
    ],
  ],
  [
    'drowned_pit',
    [
      { id: 'drowned_dead', name: '水底の溺れ骸', drops: ['金属'] },
      { id: 'pit_eel', name: '廃坑の大鰻', drops: ['魔石', '金属'] },
    ],
  ],
  [
    'hive_wood',
    [
      { id: 'hive_queen', name: '女王蜂', drops: ['魔物素材', '木材'] },
      { id: 'venom_spider', name: '樹海の毒蜘蛛', drops: ['魔物素材'] },
    ],
  ],
  [
    'thunder_hill',
    [
      { id: 'thunder_hawk', name: '雷喰いの鷹', drops: ['魔石'] },
      { id: 'storm_horn', name: '嵐呼びの角獣', drops: ['魔石', '魔物素材'] },
    ],
  ],
  [
    'ruins',
    [
      { id: 'stone_soldier', name: '遺跡の石像兵', drops: ['宝石', '金属'] },
      { id: 'tomb_wraith', name: '墓所荒らしの亡霊', drops: ['魔石', '宝石'] },
    ],
  ],
  [
    'dragon_ridge',
    [
      { id: 'young_wyvern', name: '若い飛竜', drops: ['竜素材', '魔物素材'] },
      { id: 'ridge_giant', name: '稜線の岩巨人', drops: ['金属'] },
    ],
  ],
  [
    'shipwreck',
    [
      { id: 'wreck_kraken', name: '難破船の海魔', drops: ['宝石', '魔物素材'] },
      { id: 'chain_knight', name: '錨鎖の亡霊騎士', drops: ['金属'] },
    ],
  ],
  [
    'ashterrace',
    [
      { id: 'lava_lizard', name: '溶岩蜥蜴', drops: ['竜素材', '金属'] },
      { id: 'ash_firebird', name: '灰被りの火喰い鳥', drops: ['竜素材'] },
    ],
  ],
  [
    'giant_bones',
    [
      { id: 'bone_ghoul', name: '骨場の屍喰い', drops: ['魔物素材'] },
      { id: 'bone_warden', name: '巨人の骨守り', drops: ['宝石', '魔物素材'] },
    ],
  ],
  [
    'rime_wood',
    [
      { id: 'rime_bear', name: '霧氷の大熊', drops: ['魔物素材', '木材'] },
      { id: 'frost_sprite', name: '氷晶の精', drops: ['魔石'] },
    ],
  ],
  [
    'ashfall',
    [
      { id: 'crater_drake', name: '火口の竜', drops: ['竜素材'] },
      { id: 'slag_beast', name: '溶鉄の獣', drops: ['金属', '魔石'] },
    ],
  ],
  [
    'dragon_husk',
    [
      { id: 'husk_lord', name: '殻へ戻った主', drops: ['竜素材'] },
      { id: 'husk_wyrm', name: '抜け殻漁りの竜蛇', drops: ['竜素材', '宝石'] },
    ],
  ],
  [
    'starfall',
    [
      { id: 'star_beast', name: '星屑の獣', drops: ['魔石', '宝石'] },
      { id: 'star_keeper', name: '落ちた星の番人', drops: ['宝石'] },
    ],
  ],
  [
    'royal_crypt',
    [
      { id: 'crypt_guard', name: '王墓の番兵', drops: ['金属', '宝石'] },
      { id: 'cursed_royal', name: '呪われた王族の亡骸', drops: ['宝石'] },
    ],
  ],
  [
    'abyss',
    [
      { id: 'abyss_crawler', name: '深淵を這うもの', drops: ['魔物素材', '魔石'] },
      { id: 'rift_wyrm', name: '裂け目の古竜', drops: ['竜素材', '宝石'] },
    ],
  ],
  [
    'world_root',
    [
      { id: 'root_serpent', name: '根の大蛇', drops: ['木材', '魔石'] },
      { id: 'root_guardian', name: '世界樹の守り手', drops: ['木材', '宝石'] },
    ],
  ],
  [
    'stilled_field',
    [
      { id: 'stilled_knight', name: '時に縫い止められた騎士', drops: ['金属'] },
      { id: 'field_dragon', name: '古戦場の竜', drops: ['竜素材', '魔物素材'] },
    ],
  ],
]);
