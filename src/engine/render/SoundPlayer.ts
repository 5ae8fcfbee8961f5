import type { AudioClip } from '#engine/assets';
import { synthesise } from '#engine/render/synthesise';
import type { SoundOutput, Voice } from '#engine/sound';

/** Makes sounds heard. Browsers keep silent until the player first touches the page. */
export class SoundPlayer implements SoundOutput {
  private context: AudioContext | null = null;
  private readonly buffers = new WeakMap<AudioClip, Promise<AudioBuffer>>();

  constructor() {
    const wake = () => {
      this.context ??= new AudioContext();
      void this.context.resume();
    };
    for (const type of ['pointerdown', 'keydown']) window.addEventListener(type, wake, { capture: true });
  }

  play(clip: AudioClip, { loop, volume, from }: { loop: boolean; volume: number; from: number }): Voice {
    const voice = new SoundVoice(volume);
    const { context } = this;
    // An effect that comes before the first touch is gone by then; music starts with it.
    if (!context && !loop) return voice;
    this.whenAwake(async (awake) => {
      const buffer = await this.bufferOf(clip, awake);
      voice.start(awake, buffer, loop, from);
    });
    return voice;
  }

  private whenAwake(work: (context: AudioContext) => Promise<void>): void {
    const { context } = this;
    if (context) void work(context);
    else window.addEventListener('pointerdown', () => void work(this.context!), { once: true });
  }

  private bufferOf(clip: AudioClip, context: AudioContext): Promise<AudioBuffer> {
    let buffer = this.buffers.get(clip);
    if (!buffer) this.buffers.set(clip, (buffer = synthesise(clip.sound, context)));
    return buffer;
  }
}

class SoundVoice implements Voice {
  private source: AudioBufferSourceNode | null = null;
  private gain: GainNode | null = null;
  private stopped = false;

  constructor(private volume: number) {}

  start(context: AudioContext, buffer: AudioBuffer, loop: boolean, from: number): void {
    if (this.stopped) return;
    const source = context.createBufferSource();
    const gain = context.createGain();
    source.buffer = buffer;
    source.loop = loop;
    gain.gain.value = this.volume;
    source.connect(gain).connect(context.destination);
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
