import type { ReactElement } from 'react';
import { useGameView } from '../../../../app/use-game.ts';
import type { VisibleCase } from '../../../../core/lives/cases/book/continuing-cases.ts';
import { formatTurnDate } from '../../../../core/rules/date-text.ts';
import { titleOrName } from '../../../../core/rules/sword-title.ts';
import type { GameSession } from '../../../../core/session/game-session.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { useNavigation } from '../../../window/navigation-context.ts';
import { CaseText } from '../../parts/CaseText.tsx';
import { caseText } from '../../parts/case-text.ts';
import { describeDeed, fateWord } from '../../parts/journal-text.ts';
import { describeOutcomeEffects } from '../../parts/outcome-effects.ts';
import { CASE_PREMISES, casePersonName, INHERITED_PREMISE } from './case-labels.ts';

/** Who writes about what, and why now. */
export function CaseLetter({ record }: { record: VisibleCase }): ReactElement {
  const { kind, created, inherited, stage } = record;
  const navigate = useNavigation();
  const persons = useGameView(
    (game) => record.people.map((id) => ({ id, name: casePersonName(game, record, id) })),
    [record],
  );
  const cause = useGameView((game) => readCause(game, record), [record]);
  const isLetter = kind === 'convoy' || kind === 'investigation';
  const writer = persons[kind === 'convoy' ? 1 : 0];
  return (
    <>
      <div data-first={stage === 'offered' || undefined}>
        <p className="case-letter__address">
          <CaseText text={isLetter ? '鍛冶師殿' : '炉辺の手控え'} />
          <span className="soft">
            <RawText text={formatTurnDate(created)} />
          </span>
        </p>
        <p>
          <CaseText text={inherited ? INHERITED_PREMISE : CASE_PREMISES[kind]} />
        </p>
        {isLetter && !inherited && writer && (
          <p className="case-letter__signature">
            <RawText text={`— ${writer.name}`} />
          </p>
        )}
      </div>
      <div className="case-people">
        {persons.map(({ id, name }) => (
          <button
            key={id}
            type="button"
            className="case-person"
            onClick={() => navigate?.('roster', { customerId: id })}
          >
            <b>
              <RawText text={name} />
            </b>
            <span>
              <CaseText text="人物と成長を見る" />
              {' →'}
            </span>
          </button>
        ))}
      </div>
      {cause && (
        <p className="note">
          <CaseText text="原因の一本" />
          <CaseText text="：" />
          <RawText text={cause.sword} />
          <br />
          <RawText text={cause.news} />
          {cause.effects && (
            <>
              <br />
              <RawText text={cause.effects} />
            </>
          )}
        </p>
      )}
    </>
  );
}

interface CaseCause {
  sword: string;
  news: string;
  effects: string;
}

/** The sword and its news that moved people to write. */
function readCause(game: GameSession, { sourceNews, sourceSword = 0 }: VisibleCase): CaseCause | null {
  const news = sourceNews && game.shopStory.latestNews(({ id }) => id === sourceNews);
  if (!news) return null;
  const { deed, outcome, text, vars } = news;
  const sword = game.craft.craftingSystem.getSword(sourceSword);
  return {
    sword: caseText(titleOrName(sword)),
    news: deed
      ? describeDeed(deed)
      : caseText(text, { ...vars, fate: outcome ? fateWord(outcome.type) : '' }),
    effects: outcome ? describeOutcomeEffects(outcome) : '',
  };
}
