/** Tells a program that the one that started it shows how far it is. */
export const IS_SHOWN = 'ULVENMARK_PROGRESS_IS_SHOWN';

const isTerminal = process.stdout.isTTY;
const BAR_LENGTH = 30;
/** Elsewhere nothing can be drawn over, so a new line comes now and then. */
const STEP_MS = isTerminal ? 500 : 4000;

/**
 * Shows that a piece of work goes on until `end` is called, and how far it is where that is known. Plain JavaScript,
 * because the packages themselves are one such piece.
 * @param {string} what
 */
export function showProgress(what) {
  if (process.env[IS_SHOWN]) {
    return { reach: (/** @type {number} */ share) => void process.send?.(share), end() {} };
  }
  const start = performance.now();
  /** @type {number | null} */
  let done = null;
  const draw = () => {
    const filled = Math.floor((done ?? 0) * BAR_LENGTH);
    const bar = `[${'#'.repeat(filled)}${'.'.repeat(BAR_LENGTH - filled)}] `;
    const share = done === null ? '' : `${isTerminal ? bar : ''}${Math.floor(done * 100)} %, `;
    const line = `${what}: ${share}${Math.round((performance.now() - start) / 1000)} s`;
    process.stdout.write(isTerminal ? `\r${line}\x1b[K` : `${line}\n`);
  };
  draw();
  const timer = setInterval(draw, STEP_MS);
  return {
    /** @param {number} share from 0 to 1 */
    reach(share) {
      done = share;
    },
    end() {
      clearInterval(timer);
      draw();
      if (isTerminal) process.stdout.write('\n');
    },
  };
}

/**
 * @template Result
 * @param {string} what
 * @param {Promise<Result>} work
 */
export async function showWhile(what, work) {
  const progress = showProgress(what);
  try {
    return await work;
  } finally {
    progress.end();
  }
}
