import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { CDebuffCtrl, DebuffLayer } from '#game/rules/debuffs/CDebuffCtrl';
import type { CDebuffModel } from '#game/rules/debuffs/CDebuffModel';
import type { CDebuffView } from '#game/rules/debuffs/CDebuffView';
import { Debuff } from '#game/rules/debuffs/Debuff';
import { ASH_RADIUS, DebuffPrefab } from '#game/rules/debuffs/debuffPrefabs';
import { slow } from '#game/rules/debuffs/kinds/hindrances';

interface Field {
  prefab: string;
  /** The model's position by default. */
  centre?(model: CDebuffModel): Readonly<Point>;
  scale?(model: CDebuffModel): number;
  /** Seconds between two pulses. */
  period(model: CDebuffModel): number;
  /** The fraction of speed that a hit takes away for the rest of the field's time. */
  slows?: number;
  /** Pulls the enemies within its range plus `reach` to its centre. */
  pulls?: { reach: number; force: number };
  /** With a range it is a wall skill's, and deals the model's `wallDamage`. */
  servesWall?: boolean;
  /** Doesn't appear if its target is dead. */
  needsLiveTarget?: boolean;
}

export const fields: Readonly<Record<number, Field>> = {
  [Debuff.chargedGround]: {
    prefab: DebuffPrefab.ElectromagneticField,
    centre: (model) => model.targetPosition,
    scale: (model) => model.rangeRate,
    period: (model) => model.interval,
    slows: 0.5,
  },
  [Debuff.burningGround]: {
    prefab: DebuffPrefab.MeteorAsh,
    scale: (model) => model.range / ASH_RADIUS || 1,
    period: (model) => model.injuryFrequency,
    servesWall: true,
  },
  [Debuff.singularity]: {
    prefab: DebuffPrefab.Singularity,
    period: () => 0.5,
    pulls: { reach: 64, force: 128 },
    needsLiveTarget: true,
  },
};

const FADE_SECONDS = 0.2;
/** Two fields with their centres this close look like one. */
const SAME_SPOT = 20;

/** Lies on the ground and hits each enemy in it once per pulse. */
export class FieldDebuff extends CDebuffCtrl {
  /** Whether another field is drawn in its place. */
  private isCovered = false;

  constructor(private readonly row: Field) {
    super();
  }

  override viewOnLoaded(view: CDebuffView): void {
    const { model, row } = this;
    // The test for enemies in a field measures from the model's position.
    if (row.centre) model.setPosition(row.centre(model));
    this.isWallSkill = !!row.servesWall && model.range > 0;
    view.setPosition(model.position);
    view.setScale(row.scale?.(model) ?? 1);
    view.showAnimation(1, 1);
    view.node.opacity = 0;
  }

  override viewOnStart(): void {
    this.model.setInterval(this.row.period(this.model));
    this.startWorking(this.model.time);
  }

  protected override doStateIdle(): void {
    if (this.row.needsLiveTarget && this.model.target?.isDead()) this.setToDead();
    else this.requestView(this.row.prefab, DebuffLayer.Field);
  }

  protected override doStateWorking(dt: number): void {
    const view = this.view!;
    this.age(dt);
    this.pulse(view, dt);
    this.pullEnemies(dt);
    this.isCovered ||= Combat.debuffSystem.getDebuffField().some((other) => this.isUnder(other));
    const fromEitherEnd = Math.min(this.duration, this.model.time - this.duration);
    view.node.opacity = this.isCovered ? 0 : 255 * Math.min(Math.max(fromEitherEnd / FADE_SECONDS, 0), 1);
  }

  protected override hit(enemy: CEnemyCtrl): void {
    if (this.isWallSkill) this.hurtBy(enemy, this.model.wallDamage);
    else this.hurt(enemy);
    if (this.row.slows && !enemy.immuneDebuff(Debuff.slow)) slow(enemy, this.duration, this.row.slows);
    this.reportHit(enemy);
  }

  /** Dozens may lie on one spot, and their glows would add up to white. So the one that ends last is drawn alone. */
  private isUnder({ model, duration, debuffType }: CDebuffCtrl): boolean {
    if (duration <= this.duration || debuffType !== this.debuffType) return false;
    const { x, y } = this.model.position;
    const isNear = Math.abs(model.position.x - x) < SAME_SPOT && Math.abs(model.position.y - y) < SAME_SPOT;
    return isNear && model.time - duration >= FADE_SECONDS;
  }

  private pulse(view: CDebuffView, dt: number): void {
    const { model } = this;
    if (this.tick(dt, model.interval)) {
      view.clearEnemy();
      view.startOnceDamage();
      model.resetDurationOfDamage();
    } else if (model.durationOfDamage > 0) {
      model.setDurationOfDamage(model.durationOfDamage - dt);
      if (model.durationOfDamage <= 0) view.stopDamage();
    }
  }

  private pullEnemies(dt: number): void {
    const { pulls } = this.row;
    if (!pulls) return;
    const { position, range } = this.model;
    Combat.debuffSystem.pulls.add(position, range + pulls.reach, pulls.force, dt);
  }
}
