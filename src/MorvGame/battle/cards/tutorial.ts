import { Combat } from '#game/battle/Combat';
import { hasPassed, highestPassedLevel } from '#main/player/progress/highestPassedLevel';

/** Whether the player hasn't passed any level yet. */
export function isFirstBattle(): boolean {
  return !hasPassed(1);
}

/** Whether this is the battle on level 2 that teaches the fireball. */
export function isGuideBattle(): boolean {
  return highestPassedLevel() === 1 && Combat.combatSystem.level === 2;
}
