/*
 * Presents a list of rewards in which the cells appear one after another. `onLoad` prepares the
 * scroll content and passes it to the controller, whose `viewOnLoad` calls back to animate the
 * root, set the title and size the list. The cells it then adds come back through the
 * `child-added` event to `present`, which captions and reveals them.
 */
import { tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import { addCaption } from '#game/city/cells/cellParts';
import { ItemView } from '#game/city/cells/ItemView';
import { UniversalRewardDialogCtrl } from '#game/city/dialogs/UniversalRewardDialogCtrl';
import { reveal } from '#game/city/rewards/reveal';
import { fitRewardList } from '#game/city/rewards/rewardList';
import { EmSoundConfig } from '#main/core/audio/EmSoundConfig';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { BaseView } from '#main/ui/BaseView';
import { NotifyMgr } from '#main/ui/notices/NotifyMgr';

/** Seconds before the first cell appears, and between two cells. */
const FIRST_CELL = 0.15;
const STAGGER = 0.05;

/** A list of given item amounts. */
export class UniversalRewardDialogView extends BaseView {
  readonly ctrl = new UniversalRewardDialogCtrl(this);

  override onLoad(): void {
    const { node, ctrl } = this;
    BtnUtil.btnClick(node.find('MaskBg')!, () => ctrl.closeSelf());
    BtnUtil.btnTween(node.find('closeBtn')!, () => ctrl.closeSelf());
    const list = this.getScrollContent(node.find('ScrollProp'))!;
    // Must be registered before `viewOnLoad` adds the cells, or they would get neither caption nor
    // reveal.
    list.on('child-added', this.present, this);
    playEffect(EmSoundConfig.S24);
    NotifyMgr.keepOff(this);
    ctrl.setItemContainer(list);
    ctrl.viewOnLoad();
  }

  tweenEntry(): void {
    const root = this.getNode('Root')!;
    // Starts from nothing, so the root grows to full size in 0.2 seconds.
    root.setScale(0);
    tween(root).to(0.2, { scaleX: 1, scaleY: 1 }, { easing: 'smooth' }).start();
  }

  showTitle(title: string | undefined): void {
    // Without a title the label keeps its present text.
    if (title) this.setLabelStr(this.node.find('Title'), title);
  }

  fitRows(count: number): void {
    fitRewardList(this.node.find('ScrollProp')!, count);
  }

  private present(cell: Node): void {
    // A child without an item view or a table row still appears, with an empty caption and no
    // quality.
    const row = cell.getComponent(ItemView)?.model?.row;
    addCaption(cell, this.getNode('Caption')!, row?.name ?? '');
    // The delay grows with the position: sibling index 2 waits 0.15 + 2 × 0.05 = 0.25 seconds.
    reveal(cell, FIRST_CELL + STAGGER * cell.siblingIndex, row?.quality);
  }
}
