/*
 * Checks that choices for a carry-over stay consistent: skills come and go with what they require,
 * and the mythic forge and the forge's level move together.
 */
import { expect, it } from 'vitest';
import {
  type CarryoverSkill,
  EMPTY_CARRYOVER_SELECTION,
  MASTER_FORGE_LEVEL,
} from '../../../app/journeys/carryover-candidates.ts';
import { chooseFacilities, chooseMasterForge, toggleSkill } from './carryover-choice.ts';

const skill = (id: string, requires: string | null): CarryoverSkill => ({
  id,
  requires,
  branch: '鍛冶',
  name: id,
  description: '',
  tier: 1,
  cost: 1,
  carriedRank: 0,
});
/**
 * A chain in which c needs b and b needs a, next to d, which stands alone and must survive when
 * the chain falls.
 */
const SKILLS = [skill('a', null), skill('b', 'a'), skill('c', 'b'), skill('d', null)];

it('takes along what a skill builds on, and drops what builds on it', () => {
  // The additions arrive from the skill down to its root, as d, c, b, a, so the result is sorted
  // before comparing.
  expect(toggleSkill(['d'], SKILLS, 'c').sort()).toEqual(['a', 'b', 'c', 'd']);
  expect(toggleSkill(['a', 'b', 'c', 'd'], SKILLS, 'a')).toEqual(['d']);
});

it('carries the mythic forge only with the forge at its highest level', () => {
  const mythic = chooseMasterForge({ ...EMPTY_CARRYOVER_SELECTION, facilities: [['forge', 2]] }, true);
  expect(mythic).toMatchObject({ masterForge: true, facilities: [['forge', MASTER_FORGE_LEVEL]] });
  expect(chooseFacilities(mythic, [['forge', 2]]).masterForge).toBe(false);
});
