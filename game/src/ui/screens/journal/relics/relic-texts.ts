import type { RelicConsultation, RelicDecision } from '../../../../core/lives/contracts/ledger-records.ts';
import { leftBereaved } from '../../../../core/lives/relics/relic-letter.ts';
import type { RelicClaim } from '../../../../core/lives/relics/relics.ts';

export interface Claimant {
  id: RelicClaim;
  title: string;
  text: string;
  /** What becomes of the sword there. */
  effect: string;
}

/** The three who ask for a sword that came back. */
export const RELIC_CLAIMANTS: readonly Claimant[] = [
  {
    id: 'heir',
    title: '跡継ぎ — もう一度、外へ',
    text: '先代が何を見たのか、自分の足で確かめたい。この剣を飾って終わりにはしたくない。',
    effect: '再び帯剣する。成長も手柄も、暴走や死の危険も続く。',
  },
  {
    id: 'family',
    title: '遺族 — もう戦わせない',
    text: '帰ってきたのは、この一本だけだった。せめて剣は家へ。もう誰かの帰りを待ち続けたくない。',
    effect: '家族が封じて保管する。跡継ぎは装備できず、この剣の手柄も生まれない。',
  },
  {
    id: 'collector',
    title: '蒐集卿 — 傷にも値は付く',
    text: '刃だけなら代わりは利く。帰ってきた一本には、持ち主が刻んだ時間がある。それを買いたい。',
    effect: '私蔵され、戦場には出ない。先代の名を目録に残すかも条件にできる。',
  },
];

const LIVING_CIRCLE = {
  title: '関係者 — 静かに残す',
  text: 'この剣が刻んだ日々を、静かな場所に残したい。次の誰かを戦場へ送るためではなく。',
};

/** Where the owner still lives, nobody mourns: friends ask instead of the family. */
export const claimantsOf = (relic: RelicConsultation): Claimant[] =>
  RELIC_CLAIMANTS.map((claimant) =>
    claimant.id === 'family' && !leftBereaved(relic) ? { ...claimant, ...LIVING_CIRCLE } : claimant,
  );

export const RELIC_DESTINATIONS: Readonly<Record<RelicDecision, string>> = {
  heir: '跡継ぎへ',
  family: '遺族の保管へ',
  collector: '蒐集卿の私蔵へ',
  keep: '工房で保管',
  museum: '博物館へ収蔵',
  reforge: '打ち直して次へ',
  other: '別の行き先へ',
};

const RETURNS: Readonly<Record<string, string>> = {
  retired: '引退して還った剣',
  hero: '英雄の手から還った剣',
  fallen: '暴走の後に還った剣',
};

export const returnLabel = ({ returnCause = '' }: RelicConsultation): string =>
  RETURNS[returnCause] ?? '先代の形見';

/** What the choice does to those who wait for it. */
export function trustTerms(claim: RelicClaim, keepsName: boolean): string {
  if (claim === 'heir') return '跡継ぎの信頼 +5。剣を託す危険は通常の販売と同じ。';
  if (claim === 'family') return '跡継ぎの信頼 −3。家族の願いを優先し、継ぐ機会を断つ。';
  return keepsName
    ? '跡継ぎの信頼 −2・蒐集卿 −3。先代の名を目録に残す制約を付ける。'
    : '跡継ぎの信頼 −8・蒐集卿 +5。名を伏せ、自由な私蔵を認める。';
}
