import type { AudioClip } from '#engine/assets';

/** One sound that is being heard. */
export interface Voice {
  setVolume(volume: number): void;
  stop(): void;
}

/** What makes sounds heard. The browser sets it; without it the game is silent but keeps time. */
export interface SoundOutput {
  /** `from`: seconds into the clip. */
  play(clip: AudioClip, options: { loop: boolean; volume: number; from: number }): Voice;
}

export const sound: { output: SoundOutput | null } = { output: null };
