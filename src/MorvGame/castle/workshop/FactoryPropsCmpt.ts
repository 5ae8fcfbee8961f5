import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import { countDown } from '#game/castle/workshop/actions';
import { PropNodeFactory } from '#game/city/cells/PropNodeFactory';
import { ShopManager } from '#game/shop/ShopManager';
import { GameTime } from '#main/core/time/GameTime';
import { Item } from '#main/player/items/Item';
import { LIFETIME_COIN_BONUS } from '#main/player/progress/monthCards';
import { UICell } from '#main/ui/UICell';

export enum SlotState {
  isLock,
  /** Holds a finished unit. */
  isReward,
  /** Waits for its unit. */
  isUnreward,
}

const TimeColor = { waiting: '#FCFCFC', producing: '#9CFF00' } as const;

/** One slot of a building's store. */
export class FactoryPropsCmpt extends UICell {
  lock: Node;
  itemNode: Node;
  lab_time: Label;
  timeMask: Node;
  bar: ProgressBar;
  /** Covers a finished unit, so that a tap collects it instead of describing it. */
  collectArea: Node;

  tableId = '';
  propIndex = 0;
  reward = { id: '', count: 0 };
  /** Seconds per unit. */
  rewardTotalTime = 0;
  /** Set only on the slot whose unit is in production. */
  rewardTime: number | undefined;
  state = SlotState.isLock;

  override start(): void {
    const { state, reward } = this;
    this.lock.active = state === SlotState.isLock;
    this.collectArea.active = state === SlotState.isReward;
    this.timeMask.active = state === SlotState.isUnreward;
    this.bar.node.active = !!this.rewardTime;
    this.lab_time.color = this.rewardTime ? TimeColor.producing : TimeColor.waiting;
    this.lab_time.string = shortClock(this.rewardTotalTime);
    if (state === SlotState.isLock) return;
    const bonus = reward.id === Item.coins && ShopManager.Instance.is_zscard ? LIFETIME_COIN_BONUS : 0;
    PropNodeFactory.addItem(this.itemNode, { id: reward.id, num: Math.floor(reward.count * (1 + bonus)) });
  }

  override update(): void {
    if (!this.rewardTime) return;
    const left = countDown(this.rewardTime) ?? 0;
    this.lab_time.string = shortClock(left);
    this.bar.progress = 1 - left / this.rewardTotalTime;
  }

  onTap(): void {
    gameEvents.emit('FactoryPropsOnReward', this.tableId);
  }
}

/** Returns "1:42:00" or "7:51": the slots are narrow, and full clocks would run into each other. */
const shortClock = (seconds: number): string => GameTime.GetResidueTimeOfHMS(seconds).replace(/^0/, '');
