/*
 * Reads and updates event records that sit side by side in one map, under keys such as `Darkmoon1`
 * or `LuckyTreasure2`. The getters find the first edition that has a record, and the red-dot
 * checks build on them. The sending methods post a request, write the reply into that map as a
 * whole record or as single fields, and then call `done`, so a screen can redraw from the getters
 * at that point. Draws take their gains at once but hand the caller a function that shows them,
 * which leaves the moment of the pop-up to the screen.
 */
import { type Done, failing, fetchThen } from '#game/activity/replies';
import { hasClaimable } from '#game/activity/tasks/taskStates';
import { owned } from '#game/city/items/purse';
import { showGains, takeDrawnGains, takeGains } from '#game/city/rewards/showGains';
import { markDrawn, YrjActivityMgr } from '#game/events/darkmoon/YrjActivityMgr';
import { timesTaken } from '#game/events/shared/eventOffers';
import { ShopManager } from '#game/shop/ShopManager';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { ModuleBase } from '#main/core/ModuleBase';
import { GameTime } from '#main/core/time/GameTime';
import type { ReplyOf } from '#main/net/contract';
import type { CustomActivities } from '#main/net/contracts/calendar';
import { type DarkmoonCard, type DarkmoonRecord, FREE_DARKMOON_GIFT } from '#main/net/contracts/darkmoon';
import { signDayAt, type TreasureRecord, type TreasureSignRecord } from '#main/net/contracts/treasure';
import { postOnce } from '#main/net/spendGuard';
import { inTasks } from '#main/player/inRecord';
import type { ItemGain } from '#main/player/items/HItems';
import { Item } from '#main/player/items/Item';
import type { RewardFields } from '#main/player/records';
import { luckyTreasureSignConfig, luckyTreasureTotalConfig } from '#main/tables/initConfig';

type Id = string | number;

/**
 * Tried in this order: if editions 1 and 2 both have records, edition 1 is the one used.
 */
const EDITIONS = [1, 2, 3];

/**
 * The Darkmoon Faire and the lucky treasure as the player's record holds them, by key. The events' screens use
 * their own managers; the Faire's badge is answered here.
 */
export class FairRecords extends ModuleBase {
  /**
   * Holds other events too. A sign-in record lies beside its event, under the same key with `Sign`
   * appended.
   */
  @inTasks('CustomActivity', {}) CustomActivity: CustomActivities;

  // Darkmoon Faire

  get darkmoonType(): string | null {
    return this.firstKey('Darkmoon');
  }

  /**
   * The cast is unchecked. The caller has to pass a Darkmoon key, since the map also holds records
   * of other shapes.
   */
  getDarkmoonByType(key: string | null): DarkmoonRecord | undefined {
    return this.CustomActivity[key ?? ''] as DarkmoonRecord | undefined;
  }

  showYrjRed(): boolean {
    return this.taskRedYrj() || this.giftRedYrj() || this.extractNumRed();
  }

  taskRedYrj(): boolean {
    return YrjActivityMgr.Instance.taskRedYrj();
  }

  /**
   * One claim puts the dot out, since any count above 0 fails the test.
   */
  giftRedYrj(): boolean {
    return timesTaken(FREE_DARKMOON_GIFT) === 0;
  }

  extractNumRed(): boolean {
    return YrjActivityMgr.Instance.extractNumRed();
  }

  // Lucky treasure

  get luckyType(): string | null {
    return this.firstKey('LuckyTreasure');
  }

  getLuckyByType(key = this.luckyType): TreasureRecord | undefined {
    return this.CustomActivity[key ?? ''] as TreasureRecord | undefined;
  }

  /**
   * A single crystal lights the dot, even without a record. Otherwise a box counts once the draws
   * have reached its `extractNum` and `pickList` has no entry for it: after 30 draws an unclaimed
   * box at 30 lights the dot, one at 50 doesn't.
   */
  pickRed(): boolean {
    if (owned(Item.crystals) >= 1) return true;
    const record = this.getLuckyByType();
    const boxes = luckyTreasureTotalConfig.GetArrConfig();
    return (
      !!record && boxes.some(({ _id, extractNum }) => extractNum <= record.drawNum && !record.pickList?.[_id])
    );
  }

  taskRed(): boolean {
    return hasClaimable(this.getLuckyByType()?.taskList);
  }

