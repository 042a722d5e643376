import { createRoot } from 'react-dom/client';
import '../ui/styles/index.css';
import { flushPlayLog } from '../app/play-log.ts';
import { applyAudioPrefs } from '../app/preferences/audio-preferences.ts';
import { applyMotionPref } from '../app/preferences/story-preferences.ts';
import { saveBeforeLeaving } from '../app/saves/autosave.ts';
import { getLocale } from '../i18n/locale.ts';
import { GlobalInputNavigator } from '../ui/input/GlobalInputNavigator.tsx';
import { loadFonts } from '../ui/styles/load-fonts.ts';
import { AppRoot } from './app-root.tsx';
import { DrawingFailure } from './DrawingFailure.tsx';

applyAudioPrefs();
applyMotionPref();
loadFonts(getLocale());
saveBeforeLeaving();
// A closing desktop window loses what the page stores later than this event.
window.addEventListener('beforeunload', flushPlayLog);

const root = document.getElementById('root');
if (!root) throw new Error('The page has no root element.');
createRoot(root).render(
  <>
    {/* Outside what can fail: the way out of a failure needs it too. */}
    <GlobalInputNavigator />
    <DrawingFailure>
      <AppRoot />
    </DrawingFailure>
  </>,
);
