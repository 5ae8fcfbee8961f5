import { onTestFinished } from 'vitest';
import { Combat } from '#game/battle/Combat';
import { CombatState } from '#game/battle/CombatConst';
import { Core } from '#main/core/Core';
import type { PlayerState } from '#server/player/PlayerState';
import type { Fight } from '#tests/battle/fight';
import { expectError } from '#tests/log';
import type { Loss } from '#tools/battle/LocalLine';

export const isFighting = (): boolean => Combat.combatSystem.state === CombatState.InBattle;

export const countOf = ({ character }: PlayerState, id: string): number =>
  Number(character.items[id]?.count ?? 0);

/** Kills whatever is on the field, frame after frame, until `done`. */
export function slayUntil(fight: Fight, done: () => unknown): void {
  fight.until(() => {
    if (done()) return true;
    for (const enemy of fight.enemies)
      if (enemy.view && !enemy.isDead()) enemy.beingHit(enemy.model.maxHP * 9, false);
    return false;
  }, 600);
}

/** Loses the next posts of a command, which the client logs. */
export function losePosts(fight: Fight, cmd: string, ...losses: Loss[]): void {
  expectError(cmd);
  fight.line.lose(cmd, ...losses);
}

/** Makes replies take this many milliseconds until the test ends. */
export function slowDown({ line }: Fight, latency: number): void {
  const usual = line.latency;
  line.latency = latency;
  onTestFinished(() => void (line.latency = usual));
}

export function retreat(): void {
  Core.message.dispatchEvent('Retreat');
}
