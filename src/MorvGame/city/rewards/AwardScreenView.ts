/*
 * Gives reward dialogs their shared opening, closing buttons and animated cell list. Subclasses
 * supply the stagger and the way to close, and call showRewards with their list. Each reward then
 * creates its cell and passes it to addProp, which adds it and starts its reveal.
 */
import type { Node } from '#engine/Node';
import { addCaption } from '#game/city/cells/cellParts';
import { reveal } from '#game/city/rewards/reveal';
import type { Reward } from '#game/city/rewards/rewardCells';
import { fitRewardList } from '#game/city/rewards/rewardList';
import { EmSoundConfig } from '#main/core/audio/EmSoundConfig';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { BtnUtil } from '#main/core/view/BtnUtil';
import type { CodeTextKey } from '#main/lang/TextKey';
import { textByKey } from '#main/lang/textByKey';
import { BaseView } from '#main/ui/BaseView';
import { NotifyMgr } from '#main/ui/notices/NotifyMgr';

/** Cells further down are out of view, so they don't wait for their turn. */
const MAX_STAGGERED = 16;

/** What the views of "Common/CommonAwardDialog" share: the celebration and its list of cells. */
export abstract class AwardScreenView extends BaseView {
  /** Seconds between two cells. */
  protected abstract readonly stagger: number;

  abstract override close(): void;

  override onLoad(): void {
    this.node.find('Note')!.active = false;
    this.setConfirmText('morv_common_tips_3');
  }

  override start(): void {
    NotifyMgr.keepOff(this);
    playEffect(EmSoundConfig.S24);
    for (const name of ['closeBtn', 'MaskBg', 'confirmBtn']) {
      BtnUtil.btnClick(this.node.find(name)!, () => this.close());
    }
  }

  showRewards(rewards: readonly Reward[]): void {
    // The list is sized from the number of rewards, without waiting for the cells to be delivered.
    this.setCenter(rewards.length);
    for (const reward of rewards) reward.createCell((cell) => this.addProp(cell, reward));
  }

  addProp(cell: Node, reward?: Reward): void {
    // The dialog may have closed before a cell is ready; the cell then has no parent to clean it
    // up.
    if (!this.isValid) {
      cell.destroy();
      return;
    }
    if (reward) addCaption(cell, this.getNode('Caption')!, reward.name);
    this.content.addChild(cell);
    // The cell is added first because its delay depends on the child count, which includes it.
    this.showTween(cell, reward?.quality);
  }

  showTween(cell: Node, quality?: number): void {
    // With a stagger of 0.05 the first cell gets 0.1 seconds, and the sixteenth and all later ones
    // get 0.85.
    reveal(cell, this.stagger * (Math.min(MAX_STAGGERED, this.content.children.length) + 1), quality);
  }

  /** Fits the list to its number of cells. */
  setCenter(count: number): void {
    fitRewardList(this.node.find('ScrollProp')!, count);
  }

  protected setConfirmText(key: CodeTextKey): void {
    this.setLabelStr(this.node.find('confirmBtn')!.getChildByName('Label'), textByKey(key));
  }

  private get content(): Node {
    return this.getScrollContent(this.node.find('ScrollProp'))!;
  }
}
