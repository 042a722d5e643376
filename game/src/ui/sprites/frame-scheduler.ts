export const SLOW_FRAME_MS = 50;
/** A longer gap is a pause, not a frame. */
const PAUSE_MS = 1000;

export interface FrameStats {
  frames: number;
  avgMs: number;
  slow: number;
  worstMs: number;
}

interface Subscriber {
  draw: (now: number) => void;
  interval: number;
  /** Due times lie on multiples of the interval, so that loops of one rate step on the same frames. */
  next: number;
}

const subscribers = new Set<Subscriber>();
let pending: number | null = null;
/** 0 while unknown: after a start or a pause. */
let lastFrame = 0;
const counted = { frames: 0, total: 0, slow: 0, worst: 0 };

/** Calls `draw` at this rate from the one frame loop that all sprites share. Returns what ends it. */
export function subscribeFrames(draw: (now: number) => void, fps: number): () => void {
  const subscriber: Subscriber = { draw, interval: 1000 / fps, next: 0 };
  if (subscribers.size === 0) document.addEventListener('visibilitychange', resyncFrames);
  subscribers.add(subscriber);
  requestFrame();
  return () => {
    subscribers.delete(subscriber);
    if (subscribers.size > 0) return;
    cancelFrame();
    document.removeEventListener('visibilitychange', resyncFrames);
  };
}

export function requestFrame(): void {
  if (pending !== null || subscribers.size === 0 || document.hidden) return;
  pending = requestAnimationFrame(runFrame);
}

export function runFrame(now: number): void {
  pending = null;
  const duration = now - lastFrame;
  if (lastFrame !== 0 && duration > 0 && duration < PAUSE_MS) countFrame(duration);
  lastFrame = now;
  for (const subscriber of subscribers) {
    if (now < subscriber.next) continue;
    const missed = Math.floor((now - subscriber.next) / subscriber.interval);
    subscriber.next += (missed + 1) * subscriber.interval;
    subscriber.draw(now);
  }
  requestFrame();
}

/** Nothing is drawn while the page is hidden; afterwards everything is due at once. */
export function resyncFrames(): void {
  cancelFrame();
  for (const subscriber of subscribers) subscriber.next = 0;
  requestFrame();
}

/** The frames since the last call, or nothing when there were none. */
export function takeFrameStats(): FrameStats | null {
  const { frames, total, slow, worst } = counted;
  Object.assign(counted, { frames: 0, total: 0, slow: 0, worst: 0 });
  if (frames === 0) return null;
  return { frames, avgMs: Math.round((total / frames) * 10) / 10, slow, worstMs: Math.round(worst) };
}

function countFrame(duration: number): void {
  counted.frames += 1;
  counted.total += duration;
  if (duration > SLOW_FRAME_MS) counted.slow += 1;
  counted.worst = Math.max(counted.worst, duration);
}

function cancelFrame(): void {
  if (pending !== null) cancelAnimationFrame(pending);
  pending = null;
  lastFrame = 0;
}
