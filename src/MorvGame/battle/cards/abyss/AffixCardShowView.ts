/*
 * Sets up the affix panel and runs its countdown. `onLoad` registers the faces with the
 * controller, which hides the panel until it has affixes to show. The controller then calls
 * `startShow`, and `update` counts down until it asks the controller to close the panel. The
 * button asks for the same thing earlier.
 */
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { AffixCardShowCtrl } from '#game/battle/cards/abyss/AffixCardShowCtrl';
import { AffixCardView } from '#game/battle/cards/abyss/AffixCardView';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { getLabelByPath, getNodeByPath } from '#main/core/view/NodeUtil';
import { textByKey } from '#main/lang/textByKey';

const CARDS = ['AffixCard01', 'AffixCard02', 'AffixCard03'];
const SHOW_SECONDS = 5;

/** Presents the affixes of an abyss layer, until its button is tapped or its countdown ends. */
export class AffixCardShowView extends Component {
  readonly ctrl = new AffixCardShowCtrl();
  private _btnLabel: Label;
  /**
   * True while the countdown runs; `update` does nothing otherwise.
   */
  private _cooldown = false;
  private _duration = 0;

  override onLoad(): void {
    const { ctrl, node } = this;
    ctrl.setView(this);
    getLabelByPath(node, 'Title')!.string = textByKey('challenge_abyss_affix_title');
    for (const name of CARDS) {
      ctrl.setAffixCardView(getNodeByPath(this.getContent(), name)!.addComponent(AffixCardView));
    }
    this._btnLabel = getLabelByPath(node, 'BtnOK/TitleLabel')!;
    BtnUtil.btnTween(getNodeByPath(node, 'BtnOK')!, () => ctrl.hideUI(false));
    ctrl.viewOnLoad();
  }

  getContent(): Node {
    return getNodeByPath(this.node, 'Content')!;
  }

  startShow(): void {
    this._cooldown = true;
    // Starts from the full time again, whatever an earlier showing that was closed by the button
    // had left.
    this.setDuration(SHOW_SECONDS);
  }

  override update(dt: number): void {
    if (!this._cooldown) return;
    // Stops at zero, so a long frame can't put a negative number on the button.
    this.setDuration(Math.max(0, this._duration - dt));
    if (this._duration > 0) return;
    this._cooldown = false;
    this.ctrl.hideUI(false);
  }

  private setDuration(seconds: number): void {
    this._duration = seconds;
    // Rounds up, so 4.2 seconds left reads as 5 and 0 appears only when the time is over.
    this._btnLabel.string = `${textByKey('challenge_abyss_affix_btn_ok')} (${Math.ceil(seconds)})`;
  }
}