  /** `done` gets no values if the draw fails. */
  drawLabourDay(
    activityType: string,
    count = 1,
    isFree = false,
    done?: (ids?: string[], show?: () => void) => void,
  ): void {
    // The record is stored before `done` runs, so the screen reads the state after the draw. The
    // pop-up waits until the caller runs `show`.
    const onDrawn = (reply: ReplyOf<'task_drawLabourDay'>) => {
      this.store(activityType, reply.LabourDay);
      const show = drawnRewards(reply, reply.rewardList);
      done?.(reply.ids, show);
    };
    postOnce('task_drawLabourDay', { activityType, count, isFree }, onDrawn, failing(done));
  }

  /**
   * With a record under `Darkmoon2` alone, 'Darkmoon' gives 'Darkmoon2'. Without any record the
   * result is null.
   */
  private firstKey(name: string): string | null {
    return EDITIONS.map((edition) => name + edition).find((key) => this.CustomActivity[key]) ?? null;
  }

  /**
   * Replaces the whole record, so a reference fetched earlier still points to the old one. Read it
   * again through a getter after a reply.
   */
  private store(key: string, record: CustomActivities[string]): void {
    this.CustomActivity[key] = record;
  }

  // Nothing calls the members below

  getDarkmoonOpen(key = this.darkmoonType): boolean {
    // Both ends count as open: at exactly `finish` the answer is still true.
    const record = this.getDarkmoonByType(key);
    return !!record && record.start <= GameTime.Now && GameTime.Now <= record.finish;
  }

  getDarkInfo(activityType: string, done?: Done): void {
    fetchThen('task_getDarkmoon', { activityType }, ({ Darkmoon }) => {
      this.store(activityType, Darkmoon);
      done?.();
    });
  }

  /**
   * Replaces the task list and leaves the record's other fields alone. The patch comes before the
   * event, so that listeners find the new list.
   */
  sendGetDarkTask(activityType: string, taskId: Id, done?: Done): void {
    postOnce('task_pickTaskDarkmoon', { activityType, taskId }, (reply) => {
      showGains(reply);
      this.patchDarkmoon(activityType, { taskList: reply.taskList });
      Dispatcher.dispatch(EventNames.YRJ_ACTIVITY);
      done?.();
    });
  }

  /** `done` gets no values if the draw fails. */
  drawDark(
    activityType: string,
    count = 1,
    done?: (cards?: DarkmoonCard[], ids?: string[], isRefreshed?: boolean, show?: () => void) => void,
  ): void {
    const onDrawn = (reply: ReplyOf<'task_drowDarkmoon'>) => {
      const { rewardList: cards, drawCount, refreshCount } = reply;
      // Read before the patch below, because the comparison needs the old `refreshCount`.
      const record = this.getDarkmoonByType(activityType);
      // If the count was 2 and the reply says 3, the cards were refreshed by this draw. Without a
      // record there is no old count, so a number in the reply also reads as a refresh.
      const isRefreshed = record?.refreshCount !== refreshCount;
      const drawList = record?.drawList ?? {};
      // The result of `markDrawn` isn't used: the list passed in is the same object that the patch
      // stores.
      markDrawn(drawList, cards, isRefreshed);
      this.patchDarkmoon(activityType, { drawList, drawCount, refreshCount });
      const ids = cards.map(({ _id }) => _id);
      done?.(cards, ids, isRefreshed, drawnRewards(reply, cards));
    };
    postOnce('task_drowDarkmoon', { activityType, count }, onDrawn, failing(done));
  }

  /**
   * Works like the task claim, but `Guaranteed` is the field that changes.
   */
  sendGetDarkBox(activityType: string, id: Id, done?: Done): void {
    postOnce('task_pickTotalDarkmoon', { activityType, id }, (reply) => {
      showGains(reply);
      this.patchDarkmoon(activityType, { Guaranteed: reply.Guaranteed });
      Dispatcher.dispatch(EventNames.YRJ_ACTIVITY);
      done?.();
    });
  }

  /**
   * Sends no `YRJ_ACTIVITY`, unlike the task and box claims. A caller that has to redraw does so
   * in `done`.
   */
  sendGetDarkShop(activityType: string, id: Id, done?: Done): void {
    postOnce('task_exchangeDarkmoon', { activityType, id }, (reply) => {
      this.patchDarkmoon(activityType, { exchangeList: reply.exchangeList });
      showGains(reply);
      done?.();
    });
  }

