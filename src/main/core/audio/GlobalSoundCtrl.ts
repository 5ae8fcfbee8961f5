/*
 * Turns sound ids into playback. An id is looked up in the sound table, its clip is requested from
 * the sound bundle, and a callback hands the clip to the shared audio object. Muting is checked
 * before any of this, so a muted call loads nothing.
 */
import type { AudioClip } from '#engine/assets';
import { BundleID } from '#main/core/assets/BundleID';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import type { SoundId } from '#main/core/audio/EmSoundConfig';
import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { ExcelMSound } from '#main/tables/settings/ExcelMSound';

const MOST_EFFECTS = 6;

/** Counts recently played sound effects in order to throttle them. The game root decays the count. */
export class GlobalSoundCtrl {
  static effectAudioCount = 0;
}

export function playBGM(id: SoundId): void {
  if (DebugSwitch.isMute) return;
  loadClip(id, (clip) => Core.audio.playBgm(clip));
}

export function playEffect(id: SoundId): void {
  if (DebugSwitch.isMute) return;
  GlobalSoundCtrl.effectAudioCount++;
  // A refused effect still counts: with 6 counted, the next call raises the count to 7 and is
  // dropped. An effect plays only if the count was 5 or less before it.
  if (GlobalSoundCtrl.effectAudioCount > MOST_EFFECTS) return;
  loadClip(id, (clip) => Core.audio.playEffect(clip));
}

export function loadClip(id: SoundId, use: (clip: AudioClip) => void): void {
  const row = ExcelMSound.Inst.getSoundById(id);
  if (!row) {
    console.error(`[GlobalSoundCtrl>loadClip]>>no sound has the id ${id}`);
    return;
  }
  PoolSystem.Inst.getAudioClip(BundleID.Sound, row.filename, (error, clip) => {
    if (clip) use(clip);
    else console.error(error);
  });
}
