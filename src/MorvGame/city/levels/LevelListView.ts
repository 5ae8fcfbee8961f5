/*
 * Shows the controls around the level list and turns taps and game messages into calls on its
 * ctrl. The ctrl attaches itself through `setCtrl`. When the list reports a page, `onPageChange`
 * stores it in the ctrl, which then calls back into this view to set buttons, cost and badges. The
 * current page index and page count live in the ctrl, and this view reads them from there.
 */
import { Particles } from '#engine/motion/Particles';
import { START_GUIDE } from '#game/city/levels/guideIds';
import type { LevelListCtrl } from '#game/city/levels/LevelListCtrl';
import type { LevelWidgetCtrl } from '#game/city/levels/LevelWidgetCtrl';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { Core } from '#main/core/Core';
import { isOnTikTok } from '#main/core/config/platform';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { lang } from '#main/lang/Language';
import { textByKey } from '#main/lang/textByKey';
import { Morv } from '#main/player/Morv';
import { miniGameMgr } from '#main/sdk/bytedance/runtime';
import { MBaseView } from '#main/ui/MBaseView';

/** Where the start button's caption stands. */
const ABOVE_COST_Y = 28;
/**
 * For the time when the cost below the caption is hidden.
 */
const ALONE_Y = 4;

/** The arrows and buttons around the level list. */
export class LevelListView extends MBaseView {
  private ctrl: LevelListCtrl;

  setCtrl(ctrl: LevelListCtrl): void {
    this.ctrl = ctrl;
  }

  override onLoad(): void {
    const start = this.getNode('BtnStartGame')!;
    const patrol = this.getNode('BtnSweep')!;
    this.setLabelStr(patrol.getChildByName('Label'), textByKey('label_xunluo'));
    // The arrow functions look up `ctrl` at the moment of the tap, so the ctrl may be attached
    // after this method has run.
    BtnUtil.btnTween(start, () => this.ctrl.doCombatStart());
    BtnUtil.btnTween(patrol, () => this.ctrl.doSweep());
    // The button itself scales when it is pressed.
    TweenUtil.breatheTween(start.getChildByName('Face')!);
    Morv.mainUICtrl.setGuideNode(start, START_GUIDE);
    redPoint.addRed(Badge.Patrol, patrol.getChildByName('RedPoint'));
    this.bindPlatformButtons();
  }

  /** The list gets no events while its page is hidden, and is drawn again when the page is shown. */
  override onEnable(): void {
    const { message } = Core;
    // What is called `level` here is the level's record, from which the ctrl reads `levelId` and
    // whether it was passed.
    this.listen(message, 'HttpCombatOverResponse', (name, level) =>
      this.ctrl.onNotifyLevelInfoEvent(name, level),
    );
    // Unlike the message above, this one turns the page without looking at a record.
    this.listen(message, 'HttpCombatOverResponse2', () => this.ctrl.scrollToCurrentLevel());
    this.listen(message, 'global_get_character', () => this.ctrl.refresh());
    this.listen(message, 'checkBoxListCanGet', () => this.ctrl.checkBoxListCanGet());
    this.listen(message, 'AllLevelBoxGot', () => this.ctrl.allLevelBoxGot());
    this.listen(message, 'Guide_5005', () => this.ctrl.pointAtDetails());
    // The patrol badge may have changed while the page was hidden, so it is brought up to date on
    // each showing.
    redPoint.updateRed(Badge.Patrol);
  }

  private bindPlatformButtons(): void {
    const mgr = miniGameMgr();
    // Without the platform's manager the two buttons get no tap handler and aren't switched on.
    if (!mgr || !isOnTikTok()) return;
    const taps = {
      BtnAddZm: () => mgr.addToDesktop(),
      BtnAddCbl: () => mgr.startEntranceMission(),
    };
    for (const [name, tap] of Object.entries(taps)) {
      this.setNodeActive(this.getNode(name));
      BtnUtil.btnTween(this.getNode(name)!, tap);
    }
  }

  onPageChange(pageIndex: number, pageCount: number, widget: LevelWidgetCtrl | undefined): void {
    const { ctrl } = this;
    // Has to be compared before the index is overwritten. A refresh reports the same page again
    // and so doesn't replay the effect at the end.
    const hasTurned = pageIndex !== ctrl.curPageIdx;
    // The ctrl derives its level from this index, so it must be stored before the calls below:
    // index 4 makes them work with level 5.
    ctrl.curPageIdx = pageIndex;
    ctrl.pageCount = pageCount;
    // The widget is undefined while the page isn't rendered yet. It has to be set before
    // `switchEffect`, which animates the widget stored here.
    ctrl.setLevelWidgetCtrl(widget);
    this.updateLeftAndRightBtn();
    ctrl.levelWidgetShowChanged();
    ctrl.updateLeftAndRightBtnRedPoint();
    ctrl.switchEffect();
    if (hasTurned) this.getNode('fx_guanqiaqiehuan_001')!.getComponent(Particles)!.play();
  }

  updateLeftAndRightBtn(): void {
    const { curPageIdx, pageCount } = this.ctrl;
    this.setNodeActive(this.getNode('LeftBtn'), curPageIdx > 0);
    // With 10 pages the right arrow is hidden at index 9, the last one. An empty or single-page
    // list hides both arrows.
    this.setNodeActive(this.getNode('RightBtn'), curPageIdx < pageCount - 1);
  }

  /**
   * `isNew` arrives as true while the shown level isn't above the highest one passed: on level 3
   * with 5 passed, but not on level 6.
   */
  updateLeftAndRightBtnRedPoint(left: boolean, right: boolean, isNew: boolean): void {
    this.setNodeActive(this.getNode('LeftBtn/RedPoint'), left);
    this.setNodeActive(this.getNode('RightBtn/RedPoint'), right);
    this.setNodeActive(this.getNode('RightBtn/newImg'), isNew);
  }

  showStartGameBtn(isShown: boolean): void {
    this.setNodeActive(this.getNode('BtnStartGame'), isShown);
  }

  /**
   * The cost is written even while boxes wait and the label is hidden, so it is right as soon as
   * the label shows again.
   */
  setStartGameTiliCount(stamina: number): void {
    this.setLabelStr(this.getNode('BtnStartGame/Face/CountLabel'), `×${stamina}`);
  }

  /** The start button opens the level's boxes first, at no cost. */
  showBoxesWait(areWaiting: boolean): void {
    const face = this.getNode('BtnStartGame/Face')!;
    const label = face.getChildByName('Label')!;
    this.setLabelStr(label, areWaiting ? lang.format('level_open_boxes') : textByKey('label_start_game'));
    // Moves the caption to fit the hidden or visible cost. Both cases are set, because the same
    // button serves every page.
    label.y = areWaiting ? ALONE_Y : ABOVE_COST_Y;
    for (const name of ['CostIcon', 'CountLabel']) this.setNodeActive(face.getChildByName(name), !areWaiting);
  }

  showSweepBtn(isShown: boolean): void {
    this.setNodeActive(this.getNode('BtnSweep'), isShown);
  }

  // Nothing calls the members below

  getCurrentPageIdx(): number {
    return this.ctrl.curPageIdx;
  }
}
