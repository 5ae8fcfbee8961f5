import { Combat } from '#game/battle/Combat';
import { SPlayer } from '#main/player/SPlayer';

/** Whether the player hasn't passed any level yet. */
export function isFirstBattle(): boolean {
  return SPlayer.Inst.hGlobal.max_level === 0;
}

/** Whether this is the battle on level 2 that teaches the fireball. */
export function isGuideBattle(): boolean {
  return SPlayer.Inst.hGlobal.max_level === 1 && Combat.combatSystem.level === 2;
}
