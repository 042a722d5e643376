import { translate } from '../../i18n/translate.ts';

/** What the player should know about the saves: which could not be read, and where they are kept. */
let waiting: string[] = [];
let tell: ((notice: string) => void) | null = null;

export function giveSaveNotice(text: string, values?: Record<string, string>): void {
  const notice = translate(text, values);
  if (tell) tell(notice);
  else if (!waiting.includes(notice)) waiting.push(notice);
}

/** What nobody has shown yet. */
export function takeSaveNotices(): string[] {
  const notices = waiting;
  waiting = [];
  return notices;
}

/** Shows what waits and all that follows, until the returned function is called. */
export function showSaveNotices(show: (notice: string) => void): () => void {
  tell = show;
  for (const notice of takeSaveNotices()) show(notice);
  return () => {
    if (tell === show) tell = null;
  };
}
