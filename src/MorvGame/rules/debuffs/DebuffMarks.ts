import type { Point } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import { Combat } from '#game/battle/Combat';
import { FloatingDigitalSystem } from '#game/battle/effects/FloatingDigitalSystem';
import { returnNode, takeNode } from '#game/battle/effects/pooledNodes';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import type { CDebuffCtrl } from '#game/rules/debuffs/CDebuffCtrl';
import {
  BURST_RADIUS,
  BURST_SECONDS,
  type Burst,
  MARKED_HEIGHT,
  Mark,
} from '#game/rules/debuffs/debuffPrefabs';
import { EmDebuffState } from '#game/rules/debuffs/EmDebuffState';
import { BundleID } from '#main/core/assets/BundleID';

interface Shown {
  prefab: Mark | Burst;
  /** The marked enemy, or the place of a burst. */
  enemy?: CEnemyCtrl;
  centre?: Readonly<Point>;
  secondsLeft: number;
  /** Unset while the prefab loads. */
  node?: Node;
}

/** Drawn under the enemies. */
const ON_GROUND: readonly string[] = [Mark.Slowed, Mark.Scorched];
const FADE_SECONDS = 0.15;
/** A burst covers others that begin this near and this soon. */
const COVERED_DISTANCE = 40;
const COVERED_SECONDS = 0.12;

/** Returns the scale at which a look drawn for an average enemy fits this one. */
export function scaleToFit(enemy: CEnemyCtrl): number {
  const height = enemy.getHeadEffectParentPosition().y - enemy.getPosition().y;
  return Math.min(Math.max(height / MARKED_HEIGHT, 0.7), 2.4);
}

/** Shows the debuffs that have no look of their own. Cosmetic: no rule reads or waits for a mark. */
export class DebuffMarks {
  private readonly shown = new Set<Shown>();
  private readonly byEnemy = new Map<Mark | Burst, Map<CEnemyCtrl, Shown>>();
  /** The debuff that draws each prefab on an enemy. */
  private readonly looks = new WeakMap<CEnemyCtrl, Map<string, CDebuffCtrl>>();

  /** Marks an enemy for a time or until it dies. An enemy carries each mark once: a repeat extends it. */
  show(prefab: Mark, enemy: CEnemyCtrl, seconds: number): void {
    let marked = this.byEnemy.get(prefab);
    if (!marked) this.byEnemy.set(prefab, (marked = new Map()));
    const known = marked.get(enemy);
    if (known) {
      known.secondsLeft = Math.max(known.secondsLeft, seconds);
    } else if (FloatingDigitalSystem.Inst.showWord && !enemy.isDead()) {
      const mark = { prefab, enemy, secondsLeft: seconds };
      marked.set(enemy, mark);
      this.add(mark, enemy.getPosition(), scaleToFit(enemy));
    }
  }

  /** Returns the debuff that draws the look of this one on the enemy: another that draws the same, or itself. */
  drawerOf(debuff: CDebuffCtrl, enemy: CEnemyCtrl): CDebuffCtrl {
    let looks = this.looks.get(enemy);
    if (!looks) this.looks.set(enemy, (looks = new Map()));
    const drawer = looks.get(debuff.prefabKey);
    if (drawer && drawer.state < EmDebuffState.Dead) return drawer;
    looks.set(debuff.prefabKey, debuff);
    return debuff;
  }

  /** One that would cover another just begun isn't drawn: a crowd sets off dozens at once. */
  burst(prefab: Burst, centre: Readonly<Point>, radius: number): void {
    if (!FloatingDigitalSystem.Inst.showWord || this.isCovered(prefab, centre)) return;
    this.add({ prefab, centre: { ...centre }, secondsLeft: BURST_SECONDS }, centre, radius / BURST_RADIUS);
  }

  doUpdate(dt: number): void {
    for (const mark of this.shown) {
      const { node, enemy } = mark;
      mark.secondsLeft -= dt;
      if (mark.secondsLeft <= 0 || enemy?.isDead()) {
        this.remove(mark);
      } else if (node && enemy) {
        const { x, y } = enemy.getPosition();
        node.setPosition(x, y);
        node.opacity = 255 * Math.min(1, mark.secondsLeft / FADE_SECONDS);
      }
    }
  }

  clear(): void {
    for (const mark of this.shown) this.remove(mark);
  }

  private isCovered(prefab: Burst, { x, y }: Readonly<Point>): boolean {
    for (const { prefab: other, centre, secondsLeft } of this.shown) {
      if (!centre || other !== prefab || secondsLeft < BURST_SECONDS - COVERED_SECONDS) continue;
      if (Math.abs(centre.x - x) < COVERED_DISTANCE && Math.abs(centre.y - y) < COVERED_DISTANCE) return true;
    }
    return false;
  }

  private add(mark: Shown, { x, y }: Readonly<Point>, scale: number): void {
    const { prefab } = mark;
    this.shown.add(mark);
    takeNode(BundleID.MorvGame, prefab, (node) => {
      if (!this.shown.has(mark)) {
        returnNode(BundleID.MorvGame, prefab, node);
      } else {
        mark.node = node;
        node.setPosition(x, y);
        node.setScale(scale);
        node.opacity = 255;
        node.parent = Combat.areaCtrl.debuffLayer(ON_GROUND.includes(prefab) ? 2 : 1);
        node.active = true;
      }
    });
  }

  private remove(mark: Shown): void {
    const { prefab, enemy, node } = mark;
    this.shown.delete(mark);
    if (enemy) this.byEnemy.get(prefab)?.delete(enemy);
    if (!node?.isValid) return;
    node.removeFromParent();
    returnNode(BundleID.MorvGame, prefab, node);
  }
}
