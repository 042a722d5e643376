import type { ReactElement } from 'react';
import { useGameView } from '../../../app/use-game.ts';
import { formatTurnDate } from '../../../core/rules/date-text.ts';
import type { CustomerId } from '../../../core/rules/ids.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { translate } from '../../../i18n/translate.ts';
import { caseText } from '../parts/case-text.ts';

/** What those did who bore the name before. */
export function PredecessorPages({
  customerId,
}: {
  customerId: CustomerId | undefined;
}): ReactElement | null {
  const pages = useGameView(
    (game) => (customerId === undefined ? [] : game.getLineageHistory(customerId)),
    [customerId],
  );
  if (pages.length === 0) return null;
  return (
    <details>
      <summary>
        <RawText text={caseText('先代の頁を開く')} />
      </summary>
      {pages.map(({ generation, predecessorName, endDay, completedChapters = [], predecessorMemory }) => (
        <section key={generation} className="predecessor">
          <h3>
            <RawText text={caseText('{name}から受け継いだもの', { name: predecessorName })} />
          </h3>
          <p className="soft">
            <RawText text={`${formatTurnDate(endDay)} · ${translate('第{generation}代', { generation })}`} />
          </p>
          <p>
            <RawText text={caseText('仕事は次の手へ。ここに記す歩みは、先代のもの。')} />
          </p>
          {completedChapters.length > 0 && (
            <ul>
              {completedChapters.map((title) => (
                <li key={title}>{title}</li>
              ))}
            </ul>
          )}
          {predecessorMemory?.events.map(
            ({ day, subject }, index) =>
              subject && (
                // biome-ignore lint/suspicious/noArrayIndexKey: a closed memory never changes
                <p key={index}>
                  <RawText text={`${formatTurnDate(day)} — ${translate(subject)}`} />
                </p>
              ),
          )}
        </section>
      ))}
    </details>
  );
}
