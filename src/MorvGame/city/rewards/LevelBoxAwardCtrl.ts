/*
 * Feeds a reply's rewards to the box dialog and runs what follows its closing. The rewards and the
 * close callback must be set before viewOnLoaded, since an empty list goes straight to close,
 * which still sends the events and calls back.
 */
import { START_GUIDE } from '#game/city/levels/guideIds';
import type { LevelBoxAwardView } from '#game/city/rewards/LevelBoxAwardView';
import { type Reward, rewardsOf } from '#game/city/rewards/rewardCells';
import { Core } from '#main/core/Core';
import { Morv } from '#main/player/Morv';
import type { RewardReply } from '#main/player/RewardReply';
import { SPlayer } from '#main/player/SPlayer';
import { UIID } from '#main/ui/UIID';

export class LevelBoxAwardCtrl {
  private _itemData: readonly Reward[] = [];
  private _closeFun: (() => void) | undefined;
  private _hasGotAll = false;

  constructor(private _view: LevelBoxAwardView) {}

  /** Returns a reply's rewards in the order of this dialog. */
  static listOf(reply: RewardReply | null | undefined): Reward[] {
    const { gems, items, frames, equipment } = rewardsOf(reply);
    return [...gems, ...items, ...frames, ...equipment];
  }

  setData(rewards: readonly Reward[]): void {
    this._itemData = rewards;
  }

  setCloseCallBack(callback: (() => void) | undefined): void {
    this._closeFun = callback;
  }

  viewOnLoaded(): void {
    // Remembered because close announces the completed collection later.
    this._hasGotAll = SPlayer.Inst.hPve.allLevelBoxHasGot();
    if (this._hasGotAll) this._view.hasGetAllLevelBox();
    if (this._itemData.length) this._view.showRewards(this._itemData);
    else this.close();
  }

  close(): void {
    // Once the view is gone, another call must not repeat the event, the guide or the callback.
    if (!this._view.isValid) return;
    if (this._hasGotAll) Core.message.dispatchEvent('AllLevelBoxGot');
    SPlayer.Inst.hItems.cacheRewards = [];
    Core.gui.remove(UIID.AwardDialog);
    if (this._view.isLevelBox) Morv.mainUICtrl.openGuideNode(START_GUIDE, true);
    // The callback comes last, after the dialog's removal has been requested and the cached
    // rewards are emptied.
    this._closeFun?.();
  }

  // Nothing calls the members below

  setView(view: LevelBoxAwardView): void {
    this._view = view;
  }
}
