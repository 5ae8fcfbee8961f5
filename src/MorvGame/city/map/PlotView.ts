/*
 * Plays the opening story and closes itself afterwards. openPlot supplies the lines through
 * setOptions, which must happen before start, since start queues the whole text at once. The scene
 * fades and the typing run as separate tweens; the end of the typing or the skip button leads to
 * closeSelf.
 */
import { LoadingCtrl } from '#boot/LoadingCtrl';
import { Tween, tween } from '#engine/motion/Tween';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { ExcelMMapFormer } from '#main/tables/campaign/ExcelMMapFormer';
import { MBaseView } from '#main/ui/MBaseView';
import { openScreen } from '#main/ui/openScreen';
import { UIID } from '#main/ui/UIID';

const SECONDS_PER_CHARACTER = 0.06;
/** A complete line stays this long before the next one. */
const READ_SECONDS = 2;
const CLOSE_DELAY = 0.5;

/** Types the opening story over two scenes that fade into each other. */
export class PlotView extends MBaseView {
  private lines: readonly string[] = [];
  /** How many characters of the current line are shown. */
  private readonly typed = { count: 0 };

  setOptions({ content }: { content: readonly string[] }): void {
    this.lines = content;
  }

  override onLoad(): void {
    BtnUtil.btnTween(this.getNode('BtnSkip')!, () => this.closeSelf());
  }

  override start(): void {
    LoadingCtrl.Inst.hide();
    this.fadeCards();
    this.typeLines();
  }

  override onDestroy(): void {
    // This tween runs on a plain object rather than a node, so it is stopped by hand before it can
    // write to a destroyed label.
    Tween.stopAll(this.typed);
  }

  private fadeCards(): void {
    const [first, second] = ['Image01', 'Image02'].map((name) => this.getNode(`Cards/${name}`)!);
    first.opacity = 128;
    second.opacity = 0;
    // The first scene is opaque at 2 seconds, holds until 6 and is gone at 9; the second fades in
    // from 6 to 11.
    tween(first).to(2, { opacity: 255 }).delay(4).to(3, { opacity: 0 }).start();
    tween(second).delay(6).to(5, { opacity: 255 }).start();
  }

  private typeLines(): void {
    const label = this.getNode('Content');
    const typing = tween(this.typed);
    for (const [i, line] of this.lines.entries()) {
      // The count is fractional while it runs: 2.7 shows two characters.
      const onUpdate = () => this.setLabelStr(label, line.slice(0, Math.floor(this.typed.count)));
      if (i > 0) typing.delay(READ_SECONDS);
      // The count restarts at 0 for every line. A line of 50 characters takes 3 seconds, so the
      // typing speed doesn't depend on the length.
      typing.set({ count: 0 }).to(SECONDS_PER_CHARACTER * line.length, { count: line.length }, { onUpdate });
    }
    typing
      .delay(CLOSE_DELAY)
      .call(() => this.closeSelf())
      .start();
  }

  closeSelf(): void {
    if (!this.isValid) return;
    this.destroy();
    Core.message.dispatchEvent('PlotClosed');
    Core.gui.remove(UIID.PlotUI);
  }
}

export function openPlot(): void {
  openScreen(UIID.PlotUI, PlotView, (view) =>
    view.setOptions({ content: ExcelMMapFormer.Inst.getAllContent() }),
  );
}
