import { FRACTIONAL_ZERO } from '#engine/fractionalZero';
import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { CDebuffCtrl, DebuffLayer } from '#game/rules/debuffs/CDebuffCtrl';
import type { CDebuffModel } from '#game/rules/debuffs/CDebuffModel';
import type { CDebuffView } from '#game/rules/debuffs/CDebuffView';
import { Debuff } from '#game/rules/debuffs/Debuff';
import { scaleToFit } from '#game/rules/debuffs/DebuffMarks';
import { DebuffPrefab, Mark } from '#game/rules/debuffs/debuffPrefabs';
import { EmDebuffState } from '#game/rules/debuffs/EmDebuffState';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import { hitByNovaCentre } from '#game/rules/debuffs/kinds/novaCentre';
import { rolls } from '#game/skills/chance';
import { EmBulletType, EmSkillCard } from '#game/skills/SkillConst';

interface Lasting {
  /** Clings to the target, and the debuff ends with it. A debuff without a prefab shows its mark at most. */
  prefab?: string;
  layer?: DebuffLayer;
  /** Where the prefab stands; the target's weakness point by default. */
  anchor?(model: CDebuffModel): Readonly<Point>;
  mark?: Mark;
  /** Responds to `updateState`. */
  renewable?: boolean;
  /** By default it takes hold unless its target is dead. */
  takesHold?(model: CDebuffModel): boolean;
  /** The model's time by default. */
  seconds?(model: CDebuffModel): number;
  /** Runs once, when the debuff starts working. */
  apply?(debuff: CDebuffCtrl, target: CEnemyCtrl): void;
  /** Runs on every update. */
  work?(model: CDebuffModel, dt: number): void;
  damage?: {
    /** Seconds between two ticks. */
    period(model: CDebuffModel): number;
    /** Hits per tick; 1 by default. */
    hits?(target: CEnemyCtrl): number;
    /** Bullet types that hit flying enemies even if their skill can't. */
    antiAir?: readonly EmBulletType[];
    /** By default the debuff's damage, reported to the skill. */
    deal?(debuff: CDebuffCtrl, enemy: CEnemyCtrl): void;
  };
}

const DEFAULT_STUN_SECONDS = 2;
/** The longest rest between two updates, in seconds. */
const LONGEST_REST = 0.2;
/** The fraction of maximum HP that decay takes each second. */
const DECAY = 0.01;

const isAlive = ({ target }: CDebuffModel) => !target?.isDead();
const tablePeriod = (model: CDebuffModel) => model.injuryFrequency;
const skillPeriod = ({ skill, bulletType }: CDebuffModel) => skill.model.getDamageInterval(bulletType);

export const lastings: Readonly<Record<number, Lasting>> = {
  [Debuff.burning]: {
    prefab: DebuffPrefab.Burning,
    layer: DebuffLayer.Field,
    renewable: true,
    apply: ({ duration }, target) => target.doBurning(duration, EmStateType.Burning, 1),
    damage: {
      period: tablePeriod,
      antiAir: [EmBulletType.SuperTankWallSkinSkill, EmBulletType.SuperTankWallSkinSkill2],
      deal: burn,
    },
  },
  [Debuff.frostbite]: {
    prefab: DebuffPrefab.Frostbite,
    takesHold: (model) => !!model.target && isAlive(model),
    apply: stackFrostbite,
    damage: {
      period: tablePeriod,
      hits: (target) => target.getDebuffCountByStateType(EmStateType.Frostbite),
    },
  },
  [Debuff.paralysis]: {
    prefab: DebuffPrefab.Paralysis,
    apply: ({ duration, model }, target) => target.doParalysis(duration, model.skill.id, model.skill.other),
  },
  [Debuff.stun]: {
    prefab: DebuffPrefab.Vertigo,
    anchor: (model) => model.getTargetHeadEffectParentPosition(),
    takesHold: (model) => (model.probability <= 0 || rolls(model.probability)) && isAlive(model),
    seconds: ({ time }) => (time > 0 ? time : DEFAULT_STUN_SECONDS),
    apply: ({ duration }, target) => target.doVertigo(duration),
  },
  [Debuff.decay]: {
    mark: Mark.Decaying,
    damage: {
      period: () => 1,
      deal(debuff, enemy) {
        debuff.hurtBy(enemy, enemy.model.maxHP * DECAY);
        debuff.reportHit(enemy);
      },
    },
  },
  [Debuff.steadyPull]: {
    takesHold: () => true,
    apply({ duration, model }, target) {
      const cap = model.debuffParam.damagePercentage;
      if (!cap) return;
      target.doBurning(duration, EmStateType.BurnMark, model.percentage, cap);
      Combat.debuffSystem.marks.show(Mark.Scorched, target, duration);
    },
    work({ position, traction, tractionForce }, dt) {
      if (traction > 0) Combat.debuffSystem.pulls.add(position, traction, tractionForce, dt);
    },
  },
  [Debuff.chill]: {
    mark: Mark.Chilled,
    seconds: frostSeconds,
    damage: { period: skillPeriod, deal: (debuff, enemy) => debuff.hurt(enemy) },
  },
};

/**
 * Acts on its target over time. Of equal debuffs on one enemy only one is drawn, and the others need no view. They
 * rest between their ticks, because a crowd on fire carries thousands.
 */
export class LastingDebuff extends CDebuffCtrl {
  /** The debuff that draws this one's look on the target. */
  private drawer: CDebuffCtrl | undefined = undefined;
  /** In how many updates it acts again. */
  private naps = 0;
  private restedAt = FRACTIONAL_ZERO;

