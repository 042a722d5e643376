/*
 * Shows above the talk why the visitor came, how far they have opened up, how often the two have
 * talked, and badges for what lies between them. Everything is derived from the view on each
 * render.
 */
import type { ReactElement } from 'react';
import type { ConversationView } from '../../../../core/counter/conversation/talk-view.ts';

/** By how much the visitor has let the smith know. */
const DISCLOSURE_LADDER = [
  '名も知らぬ相手',
  '名を知った',
  '目的を知った',
  '懐具合まで知った',
  '秘密まで知った',
] as const;

interface Badge {
  text: string;
  tone: 'good' | 'bad' | 'warn';
}

/**
 * A revealed deceit outranks a hidden one: with both flags set, only the first badge appears.
 * Absent flags leave false in the list, which the filter removes, so the badges keep this order
 * whatever the order of the flags.
 */
function memoryBadges(flags: readonly string[]): Badge[] {
  const has = (flag: string) => flags.includes(flag);
  const badges: (Badge | false)[] = [
    has('deceit_revealed')
      ? { text: '騙したことを知られている', tone: 'bad' }
      : has('deceived') && { text: '無知につけ込んだ相手', tone: 'warn' },
    has('taught') && { text: '真価を教えた相手', tone: 'good' },
    has('trusted_supplier') && { text: 'よい品を先に見せてくれる', tone: 'good' },
    has('grudge') && { text: 'わだかまりが残っている', tone: 'bad' },
  ];
  return badges.filter((badge) => badge !== false);
}

/** Why the visitor came, and what lies between the two. */
export function TalkHeader({ view }: { view: ConversationView }): ReactElement {
  // A disclosure above the ladder stays on its last step: 7 reads the same as 4.
  const { arrival, arrivalLabel, memory } = view;
  return (
    <div className="talk-header">
      <span className="tag" data-arrival={arrival}>
        {arrivalLabel}
      </span>
      <span className="soft">
        {`${DISCLOSURE_LADDER[Math.min(memory.disclosure, DISCLOSURE_LADDER.length - 1)]}・${memory.talks} 回目の会話`}
      </span>
      {memoryBadges(memory.flags).map(({ text, tone }) => (
        <span key={text} className={`tag tag--${tone}`}>
          {text}
        </span>
      ))}
    </div>
  );
}
