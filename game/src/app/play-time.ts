const TICK_MS = 1000;
/** More than this between two ticks was sleep or a hidden page. */
const MAX_CREDIT_S = 5;
const IDLE_LIMIT_MS = 180_000;
const INPUTS = ['pointerdown', 'pointermove', 'keydown', 'wheel', 'focus'];

/** Counts the time in which somebody plays. Returns what ends the count. */
export function countPlayTime(game: { addPlayTime(seconds: number): void }): () => void {
  let lastInput = Date.now();
  let lastTick = lastInput;
  const noteInput = () => {
    lastInput = Date.now();
  };
  const options = { capture: true, passive: true };
  for (const input of INPUTS) window.addEventListener(input, noteInput, options);

  const timer = setInterval(() => {
    const now = Date.now();
    const seconds = (now - lastTick) / 1000;
    lastTick = now;
    const isPlaying = !document.hidden && now - lastInput <= IDLE_LIMIT_MS;
    if (isPlaying && seconds > 0) game.addPlayTime(Math.min(seconds, MAX_CREDIT_S));
  }, TICK_MS);

  return () => {
    clearInterval(timer);
    for (const input of INPUTS) window.removeEventListener(input, noteInput, options);
  };
}
