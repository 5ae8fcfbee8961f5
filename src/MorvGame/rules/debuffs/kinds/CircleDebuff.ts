import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { CDebuffCtrl } from '#game/rules/debuffs/CDebuffCtrl';
import type { CDebuffView } from '#game/rules/debuffs/CDebuffView';
import { Debuff } from '#game/rules/debuffs/Debuff';
import { Burst, DebuffPrefab } from '#game/rules/debuffs/debuffPrefabs';

interface Circle {
  /** The model's range by default. */
  radius?: number;
  burst: Burst;
  /** Waits for the first enemy, hits only that one and ends. */
  isTrap?: boolean;
}

export const circles: Readonly<Record<number, Circle>> = {
  [Debuff.blowAround]: { radius: 100, burst: Burst.Blow },
  [Debuff.trap]: { radius: 500, burst: Burst.Blow, isTrap: true },
  [Debuff.vacuumBurst]: { burst: Burst.Vacuum },
};

const SECONDS = 0.05;
const TRAP_BURST_RADIUS = 60;

/** Hits the enemies around its position at once. */
export class CircleDebuff extends CDebuffCtrl {
  constructor(private readonly row: Circle) {
    super();
  }

  override viewOnLoaded(view: CDebuffView): void {
    const { position, range } = this.model;
    const { radius = range, burst, isTrap } = this.row;
    view.setPosition(position);
    view.setColliderRadius(radius);
    if (!isTrap) Combat.debuffSystem.marks.burst(burst, position, radius);
  }

  override viewOnStart(view: CDebuffView): void {
    view.startOnceDamage();
    this.startWorking(this.row.isTrap ? Number.POSITIVE_INFINITY : SECONDS);
  }

  protected override doStateIdle(): void {
    this.requestView(DebuffPrefab.EmptyDebuff);
  }

  protected override doStateWorking(dt: number): void {
    this.age(dt);
  }

  protected override hit(enemy: CEnemyCtrl): void {
    if (this.row.isTrap) {
      // Switching the collider off also drops the other contacts of this frame.
      this.view?.stopDamage();
      this.setToDead();
      Combat.debuffSystem.marks.burst(this.row.burst, enemy.getWeaknessPointPosition(), TRAP_BURST_RADIUS);
    }
    super.hit(enemy);
  }
}
