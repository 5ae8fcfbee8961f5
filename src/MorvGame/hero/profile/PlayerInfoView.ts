/*
 * Shows the player's name, pictures, level, experience and power in the top bar and keeps them
 * current. onLoad has the power calculated and binds the taps. onEnable subscribes to the player's
 * values and to messages, then draws everything once so as not to wait for the next change. The
 * power label and the red dot both read LogicFormula.lastCE.
 */
import { gameEvents } from '#engine/EventBus';
import { showPicture } from '#game/hero/fashion/fashionViews';
import { openPlayerInfo, openPowerBox } from '#game/hero/profile/openPlayerInfo';
import { experience, fillBar, framePath, headPath } from '#game/hero/profile/profileViews';
import { canTakeTitle } from '#game/hero/profile/titleRules';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { textByKey } from '#main/lang/textByKey';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { SPlayer } from '#main/player/SPlayer';
import { MBaseView } from '#main/ui/MBaseView';

const POWER_BOX = { x: 0, y: 650 };

/** The player's corner of the top bar. Only its child "content" is hidden, so that it keeps listening. */
export class PlayerInfoView extends MBaseView {
  override onLoad(): void {
    LogicFormula.calculateTotalCE();
    BtnUtil.btnTween(this.getNode('content/Head')!, openPlayerInfo);
    BtnUtil.btnTween(this.getNode('content/Power')!, () => openPowerBox(POWER_BOX));
  }

  override onEnable(): void {
    const { name, avatarId, frameId, level, curExp } = SPlayer.Inst;
    // Name, avatar and frame share one redraw, so a change to one of them draws all three again.
    for (const value of [name, avatarId, frameId]) this.listen(value, 'change', this.showIdentity);
    for (const value of [level, curExp]) this.listen(value, 'change', this.showLevel);
    // Despite the message's name, its argument says whether to show the content: true shows it and
    // false hides it.
    this.listen(Core.message, 'HideTopPlayerNode', (_event, isShown) =>
      this.setNodeActive(this.getNode('content'), isShown),
    );
    this.listen(Core.message, 'update_CE', this.showPower);
    this.listen(Core.message, 'update_CERed', this.updateRed);
    // This only asks for a new calculation; the label is redrawn when 'update_CE' arrives.
    this.listen(gameEvents, 'newDay', () => LogicFormula.calculateTotalCE());
    this.showIdentity();
    this.showLevel();
    this.showPower();
  }

  private showIdentity(): void {
    this.setLabelStr(this.getNode('content/Name'), SPlayer.Inst.name.value);
    showPicture(this.getNode('content/Head/icon'), headPath());
    showPicture(this.getNode('content/Head/frame'), framePath());
  }

  private showLevel(): void {
    this.setLabelStr(this.getNode('content/Level/lab'), SPlayer.Inst.level.value);
    fillBar(this.getNode('content/Exp'), ...experience());
    // The dot is refreshed with the level, which is why onEnable has no call of its own for it.
    this.updateRed();
  }

  private showPower(): void {
    this.setLabelStr(
      this.getNode('content/Power/lab'),
      textByKey('morv_common_tips_29', LogicFormula.lastCE ?? 0),
    );
  }

  /**
   * Until a power has been calculated, the dot is judged with a power of 0.
   */
  private updateRed(): void {
    this.setNodeActive(this.getNode('content/Head/RedPoint'), canTakeTitle(LogicFormula.lastCE ?? 0));
  }
}
