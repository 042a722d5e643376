import type { LoopPoints } from './manifest.ts';
import { closeSeam } from './seam.ts';

export const SAMPLE_RATE = 48000;
/** Decoded music is large (23 MB a minute): this much stays at hand for the next time. */
const KEPT_SECONDS = 400;

/** Fetches and decodes sounds. Effects stay for good, of the music only what was played last. */
export class SoundLibrary {
  /** Decodes before the player's first input too, when nothing may sound yet. */
  private readonly decoder = new OfflineAudioContext(2, 1, SAMPLE_RATE);
  private readonly effects = new Map<string, AudioBuffer | Promise<AudioBuffer>>();
  private readonly loops = new Map<string, Promise<AudioBuffer>>();

  /** The sound itself once it is there, so that it can be played in the same moment. */
  effect(url: string): AudioBuffer | Promise<AudioBuffer> {
    const known = this.effects.get(url);
    if (known) return known;
    const loading = this.decode(url);
    this.effects.set(url, loading);
    loading.then(
      (buffer) => this.effects.set(url, buffer),
      // The next try begins anew.
      () => this.effects.delete(url),
    );
    return loading;
  }

  loop(url: string, points: LoopPoints): Promise<AudioBuffer> {
    const loading = this.loops.get(url) ?? this.decodeLoop(url, points);
    // Taken out and put back in, so that the map's first entry is the one that was unused for longest.
    this.loops.delete(url);
    this.loops.set(url, loading);
    loading.catch(() => this.loops.delete(url));
    return loading;
  }

  private async decode(url: string): Promise<AudioBuffer> {
    const response = await fetch(url);
    if (!response.ok) throw new Error(`${response.status} ${url}`);
    return this.decoder.decodeAudioData(await response.arrayBuffer());
  }

  private async decodeLoop(url: string, { end }: LoopPoints): Promise<AudioBuffer> {
    const buffer = await this.decode(url);
    for (let channel = 0; channel < buffer.numberOfChannels; channel++) {
      closeSeam(buffer.getChannelData(channel), Math.min(end, buffer.length));
    }
    void this.forgetOldest();
    return buffer;
  }

  private async forgetOldest(): Promise<void> {
    const entries = [...this.loops].reverse();
    let seconds = 0;
    for (const [url, loading] of entries) {
      seconds += await loading.then(
        (buffer) => buffer.duration,
        () => 0,
      );
      if (seconds > KEPT_SECONDS) this.loops.delete(url);
    }
  }
}
