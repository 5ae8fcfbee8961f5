import type { CombatModel } from '#game/battle/CombatModel';
import type { AbyssChallengeEndView } from '#game/battle_ui/end/AbyssChallengeEndView';
import type { AwardListCtrl } from '#game/battle_ui/end/AwardListCtrl';
import { ENTRY } from '#game/battle_ui/end/resultForms';
import { openStatistics } from '#game/battle_ui/statistics/SkillDamageStatisticsView';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { Core } from '#main/core/Core';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { UIID } from '#main/ui/UIID';

/** `newRecord` is true if the run went deeper than any before. */
export type AbyssResult = CombatModel & { readonly newRecord: boolean };

const ENTRY_SECONDS = 0.5;

/** The screen that ends an abyss run. */
export class AbyssChallengeEndCtrl {
  private _model: AbyssResult | undefined;
  private _awardList: AwardListCtrl;

  constructor(private readonly _view: AbyssChallengeEndView) {}

  setCombatModel(model: AbyssResult): void {
    this._model = model;
  }

  setAwardListCtrl(ctrl: AwardListCtrl): void {
    this._awardList = ctrl;
  }

  viewOnLoaded(): void {
    this._view.showNewRecord(!!this._model?.newRecord);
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
