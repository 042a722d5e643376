import type { ArrivalKind } from '../../../content/conversation/scene.ts';

/*
 * Why a visitor comes to the counter, and what the visitor brings along.
 */

/** Fame from which a first visitor may have heard a rumour. */
export const RUMOR_FAME_MIN = 12;
/** Fame from which visitors may come referred, and the trust that a regular needs to refer someone. */
export const REFERRAL_FAME_MIN = 25;
export const REFERRAL_TRUST_MIN = 65;
/** Percent, when the conditions hold. */
export const REFERRAL_CHANCE = 45;
export const INFAMY_ARRIVAL_MIN = 8;
/** Percent. */
export const FACTION_ERRAND_CHANCE = 35;

/** An adventurer has news after each so many quests ... */
export const NEWS_QUESTS_STEP = 3;
/** ... and any visitor after so many turns of absence. */
export const NEWS_ABSENCE_DAYS = 20;
/** Talks before a visitor remarks on the shop's ways. */
export const ATTITUDE_REMARK_MIN_TALKS = 3;

export const ARRIVAL_LABELS: Readonly<Record<ArrivalKind, string>> = {
  FirstWalkIn: '初めての客',
  HeardRumor: '噂を聞いて',
  Referred: '紹介されて',
  Returning: '二度目の来店',
  Regular: '馴染みの客',
  Destiny: '宿命の客',
  Aftermath: '剣の行方を携えて',
  Infamy: '悪い噂を聞いて',
  Faction: '所属の用事で',
  Invited: '呼び寄せた客',
  Delivery: '素材の持ち込み',
  Retirement: '剣の行く末を決めに',
  Successor: '先代の跡を継いで',
  Reprisal: '話を聞いて詰めに',
  Trophy: '討ち取った獲物を携えて',
};

/** What the shop knows of a customer, by disclosure level. */
export const DISCLOSURE_LABELS = [
  '名も知らぬ',
  '名を知った',
  '目的を知った',
  '懐具合まで',
  '秘密まで',
] as const;

/** How well members of an affiliation know what materials are worth; 0 for affiliations not listed. */
export const SAVVY_BY_AFFILIATION: Readonly<Record<string, number>> = {
  商人ギルド: 45,
  闇商会: 40,
  魔導院: 30,
  教会: 15,
  騎士団: 5,
  王国軍: 5,
  冒険者ギルド: 10,
  傭兵団: 5,
  盗賊団: 20,
  竜騎士団: 15,
  辺境自警団: 5,
  暗殺者ギルド: 25,
};

/** The percent that stands for each outlook of a sale. */
export const OUTLOOK_FEEL = { Sure: 90, Likely: 70, Even: 50, Risky: 25, Hopeless: 5 } as const;
