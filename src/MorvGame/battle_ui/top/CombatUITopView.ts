/*
 * Connects the campaign's top bar to its controller and hides the buttons that the player's
 * progress hasn't unlocked.
 */
import { CombatUITopCtrl } from '#game/battle_ui/top/CombatUITopCtrl';
import { WaveTopView } from '#game/battle_ui/top/WaveTopView';
import { BtnUtil } from '#main/core/view/BtnUtil';

/** The campaign levels that unlock the buttons. */
const SPEED_LEVEL = 1;
const STATISTICS_LEVEL = 3;

export class CombatUITopView extends WaveTopView {
  readonly ctrl = new CombatUITopCtrl();

  override onLoad(): void {
    // Binds `_levelNum` and the controller's view, both needed below.
    super.onLoad();
    this.unlockAt(SPEED_LEVEL, this.speedButton);
    this.unlockAt(STATISTICS_LEVEL, 'BtnLayout/BtnDamage');
    BtnUtil.btnClick(this._levelNum.node, () => this.ctrl.forceCardPick(), null, null, false);
  }
}
