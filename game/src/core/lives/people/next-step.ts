import type { PersonFate } from '../../../content/story/scene.ts';
import type { Turn } from '../../rules/ids.ts';

/** What a person on the roster waits for. */
export interface ThreadWish {
  desiredCategory: string;
  minQuality: number;
  expireDay: Turn;
  /** A sword in stock would answer it. */
  ready: boolean;
}

const FATE_TITLES: Readonly<Record<PersonFate, string>> = {
  Hero: '英雄となった',
  Berserk: '呑まれた',
  Dead: '剣を置いた',
  Lost: '剣を失った',
  Retired: '剣を譲った',
};

export function fateTitle(fate: PersonFate | undefined): string {
  return fate ? FATE_TITLES[fate] : '';
}

/** A sword was lost or laid down: another one renews the bond. Empty for any other fate. */
export function renewalStep(fate: PersonFate | undefined): string {
  if (fate === 'Lost') return '剣を失った。もう一振り託して縁を結び直す（期限なし）';
  return fate === 'Retired' ? '剣を置いた。もう一振り託せば、縁を結び直せる（期限なし）' : '';
}

/** What the smith can do next for an ordinary customer. Empty when the story is over. */
export function nextStepFor(
  stage: number,
  fate: PersonFate | undefined,
  wish: ThreadWish | undefined,
  desiredCategory: string | undefined,
): string {
  if (fate) return renewalStep(fate);
  if (wish?.ready) return '望みの一振りは手元にある — 「客の要望」から連絡する';
  if (wish) return `${wish.desiredCategory}（品質${wish.minQuality}以上）を打ち、要望に応える`;
  if (stage >= 3) return '託した剣の行く末を見届ける — 「観察の水晶」で運命が分かる';
  if (stage === 2) {
    return desiredCategory
      ? `もう一度応える — ${desiredCategory}を託せば、この人は宿命の客になる`
      : 'もう一度応える — もう一振り託せば、この人は宿命の客になる';
  }
  return desiredCategory
    ? `${desiredCategory}を打って託す — 一振り渡せば、この人の話が動く`
    : '一振り打って託す — 渡せば、この人の話が動く';
}
