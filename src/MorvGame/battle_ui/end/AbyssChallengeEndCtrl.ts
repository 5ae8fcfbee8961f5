/*
 * Fills the abyss result screen and closes it again. The model and the award list controller have
 * to be set before viewOnLoaded, which sends the record and depths to the view, lists the rewards
 * and plays the entry with its sound. Confirming removes the dialog first and then announces that
 * the battle is being left.
 */
import type { CombatModel } from '#game/battle/CombatModel';
import type { AbyssChallengeEndView } from '#game/battle_ui/end/AbyssChallengeEndView';
import type { AwardListCtrl } from '#game/battle_ui/end/AwardListCtrl';
import { ENTRY } from '#game/battle_ui/end/resultForms';
import { openStatistics } from '#game/battle_ui/statistics/SkillDamageStatisticsView';
import type { ACCombatModel } from '#game/modes/abyss/ACCombatModel';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { Core } from '#main/core/Core';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { SPlayer } from '#main/player/SPlayer';
import { UIID } from '#main/ui/UIID';

export type AbyssResult = CombatModel & Pick<ACCombatModel, 'newRecord' | 'currLayer' | 'showLayer'>;

const ENTRY_SECONDS = 0.5;

/** The screen that ends an abyss run. */
export class AbyssChallengeEndCtrl {
  private _model: AbyssResult | undefined;
  /**
   * Has no initial value, and viewOnLoaded uses it unchecked.
   */
  private _awardList: AwardListCtrl;

  constructor(private readonly _view: AbyssChallengeEndView) {}

  setCombatModel(model: AbyssResult): void {
    this._model = model;
  }

  setAwardListCtrl(ctrl: AwardListCtrl): void {
    this._awardList = ctrl;
  }

  viewOnLoaded(): void {
    // Without a model the screen still opens, showing no new record, 0 floors cleared and floor 1
    // reached; the reward list then stays unfilled.
    const { newRecord = false, currLayer = 0, showLayer = 1 } = this._model ?? {};
    this._view.showNewRecord(newRecord);
    this._view.showDepths(currLayer, showLayer, SPlayer.Inst.hGlobal.abysmHistoryMax);
    this._awardList.showAwardList(this._model);
    ViewUtil.entryEffect(this._view.node, ENTRY.fromBelow, ENTRY.distance, ENTRY_SECONDS);
    playEffect('S20');
  }

  showStatistics(): void {
    openStatistics();
  }

  btnOK(): void {
    this.removeSelf();
    Core.message.dispatchEvent('LeavingTheBattle');
  }

  removeSelf(): void {
    Core.gui.remove(UIID.AbyssChallengeEndDialog);
  }
}
