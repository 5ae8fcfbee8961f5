import type { CombatMaskView } from '#game/battle_ui/pause/CombatMaskView';

/** Covers the battlefield while the battle is paused or ending. */
export class CombatMaskCtrl {
  private _view: CombatMaskView;

  setView(view: CombatMaskView): void {
    this._view = view;
    this.show(false);
  }

  show(visible: boolean): void {
    if (this._view.isValid) this._view.node.active = visible;
  }

  gameEnd(): void {
    this.show(false);
    this._view.destroy();
  }
}
