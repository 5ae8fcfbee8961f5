import type { AudioClip } from '#engine/assets';

/** A playing sound. */
export interface Voice {
  setVolume(volume: number): void;
  stop(): void;
}

/**
 * The audio backend, set by the browser layer. Without it the game is silent, but playback time still
 * advances.
 */
export interface SoundOutput {
  /** `from`: seconds into the clip. */
  play(clip: AudioClip, options: { loop: boolean; volume: number; from: number }): Voice;
}

export const sound: { output: SoundOutput | null } = { output: null };
