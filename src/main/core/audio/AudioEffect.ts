import type { AudioClip } from '#engine/assets';
import { AudioSource } from '#engine/audio/AudioSource';

/** Short sounds, any number at once. */
export class AudioEffect extends AudioSource {
  playEffect(clip: AudioClip): void {
    this.playOneShot(clip);
  }
}
