import type { ReactElement } from 'react';
import { createRoot } from 'react-dom/client';
import { formatFutureSpan, formatTurnDate } from '../../game/src/core/rules/date-text.ts';
import { LanguageSelector } from '../../game/src/i18n/LanguageSelector.tsx';
import { useLocale } from '../../game/src/i18n/use-locale.ts';

/** Dates, lengths of time, plurals and particles, as the game's own lines have them. */
function Page(): ReactElement {
  const { t } = useLocale();
  return (
    <main>
      <LanguageSelector />
      <ul>
        <li>{formatTurnDate(58)}</li>
        <li>{formatFutureSpan(4)}</li>
        <li>{t('{customers}人が扉を押した', { customers: 1 })}</li>
        <li>{t('{customers}人が扉を押した', { customers: 2 })}</li>
        <li>ユーリが「鉄の剣」の購入を希望している</li>
      </ul>
    </main>
  );
}

createRoot(document.getElementById('root')!).render(<Page />);
