import { FRACTIONAL_ZERO } from '#engine/fractionalZero';
import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import { returnNode, takeNode } from '#game/battle/effects/pooledNodes';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import type { CDebuffModel } from '#game/rules/debuffs/CDebuffModel';
import { CDebuffView } from '#game/rules/debuffs/CDebuffView';
import type { Debuff } from '#game/rules/debuffs/Debuff';
import { EmDebuffState } from '#game/rules/debuffs/EmDebuffState';
import { BundleID } from '#main/core/assets/BundleID';

/** Where the battlefield attaches a debuff's view. */
export enum DebuffLayer {
  /** Over the enemies. */
  Skills = 1,
  /** On the ground. */
  Field = 2,
}

/** Seconds between the end of a period and its tick. */
const TICK_PAUSE = 1 / 60;
const ROUNDING = 1e-9;

/** The life cycle and the hit that all debuffs share. One with a view starts working when the view starts. */
export abstract class CDebuffCtrl {
  model: CDebuffModel;
  view: CDebuffView | undefined = undefined;
  /** Seconds left. */
  duration = FRACTIONAL_ZERO;
  state = EmDebuffState.Idle;
  showLayer = DebuffLayer.Skills;
  prefabKey = '';
  isWallSkill = false;

  get debuffType(): Debuff {
    return this.model.debuffType;
  }

  setModel(model: CDebuffModel): void {
    this.model = model;
  }

  getPosition(): Readonly<Point> {
    return this.model.position;
  }

  removeWithGameEnd(): void {
    this.model.doDestroy();
    this.destroyView();
    this.state = EmDebuffState.Release;
  }

  viewOnLoaded(_view: CDebuffView): void {}

  viewOnStart(_view: CDebuffView): void {}

  /** The battlefield calls this when it has room for the debuff. */
  enterField(): void {
    this.view?.setParent(Combat.areaCtrl.debuffLayer(this.showLayer));
  }

  doUpdate(dt: number): void {
    switch (this.state) {
      case EmDebuffState.Idle:
        this.doStateIdle();
        break;
      case EmDebuffState.Working:
        this.doStateWorking(dt);
        break;
      case EmDebuffState.Dead:
        this.destroyView();
        this.state = EmDebuffState.WaitingDestroy;
        break;
      case EmDebuffState.WaitingDestroy:
        this.state = EmDebuffState.Release;
        break;
    }
  }

  /** Hits an enemy, unless it is gone or the skill can't attack it. */
  hitTheTarget(enemyUniqueId: number): void {
    const enemy = Combat.enemySystem.getEnemyByUniqueId(enemyUniqueId);
    if (enemy && this.canHit(enemy)) this.hit(enemy);
  }

  setToDead(): void {
    this.state = EmDebuffState.Dead;
  }

  /** Deals the debuff's damage without telling its skill. */
  hurt(enemy: CEnemyCtrl): void {
    const { skill, bulletType } = this.model;
    const { damage, crit } = Combat.combatSystem.calcDebuffDamage(this, bulletType, enemy);
    skill.model.hurt(enemy, damage, crit);
  }

  /** Deals a fixed amount that is never critical. */
  hurtBy(enemy: CEnemyCtrl, damage: number): void {
    this.model.skill.model.hurt(enemy, damage);
  }

  reportHit(enemy: CEnemyCtrl): void {
    this.model.skill.debuffHitTarget(this, this.model.bulletType, enemy);
  }

  protected abstract doStateIdle(): void;

  protected abstract doStateWorking(dt: number): void;

  protected canHit(enemy: CEnemyCtrl): boolean {
    return this.model.skill.canAttackTheEnemy(enemy);
  }

  protected hit(enemy: CEnemyCtrl): void {
    this.hurt(enemy);
    this.reportHit(enemy);
  }

  protected startWorking(duration: number): void {
    this.duration = duration;
    this.state = EmDebuffState.Working;
  }

  /** Counts the duration down and ends the debuff once it is negative. */
  protected age(dt: number): void {
    this.duration -= dt;
    if (this.duration < 0) this.setToDead();
  }

  /** Returns whether a tick is due, the first one at once. A late tick brings the next one forward. */
  protected tick(dt: number, period: number): boolean {
    const { model } = this;
    const left = model.currentDamageCountDown;
    const isDue = left <= ROUNDING;
    model.setCurrentDamageCountDown((isDue ? left + period + TICK_PAUSE : left) - dt);
    return isDue;
  }

  protected requestView(prefabKey: string, layer = DebuffLayer.Skills): void {
    this.waitWith(prefabKey, layer);
    this.takeView(() => Combat.areaCtrl.addDebuff(this));
  }

  protected waitWith(prefabKey: string, layer: DebuffLayer): void {
    this.state = EmDebuffState.Waiting;
    this.prefabKey = prefabKey;
    this.showLayer = layer;
  }

  /** Gets a view from the pool, at once or some frames later, unless the debuff ends first. */
  protected takeView(use: () => void): void {
    takeNode(BundleID.MorvGame, this.prefabKey, (node) => {
      if (this.state >= EmDebuffState.Dead) {
        returnNode(BundleID.MorvGame, this.prefabKey, node);
      } else {
        this.view = node.getComponent(CDebuffView) ?? node.addComponent(CDebuffView);
        this.view.setCtrl(this);
        use();
      }
    });
  }

  private destroyView(): void {
    this.view?.doDestroy();
    this.view = undefined;
  }

  // Nothing calls the members below

  getTarget(): CEnemyCtrl | undefined {
    return this.model.target;
  }

  /** Sets the time left or, with `add`, extends it. Only a burn responds. */
  updateState(_seconds: number, _add = false): void {}
}
