import type { CombatAreaCtrl } from '#game/battle/area/CombatAreaCtrl';
import { EnemyState } from '#game/battle/CombatConst';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import type { FootShadowView } from '#game/battle/enemies/shadow/FootShadowView';
import { rankColorOf } from '#game/battle/enemies/views/enemyColors';

/** The width of the enemy that the shadow's prefab fits. */
const DRAWN_FOR_WIDTH = 70;

/** Keeps a shadow under an enemy until the enemy is gone. */
export class FootShadowCtrl {
  private _view: FootShadowView | undefined;
  private _target: CEnemyCtrl | undefined;
  private _areaCtrl: CombatAreaCtrl | undefined;
  /** The enemy's `drawnScale` that the shadow fits; 0 before it is fitted. */
  private fittedTo = 0;

  setView(view: FootShadowView): void {
    this._view = view;
  }

  setTarget(enemy: CEnemyCtrl): void {
    this._target = enemy;
  }

  setAreaCtrl(area: CombatAreaCtrl): void {
    this._areaCtrl = area;
  }

  /** The shadow can arrive before its enemy does, and it waits while the enemy awaits its resurrection. */
  doUpdate(): void {
    const { _target: target, _view: view } = this;
    if (!view) return;
    const isWaiting = target?.state === EnemyState.WaitingResurrection;
    if (!target || (target.isDead() && !target.view)) {
      this._areaCtrl?.removeFootShadow(this);
      this.doDestroy();
      return;
    }
    view.node.opacity = target.view && !isWaiting ? 255 : 0;
    if (!target.view) return;
    const { drawnScale } = target.view;
    if (drawnScale !== this.fittedTo)
      view.fit((drawnScale * target.uiTransformSize.width) / DRAWN_FOR_WIDTH, rankColorOf(target.model));
    this.fittedTo = drawnScale;
    const { x, y } = target.getPosition();
    view.node.setPosition(x, y);
  }

  doDestroy(): void {
    this._view?.doDestroy();
    this._view = undefined;
    this._areaCtrl = undefined;
    this._target = undefined;
  }
}
