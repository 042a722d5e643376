import type { LoopPoints } from './manifest.ts';
import { SAMPLE_RATE, SoundLibrary } from './sound-library.ts';

/** A loop that is playing, or that will as soon as its file is there. */
export interface Sound {
  /** Moves the volume in a straight line from where it is; a newer fade takes over. */
  fade(volume: number, ms: number): void;
  /** Fades out and ends for good, by default from now on. */
  end(ms: number, at?: number): void;
}

/** When a loop begins to sound, and at which of its seconds. */
export interface Entry {
  at: number;
  from: number;
}

/** Asked and told by the player's clock, in seconds. */
export interface LoopEvents {
  /** The loop can be heard from now on. Never called before `loop` has returned. */
  begin(now: number): Entry;
  /** A loop that had begun ends. */
  end(now: number): void;
}

export interface SoundPlayer {
  readonly playsOgg: boolean;
  /** Fetches effects before they are needed, in this order. */
  prepare(urls: readonly string[]): void;
  /** Fetches a loop that will soon be asked for. */
  prepareLoop(url: string, points: LoopPoints): void;
  /** `rate` is the speed, and so the pitch: 1 as recorded. */
  once(url: string, volume: number, rate: number): void;
  /** Starts silent and goes round until it is ended. */
  loop(url: string, points: LoopPoints, events: LoopEvents): Sound;
}

/** An effect that is later than this no longer belongs to what the player did. */
const LATEST_MS = 700;
/** Shorter steps of volume crackle. */
const SMOOTHING_MS = 12;
/** A loop is scheduled this far ahead: started at once, it would come late by as much as the page is busy. */
const AHEAD_SECONDS = 0.05;

/** Plays decoded buffers: a looping audio element would leave a gap at each seam. */
export class BufferPlayer implements SoundPlayer {
  readonly playsOgg = new Audio().canPlayType('audio/ogg; codecs=vorbis') !== '';
  private readonly library = new SoundLibrary();
  private context: AudioContext | null = null;

  /** One after another, so that the page's pictures need not wait. */
  async prepare(urls: readonly string[]): Promise<void> {
    for (const url of urls) await Promise.resolve(this.library.effect(url)).catch(() => {});
  }

  prepareLoop(url: string, points: LoopPoints): void {
    void this.library.loop(url, points);
  }

  once(url: string, volume: number, rate: number): void {
    const context = this.openContext();
    const effect = this.library.effect(url);
    const play = (buffer: AudioBuffer) => {
      const gain = new GainNode(context, { gain: volume });
      gain.connect(context.destination);
      const source = new AudioBufferSourceNode(context, { buffer, playbackRate: rate });
      source.connect(gain);
      source.onended = () => gain.disconnect();
      source.start();
    };
    // A promise would only be heard after the page has drawn what the press has changed.
    if (effect instanceof AudioBuffer && context.state === 'running') {
      play(effect);
      return;
    }
    const asked = performance.now();
    void this.whenReady(context, effect, (buffer) => {
      if (performance.now() - asked < LATEST_MS) play(buffer);
    });
  }

  loop(url: string, points: LoopPoints, events: LoopEvents): Sound {
    const context = this.openContext();
    const sound = new LoopSound(context, points, events);
    void this.whenReady(context, this.library.loop(url, points), (buffer) => sound.begin(buffer));
    return sound;
  }

  private openContext(): AudioContext {
    if (this.context) return this.context;
    const context = new AudioContext({ sampleRate: SAMPLE_RATE });
    // Not every input counts for the browser as the player's leave to make a sound: Escape does not.
    const inputs = ['pointerdown', 'pointerup', 'keydown'];
    const wake = () => void context.resume();
    for (const input of inputs) document.addEventListener(input, wake);
    context.addEventListener('statechange', () => {
      if (context.state !== 'running') return;
      for (const input of inputs) document.removeEventListener(input, wake);
    });
    this.context = context;
    return context;
  }

  private async whenReady(
    context: AudioContext,
    loading: AudioBuffer | Promise<AudioBuffer>,
    play: (buffer: AudioBuffer) => void,
  ): Promise<void> {
    try {
      const [buffer] = await Promise.all([loading, context.resume()]);
      play(buffer);
    } catch {
      // A sound that cannot be had is no reason to stop the game.
    }
  }
}

class LoopSound implements Sound {
  private readonly context: AudioContext;
  private readonly points: LoopPoints;
  private readonly events: LoopEvents;
  private readonly gain: GainNode;
  private source: AudioBufferSourceNode | null = null;
  private hasEnded = false;
  /** A fade that was asked for before the file was there: it starts with the sound. */
  private waiting: { volume: number; ms: number } | null = null;

  constructor(context: AudioContext, points: LoopPoints, events: LoopEvents) {
    this.context = context;
    this.points = points;
    this.events = events;
    this.gain = new GainNode(context, { gain: 0 });
    this.gain.connect(context.destination);
  }

  begin(buffer: AudioBuffer): void {
    if (this.hasEnded) return;
    const loopStart = this.points.start / SAMPLE_RATE;
    const loopEnd = this.points.end / SAMPLE_RATE;
    const { at, from } = this.events.begin(this.context.currentTime + AHEAD_SECONDS);
    this.source = new AudioBufferSourceNode(this.context, { buffer, loop: true, loopStart, loopEnd });
    this.source.connect(this.gain);
    this.source.onended = () => this.gain.disconnect();
    this.source.start(at, loopStart + (from % (loopEnd - loopStart)));
    if (this.waiting) this.ramp(this.waiting.volume, this.waiting.ms, at);
  }

  fade(volume: number, ms: number): void {
    if (this.hasEnded) return;
    if (this.source) this.ramp(volume, ms, this.context.currentTime);
    else this.waiting = { volume, ms };
  }

  end(ms: number, at = this.context.currentTime): void {
    if (this.hasEnded) return;
    this.hasEnded = true;
    if (!this.source) {
      this.gain.disconnect();
      return;
    }
    this.source.stop(this.ramp(0, ms, at));
    this.events.end(at);
  }

  /** Returns the time at which the fade is over. */
  private ramp(volume: number, ms: number, start: number): number {
    const { gain } = this.gain;
    const now = this.context.currentTime;
    const end = start + Math.max(ms, SMOOTHING_MS) / 1000;
    const from = gain.value;
    gain.cancelScheduledValues(now);
    gain.setValueAtTime(from, now);
    gain.setValueAtTime(from, start);
    gain.linearRampToValueAtTime(volume, end);
    return end;
  }
}

/** Where nothing can sound, as in a test, everything is asked for all the same. */
export const SILENT_PLAYER: SoundPlayer = {
  playsOgg: true,
  prepare: () => {},
  prepareLoop: () => {},
  once: () => {},
  loop: () => ({ fade: () => {}, end: () => {} }),
};
