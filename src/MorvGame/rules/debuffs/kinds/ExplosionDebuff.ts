import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { CDebuffCtrl } from '#game/rules/debuffs/CDebuffCtrl';
import type { AnimationKind, CDebuffView } from '#game/rules/debuffs/CDebuffView';
import { Debuff } from '#game/rules/debuffs/Debuff';
import { Burst, DebuffPrefab } from '#game/rules/debuffs/debuffPrefabs';
import { EmBulletType } from '#game/skills/SkillConst';
import { EmSoundConfig } from '#main/core/audio/EmSoundConfig';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';

interface Explosion {
  prefab: string;
  /** The collider's radius before range modifiers. */
  radius: number;
  /** The range at which the look has scale 1. */
  drawnRange: number;
  seconds: number;
  /** The look for each bullet type; 1 for any other. */
  looks?: Partial<Record<EmBulletType, AnimationKind>>;
  burst?: Burst;
  /** Plays a bang, and tells the skill when it goes off. */
  announced?: boolean;
  /** Reports a kill as a kill, not as a hit. */
  reportsKills?: boolean;
}

export const explosions: Readonly<Record<number, Explosion>> = {
  [Debuff.explosion]: {
    prefab: DebuffPrefab.ArcaneExplosion,
    radius: 45,
    drawnRange: 100,
    seconds: 0.6,
    looks: {
      [EmBulletType.FlameArcaneMissile]: 2,
      [EmBulletType.FireBall]: 3,
      [EmBulletType.FlameExplosion]: 3,
      [EmBulletType.LittleFlames]: 3,
      [EmBulletType.FireballVolley]: 3,
      [EmBulletType.UnreinforcedFireball]: 3,
    },
    announced: true,
  },
  [Debuff.fireExplosion]: {
    prefab: DebuffPrefab.FireExplosion,
    radius: 50,
    drawnRange: 100,
    seconds: 0.5,
    looks: { [EmBulletType.LightningChain]: 2 },
    announced: true,
  },
  [Debuff.electricBurst]: {
    prefab: DebuffPrefab.EmptyDebuff,
    radius: 50,
    drawnRange: 100,
    seconds: 0.2,
    burst: Burst.Shock,
    reportsKills: true,
  },
  [Debuff.thunder]: {
    prefab: DebuffPrefab.ThunderExplosion,
    radius: 70,
    drawnRange: 140,
    seconds: 0.6,
    announced: true,
    reportsKills: true,
  },
  [Debuff.arcaneExplosion]: {
    prefab: DebuffPrefab.ArcaneExplosion,
    radius: 45,
    drawnRange: 100,
    seconds: 0.6,
    reportsKills: true,
  },
};

/** Seconds from the flash to the damage. */
const COLLISION_DELAY = 0.07;

/** Hits each enemy that touches its circle once. */
export class ExplosionDebuff extends CDebuffCtrl {
  private _collisionDelay = COLLISION_DELAY;
  private _collisionSwitch = false;

  constructor(private readonly row: Explosion) {
    super();
  }

  override viewOnLoaded(view: CDebuffView): void {
    const { model, row } = this;
    const centre = model.getTargetWeaknessPointPosition();
    const radius = row.radius * model.rangeRate;
    view.setPosition(centre);
    view.setColliderRadius(radius);
    // The collider ignores the table's range, so a small range must not shrink the look below it.
    const scale = Math.max(model.range / row.drawnRange, 0.6 * model.rangeRate);
    view.showAnimation(row.looks?.[model.bulletType] ?? 1, scale);
    if (row.burst) Combat.debuffSystem.marks.burst(row.burst, centre, radius);
    if (row.announced) playEffect(EmSoundConfig.S15);
  }

  override viewOnStart(): void {
    this.startWorking(this.row.seconds);
  }

  protected override doStateIdle(): void {
    this.requestView(this.row.prefab);
  }

  protected override doStateWorking(dt: number): void {
    if (!this._collisionSwitch) {
      this._collisionDelay -= dt;
      if (this._collisionDelay <= 0) this.goOff();
    }
    this.age(dt);
  }

  protected override hit(enemy: CEnemyCtrl): void {
    const { skill, bulletType } = this.model;
    this.hurt(enemy);
    if (this.row.reportsKills && enemy.isDead()) skill.debuffKillTarget(this, bulletType, enemy);
    else this.reportHit(enemy);
  }

  private goOff(): void {
    const { skill, bulletType, position } = this.model;
    this._collisionSwitch = true;
    this.view?.startOnceDamage();
    if (this.row.announced) skill.debuffCompleted(this, bulletType, position);
  }
}
