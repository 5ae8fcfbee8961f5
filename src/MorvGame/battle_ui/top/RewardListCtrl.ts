/*
 * Hands the next level's rewards to the registered items and runs their flight into the chest.
 * `flight` holds the running timer and doubles as a lock: updates are ignored until it fires, then
 * the list is refilled from `_model`. The model, the view and the chest must therefore be set
 * before the first refresh.
 */
import type { Node } from '#engine/Node';
import type { CombatModel } from '#game/battle/CombatModel';
import type { RewardListView } from '#game/battle_ui/top/RewardListView';
import type { IItemCtrl } from '#game/city/cells/ItemCtrl';
import { ItemModel } from '#game/city/cells/ItemModel';

/** Real time, in milliseconds. */
const CHEST_OPEN_TIME = 1030;

/** The reward icons beside the top bar's chest, which fly into it at each battle level. */
export class RewardListCtrl {
  private _view: RewardListView;
  private _items: IItemCtrl[] = [];
  private _model: CombatModel;
  private chest: Node;
  private flight: ReturnType<typeof setTimeout> | undefined;

  setView(view: RewardListView): void {
    this._view = view;
  }

  setRewardItem(item: IItemCtrl): void {
    this._items.push(item);
  }

  initUIData(model: CombatModel): void {
    this._model = model;
  }

  setFlyPosition(chest: Node): void {
    this.chest = chest;
  }

  /** Does nothing during a flight, which ends with an update of its own. */
  updateRewards({ rewardsInNextLevel: rewards }: CombatModel): void {
    if (this.flight) return;
    this._view.node.parent!.active = rewards.length > 0;
    if (!rewards.length) return;
    // Items beyond the last reward get `undefined` and hide: with two rewards, the third item
    // vanishes.
    this._items.forEach((item, i) => {
      const reward = rewards[i];
      item.setItemData(reward && new ItemModel(reward.id, reward.type, reward.num));
    });
  }

  refreshRewardList(fly: boolean): void {
    if (!fly) {
      this.updateRewards(this._model);
      return;
    }
    this.openChest(true);
    for (const item of this._items) item.flyEffect(this.chest.worldPosition);
    // A new flight during an earlier one restarts the wait, so only the last timer closes the
    // chest and refills the list.
    clearTimeout(this.flight);
    this.flight = setTimeout(() => {
      // Must be cleared before `updateRewards`, which returns at once while it is set.
      this.flight = undefined;
      this.openChest(false);
      this.updateRewards(this._model);
    }, CHEST_OPEN_TIME);
  }

  doDestroy(): void {
    // Keeps the timer from firing on items and a view that are already destroyed.
    clearTimeout(this.flight);
    for (const item of this._items) item.doDestroy();
    this._items = [];
    this._view.destroy();
  }

  private openChest(isOpen: boolean): void {
    this.chest.getChildByName('SpriteClose')!.active = !isOpen;
    this.chest.getChildByName('SpriteOpen')!.active = isOpen;
  }
}
