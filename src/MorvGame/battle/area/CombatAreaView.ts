import { Component } from '#engine/Component';
import type { Point } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import { type AreaLayers, CombatAreaCtrl } from '#game/battle/area/CombatAreaCtrl';
import { bindHeroStands, bindSkinEffect } from '#game/battle/area/heroStands';
import { SpawnPoints } from '#game/battle/area/SpawnPoints';
import { Combat } from '#game/battle/Combat';
import { FloatingDigitalSystem } from '#game/battle/effects/FloatingDigitalSystem';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { CEnemyView } from '#game/battle/enemies/CEnemyView';
import { prominenceOf } from '#game/battle/enemies/views/prominence';
import { RangeMarkersView } from '#game/battle/hero/RangeMarkersView';
import { DefensiveWallView } from '#game/battle/wall/DefensiveWallView';
import { ParapetView } from '#game/battle/wall/ParapetView';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { GameSpeed } from '#main/core/time/GameSpeed';
import { MathUtils } from '#main/core/util/MathUtils';
import { systemConfigs } from '#main/tables/initConfig';

/** The first waves of a campaign level start closer to the wall, so that the fight begins sooner. */
const EARLY_WAVES = 3;
const EARLY_HEAD_START = 320;

/** `Combat.phantomMonsterPostion` has its x in world space. */
const AREA_CENTRE_X = 540;
const STAKE: Readonly<Point> = { x: 0, y: -128 };

const STALE_MS = 30_000;
const SLOW_FRAME = 0.04;
const SLOW_FRAMES_AT_START = 1000;
const SLOW_FRAMES = 20;

/** The battlefield: places new enemies, keeps the field in depth order, and sheds load when it is crowded. */
export class CombatAreaView extends Component {
  private _ctrl: CombatAreaCtrl | undefined;
  private layers: AreaLayers;
  private spawnPoints: SpawnPoints;
  /** When each inactive object was first seen inactive. */
  private readonly idleSince = new WeakMap<Node, number>();
  private untilSort = 0;
  private slowFramesLeft = SLOW_FRAMES_AT_START;
  private stakes = 0;

  get ctrl(): CombatAreaCtrl {
    this._ctrl ??= new CombatAreaCtrl(this);
    return this._ctrl;
  }

  override onLoad(): void {
    const { ctrl, node } = this;
    const child = (name: string) => node.getChildByName(name)!;
    const birthPoints = child('EnemyBirthPoint');
    const points = birthPoints.children.map(({ x, y }) => ({ x: birthPoints.x + x, y: birthPoints.y + y }));
    this.spawnPoints = new SpawnPoints(points);
    ctrl.spawnLine = Math.max(...points.map(({ y }) => y));
    birthPoints.active = false;

    this.layers = {
      footShadows: child('FootShadow'),
      debuffField: child('DebuffField'),
      mines: child('Mines'),
      drag: child('Drag'),
      objects: child('ObjectsInField'),
      heroes: child('Heroes'),
      skills: child('SkillRoot'),
    };
    this.layers.drag.active = false;
    ctrl.setLayers(this.layers);
    ctrl.setDefensiveWallCtrl(child('DefensiveWall').addComponent(DefensiveWallView).ctrl);
    ctrl.setParapetCtrl(child('Parapet').addComponent(ParapetView).ctrl);
    bindHeroStands(node);
    bindSkinEffect(child('skinEffect'));
    ctrl.setRangeMarkersCtrl(child('RangeMarkers').addComponent(RangeMarkersView).ctrl);
  }

  override update(dt: number): void {
    this.untilSort -= dt;
    if (this.untilSort <= 0) this.arrangeObjects();
    sortChildren(this.layers.debuffField, fartherFirst);
    this.ctrl.viewUpdate();
    this.dropShadowsIfSlow(dt / GameSpeed.Inst.timeScale);
  }

  /** Keeps a cleared battlefield as it is. */
  stopUpdating(): void {
    this.enabled = false;
  }

  doDestroy(): void {
    this.destroy();
  }

