import { type Layers, lengthOf, type Score, type Tone } from '#engine/audio/Score';

const FREQUENCY = 2;
const notes = ['C', 'C#', 'D', 'D#', 'E', 'F', 'F#', 'G', 'G#', 'A', 'A#', 'B'];

/** Synthesises a clip into an audio buffer. The synthesiser is loaded on first use. */
export async function synthesise(sound: unknown, context: AudioContext): Promise<AudioBuffer> {
  const { ZZFX } = await import('zzfx');
  // The library opens its own audio context, which we don't use.
  if (ZZFX.audioContext.state !== 'closed') void ZZFX.audioContext.close();
  const rate = ZZFX.sampleRate;
  const play = (tone: Tone) => Float32Array.from(ZZFX.buildSamples(...tone));
  const samples = Array.isArray(sound)
    ? await overlay(layersOf(sound), play)
    : await mix(sound as Score, rate, play);
  const buffer = context.createBuffer(1, Math.max(1, samples.length), rate);
  buffer.getChannelData(0).set(samples);
  return buffer;
}

const layersOf = (sound: Tone | Layers): Layers =>
  Array.isArray(sound[0]) ? (sound as Layers) : [sound as Tone];

/** Yields to the game between layers, since a long one takes about a frame. */
async function overlay(tones: Layers, play: (tone: Tone) => Float32Array): Promise<Float32Array> {
  const layers: Float32Array[] = [];
  for (const tone of tones) {
    if (layers.length) await new Promise((resume) => setTimeout(resume));
    layers.push(play(tone));
  }
  const whole = new Float32Array(Math.max(...layers.map(({ length }) => length)));
  for (const samples of layers) for (let i = 0; i < samples.length; i++) whole[i] += samples[i];
  return whole;
}

/** Time budget per frame for mixing music, in milliseconds. */
const SHARE = 5;

/**
 * Notes that ring past the end of the loop wrap around to its start. Mixing is slow, so it yields to the game
 * between slices.
 */
async function mix(score: Score, rate: number, play: (tone: Tone) => Float32Array): Promise<Float32Array> {
  const whole = new Float32Array(Math.round(lengthOf(score) * rate));
  const columns = Math.round(lengthOf(score) / score.step);
  let since = performance.now();
  for (const { instrument, volume = 1, notes } of score.parts) {
    const names = notes.trim().split(/\s+/);
    const known = new Map<string, Float32Array>();
    for (let column = 0; column < columns; column++) {
      const name = names[column % names.length];
      if (name === '.') continue;
      let samples = known.get(name);
      if (!samples) known.set(name, (samples = play(tuned(instrument, name))));
      const from = Math.round(column * score.step * rate);
      for (let i = 0; i < samples.length; i++) whole[(from + i) % whole.length] += samples[i] * volume;
      if (performance.now() - since < SHARE) continue;
      await new Promise(requestAnimationFrame);
      since = performance.now();
    }
  }
  return whole;
}

/** Tunes an instrument to a note, with no pitch randomness. */
function tuned(instrument: Tone, name: string): Tone {
  const tone = [...instrument];
  tone[1] = 0;
  tone[FREQUENCY] = frequencyOf(name);
  return tone;
}

function frequencyOf(name: string): number {
  const octave = Number(name.slice(-1));
  const semitones = notes.indexOf(name.slice(0, -1)) - 9 + (octave - 4) * 12;
  return 440 * 2 ** (semitones / 12);
}
