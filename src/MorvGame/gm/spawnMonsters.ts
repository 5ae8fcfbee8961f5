import { Combat } from '#game/battle/Combat';

/** Sends monsters as strong as the current wave's. A list id without a monster sends none. */
export function spawnMonsters(listId: number, count: number): void {
  const { enemySystem } = Combat;
  const soldier = enemySystem.soldierOf(listId);
  if (!soldier) return;
  for (let i = 0; i < (count || 1); i++)
    enemySystem.addEnemyType02(soldier.hp, soldier.attack, soldier.monster);
}