  /** Split and summoned enemies are positioned by their spawner. */
  addEnemy(enemy: CEnemyCtrl): void {
    const point = enemy.model.enemyGenerationType ? undefined : this.spawnPointOf(enemy);
    this.layers.objects.addChild(enemy.node);
    enemy.node.active = true;
    if (point) enemy.setSpawnPosition(DebugSwitch.isWoodenStakes ? this.nextStake() : point);
  }

  private spawnPointOf({ model, combatWave }: CEnemyCtrl): Point {
    const point = this.spawnPoints.next(combatWave, model.isBoss() || model.isElite());
    const { isPVE, isPhantom, isMorv } = Combat.model;
    if (isPVE && combatWave <= EARLY_WAVES) {
      point.y -= EARLY_HEAD_START;
      if (model.isBox) point.y = Math.min(point.y, this.lowestObjectY());
    }
    const { x, y } = Combat.phantomMonsterPostion;
    if (isPhantom || isMorv) return { x: x - AREA_CENTRE_X, y };
    if (model.isBoss()) point.x = x - AREA_CENTRE_X;
    return point;
  }

  private lowestObjectY(): number {
    return Math.min(...this.layers.objects.children.filter(({ active }) => active).map(({ y }) => y));
  }

  /** Training dummies stand in a ring around the first one. */
  private nextStake(): Point {
    if (this.stakes++ === 0) return { ...STAKE };
    const distance = MathUtils.makeRandomFloat(256, 128);
    const angle = MathUtils.makeRandomFloat(2 * Math.PI);
    return { x: STAKE.x + distance * Math.cos(angle), y: STAKE.y + distance * Math.sin(angle) };
  }

  private arrangeObjects(): void {
    const { objects } = this.layers;
    this.untilSort = objects.children.length > systemConfigs.hideMonsterCount ? 0.3 : 0.2;
    this.sweep(objects);
    sortChildren(objects, inDepthOrder);
    if (FloatingDigitalSystem.Inst.hideMonster) thinMonsters(objects.children);
  }

  /** Detaches nodes that have been inactive for long. They aren't destroyed, because a pool may hold them. */
  private sweep({ children }: Node): void {
    const now = performance.now();
    for (let i = children.length - 1; i >= 0; i--) {
      const child = children[i];
      const since = this.idleSince.get(child);
      if (child.active) this.idleSince.delete(child);
      else if (since === undefined) this.idleSince.set(child, now);
      else if (now - since > STALE_MS && !child.getComponent(CEnemyView)) {
        this.idleSince.delete(child);
        child.removeFromParent();
      }
    }
  }

  private dropShadowsIfSlow(seconds: number): void {
    this.slowFramesLeft = seconds > SLOW_FRAME ? this.slowFramesLeft - 1 : SLOW_FRAMES;
    this.layers.footShadows.opacity = this.slowFramesLeft > 0 ? 255 : 0;
  }
}

const fartherFirst = (a: Node, b: Node): number => b.y - a.y;

/** Inactive nodes come first, so that they never displace a visible monster when the field is thinned. */
const inDepthOrder = (a: Node, b: Node): number =>
  Number(a.active) - Number(b.active) || prominenceOf(a) - prominenceOf(b) || b.y - a.y || b.x - a.x;

/** Moves each child up to its place. The order changes little between two sorts, so this is nearly one pass. */
function sortChildren(parent: Node, order: (a: Node, b: Node) => number): void {
  const { children } = parent;
  let isSorted = true;
  for (let i = 1; i < children.length; i++) {
    const child = children[i];
    let to = i;
    for (; to > 0 && order(children[to - 1], child) > 0; to--) children[to] = children[to - 1];
    if (to === i) continue;
    children[to] = child;
    isSorted = false;
  }
  if (!isSorted) parent.childrenSorted();
}

/** Hides the monsters that are not among the nearest objects. Monsters' node names begin with "m". */
function thinMonsters(objects: readonly Node[]): void {
  const hidden = objects.length - systemConfigs.hideMonsterCount;
  for (let i = 0; i < objects.length; i++) {
    if (objects[i].name.startsWith('m')) objects[i].opacity = i < hidden ? 0 : 255;
  }
}
