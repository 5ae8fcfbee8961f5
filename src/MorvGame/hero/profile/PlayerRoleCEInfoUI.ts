import type { Point } from '#engine/Matrix';
import { TimeLimitActivityMgr } from '#game/events/races/TimeLimitActivityMgr';
import type { PlayerRoleCEInfoCtrl } from '#game/hero/profile/PlayerRoleCEInfoCtrl';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex } from '#main/lang/textByKey';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { BaseView } from '#main/ui/BaseView';
import { closePopup } from '#main/ui/openPopup';
import { UIID } from '#main/ui/UIID';

/** The server type of a ranking that compares with the power at its start. */
const LOCAL_RANKING = 1;

/** A small box with the current combat power and the highest one that the rankings know. */
export class PlayerRoleCEInfoUI extends BaseView {
  ctrl: PlayerRoleCEInfoCtrl;
  position: Point;
  rankKey = '';

  override onLoad(): void {
    this.getNode('bg')!.setPosition(this.position.x, this.position.y);
    this.setLabelStr(
      this.getNode('bg/current'),
      textByIndex(Caption.currentPower) + (LogicFormula.lastCE ?? 0),
    );
    this.showPeak();
    BtnUtil.btnClick(this.getNode('MaskBg')!, () => this.ctrl.close());
    TweenUtil.commonLayerPop(this.node);
  }

  override close(): void {
    closePopup(UIID.PlayerRoleCEInfo, this.node);
  }

  private showPeak(): void {
    const ranks = TimeLimitActivityMgr.Instance;
    // Only a rank query reports the peak, and there may have been none yet.
    const text =
      ranks.getRankServerType(this.rankKey) === LOCAL_RANKING
        ? textByIndex(Caption.highestPowerAtStart) + ranks.maxHistoryAtk
        : textByIndex(Caption.highestPower) + Math.max(ranks.maxHistoryAtk, LogicFormula.lastCE ?? 0);
    this.setLabelStr(this.getNode('bg/peak'), text);
  }
}
