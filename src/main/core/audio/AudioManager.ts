/*
 * Holds the volume and on/off settings for music and effects, applies them to two audio sources on
 * its own node, and keeps them in storage as JSON. `load` must run first: until then both sources
 * are undefined and playback calls do nothing. Setters change the settings in memory and the
 * source at once, but only `save` makes them last.
 */
import type { AudioClip } from '#engine/assets';
import { Component } from '#engine/Component';
import { AudioEffect } from '#main/core/audio/AudioEffect';
import { AudioMusic } from '#main/core/audio/AudioMusic';
import { Core } from '#main/core/Core';

const STORAGE_KEY = 'game_audio';

/**
 * The field names are also the stored JSON keys, so renaming one makes its saved value fall back
 * to the default.
 */
interface AudioSettings {
  volume_music: number;
  volume_effect: number;
  switch_music: boolean;
  switch_effect: boolean;
}

const DEFAULTS: Readonly<AudioSettings> = {
  volume_music: 1,
  volume_effect: 1,
  switch_music: true,
  switch_effect: true,
};

/** Plays music and effects using the player's volume and mute settings; exposed as `Core.audio`. */
export class AudioManager extends Component {
  /** The settings as last loaded or saved. Fields stored by other versions are preserved. */
  private local_data: Partial<AudioSettings> = {};
  private music?: AudioMusic;
  private effect?: AudioEffect;
  private settings: AudioSettings = { ...DEFAULTS };

  /** Called again after login, because settings are stored per player. */
  load(): void {
    // Reuses the sources of an earlier call, so loading again doesn't add a second pair.
    this.music = this.getComponent(AudioMusic) ?? this.addComponent(AudioMusic);
    this.effect = this.getComponent(AudioEffect) ?? this.addComponent(AudioEffect);
    const stored = Core.storage.get(STORAGE_KEY);
    // With nothing stored, the settings already in use stay as they are.
    if (stored) {
      this.local_data = parse(stored);
      this.settings = pickSettings(this.local_data);
    }
    this.music.volume = this.settings.volume_music;
    this.effect.volume = this.settings.volume_effect;
  }

  save(): void {
    // Copies onto the stored object instead of replacing it, which keeps its other fields.
    Object.assign(this.local_data, this.settings);
    Core.storage.set(STORAGE_KEY, JSON.stringify(this.local_data));
  }

  get volumeEffect(): number {
    return this.settings.volume_effect;
  }
  set volumeEffect(volume: number) {
    this.settings.volume_effect = volume;
    if (this.effect) this.effect.volume = volume;
  }

  get switchMusic(): boolean {
    return this.settings.switch_music;
  }
  set switchMusic(on: boolean) {
    this.settings.switch_music = on;
    if (on) this.music?.playAgain();
    else this.music?.stop();
  }

  get switchEffect(): boolean {
    return this.settings.switch_effect;
  }
  set switchEffect(on: boolean) {
    this.settings.switch_effect = on;
    if (on) this.effect?.play();
    else this.effect?.stop();
  }

  playBgm(clip: AudioClip): void {
    // While music is off, the clip is still handed over through `changeTo`. Switching music on
    // later calls `playAgain`, which is given no clip.
    if (this.switchMusic) this.music?.playBgm(clip);
    else this.music?.changeTo(clip);
  }

  playEffect(clip: AudioClip): void {
    // An effect requested while effects are off is dropped, not played later.
    if (this.switchEffect) this.effect?.playEffect(clip);
  }

  stopMusic(): void {
    this.music?.stop();
  }

  // Nothing calls the members below

  get volumeMusic(): number {
    return this.settings.volume_music;
  }
  set volumeMusic(volume: number) {
    this.settings.volume_music = volume;
    if (this.music) this.music.volume = volume;
  }

  stopEffect(): void {
    this.effect?.stop();
  }

  get progressMusic(): number {
    return this.music?.progress ?? 0;
  }
  set progressMusic(progress: number) {
    if (this.music) this.music.progress = progress;
  }

  setMusicComplete(callback: (() => void) | null = null): void {
    // Has no effect before `load`. Calling it without an argument clears the callback.
    if (this.music) this.music.onComplete = callback;
  }

  pauseAll(): void {
    this.music?.pause();
    this.effect?.pause();
  }

  resumeAll(): void {
    this.music?.playAgain();
    this.effect?.play();
  }

  stopAll(): void {
    this.music?.stop();
    this.effect?.stop();
  }
}

function parse(text: string): Partial<AudioSettings> {
  try {
    // The text "null" parses without an error, so it needs the fallback to an empty object.
    return JSON.parse(text) ?? {};
  } catch {
    // Unreadable text counts as no saved fields, so every setting gets its default.
    return {};
  }
}

function pickSettings(stored: Partial<AudioSettings>): AudioSettings {
  // Stored fields win over defaults: {"volume_music": 0.5} gives 0.5, 1, true, true. A stored 0 or
  // false is kept, because the spread goes by presence, not truth.
  const { volume_music, volume_effect, switch_music, switch_effect } = { ...DEFAULTS, ...stored };
  // Leaves out unknown fields, which remain only in `local_data`.
  return { volume_music, volume_effect, switch_music, switch_effect };
}
