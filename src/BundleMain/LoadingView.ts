/*
 * Draws the loading overlay: a progress bar with its text, a background and a timed notice.
 * `onLoad` looks up the child nodes that the other methods use, so it has to run before them.
 * `LoadingCtrl` holds the view and passes calls on to it.
 */
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { ProgressBar } from '#engine/widgets/ProgressBar';
import { BuildConfig, EnumBuildType } from '#main/core/config/BuildConfig';
import { lang } from '#main/lang/Language';
import { textByKey } from '#main/lang/textByKey';
import { NativeMgr } from '#main/sdk/NativeMgr';

const NOTICE_TIME = 3000;

/** The loading overlay, drawn on top of everything. Created once, then shown and hidden. */
export class LoadingView extends Component {
  private bar: ProgressBar;
  private text: Label;
  private background: Node;
  private notice: Node;
  private texts: Promise<void>;

  override onLoad(): void {
    const bar = this.node.getChildByName('ProgressBar')!;
    this.bar = bar.getComponent(ProgressBar)!;
    this.text = bar.getChildByName('Content')!.getComponent(Label)!;
    this.background = this.node.getChildByName('bg')!;
    this.notice = this.node.getChildByName('notice')!;
    this.notice.active = false;
    // Kept as a promise so that the notice can wait for the texts, however early it is asked for.
    this.texts = lang.initData();
  }

  setProgress(value: number): void {
    // Undoes an earlier `hideProgress`, so any progress update brings the bar back.
    this.bar.node.active = true;
    this.bar.progress = value;
    // Shown as a whole percentage: 0.456 gives 46%.
    this.text.string = `${textByKey('loading_tips_1')}${Math.round(100 * value)}%`;
  }

  hideProgress(): void {
    this.bar.node.active = false;
  }

  show(mode = 0): void {
    this.background.active = mode === 0;
    this.node.active = true;
  }

  /** Shows the health advisory of the Chinese build, once there are texts. */
  showGGTips(): void {
    if (NativeMgr.Inst.isNative()) NativeMgr.Inst.sendEvent('clearWelcomeImage', '');
    if (BuildConfig.BuildType !== EnumBuildType.CN) return;
    void this.texts.then(() => {
      this.showNotice(true);
      setTimeout(() => this.showNotice(false), NOTICE_TIME);
    });
  }

  hide(): void {
    this.node.active = false;
  }

  remove(): void {
    this.node.removeFromParent();
  }

  private showNotice(isShown: boolean): void {
    // The timer can fire after the overlay is gone, so the node is checked first.
    if (this.notice.isValid) this.notice.active = isShown;
  }
}
