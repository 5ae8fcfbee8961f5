/*
 * Tracks a clip's position by the clock and drives a voice from the sound backend. While playing,
 * `since` holds the moment that counts as the clip's start; otherwise it is null and `held` keeps
 * the position. Starting, seeking and pausing convert between the two, and `silence` ends the
 * voice and the clock together. Without a backend the voice is null, yet the position still
 * advances.
 */
import type { AudioClip } from '#engine/assets';
import { sound, type Voice } from '#engine/audio/sound';
import { Component } from '#engine/Component';
import { FRACTIONAL_ZERO } from '#engine/fractionalZero';
import { setting } from '#engine/setting';

/** Plays one clip, plus any number of one-shot sounds. Runs in real time, not game time. */
export class AudioSource extends Component {
  @setting clip: AudioClip | null = null;
  @setting loop = false;

  private _volume = 1;
  private voice: Voice | null = null;
  /** While playing: the real time, in milliseconds, that corresponds to the clip's start. */
  private since: number | null = null;
  private held = FRACTIONAL_ZERO;

  @setting
  get volume(): number {
    return this._volume;
  }
  set volume(volume: number) {
    this._volume = Math.max(0, Math.min(1, volume));
    this.voice?.setVolume(this._volume);
  }

  /** Seconds. */
  get duration(): number {
    return this.clip?.duration ?? 0;
  }

  get playing(): boolean {
    if (this.since === null) return false;
    return this.loop || performance.now() - this.since < this.duration * 1000;
  }

  /** Seconds into the clip. */
  get currentTime(): number {
    if (this.since === null) return this.held;
    const passed = (performance.now() - this.since) / 1000;
    // A 5-second loop reads 2 after 12 seconds. With a duration of 0 the remainder would be NaN,
    // so that case takes the minimum.
    return this.loop && this.duration > 0 ? passed % this.duration : Math.min(passed, this.duration);
  }
  set currentTime(seconds: number) {
    const goesOn = this.playing;
    // Makes `playing` false, so that `play` below keeps the new position instead of restarting
    // from 0.
    this.silence();
    this.held = Math.max(0, Math.min(seconds, this.duration));
    if (goesOn) this.play();
  }

  /** A disabled source stays silent. */
  play(): void {
    if (!this.clip || !this.enabled) return;
    if (this.playing || this.held >= this.duration) this.held = 0;
    this.silence();
    // Resuming at 2 seconds sets the start 2000 ms back, so `currentTime` reads 2 at once.
    this.since = performance.now() - this.held * 1000;
    this.voice =
      sound.output?.play(this.clip, { loop: this.loop, volume: this._volume, from: this.held }) ?? null;
  }

  pause(): void {
    // Must be read before `silence` clears `since`, or the old held position would come back.
    this.held = this.currentTime;
    this.silence();
  }

  stop(): void {
    this.silence();
    this.held = 0;
  }

  playOneShot(clip: AudioClip, volume = 1): void {
    if (this.enabled) sound.output?.play(clip, { loop: false, volume: this._volume * volume, from: 0 });
  }

  override onDisable(): void {
    this.pause();
  }

  private silence(): void {
    this.voice?.stop();
    this.voice = null;
    this.since = null;
  }
}
