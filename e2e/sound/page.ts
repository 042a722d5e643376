/** Plays the game's sounds and measures what reaches the speakers. */
interface Tap {
  before: AnalyserNode;
  after: AnalyserNode;
}
const taps: Tap[] = [];
const speakers = new WeakMap<AudioNode, AnalyserNode>();
const connect = AudioNode.prototype.connect as (this: AudioNode, target: AudioNode) => AudioNode;

function meter(node: AudioNode): AnalyserNode {
  const analyser = new AnalyserNode(node.context, { fftSize: 16384 });
  connect.call(node, analyser);
  return analyser;
}
// The bus is heard from outside: each source is measured before its volume is applied, and after.
AudioNode.prototype.connect = function (this: AudioNode, target: AudioNode): AudioNode {
  if (target instanceof AudioDestinationNode) speakers.set(this, meter(this));
  const after = speakers.get(target);
  if (after) taps.push({ before: meter(this), after });
  return connect.call(this, target);
} as typeof AudioNode.prototype.connect;

function strength(analyser: AnalyserNode): number {
  const wave = new Float32Array(analyser.fftSize);
  analyser.getFloatTimeDomainData(wave);
  return Math.sqrt(wave.reduce((sum, x) => sum + x * x, 0) / wave.length);
}

const { audio } = await import('../../game/src/audio/bus.ts');
const { AUDIO_MANIFEST } = await import('../../game/src/audio/manifest.ts');

const page = {
  audio,
  /** How loud each sound is that was started so far, and the volume that the bus gives it. */
  heard: () =>
    taps.map(({ before, after }) => ({
      level: strength(after),
      volume: strength(after) / strength(before),
    })),
  /** Samples by which the browser's copies of a loop differ in length from the manifest. */
  excess(cue: keyof typeof AUDIO_MANIFEST.cues): Promise<number[]> {
    const { files, loop } = AUDIO_MANIFEST.cues[cue];
    const context = new OfflineAudioContext(2, 1, AUDIO_MANIFEST.sampleRate);
    return Promise.all(
      [files.ogg, files.mp3].map(async (file) => {
        const bytes = await (await fetch(file)).arrayBuffer();
        return (await context.decodeAudioData(bytes)).length - loop!.end;
      }),
    );
  },
};
export type SoundPage = typeof page;
Object.assign(window, { page });
