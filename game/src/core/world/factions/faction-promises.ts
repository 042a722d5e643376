/*
 * Words what a standing with a faction is worth as a pair of texts. `getFactionPromise` turns the
 * standing into a step of 0, 1 or 2 and reads that step from both tuples of one text set, so `now`
 * and `next` must stay aligned by position. The adventurers' guild goes another way: its texts
 * come from the board tier.
 */
import { guildBoardTierFor } from '../../rules/balance/errands.ts';
import { ADVENTURERS_GUILD, MILITARY_FACTIONS } from '../../rules/balance/factions.ts';
import type { GameSession } from '../../session/game-session.ts';

/** What a standing with a faction brings now, and what the next tier would. Either may be empty. */
export interface FactionPromise {
  now: string;
  next: string;
}

/** Texts for strangers, friends and allies. */
interface PromiseTexts {
  now: readonly [string, string, string];
  next: readonly [string, string, string];
}

/** Who gives a favour of its own names it before it is earned. */
function favor(asFriend: string, asAlly: string): PromiseTexts {
  return {
    now: ['', asFriend, asAlly],
    next: [`友好になると、${asFriend}`, `盟友になると、${asAlly}`, ''],
  };
}

const FAVORS: Readonly<Record<string, PromiseTexts>> = {
  商人ギルド: favor('上納が軽くなる', '上納の軽減がさらに大きくなる'),
  魔導院: favor('鑑定眼が実効 +1', '学士が素材の素性を教えに来る'),
  教会: favor('打ち直しで呪いの追加浸食を清める', '呪いの追加浸食をさらに清める'),
};

const MILITARY: PromiseTexts = {
  now: ['', '平時にも注文が届く', '大口の注文が名指しで届く'],
  next: ['友好になると、戦が無くとも注文が届く', '盟友になると、大口が名指しで来る', ''],
};

/**
 * Friends and allies get the same, so a friend is promised nothing further.
 */
const CIVILIAN: PromiseTexts = {
  now: ['', '値がつきやすく、この勢力の客が来やすい', '値がつきやすく、この勢力の客が来やすい'],
  next: ['友好になると、値がつきやすく、この勢力の客が来やすくなる', '', ''],
};

export const factionPromiseOperations = {
  getFactionPromise(this: GameSession, faction: string, standing?: number): FactionPromise {
    // `describeFactionTrade` passes the standing after a trade, which may not have happened yet.
    standing ??= this.craft.getFactionStanding(faction);
    if (faction === ADVENTURERS_GUILD) return guildPromise(standing);
    const { friendly, ally } = this.craft.getFactionFavorBalance();
    let step: 0 | 1 | 2 = 0;
    if (standing >= friendly) step = 1;
    // Runs second so that an ally, who also passes the friendly check, ends at step 2.
    if (standing >= ally) step = 2;
    const { now, next } = textsOf(faction);
    return { now: now[step], next: next[step] };
  },
};

function textsOf(faction: string): PromiseTexts {
  // A faction with favours of its own gets those texts first; any unlisted name falls through to
  // the civilian ones.
  return FAVORS[faction] ?? (MILITARY_FACTIONS.some((one) => one === faction) ? MILITARY : CIVILIAN);
}

function guildPromise(standing: number): FactionPromise {
  const tier = guildBoardTierFor(standing);
  return {
    now: tier ? `ギルドの板が使える（${tier.label}・枠${tier.maxPostings}）` : '',
    next: tier?.standing ? '' : '縁を深めると、板の枠が増え、取次料が下がり、やがて常設になる',
  };
}
