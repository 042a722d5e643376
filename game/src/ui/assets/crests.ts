/*
 * Gives the picture addresses for factions, skill branches, skill nodes and the states of those
 * nodes. The tables are filled once on loading, and the functions at the end look names up in
 * them. Where the name is a plain string the answer may be undefined, so a caller needs a way to
 * draw without the picture.
 */
import { picture } from './pictures.ts';

/**
 * The keys must match the faction names character for character. The type does not tie this table
 * to SMALL_FACTION_EMBLEMS, so a new faction has to be entered in both.
 */
export const FACTION_EMBLEMS: Readonly<Record<string, string>> = {
  騎士団: picture('crests/knights_24'),
  王国軍: picture('crests/army_24'),
  竜騎士団: picture('crests/dragoons_24'),
  傭兵団: picture('crests/mercenaries_24'),
  暗殺者ギルド: picture('crests/assassins_24'),
  魔導院: picture('crests/mages_24'),
  冒険者ギルド: picture('crests/adventurers_24'),
  辺境自警団: picture('crests/frontier_24'),
  盗賊団: picture('crests/thieves_24'),
  教会: picture('crests/church_24'),
  商人ギルド: picture('crests/merchants_24'),
  闇商会: picture('crests/shadows_24'),
};

/** Redrawn for the places that show emblems at 16 pixels. */
export const SMALL_FACTION_EMBLEMS: Readonly<Record<string, string>> = {
  騎士団: picture('crests/knights_16'),
  王国軍: picture('crests/army_16'),
  竜騎士団: picture('crests/dragoons_16'),
  傭兵団: picture('crests/mercenaries_16'),
  暗殺者ギルド: picture('crests/assassins_16'),
  魔導院: picture('crests/mages_16'),
  冒険者ギルド: picture('crests/adventurers_16'),
  辺境自警団: picture('crests/frontier_16'),
  盗賊団: picture('crests/thieves_16'),
  教会: picture('crests/church_16'),
  商人ギルド: picture('crests/merchants_16'),
  闇商会: picture('crests/shadows_16'),
};

export const SKILL_BRANCH_ICONS: Readonly<Record<string, string>> = {
  鑑定眼: picture('crests/branch_eye_20'),
  鍛冶: picture('crests/branch_forge_20'),
  商才: picture('crests/branch_trade_20'),
  交渉: picture('crests/branch_nego_20'),
  経営: picture('crests/branch_mgmt_20'),
};

/**
 * `mgmt2` borrows the forge icon that the tabs also use; redrawing that file changes both places.
 */
export const SKILL_NODE_ICONS: Readonly<Record<string, string>> = {
  eye1: picture('skilltree/eye1'),
  eye2: picture('skilltree/eye2'),
  eye3: picture('skilltree/eye3'),
  forge1: picture('skilltree/forge1'),
  forge2: picture('skilltree/forge2'),
  forge3: picture('skilltree/forge3'),
  forge4: picture('skilltree/forge4'),
  trade1: picture('skilltree/trade1'),
  trade2: picture('skilltree/trade2'),
  trade3: picture('skilltree/trade3'),
  nego1: picture('skilltree/nego1'),
  nego2: picture('skilltree/nego2'),
  nego3: picture('skilltree/nego3'),
  mgmt1: picture('skilltree/mgmt1'),
  mgmt2: picture('icons/forge'),
  mgmt3: picture('skilltree/mgmt3'),
};

export const MASTERY_POINT_ICON = picture('skilltree/mastery_point');

/** `locked` also marks locked menu entries. */
export const NODE_STATE_ICONS = {
  done: picture('skilltree/state_done'),
  can: picture('skilltree/state_can'),
  locked: picture('skilltree/state_locked'),
} as const;

/**
 * Taken from the table, so a state added there is accepted by nodeStateIcon without a second list.
 */
export type NodeState = keyof typeof NODE_STATE_ICONS;

/** Nothing for an empty or unknown name. */
export const factionEmblem = (faction: string | undefined): string | undefined =>
  FACTION_EMBLEMS[faction ?? ''];
export const skillBranchIcon = (branch: string): string | undefined => SKILL_BRANCH_ICONS[branch];
/**
 * `eye3` gives an address, while `eye4`, which has no entry, gives undefined.
 */
export const skillNodeIcon = (nodeId: string): string | undefined => SKILL_NODE_ICONS[nodeId];
/**
 * Needs no undefined in its result, because NodeState admits only keys of the table.
 */
export const nodeStateIcon = (state: NodeState): string => NODE_STATE_ICONS[state];
