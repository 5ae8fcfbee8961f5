import { Combat } from '#game/battle/Combat';
import { Core } from '#main/core/Core';
import { SPlayer } from '#main/player/SPlayer';

const KEY = 'CombatTally';

/** A part of the battle that counts things, and goes on counting after a resume. */
export interface Tallied {
  readonly tally: object;
  /** Called once the stored skills, cards and waves are in place. */
  resumeTally(tally: object): void;
}

const parts = (): Readonly<Record<string, Tallied>> => ({
  battle: Combat.model,
  cards: Combat.cardSystem,
  sending: Combat.enemySystem,
  triggers: Combat.triggerSystem,
  ...Object.fromEntries(Combat.skillSystem.getAllSkills().map((skill) => [skill.id, skill])),
});

/** Stores what the battle has counted and used. The enemies are recorded with it, so that all tell of one moment. */
export function storeTally(): void {
  const tallies = Object.entries(parts()).map(([name, part]) => [name, part.tally]);
  Core.storage.setSoon(KEY, Object.fromEntries(tallies));
  Core.storage.setSoon('CombatDuration', Combat.model.battleDuration);
  Combat.combatWall.save();
  SPlayer.Inst.hSkin.save();
}

export function resumeTally(): void {
  const tallies = Core.storage.getJson<Record<string, object>>(KEY, {});
  for (const [name, part] of Object.entries(parts())) if (tallies[name]) part.resumeTally(tallies[name]);
}
