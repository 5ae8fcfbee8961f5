/*
 * Fills the reward overview when its view has loaded and cleans up when it closes. The model must
 * be set before that, or the screen stays without rewards and monsters and a message is logged.
 * Closing destroys the monster icons, removes the dialog and then lets the battle resume.
 */
import type { CombatModel } from '#game/battle/CombatModel';
import type { SpineIconCtrl } from '#game/battle/enemies/icon/SpineIconCtrl';
import { showMonsterIcon } from '#game/battle_ui/enemies/showMonsterIcon';
import type { CombatRewardView } from '#game/battle_ui/pause/CombatRewardView';
import { NO_MODEL, showEarnedRewards } from '#game/battle_ui/pause/earnedRewards';
import { Core } from '#main/core/Core';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { UIID } from '#main/ui/UIID';

/** The overview behind the top bar's chest: the rewards so far and the level's monsters. */
export class CombatRewardCtrl {
  private _model: CombatModel | undefined;
  /**
   * Kept because the icons have controllers of their own, which `removeSelf` must destroy.
   */
  private _monsters: SpineIconCtrl[] = [];

  constructor(private readonly _view: CombatRewardView) {}

  setCombatModel(model: CombatModel | undefined): void {
    this._model = model;
  }

  viewOnLoaded(): void {
    if (!this._model) {
      console.log(NO_MODEL);
      return;
    }
    showEarnedRewards(this._view.node, this._model);
    for (const monsterId of this._model.getMonsters()) {
      const row = ExcelMMonster.Inst.getDataById(String(monsterId));
      // A monster without a row in the table is left out.
      if (row) this._monsters.push(showMonsterIcon(this._view.getMonsterContent(), row.id, row.image));
    }
  }

  continue(): void {
    this.removeSelf();
    Core.message.dispatchEvent('GameResume');
  }

  removeSelf(): void {
    for (const icon of this._monsters) icon.doDestroy();
    // Emptying the list keeps a second call from destroying the same icons again.
    this._monsters = [];
    Core.gui.remove(UIID.CombatRewardDialog);
  }
}
