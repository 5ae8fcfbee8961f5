import type { Point } from '#engine/Matrix';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import {
  anyOf,
  densest,
  distanceToWall,
  isEligible,
  lowest,
  NEAR_WALL_Y,
  squaredDistance,
  steepTarget,
} from '#game/battle/enemies/targeting';
import type { CSkillCtrl } from '#game/skills/CSkillCtrl';
import { EmSkillGroup } from '#game/skills/SkillConst';

type Enemies = readonly CEnemyCtrl[];
type Target = CEnemyCtrl | undefined;

/** The skill that is looking for a target. */
export type Seeker = Pick<CSkillCtrl, 'id' | 'canAttackTheEnemy'>;

const NONE: Enemies = [];
const OUT = Number.POSITIVE_INFINITY;
const SHORTEST_BOUNCE = 128;
const TORNADO_HOP = 256;

/** The enemies on the field, and the target queries over them. Dead enemies and gravestones are never found. */
export class EnemyRoster {
  /** With more enemies than this, queries return the nearest one instead of weighing clusters. */
  static readonly TARGET_WEIGHT_LIMIT = 80;

  protected readonly _enemies: CEnemyCtrl[] = [];
  protected readonly _enemyMap = new Map<number, CEnemyCtrl>();

  /** In order of entry, including the dying. */
  get enemies(): Enemies {
    return this._enemies;
  }

  getEnemyByUniqueId(id: number): Target {
    return this._enemyMap.get(id);
  }

  /**
   * The usual target: a chest or the thickest cluster near the wall, else the nearest enemy in range.
   * The newest enemy can't be excluded, so a skill with several shots always has something to aim at.
   */
  getEnemiesWithinAttackRange01(
    origin: Readonly<Point>,
    skill: Seeker,
    range: number,
    exclusions = NONE,
    pickRandom = false,
    ignoreX = false,
    checkAttackable = true,
  ): Target {
    const candidates = this.candidates(skill, exclusions, checkAttackable);
    return this.chooseThreat(candidates, origin, skill, range, pickRandom, ignoreX);
  }

  /** The target of an area skill: a boss in range, else the thickest cluster that threatens the wall. */
  getEnemiesWithinAttackRange02(
    origin: Readonly<Point>,
    skill: Seeker,
    range: number,
    exclusions = NONE,
    pickRandom = false,
  ): Target {
    const candidates = this.eligible(exclusions).filter((enemy) => skill.canAttackTheEnemy(enemy));
    const distance = (enemy: CEnemyCtrl) => squaredDistance(enemy.getPosition(), origin);
    const inRange = candidates.filter((enemy) => distance(enemy) <= range * range);
    const boss = inRange.findLast(({ model }) => model.isBoss());
    if (boss) return boss;
    if (pickRandom) return anyOf(inRange);
    const nearest = lowest(inRange, distance);
    if (this.isCrowded) return nearest;
    const threats = candidates.filter(
      ({ model }) => !model.isBoss() && model.position.y - model.attackRange < NEAR_WALL_Y,
    );
    return densest(threats, inRange) ?? nearest;
  }

  /** The enemy nearest to the wall. */
  getClosestEnemy(exclusions = NONE): Target {
    return lowest(this.eligible(exclusions), (enemy) => enemy.getPosition().y);
  }

  /**
   * The next link after the last of `chain`, preferably on another row. With no candidate it falls back on the
   * first enemy of the list, whatever its state.
   */
  getNextEnemyForLightningChain(chain: Enemies, random = false): Target {
    const from = chain[chain.length - 1].getPosition();
    const others = this.eligible(chain);
    let links = others.filter((enemy) => Math.abs(enemy.getPosition().y - from.y) >= 64);
    if (!links.length) links = others.filter((enemy) => squaredDistance(enemy.getPosition(), from) >= 8 ** 2);
    return (random ? anyOf(links) : links[0]) ?? this._enemies[0];
  }

  getNextEnemyForGrenadeBounce(origin: Readonly<Point>, range: number, exclusions = NONE): Target {
    return nearestBetween(this.eligible(exclusions), origin, SHORTEST_BOUNCE, range);
  }

