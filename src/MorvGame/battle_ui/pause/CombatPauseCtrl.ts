/*
 * Carries out the choices made on the pause screen. The model has to be set before the view loads,
 * because `viewOnLoaded` reads it just once to list the rewards and only logs a message without
 * it. Continue and retreat close the screen first and then tell the battle by message.
 */
import type { CombatModel } from '#game/battle/CombatModel';
import type { CombatPauseView } from '#game/battle_ui/pause/CombatPauseView';
import { NO_MODEL, showEarnedRewards } from '#game/battle_ui/pause/earnedRewards';
import { openStatistics } from '#game/battle_ui/statistics/SkillDamageStatisticsView';
import { Core } from '#main/core/Core';
import { UIID } from '#main/ui/UIID';

/** The pause screen: the rewards so far, continue and retreat. */
export class CombatPauseCtrl {
  private _model: CombatModel | undefined;

  constructor(private readonly _view: CombatPauseView) {}

  setCombatModel(model: CombatModel | undefined): void {
    this._model = model;
  }

  viewOnLoaded(): void {
    if (this._model) showEarnedRewards(this._view.node, this._model);
    else console.log(NO_MODEL);
  }

  retreat(): void {
    this.removeSelf();
    Core.message.dispatchEvent('Retreat');
  }

  continue(): void {
    this.removeSelf();
    Core.message.dispatchEvent('GameResume');
  }

  /**
   * Leaves the pause screen open, unlike the other two buttons.
   */
  injuryStatistics(): void {
    openStatistics();
  }

  removeSelf(): void {
    Core.gui.remove(UIID.CombatPauseDialog);
  }
}
