/*
 * Swaps the battle for the city in two steps, so that the main UI is shown before the battle's
 * node goes. setCombatCtrl must be called before the second step, which uses the controller.
 */
import { LoadingCtrl } from '#boot/LoadingCtrl';
import type { CombatCtrl } from '#game/battle/CombatCtrl';
import { GameState } from '#game/states/GameState';
import { StateGameRun } from '#game/states/StateGameRun';
import { Core } from '#main/core/Core';
import { Morv } from '#main/player/Morv';
import { UIID } from '#main/ui/UIID';

/** Replaces a finished battle with the main screen. */
export class StateBattlefieldToMain extends GameState {
  /** Runs once the city is back. */
  onReturned: () => void = () => {};
  private combatCtrl: CombatCtrl;

  setCombatCtrl(ctrl: CombatCtrl): void {
    this.combatCtrl = ctrl;
  }

  override stateBegin(): void {
    this.step = () => {
      Morv.mainUICtrl.showWithLeavingBattle();
      this.step = this.removeBattle;
    };
  }

  private removeBattle(): void {
    this.combatCtrl.removeFromParent();
    Core.gui.remove(UIID.CombatNode);
    Morv.mainUICtrl.doReadyToMain();
    LoadingCtrl.Inst.hide();
    this.machine.setState(new StateGameRun(this.machine));
    // Comes last, when the battle is gone and the machine has its new state, so a screen opened
    // here isn't affected by the cleanup above.
    this.onReturned();
  }
}
