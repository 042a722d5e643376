import type { Sword } from '../forge/sword.ts';

/** Each skill once: the appraised one, then the inherited ones, then the recipe's own. */
export function swordUniqueSkills(sword: Readonly<Sword>): string[] {
  const skills = [sword.AppraisalResult?.UniqueSkill, ...sword.InheritedSkills, sword.FixedUniqueSkill];
  return [...new Set(skills.filter((skill) => !!skill))] as string[];
}
