import { input } from '#engine/input';
import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { WallBtnCmpt } from '#game/battle/wall/WallBtnCmpt';
import { Core } from '#main/core/Core';
import { type Fight, type FightOptions, type Spawn, startFight } from '#tests/battle/fight';

/** The aim rises this far above the finger. */
const LIFT = 150;

/** An empty field with the given wall skills in their slots, once their buttons have slid in. */
export async function wallFight(
  skillNumbers: readonly number[] = [],
  options: FightOptions = {},
): Promise<Fight> {
  const ids = skillNumbers.map((number) => `wallskill${number}`);
  const fight = await startFight({
    waves: false,
    armed: false,
    build({ character: { wall } }) {
      wall.skillList = Object.fromEntries(ids.map((id) => [id, { id, level: 1 }]));
      wall.useSkill[1] = Object.fromEntries(ids.map((skillId, i) => [i + 1, { skillId }]));
    },
    ...options,
  });
  fight.run(1.2);
  return fight;
}

export const recordOf = (skillNumber: number) => Combat.combatWall.skills[`wallskill${skillNumber}`];

export const buttonAt = (index = 0) => Combat.wallSkillBtns.getComponentsInChildren(WallBtnCmpt)[index];

export const strike = (damage: number) =>
  Core.message.dispatchEvent('AttackDefensiveWall', { damage, enemy: 0, closeCombat: true });

/** Spawns an enemy that never moves. */
export function post(fight: Fight, spawn: Spawn): CEnemyCtrl {
  const enemy = fight.spawn(spawn);
  enemy.doUpdate = () => {};
  return enemy;
}

/** Flicks a button until its aim is at a point of the battlefield. Returns the function that lets go. */
export function aim(fight: Fight, { x, y }: Point, { button = 0, lift = LIFT } = {}): () => void {
  const from = buttonAt(button).dragButton.worldPosition;
  const to = Combat.areaCtrl.rootNode.toWorld(x, y - lift);
  const finger = button + 1;
  input.touchStart(finger, from.x, from.y);
  input.touchMove(finger, to.x, to.y);
  fight.frames(8);
  return () => input.touchEnd(finger, to.x, to.y);
}

export function drop(fight: Fight, point: Point): void {
  aim(fight, point)();
}
