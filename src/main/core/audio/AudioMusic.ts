import type { AudioClip } from '#engine/assets';
import { AudioSource } from '#engine/audio/AudioSource';

/** Plays one background track at a time. The source is disabled between tracks. */
export class AudioMusic extends AudioSource {
  /** Called when the music has stopped. */
  onComplete: (() => void) | null = null;
  private _progress = 0;
  private _isPlay = false;

  playBgm(clip: AudioClip): void {
    this.changeTo(clip);
    this.playAgain();
  }

  /** Stops the music. `playAgain` then starts this track. */
  changeTo(clip: AudioClip): void {
    this.stop();
    this.clip = clip;
    this.loop = true;
  }

  playAgain(): void {
    this.enabled = true;
    this.play();
  }

  /** From 0 to 1. */
  get progress(): number {
    if (this.duration > 0) this._progress = this.currentTime / this.duration;
    return this._progress;
  }

  set progress(progress: number) {
    this._progress = progress;
    this.currentTime = progress * this.duration;
  }

  override update(_dt: number): void {
    if (this.currentTime > 0) this._isPlay = true;
    if (!this._isPlay || this.playing) return;
    this._isPlay = false;
    this.enabled = false;
    this.onComplete?.();
  }

  release(): void {}
}
