import type { PersonFate } from '../../../content/story/scene.ts';
import type { Custody, OwnerRecord, OwnerStatus } from '../../../core/lives/owners/owner-record.ts';
import type { PeopleThread } from '../../../core/lives/people/threads.ts';
import type { AdventurerRank } from '../../../core/rules/database/records.ts';

type OwnerState = OwnerStatus | Custody | 'Stored';

const OWNER_STATE_LABELS: Readonly<Record<OwnerState, string>> = {
  Active: '帯びている',
  Hero: '英雄となった',
  Berserk: '魔剣に呑まれた',
  Dead: '天寿を全うした',
  Stored: '携行せず保管',
  Lost: '行方が知れない',
  Retired: '剣を置いた',
  family: '遺族が封じて保管',
  collection: '私蔵されている',
};

/** Where a sword that was sold is now, and with whom. */
export function ownerStateLabel({
  Custody,
  Stored,
  Status,
}: Pick<OwnerRecord, 'Custody' | 'Stored' | 'Status'>): string {
  const isInReserve = Stored && (Status === 'Active' || Status === 'Hero');
  return OWNER_STATE_LABELS[Custody ?? (isInReserve ? 'Stored' : Status)];
}

const THREAD_STAGE_LABELS: Readonly<Record<PeopleThread['stage'], string>> = {
  1: '出会った',
  2: '再び訪れた',
  3: '宿命の客',
  4: '運命は定まった',
};

const THREAD_FATE_LABELS: Readonly<Record<PersonFate, string>> = {
  Hero: '英雄となった',
  Berserk: '魔剣に呑まれた',
  Dead: '天寿を全うした',
  Lost: '剣を失った',
  Retired: '剣を置いた',
};

export const threadStageLabel = ({ stage, fate }: Pick<PeopleThread, 'stage' | 'fate'>): string =>
  fate ? THREAD_FATE_LABELS[fate] : THREAD_STAGE_LABELS[stage];

export const ROSTER_RANK_LABELS: Readonly<Record<AdventurerRank, string>> = {
  Novice: '新人',
  Intermediate: '中堅',
  Expert: '熟練',
  Master: '達人',
};
export const ADVENTURER_RANK_ORDER: Readonly<Record<AdventurerRank, number>> = {
  Novice: 0,
  Intermediate: 1,
  Expert: 2,
  Master: 3,
};

const ROSTER_FACTION_TONES: Readonly<Record<string, 'good' | 'bad'>> = {
  盟友: 'good',
  友好: 'good',
  不和: 'bad',
  敵対: 'bad',
};
export const factionTone = (tierName: string): 'good' | 'bad' | undefined => ROSTER_FACTION_TONES[tierName];

/** What is known of a person at a glance. */
export function personMetaLine({
  affiliation,
  visits,
  purchases,
  desiredCategory,
}: Pick<PeopleThread, 'affiliation' | 'visits' | 'purchases' | 'desiredCategory'>): string {
  const line = `${affiliation || '無所属'} ・ 来店 ${visits} ・ 託した剣 ${purchases}`;
  return desiredCategory ? `${line} ・ 求めるのは${desiredCategory}` : line;
}
