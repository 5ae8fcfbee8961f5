import type { AudioClip } from '#engine/assets';
import type { SoundOutput, Voice } from '#engine/audio/sound';
import { synthesise } from '#engine/render/synthesise';
import { screen } from '#engine/screen';

/** The events that browsers accept as a user gesture to unlock audio. Phones don't count touch start. */
const GESTURES = ['pointerdown', 'pointerup', 'touchend', 'keydown'];

/** Plays audio, from the first user gesture on and while the page is visible. */
export class SoundPlayer implements SoundOutput {
  private context: AudioContext | null = null;
  private limiter: AudioNode | null = null;
  private readonly awake: Promise<AudioContext>;
  /** Keyed by sound data, since several clips may share it. */
  private readonly buffers = new WeakMap<object, Promise<AudioBuffer>>();

  constructor() {
    this.awake = new Promise((wake) => {
      const listen = () => {
        this.context ??= new AudioContext();
        wake(this.context);
        if (screen.isShown) void this.context.resume();
      };
      for (const type of GESTURES) window.addEventListener(type, listen, { capture: true });
    });
    screen.events.on('hide', () => void this.context?.suspend());
    screen.events.on('show', () => void this.context?.resume());
  }

  play(clip: AudioClip, { loop, volume, from }: { loop: boolean; volume: number; from: number }): Voice {
    const voice = new SoundVoice(volume);
    // Effects requested before the first gesture are dropped; music starts with that gesture.
    if (this.context || loop) void this.start(voice, clip, loop, from);
    return voice;
  }

  private async start(voice: SoundVoice, clip: AudioClip, loop: boolean, from: number): Promise<void> {
    const context = await this.awake;
    this.limiter ??= createLimiter(context);
    voice.start(this.limiter, await this.bufferOf(clip, context), loop, from);
  }

  private bufferOf(clip: AudioClip, context: AudioContext): Promise<AudioBuffer> {
    const sound = clip.sound as object;
    let buffer = this.buffers.get(sound);
    if (!buffer) this.buffers.set(sound, (buffer = synthesise(sound, context).catch(silence)));
    return buffer;
  }
}

/** Keeps several explosions at once from clipping. */
function createLimiter(context: AudioContext): AudioNode {
  const limiter = new DynamicsCompressorNode(context, {
    threshold: -6,
    knee: 0,
    ratio: 20,
    attack: 0.001,
    release: 0.1,
  });
  limiter.connect(context.destination);
  return limiter;
}

/** The synthesiser may have failed to load; the game continues without this sound. */
function silence(reason: unknown): AudioBuffer {
  console.warn('Failed to synthesise a sound:', reason);
  return new AudioBuffer({ length: 1, sampleRate: 44_100 });
}

class SoundVoice implements Voice {
  private source: AudioBufferSourceNode | null = null;
  private gain: GainNode | null = null;
  private stopped = false;

  constructor(private volume: number) {}

  start(output: AudioNode, buffer: AudioBuffer, loop: boolean, from: number): void {
    if (this.stopped) return;
    const { context } = output;
    const source = context.createBufferSource();
    const gain = context.createGain();
    source.buffer = buffer;
    source.loop = loop;
    gain.gain.value = this.volume;
    source.connect(gain).connect(output);
    source.start(0, buffer.duration > 0 ? from % buffer.duration : 0);
    this.source = source;
    this.gain = gain;
  }

  setVolume(volume: number): void {
    this.volume = volume;
    if (this.gain) this.gain.gain.value = volume;
  }

  stop(): void {
    this.stopped = true;
    this.source?.stop();
    this.gain?.disconnect();
  }
}
