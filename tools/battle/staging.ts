// Sets the scene in a running battle, for tests and screenshots.
import { Combat } from '#game/battle/Combat';
import { CombatState } from '#game/battle/CombatConst';
import { CCardModel } from '#game/battle/cards/CCardModel';
import { Core } from '#main/core/Core';
import { enterMorv } from './enterMorv';
import { enterRaid } from './enterRaid';

const REQUESTS = {
  campaign: (level: number) => Core.message.dispatchEvent('PrepareToBattle', { level }),
  abyss: () => Core.message.dispatchEvent('PrepareToAbyssBattle'),
  phantom: () => Core.message.dispatchEvent('PrepareToPhantomBattle'),
  morv: enterMorv,
  raid: enterRaid,
};

const LAST_STEPS = [CombatState.OtherThings, CombatState.MorvSelect];

export type Mode = keyof typeof REQUESTS;

/** Starts a battle from the city. The level chooses the campaign's battle and the raid's difficulty. */
export function requestBattle(mode: Mode, level: number): void {
  REQUESTS[mode](level);
}

/** Whether the battle is set up, and is being fought or waits for its first pick. */
export function hasBegun(): boolean {
  const system = Combat.combatSystem;
  if (!system || system.isHoldingStill) return false;
  return system.isGameEnd() || (system.isUnderway && !LAST_STEPS.includes(system.state));
}

/** Takes skills and cards by id, in order, as if they were picked. Skills that the hero has are skipped. */
export function takeCards(ids: Iterable<number>): void {
  for (const id of ids) {
    if (!Combat.skillSystem.getAllSkills().some((skill) => skill.id === id))
      Core.message.dispatchEvent('SelectOneCard', new CCardModel(id));
  }
}

/** Stops the level's own monsters and level-ups, which leaves the field to the caller. */
export function holdWaves(): void {
  Combat.enemySystem.generateEnemySoldier = () => {};
  Combat.model.addCombatExp = () => {};
}

/** Takes all skills from the hero, so that nothing hurts the enemies. */
export function disarm(): void {
  for (const { id } of [...Combat.skillSystem.getAllSkills()]) Combat.skillSystem.forgetSkill(id);
}
