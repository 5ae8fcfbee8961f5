/*
 * Connects an upgrade screen's buttons to a controller and gives that controller the methods to
 * draw with. setCtrl() must come before start(), which ends by asking the controller for the first
 * drawing. Taps and the new day go to the controller, which answers through the show methods.
 */
import { gameEvents } from '#engine/EventBus';
import type { RuneStepCtrl } from '#game/castle/wall/stars/RuneStepCtrl';
import { Core } from '#main/core/Core';
import { Utils } from '#main/core/util/Utils';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { BaseView } from '#main/ui/BaseView';
import type { UIID } from '#main/ui/UIID';

/** A screen that compares a step with the next and sells it. */
export abstract class RuneStepView extends BaseView {
  /**
   * The id that close() removes, so it must be the one the screen was opened under.
   */
  protected abstract readonly screen: UIID;
  private ctrl: RuneStepCtrl;

  abstract showLevel(level: number): void;

  setCtrl(ctrl: RuneStepCtrl): void {
    this.ctrl = ctrl;
  }

  override start(): void {
    // A tap on the backdrop closes the screen just as the close button does.
    for (const path of ['maskBg', 'bg/BtnClose']) BtnUtil.btnClick(this.getNode(path)!, () => this.close());
    BtnUtil.btnClick(this.getNode('bg/BtnStarUp')!, () => this.ctrl.upgradeStar());
    this.listen(gameEvents, 'newDay', () => this.ctrl.updateData());
    TweenUtil.commonLayerPop(this.node);
    this.ctrl.viewOnStart();
  }

  override onDestroy(): void {
    this.ctrl.viewOnDestroy();
  }

  /** Hook for screens that have an icon. */
  showIcon(_path: string): void {}

  showCost(price: string): void {
    this.setRichTextStr(this.getNode('bg/moneyNode/money'), price);
  }

  /** Greys the button while the player can't pay. */
  dimUpgrade(isDim: boolean): void {
    Utils.setGray(this.getNode('bg/BtnStarUp'), isDim);
  }

  /**
   * `next` is empty at the last star, which clears the right-hand text.
   */
  showDescriptions(now: string, next: string): void {
    this.setLabelStr(this.getNode('bg/contentNode/oldContent'), now);
    this.setLabelStr(this.getNode('bg/contentNode/curContent'), next);
  }

  override close(): void {
    Core.gui.remove(this.screen);
  }
}