  /** The nearest enemy at least a hop away, else the farthest within a hop. */
  getNextEnemyForTornado(origin: Readonly<Point>, range: number, exclusions = NONE): Target {
    const candidates = this.eligible(exclusions);
    return (
      nearestBetween(candidates, origin, TORNADO_HOP, range) ??
      lowest(candidates, (enemy) => {
        const distance = squaredDistance(enemy.getPosition(), origin);
        return distance > 0 && distance < TORNADO_HOP ** 2 ? -distance : OUT;
      })
    );
  }

  /** Burning ground asks for this in every frame, dozens of times, so it tests the distance first. */
  getEnemiesWithinRange(origin: Readonly<Point>, range: number): CEnemyCtrl[] {
    const found: CEnemyCtrl[] = [];
    for (const enemy of this._enemies) {
      if (squaredDistance(enemy.getPosition(), origin) <= range * range && isEligible(enemy))
        found.push(enemy);
    }
    return found;
  }

  getEnemiesWithinRangeRandom(origin: Readonly<Point>, range: number, self?: CEnemyCtrl): Target {
    return anyOf(this.getEnemiesWithinRange(origin, range).filter((enemy) => enemy !== self));
  }

  /** Whether any enemy is within this distance of the wall's front. */
  checkEnemyDistanceFromDefenseWallPosition(distance: number): boolean {
    return this._enemies.some((enemy) => isEligible(enemy) && distanceToWall(enemy) <= distance);
  }

  private get isCrowded(): boolean {
    return this._enemies.length > EnemyRoster.TARGET_WEIGHT_LIMIT;
  }

  private eligible(exclusions: Enemies): CEnemyCtrl[] {
    return this._enemies.filter((enemy) => isEligible(enemy) && !exclusions.includes(enemy));
  }

  private candidates(skill: Seeker, exclusions: Enemies, checkAttackable: boolean): CEnemyCtrl[] {
    const newest = this._enemies.at(-1);
    return this._enemies.filter(
      (enemy) =>
        isEligible(enemy) &&
        (enemy === newest || !exclusions.includes(enemy)) &&
        (!checkAttackable || skill.canAttackTheEnemy(enemy)),
    );
  }

  private chooseThreat(
    candidates: Enemies,
    origin: Readonly<Point>,
    skill: Seeker,
    range: number,
    pickRandom: boolean,
    ignoreX: boolean,
  ): Target {
    const distance = (enemy: CEnemyCtrl) =>
      ignoreX ? (enemy.getPosition().y - origin.y) ** 2 : squaredDistance(enemy.getPosition(), origin);
    const inRange = candidates.filter((enemy) => distance(enemy) <= range * range);
    const nearest = lowest(inRange, distance);
    if (!nearest) return undefined;
    const steep = skill.id === EmSkillGroup.PulsedLaser && steepTarget(inRange, nearest, origin);
    if (steep) return steep;
    if (pickRandom) return anyOf(inRange);
    if (this.isCrowded) return nearest;
    const threats = candidates.filter((enemy) => enemy.getPosition().y < NEAR_WALL_Y);
    return threats.find(({ model }) => model.isBox) ?? densest(threats, inRange) ?? nearest;
  }

  // Nothing calls the members below

  /** Like `getEnemiesWithinAttackRange01`, among the enemies above the origin. */
  getEnemiesWithinAttackRange03(
    origin: Readonly<Point>,
    skill: Seeker,
    range: number,
    exclusions = NONE,
    pickRandom = false,
    ignoreX = false,
    checkAttackable = true,
  ): Target {
    const candidates = this.candidates(skill, exclusions, checkAttackable);
    const above = candidates.filter((enemy) => enemy.getPosition().y > origin.y);
    return this.chooseThreat(above, origin, skill, range, pickRandom, ignoreX);
  }
}

function nearestBetween(enemies: Enemies, origin: Readonly<Point>, least: number, most: number): Target {
  return lowest(enemies, (enemy) => {
    const distance = squaredDistance(enemy.getPosition(), origin);
    return distance >= least * least && distance <= most * most ? distance : OUT;
  });
}
