import type { ToastTone } from '../../../app/toasts.ts';
import type { MaterialId } from '../../../core/rules/ids.ts';
import type { MaterialInsight } from '../../../core/workshop/materials/material-knowledge.ts';

const TOLD_ONE_BY_ONE = 2;

function describeInsight(name: string, tier: number): { text: string; tone: ToastTone } {
  if (tier >= 3) return { text: `「${name}」に精通した — 正当な価値と相性が明らかになった`, tone: 'magic' };
  if (tier === 2) return { text: `「${name}」を熟知した — 素性と属性が見えてきた`, tone: 'good' };
  return { text: `「${name}」の素性が少し分かってきた`, tone: 'good' };
}

/** The deepest insights one by one, the rest in one line: a busy day would flood the screen. */
export function describeInsights(
  insights: readonly MaterialInsight[],
  nameOf: (id: MaterialId) => string,
): { text: string; tone: ToastTone }[] {
  const deepestFirst = [...insights].sort((a, b) => b.tier - a.tier);
  const told = deepestFirst
    .slice(0, TOLD_ONE_BY_ONE)
    .map(({ materialId, tier }) => describeInsight(nameOf(materialId), tier));
  const others = insights.length - told.length;
  if (others > 0) told.push({ text: `ほか ${others} 種の素材についても理解が深まった`, tone: 'info' });
  return told;
}
