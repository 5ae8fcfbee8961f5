// How skills choose among the enemies. Every function keeps the order of the list it is given.

import type { Point } from '#engine/Matrix';
import { random, randomInt } from '#engine/random';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { MonsterType } from '#main/tables/monsters/MonsterType';

type Enemies = readonly CEnemyCtrl[];

/** Enemies below this line threaten the wall. */
export const NEAR_WALL_Y = -400;
const CLUSTER_RADIUS = 128;
/** The wall's front is this far above its node. */
const WALL_FRONT = 220;
const STEEP_SLOPE = 1.7;

export const isEligible = (enemy: CEnemyCtrl): boolean => !enemy.isDead() && !enemy.model.isGravestone;

export function squaredDistance(a: Readonly<Point>, b: Readonly<Point>): number {
  const dx = a.x - b.x;
  const dy = a.y - b.y;
  return dx * dx + dy * dy;
}

export function distanceToWall(enemy: CEnemyCtrl): number {
  return Math.abs(Combat.areaCtrl.getDefensiveWallPosition().y + WALL_FRONT - enemy.getPosition().y);
}

export function anyOf(enemies: Enemies): CEnemyCtrl | undefined {
  return enemies.length ? enemies[randomInt(0, enemies.length)] : undefined;
}

/** Returns the first enemy with the lowest score. A score of Infinity rules an enemy out. */
export function lowest(enemies: Enemies, score: (enemy: CEnemyCtrl) => number): CEnemyCtrl | undefined {
  let best: CEnemyCtrl | undefined;
  let bestScore = Number.POSITIVE_INFINITY;
  for (const enemy of enemies) {
    const value = score(enemy);
    if (value >= bestScore) continue;
    best = enemy;
    bestScore = value;
  }
  return best;
}

/** Usually returns an enemy high above the origin, so that a beam crosses more of the field. */
export function steepTarget(
  inRange: Enemies,
  nearest: CEnemyCtrl,
  origin: Readonly<Point>,
): CEnemyCtrl | undefined {
  const steep = inRange.filter((enemy) => {
    const { x, y } = enemy.getPosition();
    return (y - origin.y) / (x - origin.x) > STEEP_SLOPE;
  });
  return steep.length && nearest.model.type === MonsterType.Ordinary && random() > 0.3
    ? anyOf(steep)
    : undefined;
}

/** Returns the candidate with the most enemies around it; of equals, the one next to the earliest enemy. */
export function densest(candidates: Enemies, enemies: Enemies): CEnemyCtrl | undefined {
  let best: CEnemyCtrl | undefined;
  let bestWeight = 0;
  let bestFirst = 0;
  for (const candidate of candidates) {
    const centre = candidate.getPosition();
    let weight = 0;
    let first = 0;
    for (let i = enemies.length - 1; i >= 0; i--) {
      if (squaredDistance(centre, enemies[i].getPosition()) > CLUSTER_RADIUS ** 2) continue;
      weight++;
      first = i;
    }
    if (weight < bestWeight || (weight === bestWeight && first >= bestFirst)) continue;
    best = candidate;
    bestWeight = weight;
    bestFirst = first;
  }
  return best;
}
