/*
 * Hands itself to its controller on load, which hides the mask at once.
 */
import { Component } from '#engine/Component';
import { CombatMaskCtrl } from '#game/battle_ui/pause/CombatMaskCtrl';

export class CombatMaskView extends Component {
  readonly ctrl = new CombatMaskCtrl();

  override onLoad(): void {
    this.ctrl.setView(this);
  }
}
