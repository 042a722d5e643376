export type ToastTone = 'info' | 'good' | 'bad' | 'magic' | 'unlock';

export interface Toast {
  id: number;
  /** In the player's language. */
  text: string;
  tone: ToastTone;
  /** How many equal ones in a row it stands for. */
  count: number;
  /** When the press was made that it answers. The event itself would keep the screen of that moment in memory. */
  press?: number;
}

const BASE_MS = 3400;
const MS_PER_CHARACTER = 110;
const LONGEST_MS = 12000;
const SOUND_GAP_MS = 300;
/** From so many on they leave faster. */
const CROWD = 4;
const NONE: readonly Toast[] = [];

/**
 * The notices of one play-through. They leave one at a time, the oldest first, but the answer to a press comes before
 * all older news.
 */
export class ToastQueue {
  private toasts: readonly Toast[] = [];
  private nextId = 1;
  private lastSoundAt = Number.NEGATIVE_INFINITY;
  private timer: { id: number; handle: ReturnType<typeof setTimeout> } | null = null;
  private isHeld = false;
  private atLastOpening = NONE;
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

  push(text: string, tone: ToastTone, press?: number): void {
    const now = Date.now();
    if (now - this.lastSoundAt >= SOUND_GAP_MS) {
      this.lastSoundAt = now;
      this.playSound(tone);
    }
    const older = press !== undefined ? this.toasts.findIndex((toast) => toast.press !== press) : -1;
    const at = older === -1 ? this.toasts.length : older;
    // Pressing again in vain brings the same answer again.
    const beside = Math.max(0, at - 1);
    const equal = this.toasts[beside];
    if (equal?.text === text && equal.tone === tone) {
      this.change(this.toasts.with(beside, { ...equal, count: equal.count + 1, press }));
    } else {
      this.change(this.toasts.toSpliced(at, 0, { id: this.nextId++, text, tone, count: 1, press }));
    }
  }

  dismiss(id: number): void {
    this.change(this.toasts.filter((toast) => toast.id !== id));
  }

  /** Tells what the shop opens with. What has waited since the last opening tells of a half-month that is over. */
  openWith(tell: () => void): void {
    this.change(this.toasts.filter((toast) => !this.atLastOpening.includes(toast)));
    tell();
    this.atLastOpening = this.toasts;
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
    if (this.timer) clearTimeout(this.timer.handle);
    this.timer = null;
  }

  private change(toasts: readonly Toast[]): void {
    this.toasts = toasts;
    this.timeFirst();
    for (const listener of this.listeners) listener();
  }

  /** One that had to make way for an answer gets its whole time again. */
  private timeFirst(): void {
    const [first] = this.getToasts();
    if (this.timer?.id === first?.id) return;
    this.stop();
    if (!first) return;
    const handle = setTimeout(() => this.dismiss(first.id), shownFor(first, this.toasts.length));
    this.timer = { id: first.id, handle };
  }
}

function shownFor({ text, tone }: Toast, queued: number): number {
  const reading = Math.min(LONGEST_MS, BASE_MS + MS_PER_CHARACTER * text.length);
  return reading * (tone === 'unlock' ? 2 : 1) * (queued >= CROWD ? 0.7 : 1);
}