  constructor(private readonly row: Lasting) {
    super();
  }

  override doUpdate(dt: number): void {
    if (this.state === EmDebuffState.Waiting || --this.naps > 0) return;
    this.wake();
    super.doUpdate(dt);
    if (!dt || this.state !== EmDebuffState.Working || !this.drawer || this.drawer === this) return;
    const untilTick = this.row.damage ? this.model.currentDamageCountDown : LONGEST_REST;
    this.naps = Math.floor(Math.min(this.duration, untilTick, LONGEST_REST) / dt);
    this.restedAt = Combat.debuffSystem.time + dt;
  }

  override setToDead(): void {
    this.naps = 0;
    super.setToDead();
  }

  override enterField(): void {
    if (this.state !== EmDebuffState.Waiting) return;
    const { target } = this.model;
    if (this.row.prefab && target && !this.isDrawnByAnother(target)) this.draw();
    else this.start();
  }

  override viewOnLoaded(view: CDebuffView): void {
    const { target } = this.model;
    if (target) view.setScale(scaleToFit(target));
    view.setPosition(this.anchor);
    view.showAnimation(1, 1);
  }

  override viewOnStart(): void {
    if (this.state === EmDebuffState.Waiting) this.start();
  }

  protected override doStateIdle(): void {
    const { prefab = '', layer = DebuffLayer.Skills, takesHold = isAlive } = this.row;
    if (takesHold(this.model)) {
      this.waitWith(prefab, layer);
      Combat.areaCtrl.addDebuff(this);
    } else this.setToDead();
  }

  protected override doStateWorking(dt: number): void {
    const { target, interval } = this.model;
    const { prefab, damage } = this.row;
    this.age(dt);
    this.row.work?.(this.model, dt);
    if (prefab) {
      if (!target || target.isDead()) this.setToDead();
      if (this.state === EmDebuffState.Dead) return;
      if (this.drawer === this) this.view?.setPosition(this.anchor);
      else if (target && !this.isDrawnByAnother(target)) this.draw();
    }
    if (!damage || !target || !this.tick(dt, interval)) return;
    for (let hits = damage.hits?.(target) ?? 1; hits > 0 && !target.isDead(); hits--)
      this.hitTheTarget(target.uniqueId);
  }

  protected override canHit(enemy: CEnemyCtrl): boolean {
    if (super.canHit(enemy)) return true;
    return enemy.model.isFly() && !!this.row.damage?.antiAir?.includes(this.model.bulletType);
  }

  protected override hit(enemy: CEnemyCtrl): void {
    const deal = this.row.damage?.deal;
    if (deal) deal(this, enemy);
    else super.hit(enemy);
  }

  /** Makes up for the skipped updates. */
  private wake(): void {
    if (!this.restedAt) return;
    const { model } = this;
    const skipped = Combat.debuffSystem.time - this.restedAt;
    this.naps = this.restedAt = 0;
    this.duration -= skipped;
    model.setCurrentDamageCountDown(model.currentDamageCountDown - skipped);
  }

  private start(): void {
    const { model, row } = this;
    this.startWorking(row.seconds?.(model) ?? model.time);
    if (row.damage) model.setInterval(row.damage.period(model));
    if (!model.target) return;
    row.apply?.(this, model.target);
    if (row.mark) Combat.debuffSystem.marks.show(row.mark, model.target, this.duration);
  }

  /** When the drawing debuff ends, the next one that asks takes over. */
  private isDrawnByAnother(target: CEnemyCtrl): boolean {
    if (!this.drawer || this.drawer.state >= EmDebuffState.Dead)
      this.drawer = Combat.debuffSystem.marks.drawerOf(this, target);
    return this.drawer !== this;
  }

  private draw(): void {
    this.takeView(() => super.enterField());
  }

  private get anchor(): Readonly<Point> {
    return this.row.anchor?.(this.model) ?? this.model.getTargetWeaknessPointPosition();
  }

  // Nothing calls the members below

  override updateState(seconds: number, add = false): void {
    this.wake();
    if (this.row.renewable) this.duration = add ? this.duration + seconds : seconds;
  }
}

function burn(debuff: CDebuffCtrl, enemy: CEnemyCtrl): void {
  debuff.hurt(enemy);
  const mark = enemy.getDebuff(EmStateType.BurnMark);
  if (mark) {
    const extra = Math.ceil((enemy.model.maxHP * mark.value) / 100);
    debuff.hurtBy(enemy, mark.value2 ? Math.min(extra, mark.value2) : extra);
  }
  debuff.reportHit(enemy);
}

/** The newest frostbite deals the damage of all stacks. Those that still wait for a view will add theirs. */
function stackFrostbite(debuff: CDebuffCtrl, target: CEnemyCtrl): void {
  target.doFrostbite(debuff.duration, debuff.model.count);
  for (const other of Combat.debuffSystem.getDebuffsByTarget(target, Debuff.frostbite))
    if (other !== debuff && other.state === EmDebuffState.Working) other.setToDead();
}

function frostSeconds(model: CDebuffModel): number {
  const { skill, bulletType, debuffType } = model;
  const period = skillPeriod(model);
  let seconds = skill.model.calcDebuffTime(
    bulletType,
    debuffType,
    skill.model.getDamageCount(bulletType) * period,
  );
  if (hitByNovaCentre(model, EmSkillCard.Card300)) seconds *= 2;
  if (hitByNovaCentre(model, EmSkillCard.Card138)) seconds += 2 * period;
  return seconds;
}
