/*
 * Runs the battle end screen: it shows the result and rewards, doubles the rewards for an ad, and
 * leaves the battle. The opener sets the model and the result, and the view adds the award list,
 * all before viewOnLoaded reads them. Both ways out, confirm and leaveFor, go through btnOK, which
 * removes the dialog and dispatches LeavingTheBattle.
 */
import type { CombatModel } from '#game/battle/CombatModel';
import { adPayment } from '#game/battle/Payment';
import type { AwardListCtrl } from '#game/battle_ui/end/AwardListCtrl';
import { afterDefeat, afterVictory } from '#game/battle_ui/end/afterBattle';
import type { CombatEndView } from '#game/battle_ui/end/CombatEndView';
import { ENTRY } from '#game/battle_ui/end/resultForms';
import { openStatistics } from '#game/battle_ui/statistics/SkillDamageStatisticsView';
import { watchAd } from '#game/shop/ads';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { Core } from '#main/core/Core';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { textByKey } from '#main/lang/textByKey';
import { ADID } from '#main/player/progress/ADID';
import type { RewardFields } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { RoleInfoKind } from '#main/sdk/ISDK';
import { reportRole } from '#main/sdk/reportRole';
import { ExcelAD } from '#main/tables/shop/ExcelAD';
import { LayerType } from '#main/ui/layers/LayerType';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import type { EUIName } from '#main/ui/UIConst';
import { UIID } from '#main/ui/UIID';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

const ENTRY_SECONDS = 0.2;

/** The screen that ends every battle but an abyss run. */
export class CombatEndCtrl {
  private _model: CombatModel | undefined;
  private _awardList: AwardListCtrl;
  private _success = false;
  /** A video is playing or its reward is being claimed. */
  private _waiting = false;
  /**
   * Set once a claim is granted and not reset, so one end screen doubles its rewards at most once.
   */
  private _hasDouble = false;
  private readonly doubling = adPayment(String(ADID.DoubleBonus));

  constructor(private readonly _view: CombatEndView) {}

  get model(): CombatModel | undefined {
    return this._model;
  }

  setCombatModel(model: CombatModel | undefined): void {
    this._model = model;
  }

  setCombatResult(success: boolean): void {
    this._success = success;
  }

  setAwardListCtrl(ctrl: AwardListCtrl): void {
    this._awardList = ctrl;
  }

  viewOnLoaded(): void {
    const { _view: view, _success: success } = this;
    // Without a model the wall health counts as 0 percent.
    view.showResult(success, this._model?.getRemainHPercentage() ?? 0);
    this._awardList.showAwardList(this._model);
    view.setAdCount(adCount(), adLimit());
    // Handed to the entry effect as its callback, so the victory title waits until the panel has
    // arrived.
    const arrived = () => view.showEffect(success);
    ViewUtil.entryEffect(view.rootNode, ENTRY.fromBelow, ENTRY.distance, ENTRY_SECONDS, arrived);
    playEffect(success ? 'S21' : 'S20');
    reportFirstBattle();
  }

  showStatistics(): void {
    openStatistics();
  }

  /**
   * A tap during a running video or claim is dropped silently; the two refusals below show a
   * toast. onDoubled runs only after a granted claim, and only while the screen still exists.
   */
  doubleAward(onDoubled: () => void): void {
    if (this._waiting) return;
    if (adCount() >= adLimit()) {
      Core.gui.toast(textByKey('number_of_times_used_up'));
    } else if (this._hasDouble) {
      Core.gui.toast(textByKey('double_bonus_already_used'));
    } else {
      // Each outcome has to clear this again, or the button would stay dead: a failed video, a
      // failed claim and a granted claim all call stopWaiting.
      this._waiting = true;
      watchAd({
        earned: (watched) => this.claimDouble(watched, onDoubled),
        failed: () => this.stopWaiting(),
      });
    }
  }

  /** Leaves the battle and starts what follows its result. */
  confirm(): void {
    // Once the screen is gone, a further tap must not leave the battle again or start the
    // follow-up twice.
    if (!this._view.isValid) return;
    this.btnOK();
    // A team raid opens its own panel whether won or lost, and skips afterVictory and afterDefeat.
    if (this._model?.isTeamraid) {
      openPanel(UIe.Prefab.teamraidmain, null, LayerType.PopUp2);
    } else if (this._success) afterVictory();
    else afterDefeat();
  }

  /** Leaves the battle for a page of the city. */
  leaveFor(page: EUIName, tab = UIMgrCmpt.Instance.LeaveBattlePanelIndex): void {
    // Page and tab are stored before btnOK dispatches the event, so its listeners can already read
    // them. Without a tab argument the stored index stays as it was. Unlike confirm, this starts
    // no follow-up.
    UIMgrCmpt.Instance.LeaveBattlePanel = page;
    UIMgrCmpt.Instance.LeaveBattlePanelIndex = tab;
    this.btnOK();
  }

  btnOK(): void {
    this.removeSelf();
    Core.message.dispatchEvent('LeavingTheBattle');
  }

  removeSelf(): void {
    Core.gui.remove(UIID.CombatEndDialog);
  }

  private claimDouble(watched: boolean, onDoubled: () => void): void {
    const granted = (reply?: RewardFields) => {
      this.stopWaiting();
      this._hasDouble = true;
      if (watched) Core.gui.toast(textByKey('combat_card_ad_watch_success'));
      // The reply can arrive after the player has closed the screen. The flags and the toast above
      // do not need its nodes, but everything below does.
      if (!this._view.isValid) return;
      this._view.setAdCount(adCount(), adLimit());
      this._awardList.updateAwardByDouble(reply);
      onDoubled();
    };
    this.doubling.send(granted, () => this.stopWaiting());
  }

  private stopWaiting(): void {
    this._waiting = false;
  }
}

function adCount(): number {
  return SPlayer.Inst.hGlobal.adList.getAdCount(ADID.DoubleBonus);
}

function adLimit(): number {
  // An ad without a table row gets a limit of 0, so doubleAward treats it as used up from the
  // start.
  return ExcelAD.Inst.getAdDataByKey(String(ADID.DoubleBonus))?.limit ?? 0;
}

function reportFirstBattle(): void {
  const player = SPlayer.Inst;
  if (!player.firstLogin || player.isReport) return;
  // Set before reporting, so a later end screen returns at the check above.
  player.isReport = true;
  reportRole(RoleInfoKind.FirstBattle);
}
