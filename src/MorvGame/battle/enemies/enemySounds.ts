/*
 * Chooses and plays the sounds of enemies being hit and dying. Deaths always ask for a sound,
 * while hits pass a throttle first.
 */
import { stage } from '#engine/Stage';
import { EmEnemyId } from '#game/battle/enemies/EmEnemyId';
import type { SoundId } from '#main/core/audio/EmSoundConfig';
import { GlobalSoundCtrl, playEffect } from '#main/core/audio/GlobalSoundCtrl';

const DEATH_SOUNDS: Readonly<Record<number, SoundId>> = {
  [EmEnemyId.Enemy101]: 'S45',
  [EmEnemyId.Enemy201]: 'S45',
  [EmEnemyId.Enemy102]: 'S50',
  [EmEnemyId.Enemy202]: 'S50',
  [EmEnemyId.Enemy103]: 'S47',
  [EmEnemyId.Enemy203]: 'S47',
  [EmEnemyId.Enemy105]: 'S46',
  [EmEnemyId.Enemy205]: 'S46',
  [EmEnemyId.Enemy301]: 'S49',
};

/** Hits are throttled, and leave the rest of the effect channels to skills and deaths. */
const HIT_SOUND_GAP = 0.08;
const BUSY_EFFECTS = 4;
/**
 * Lets the first hit pass the gap, whatever the stage time is.
 */
let lastHitSound = Number.NEGATIVE_INFINITY;

export function playDeathSound(monsterId: number): void {
  // Monsters without an entry share one common sound.
  playEffect(DEATH_SOUNDS[monsterId] ?? 'S48');
}

export function playHitSound(crit: boolean): void {
  if (stage.time - lastHitSound < HIT_SOUND_GAP || GlobalSoundCtrl.effectAudioCount >= BUSY_EFFECTS) return;
  // Set only when a sound plays, so skipped hits don't prolong the silence.
  lastHitSound = stage.time;
  playEffect(crit ? 'S37' : 'S34');
}
