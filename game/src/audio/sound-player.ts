import type { LoopPoints } from './manifest.ts';
import { closeSeam } from './seam.ts';

/** A sound that is playing, or that will as soon as its file is there. */
export interface Sound {
  /** Moves the volume in a straight line from where it is; a newer fade takes over. */
  fade(volume: number, ms: number): void;
  /** Fades out and ends for good. */
  end(ms: number): void;
}

export interface SoundPlayer {
  readonly playsOgg: boolean;
  /** A sound with loop points starts silent and goes round until it is ended. */
  start(url: string, volume: number, loop?: LoopPoints): Sound;
}

const SAMPLE_RATE = 48000;
/** Decoded music is large (23 MB a minute): this much stays at hand for the next time. */
const KEPT_SECONDS = 400;
/** An effect that is later than this no longer belongs to what the player did. */
const LATEST_MS = 700;
/** Shorter steps of volume crackle. */
const SMOOTHING_MS = 12;

/** Plays decoded buffers: a looping audio element would leave a gap at each seam. */
export class BufferPlayer implements SoundPlayer {
  readonly playsOgg = new Audio().canPlayType('audio/ogg; codecs=vorbis') !== '';
  private context: AudioContext | null = null;
  private readonly buffers = new Map<string, Promise<AudioBuffer>>();

  start(url: string, volume: number, loop?: LoopPoints): Sound {
    const context = this.openContext();
    const sound = new BufferSound(context, volume);
    void this.whenReady(context, url, sound, loop).catch(() => this.buffers.delete(url));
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

  private async whenReady(context: AudioContext, url: string, sound: BufferSound, loop?: LoopPoints) {
    const asked = performance.now();
    const [buffer] = await Promise.all([this.load(context, url, loop), context.resume()]);
    if (loop || performance.now() - asked < LATEST_MS) sound.begin(buffer, loop);
  }

  private load(context: AudioContext, url: string, loop?: LoopPoints): Promise<AudioBuffer> {
    const loading = this.buffers.get(url) ?? this.fetchSound(context, url, loop);
    // Taken out and put back in, so that the map's first entry is the one that was unused for longest.
    this.buffers.delete(url);
    this.buffers.set(url, loading);
    return loading;
  }

  private async fetchSound(context: AudioContext, url: string, loop?: LoopPoints): Promise<AudioBuffer> {
    const response = await fetch(url);
    if (!response.ok) throw new Error(`${response.status} ${url}`);
    const buffer = await context.decodeAudioData(await response.arrayBuffer());
    if (loop) {
      for (let channel = 0; channel < buffer.numberOfChannels; channel++) {
        closeSeam(buffer.getChannelData(channel), Math.min(loop.end, buffer.length));
      }
    }
    void this.forgetOldest();
    return buffer;
  }

  private async forgetOldest(): Promise<void> {
    const entries = [...this.buffers].reverse();
    let seconds = 0;
    for (const [url, loading] of entries) {
      seconds += await loading.then(
        (buffer) => buffer.duration,
        () => 0,
      );
      if (seconds > KEPT_SECONDS) this.buffers.delete(url);
    }
  }
}

class BufferSound implements Sound {
  private readonly context: AudioContext;
  private readonly gain: GainNode;
  private source: AudioBufferSourceNode | null = null;
  private hasEnded = false;
  /** A fade that was asked for before the file was there: it starts with the sound. */
  private waiting: { volume: number; ms: number } | null = null;

  constructor(context: AudioContext, volume: number) {
    this.context = context;
    this.gain = context.createGain();
    this.gain.gain.value = volume;
    this.gain.connect(context.destination);
  }

  begin(buffer: AudioBuffer, loop?: LoopPoints): void {
    if (this.hasEnded) return;
    this.source = this.context.createBufferSource();
    this.source.buffer = buffer;
    if (loop) {
      this.source.loop = true;
      this.source.loopStart = loop.start / SAMPLE_RATE;
      this.source.loopEnd = loop.end / SAMPLE_RATE;
    }
    this.source.connect(this.gain);
    this.source.onended = () => this.gain.disconnect();
    this.source.start();
    if (this.waiting) this.fade(this.waiting.volume, this.waiting.ms);
  }

  fade(volume: number, ms: number): void {
    if (this.hasEnded) return;
    if (this.source) this.ramp(volume, ms);
    else this.waiting = { volume, ms };
  }

  end(ms: number): void {
    if (this.hasEnded) return;
    this.hasEnded = true;
    if (this.source) this.source.stop(this.ramp(0, ms));
    else this.gain.disconnect();
  }

  /** Returns the time at which the fade is over. */
  private ramp(volume: number, ms: number): number {
    const { gain } = this.gain;
    const now = this.context.currentTime;
    const end = now + Math.max(ms, SMOOTHING_MS) / 1000;
    const from = gain.value;
    gain.cancelScheduledValues(now);
    gain.setValueAtTime(from, now);
    gain.linearRampToValueAtTime(volume, end);
    return end;
  }
}

/** Where nothing can sound, as in a test, everything is asked for all the same. */
export const SILENT_PLAYER: SoundPlayer = {
  playsOgg: true,
  start: () => ({ fade: () => {}, end: () => {} }),
};