  /**
   * The edition as a number, read from the key's last character: `LuckyTreasure2` gives 2, and no
   * running edition gives 1. This works as long as editions have one digit.
   */
  get luckyTypePc(): number {
    return Number(this.luckyType?.at(-1) ?? 1);
  }

  getLuckySignByType(key = this.luckyType): TreasureSignRecord | undefined {
    return this.CustomActivity[`${key}Sign`] as TreasureSignRecord | undefined;
  }

  showLabourDayRed(): boolean {
    return this.signRed() || this.giftRed() || this.taskRed() || this.pickRed();
  }

  /**
   * A day without a row in the table owes nothing, so the dot stays out once the day number runs
   * past the table.
   */
  signRed(): boolean {
    const sign = this.getLuckySignByType();
    if (!sign) return false;
    const day = signDayAt(GameTime.Now, sign);
    return !!luckyTreasureSignConfig.GetConfig(day) && !sign.signInList?.[day]?.freeRewards;
  }

  /**
   * A missing sale record counts as not yet taken, just like a count of 0.
   */
  giftRed(): boolean {
    return !ShopManager.Instance.GetItemsaleById('LuckyTreasure_free')?.count;
  }

  /**
   * Returns false and changes nothing if the event or the task is missing.
   */
  setLabourDayPick(key: string, taskId: Id): boolean {
    const task = this.getLuckyByType(key)?.taskList?.[taskId];
    if (task) task.isPicked = true;
    return !!task;
  }

  /**
   * The reply can carry gains of its own. They are taken here without a call to `showGains`.
   */
  sendGetLabourDayTask(activityType: string, done?: Done): void {
    fetchThen('task_getLabourDay', { activityType }, (reply) => {
      takeGains(reply);
      this.store(activityType, reply.LabourDay);
      done?.();
    });
  }

  /**
   * The handler reads no task list from the reply, so the claimed task is marked locally before
   * `done` runs.
   */
  pickTaskLuckyTreasure(activityType: string, taskId: Id, done?: Done): void {
    const onClaimed = (reply: RewardFields) => {
      this.setLabourDayPick(activityType, taskId);
      showGains(reply);
      done?.();
    };
    postOnce('task_pickTaskLuckyTreasure', { activityType, taskId }, onClaimed, failing(done));
  }

  sendGetLabourDayShop(activityType: string, id: Id, done?: Done, customId?: Id): void {
    postOnce('task_exchangeLabourDay', { id, activityType, customId }, (reply) => {
      this.store(activityType, reply.LabourDay);
      showGains(reply);
      done?.();
    });
  }

  sendGetLabourDayBox(activityType: string, id: Id, done?: Done): void {
    postOnce('task_pickLabourDay', { activityType, id }, (reply) => {
      this.store(activityType, reply.LabourDay);
      showGains(reply);
      done?.();
    });
  }

  /**
   * The record is stored under `activityType` as given, so `getLuckySignByType` finds it if that
   * key ends in `Sign`.
   */
  task_getSignInTask(activityType: string, done?: Done): void {
    fetchThen('task_getSignInTask', { activityType }, (reply) => {
      takeGains(reply);
      this.store(activityType, reply.SignIn);
      done?.();
    });
  }

  task_signIn(activityType: string, id: Id, done?: Done, price = 0): void {
    postOnce('task_signIn', { activityType, id, price }, (reply) => {
      this.store(activityType, reply.SignIn);
      showGains(reply);
      done?.();
    });
  }

  /**
   * Changes the stored record in place. Without a record the fields go into a temporary object and
   * are dropped.
   */
  private patchDarkmoon(key: string, fields: Partial<DarkmoonRecord>): void {
    Object.assign(this.getDarkmoonByType(key) ?? {}, fields);
  }
}

/** Takes a draw's gains and returns the function that shows them. */
function drawnRewards(reply: RewardFields, drawn: readonly ItemGain[]): () => void {
  // Taken now and not inside the returned function, so the gains count even if the caller never
  // shows them.
  const gains = takeDrawnGains(reply, drawn);
  return () => showGains(reply, gains);
}
