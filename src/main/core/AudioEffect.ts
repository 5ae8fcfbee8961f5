import { AudioSource } from '#engine/AudioSource';
import type { AudioClip } from '#engine/assets';

/** Short sounds, any number at once. */
export class AudioEffect extends AudioSource {
  playEffect(clip: AudioClip): void {
    this.playOneShot(clip);
  }
}
