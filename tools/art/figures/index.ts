/*
 * Collects the painters of all figure sheets under their output names, one for each smith pose,
 * customer and class; a visitor's sheet is painted only when its function is called, not while the
 * table is built.
 */
import type { Painter, PainterGroup } from '../painters.ts';
import { SMITH_POSES } from './smith.ts';
import { visitorSheet } from './visitor.ts';
import { CLASSES, CUSTOMERS } from './visitors.ts';

const painters: Record<string, Painter> = {};
for (const [pose, paint] of Object.entries(SMITH_POSES)) painters[`characters/smith_${pose}.sheet`] = paint;
for (const [id, visitor] of Object.entries(CUSTOMERS)) {
  painters[`characters/customer_${id}_back`] = () => visitorSheet(visitor);
}
for (const [name, visitor] of Object.entries(CLASSES)) {
  painters[`characters/class_${name}_back`] = () => visitorSheet(visitor);
}
export const FIGURES: PainterGroup = { source: 'figures/index.ts', painters };
