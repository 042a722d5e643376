/*
 * Lists the reading tips of one screen, looked up by its help id, with a button that asks the
 * parent through onClose to fold the box, which keeps no state of its own.
 */
import type { ReactElement } from 'react';
import { type HelpId, SCREEN_HELP_TIPS } from '../../../guide/screen-catalogue.ts';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { useNavigation } from '../../window/navigation-context.ts';
import './ScreenHelpBox.css';

/** Stands under the head of a window and says how the screen is read. */
export function ScreenHelpBox({ id, onClose }: { id: HelpId; onClose: () => void }): ReactElement {
  // Where no navigation is provided, the button to the guide is left out.
  const navigate = useNavigation();
  return (
    <div role="note" className="screen-help on-parch">
      <ul className="screen-help__tips">
        {SCREEN_HELP_TIPS[id].map((tip) => (
          <li key={tip}>{tip}</li>
        ))}
      </ul>
      <footer className="screen-help__foot">
        {navigate && (
          <PixelButton variant="wood" size="sm" onClick={() => navigate('guide')}>
            工房の手引きで探す ▸
          </PixelButton>
        )}
        <PixelButton act="leave" size="sm" onClick={onClose}>
          畳む
        </PixelButton>
      </footer>
    </div>
  );
}
