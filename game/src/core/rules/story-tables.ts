import type { ReputationDeedKind } from './people/deed-kinds.ts';

/*
 * Goals, chapters and the words of hearsay.
 */

/** Objectives about people that show at a time. */
export const PERSON_OBJECTIVE_LIMIT = 3;
/** Value of the sword that Yuri dreams of. */
export const YURI_TARGET_VALUE = 12000;
export const EARLY_MATERIAL_GOAL = 10;
export const EARLY_RECIPE_GOAL = 2;

export const YURI_CHRONICLE_STEPS = [
  '見知らぬ若者',
  '約束',
  '旅立ち',
  '駆け出しを抜けた',
  '名が知られた',
  '英雄',
] as const;

export type Chapter = 1 | 2 | 3 | 4;

export const CHAPTER_TEXT: Readonly<Record<Chapter, { readonly title: string; readonly milestone: string }>> =
  {
    1: { title: '第一章　火を継ぐ者', milestone: '最初の一振りを打ち上げ、客へ託す' },
    2: { title: '第二章　剣が選ぶ運命', milestone: '同じ客との縁を重ね、剣の行く末を見届ける' },
    3: { title: '第三章　世界に刻まれた刃', milestone: '伝説の魔剣を一振り生み出す' },
    4: { title: '終章　Ulvenmark', milestone: '工房の歩んだ道を選び、物語を結ぶ' },
  };

/** Whom a trophy of this material category was taken from. */
export const FOE_BY_CATEGORY: Readonly<Record<string, string>> = {
  竜素材: '古竜',
  宝石: '結晶の主',
  魔石: '魔導の番人',
  魔物素材: '大顎の魔獣',
  金属: '鉄喰らい',
  木材: '古木の守り手',
};

/** How far hearsay has spread, by its reach. */
export const SPREAD_WHERE = ['', 'その連れ', '同じ界隈', '街'] as const;

/** Follows the name of the customer whom the deed was done to. */
export const DEED_PHRASE: Readonly<Record<ReputationDeedKind, string>> = {
  deceived: 'から買い叩いた話',
  broke: 'との約束を反故にした話',
  taught: 'に真価を正直に教えた話',
  honored: 'の獲物を剣に打つと請け合った話',
  wronged: 'への仕打ちの話',
};
