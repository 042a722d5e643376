export type ToastTone = 'info' | 'good' | 'bad' | 'magic' | 'unlock';

export interface Toast {
  id: number;
  /** In the player's language. */
  text: string;
  tone: ToastTone;
  /** How many equal ones in a row it stands for. */
  count: number;
  /** The press that it answers, or the report that tells it too. */
  cause?: object;
}

const BASE_MS = 3400;
const MS_PER_CHARACTER = 110;
const LONGEST_MS = 12000;
const SOUND_GAP_MS = 300;
/** From so many on they leave faster. */
const CROWD = 4;
/** Nobody reads through more. */
const MOST = 5;
const NONE: readonly Toast[] = [];

/** What gives way first when there are too many. */
const WEIGHTS: Readonly<Record<ToastTone, number>> = { info: 0, good: 1, magic: 2, unlock: 2, bad: 3 };
const isMinor = ({ tone }: Toast): boolean => WEIGHTS[tone] < WEIGHTS.magic;

/**
 * The notices of one play-through. They leave one at a time, the oldest first, but the answer to a press comes before
 * all older news.
 */
export class ToastQueue {
  private toasts: readonly Toast[] = [];
  private nextId = 1;
  private lastSoundAt = Number.NEGATIVE_INFINITY;
  private timer: { id: number; since: number; handle: ReturnType<typeof setTimeout> } | null = null;
  /** How long notices have been read that had to make way for an answer. */
  private readonly readFor = new Map<number, number>();
  private isHeld = false;
  /** The first notice of this half-month. */
  private firstOfTurn = 1;
  private readonly listeners = new Set<() => void>();
  private readonly playSound: (tone: ToastTone) => void;

  constructor(playSound: (tone: ToastTone) => void) {
    this.playSound = playSound;
  }

  readonly getToasts = (): readonly Toast[] => (this.isHeld ? NONE : this.toasts);

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  push(text: string, tone: ToastTone, cause?: object): void {
    const now = Date.now();
    if (now - this.lastSoundAt >= SOUND_GAP_MS) {
      this.lastSoundAt = now;
      this.playSound(tone);
    }
    // Whoever presses on has moved on: what an earlier press did is read where it shows.
    const isOver = (toast: Toast) => isMinor(toast) || this.isMostlyRead(toast);
    const toasts = this.toasts.filter(
      (toast) => !cause || !toast.cause || toast.cause === cause || toast.text === text || !isOver(toast),
    );
    const sameAnswer = cause ? toasts.findIndex((toast) => toast.cause !== cause) : -1;
    const at = sameAnswer === -1 ? toasts.length : sameAnswer;
    // Pressing again in vain brings the same answer again.
    const equal = cause && at === 0 ? 0 : at - 1;
    const last = toasts[equal];
    if (last?.text === text && last.tone === tone) {
      this.change(toasts.with(equal, { ...last, count: last.count + 1, cause }));
    } else {
      this.change(toasts.toSpliced(at, 0, { id: this.nextId++, text, tone, count: 1, cause }));
    }
  }

  dismiss(id: number): void {
    this.change(this.toasts.filter((toast) => toast.id !== id));
  }

  /** To be called when all that it caused has been read elsewhere. */
  dismissAll(cause: object): void {
    this.change(this.toasts.filter((toast) => toast.cause !== cause));
  }

  /** To be called when the half-month turns: what still waits to be read is out of date. Bad news stays for one more. */
  dropOldNews(): void {
    const isKept = ({ id, tone }: Toast) => tone === 'bad' && id >= this.firstOfTurn;
    this.change(this.toasts.filter((toast, at) => at === 0 || isKept(toast)));
    this.firstOfTurn = this.nextId;
  }

  /** Lets them wait while something is told that they would lie over, until the returned function is called. */
  hold(): () => void {
    this.isHeld = true;
    this.change(this.toasts);
    return () => {
      this.isHeld = false;
      this.change(this.toasts);
    };
  }

  /** To be called when the play-through leaves the screen. */
  stop(): void {
    if (!this.timer) return;
    const { id, since, handle } = this.timer;
    clearTimeout(handle);
    this.readFor.set(id, (this.readFor.get(id) ?? 0) + Date.now() - since);
    this.timer = null;
  }

  private change(toasts: readonly Toast[]): void {
    this.toasts = keepWeightiest(toasts);
    this.timeFirst();
    for (const listener of this.listeners) listener();
  }

  private isMostlyRead(toast: Toast): boolean {
    const reading = this.timer?.id === toast.id ? Date.now() - this.timer.since : 0;
    return (this.readFor.get(toast.id) ?? 0) + reading > shownFor(toast, 1) / 2;
  }

  private timeFirst(): void {
    const [first] = this.getToasts();
    if (this.timer?.id === first?.id) return;
    this.stop();
    for (const id of this.readFor.keys())
      if (!this.toasts.some((toast) => toast.id === id)) this.readFor.delete(id);
    if (!first) return;
    const rest = shownFor(first, this.toasts.length) - (this.readFor.get(first.id) ?? 0);
    this.timer = { id: first.id, since: Date.now(), handle: setTimeout(() => this.dismiss(first.id), rest) };
  }
}

function shownFor({ text, tone }: Toast, queued: number): number {
  const reading = Math.min(LONGEST_MS, BASE_MS + MS_PER_CHARACTER * text.length);
  return reading * (tone === 'unlock' ? 2 : 1) * (queued >= CROWD ? 0.7 : 1);
}

/** The first is being read, and stays. */
function keepWeightiest(toasts: readonly Toast[]): readonly Toast[] {
  if (toasts.length <= MOST) return toasts;
  const waiting = toasts.slice(1);
  const least = Math.min(...waiting.map(({ tone }) => WEIGHTS[tone]));
  const at = toasts.findIndex(({ tone }, index) => index > 0 && WEIGHTS[tone] === least);
  return keepWeightiest(toasts.toSpliced(at, 1));
}
