import type { AudioClip } from '#engine/assets';
import { AudioSource } from '#engine/audio/AudioSource';

/** Plays sound effects, any number concurrently. */
export class AudioEffect extends AudioSource {
  playEffect(clip: AudioClip): void {
    this.playOneShot(clip);
  }
}
