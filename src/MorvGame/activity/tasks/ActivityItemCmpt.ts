/*
 * Paints one list row for three kinds of offer and handles its button, with `type` choosing the
 * kind. `show` gets the row's title, rewards, count and state from `content` and hands them to
 * what `TaskRow` provides, so the painting is the same for each kind. The button claims, buys or
 * leads to the task. After a successful claim `onClaimed` announces the change, repaints the row
 * and calls the list back.
 */
import { gameEvents } from '#engine/EventBus';
import { type Period, periods, type RegularTask } from '#game/activity/tasks/periods';
import { shownTopUp } from '#game/activity/tasks/shownTopUp';
import type { RewardStack } from '#game/activity/tasks/showStacks';
import { announceActivityChange, TaskMgr } from '#game/activity/tasks/TaskMgr';
import { type RowState, rowStateOf, TaskRow } from '#game/activity/tasks/TaskRow';
import { cardState, goBuyCard, pickCardReward } from '#game/activity/welfare/cardRewards';
import { priceText, takesMoney } from '#game/recharge/prices';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import { ready } from '#main/lang/TextKey';
import { voucherPrice } from '#main/net/contracts/orders';
import { benefitCardConfig, dailyTaskTypeConfig, rechargeRewardGiftConfig } from '#main/tables/initConfig';

export const RowMode = { task: 1, monthCard: 2, recharge: 3 } as const;

export interface RowRecord {
  _id: string | number;
  /** Of a month card. */
  title?: string;
}

/**
 * The common form into which each kind of row is brought before painting.
 */
interface Content {
  title: string;
  rewards: readonly RewardStack[];
  /** What is done, and the goal. A card's reward comes every day, without a task. */
  count?: readonly [done: number, target: number];
  state: RowState;
}

/** A daily or weekly task, a recharge task or a month card's daily reward. Its list reuses it. */
export class ActivityItemCmpt extends TaskRow {
  declare _params: RowRecord;
  /** A `RowMode`. */
  type: number = RowMode.task;
  /** The kind of a task's period. */
  taskType = periods.daily.kind;

  /**
   * Turned into text, because ids may be numbers in one place and strings in another.
   */
  private get id(): string {
    return String(this._params._id);
  }

  private get period(): Period {
    // Any kind other than the weekly one is read as daily.
    return this.taskType === periods.weekly.kind ? periods.weekly : periods.daily;
  }

  /**
   * Undefined if the period has no task of this id. The callers then use defaults.
   */
  private get task(): RegularTask | undefined {
    return this.period.tasks().find(({ _id }) => String(_id) === this.id);
  }

  show(): void {
    const { title, rewards, count, state } = this.content();
    this.itemName.string = title;
    // Rows are reused, so the bar and the label are set in both cases. Otherwise a card could keep
    // the count of the task shown before it.
    if (count) this.showCount(...count);
    else this.ProgressBar.progress = 1;
    this.progressLabel.node.active = !!count;
    this.showRewards(rewards);
    this.showState(state);
  }

  /**
   * The kind is checked before the task's state, since the ids of cards and recharge tasks don't
   * belong to a period. A task that isn't finished leads to where it is done.
   */
  onUseItem(): void {
    const { id, period } = this;
    const onClaimed = () => this.onClaimed();
    if (this.type === RowMode.monthCard) this.onPickMonth();
    else if (this.type === RowMode.recharge)
      TaskMgr.Instance.pickRechargeGiftReward(id, this.type, onClaimed);
    else if (period.stateOf(id)?.isFinish) period.claim(id, onClaimed);
    else this.onGo();
  }

  /** Closes the screen first, since a task may lead to the task screen itself. */
  onGo(): void {
    gameEvents.emit('closeActivityUI');
    Core.message.dispatchEvent('goToTaskMainCity', this.task?.taskType ?? 0);
  }

  /**
   * Acts only on the states 'claim' and 'buy'. In any other state a tap does nothing.
   */
  onPickMonth(): void {
    const state = cardState(this.id);
    if (state === 'claim') pickCardReward(this.id, () => this.onClaimed());
    else if (state === 'buy') goBuyCard();
  }

  private onClaimed(): void {
    // Sent even if the row is gone when the reply comes, since other screens depend on it.
    // Painting and the list's callback need a living row.
    announceActivityChange();
    if (!this.isValid) return;
    this.show();
    this.fun?.call(this.target);
  }

  private content(): Content {
    if (this.type === RowMode.monthCard) return this.cardContent();
    return this.type === RowMode.recharge ? this.rechargeContent() : this.taskContent();
  }

  private taskContent(): Content {
    const { task, period } = this;
    const state = period.stateOf(this.id);
    // A missing task or a condition of 0 gives a goal of 1, so the goal isn't 0.
    const target = task?.taskCondition || 1;
    const description = dailyTaskTypeConfig.GetConfig(task?.taskType ?? 0)?.taskDesc ?? '';
    // The points show as one more reward. A task with two rewards that is worth 20 points shows
    // three stacks, and one worth 0 points shows two.
    const points = period.worthOf(this.id);
    return {
      title: lang.format(ready(description), { taskCondition: target }),
      rewards: [...(task?.taskReward ?? []), ...(points ? [{ id: period.pointItem, count: points }] : [])],
      count: [state?.count ?? 0, target],
      state: rowStateOf(state, 'go'),
    };
  }

  private rechargeContent(): Content {
    // The id must be in the table. Unlike a task, a recharge row has no defaults for a missing
    // entry.
    const row = rechargeRewardGiftConfig.GetConfig(this.id)!;
    const inMoney = takesMoney();
    // Serves both as the goal and in the title's price, so the two agree. With a currency sign of
    // $ and an amount of 5, `cost` is `$5` and the goal is 5.
    const amount = inMoney ? Number(rechargeRewardGiftConfig.getAmount(this.id)) : voucherPrice(row);
    const price = priceText({ ...row, cost: `${lang.getMoney()}${amount}` });
    return {
      title: lang.format(inMoney ? 'RechargeDD' : 'card_spent', price),
      rewards: row.item,
      count: [shownTopUp(), amount],
      state: rowStateOf(TaskMgr.Instance.rechargeGift[this.id]),
    };
  }

  /**
   * Leaves out `count`, which makes `show` fill the bar and hide the label.
   */
  private cardContent(): Content {
    const card = benefitCardConfig.GetConfig(this.id);
    return {
      title: `${card?.name ?? ''}\n${this._params.title ?? ''}`,
      rewards: card?.dailyReward ?? [],
      state: cardState(this.id),
    };
  }
}
