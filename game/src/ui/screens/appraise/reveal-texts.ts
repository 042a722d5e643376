import type { RevealFlags } from './reveal-flags.ts';
import type { RevealStage } from './reveal-timeline.ts';

/** The line under the blade while it shows itself step by step. */
export function revealNarration(
  stage: RevealStage,
  flags: Pick<RevealFlags, 'nearMissLegend' | 'hasSkill'> | null,
): string {
  switch (stage) {
    case 'dark':
      return '——静寂。';
    case 'silhouette':
      return '姿が、浮かび上がる…';
    case 'rarity':
      return flags?.nearMissLegend ? '眩い光が差し——' : '真価の光が灯る…';
    case 'crest':
      return flags?.hasSkill ? '魂の紋章が、宿る…' : '静かに、像を結ぶ…';
    default:
      return '刃の素性を読み解く…';
  }
}

/** Where the shape of a new blade comes from. */
export function originLine({ recipeSword, newRecipe }: RevealFlags): string {
  if (!recipeSword) return 'どの製法にも当てはまらない、一点の刃。姿も力も、投じた素材そのものだ。';
  return newRecipe
    ? '——この組み合わせには、名がついていた。製法として帳面に写す。'
    : '製法どおりに打ち上がった一振り。';
}
