import type { ToastTone } from '../../../app/toasts.ts';
import type { CraftingFacade } from '../../../core/workshop/crafting-facade.ts';
import { describeInsights } from '../parts/material-insights.ts';

/** Tells what the work has just taught about materials. To be called when a sword is finished at once. */
export function toastMaterialInsights(
  craft: CraftingFacade,
  notify: (text: string, tone: ToastTone) => void,
): void {
  const nameOf = (id: number) => craft.materialManager.getMaterialName(id);
  for (const { text, tone } of describeInsights(craft.drainMaterialInsights(), nameOf)) notify(text, tone);
}
