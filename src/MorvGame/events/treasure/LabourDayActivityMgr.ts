/*
 * Keeps the lucky treasure's record up to date and answers what the panels and badges ask about
 * it. The record lives in `ActivityMgr`, and everything here reads it through `getData`, which may
 * give nothing. A request stores its reply first, then deals with the rewards and calls `done`
 * last, so a panel that redraws in `done` sees the new state. The `...Red` methods are the
 * conditions of the badges, and `showLabourDayRed` joins them.
 */
import { ActivityMgr } from '#game/activity/ActivityMgr';
import { type Done, failing, fetchThen, toastIfOver } from '#game/activity/replies';
import { owned } from '#game/city/items/purse';
import { addBackDiamonds, showGains, takeDrawnGains } from '#game/city/rewards/showGains';
import { takeOffer, timesTaken } from '#game/events/shared/eventOffers';
import { FairManager } from '#game/events/shared/FairManager';
import { ModuleBase } from '#main/core/ModuleBase';
import { GameTime } from '#main/core/time/GameTime';
import type { ReplyOf } from '#main/net/contract';
import { PayType } from '#main/net/contracts/shop';
import { signDayAt, TREASURE_TYPE, type TreasureRecord, TreasureShop } from '#main/net/contracts/treasure';
import { postOnce } from '#main/net/spendGuard';
import { Item } from '#main/player/items/Item';
import type { RewardFields } from '#main/player/records';
import { luckyTreasureSignConfig, luckyTreasureTotalConfig, shopNewConfig } from '#main/tables/initConfig';

type Id = string | number;

/**
 * Task ids carry the edition in front: 2001 to 2999 belong to edition 2.
 */
const TASKS_PER_EDITION = 1000;

/** The lucky treasure's requests and badge rules. */
export class LabourDayActivityMgr extends FairManager<TreasureRecord> {
  static get Instance(): LabourDayActivityMgr {
    return ModuleBase.instanceOf(LabourDayActivityMgr);
  }

  /** The current day of the sign-in; 0 without one. */
  get signDay(): number {
    const sign = this.getData()?.sign;
    return sign ? signDayAt(GameTime.Now, sign) : 0;
  }

  getData(): TreasureRecord | undefined {
    return ActivityMgr.Instance.LabourDayData[TREASURE_TYPE]?.[0];
  }

  /** Replies don't carry the sign-in, so the old record's is kept. */
  setData(record: TreasureRecord): void {
    // The first record replaces the whole `LabourDayData`. Later ones replace just the entry, with
    // the old sign-in put over whatever the reply holds.
    const old = this.getData();
    if (old) ActivityMgr.Instance.LabourDayData[TREASURE_TYPE][0] = { ...record, sign: old.sign };
    else ActivityMgr.Instance.LabourDayData = { [TREASURE_TYPE]: [record] };
  }

  isOpen(): boolean {
    const record = this.getData();
    // Both ends are exclusive, so the event is closed in the very second of `start` and of
    // `finish`.
    return !!record && record.start < GameTime.Now && GameTime.Now < record.finish;
  }

  getFreeItemId(): string | undefined {
    return shopNewConfig
      .GetTypeArrConfig(TreasureShop.gifts)
      .find(({ payType }) => Number(payType) === PayType.Free)?._id;
  }

  /** Returns the edition's number, which names its rules. It is 1 for a record without tasks. */
  getTreasureIndex(): number {
    // The smallest id decides: 2003 and 2001 give floor(2001 / 1000) = 2. The length check is
    // needed because `Math.min` of nothing is Infinity.
    const ids = Object.keys(this.getData()?.taskList ?? {}).map(Number);
    return ids.length > 0 ? Math.floor(Math.min(...ids) / TASKS_PER_EDITION) : 1;
  }

  showLabourDayRed(): boolean {
    return this.signRed() || this.giftRed() || this.taskRed() || this.pickRed();
  }

  /**
   * Lit by a single crystal to spend or by a box that waits.
   */
  pickRed(): boolean {
    if (owned(Item.crystals) >= 1) return true;
    return luckyTreasureTotalConfig.GetArrConfig().some((box) => this.isBoxWaiting(box));
  }

  isBoxWaiting({ _id, extractNum }: { _id: Id; extractNum: number }): boolean {
    // Without a record the draws count as 0 and no box as claimed. A box with an `extractNum` of
    // 10 waits from the tenth draw until its id is in `pickList`.
    const { drawNum = 0, pickList } = this.getData() ?? {};
    return extractNum <= drawNum && !pickList?.[_id];
  }

  signRed(): boolean {
    const { signDay } = this;
    // A day without a row in the table, such as one past its end, lights nothing. Otherwise the
    // badge stays until today's free rewards are taken.
    return (
      !!luckyTreasureSignConfig.GetConfig(signDay) &&
      !this.getData()?.sign?.signInList?.[signDay]?.freeRewards
    );
  }

  giftRed(): boolean {
    return timesTaken(this.getFreeItemId()) === 0;
  }

  taskRed(): boolean {
    return this.hasTaskToClaim();
  }

  /** Fetches the record again, for the tasks that the server has counted meanwhile. */
  refresh(typ: string, done: () => void): void {
    fetchThen('task_getLabourDay', { typ }, ({ LabourDay }) => {
      this.setData(LabourDay);
      done();
    });
  }

  /** `done` gets the drawn cells and the function that shows the rewards, or no values if the draw fails. */
  drawLabourDay(
    typ: string,
    count = 1,
    isFree = false,
    done?: (ids?: string[], show?: () => void) => void,
  ): void {
    const onDrawn = (reply: ReplyOf<'task_drawLabourDay'>) => {
      this.setData(reply.LabourDay);
      // The gains are taken at once, but showing them is left to the function given to `done`, so
      // that the caller can play the draw first and not reveal its result.
      const gains = takeDrawnGains(reply, reply.rewardList);
      done?.(reply.ids, () => showGains(reply, gains));
    };
    postOnce('task_drawLabourDay', { typ, count, isFree }, onDrawn, failing(done));
  }

  sendGetLabourDayBox(typ: string, id: Id, done?: Done): void {
    const onClaimed = (reply: ReplyOf<'task_pickLabourDay'>) => {
      this.setData(reply.LabourDay);
      showGains(reply);
      done?.();
    };
    // A refusal goes to `toastIfOver` alone. Unlike with a draw or a task, `done` isn't called
    // then.
    postOnce('task_pickLabourDay', { typ, id }, onClaimed, toastIfOver);
  }

  /** @param price the diamonds that make up for a missed day, which the rewards shown must not lack */
  task_signIn(typ: string, id: Id, done?: Done, price = 0, onRefused?: (code: number) => void): void {
    const onSigned = (reply: ReplyOf<'task_signIn'>) => {
      // This reply brings just the sign-in, so it is written into the record directly; `setData`
      // would keep the old one.
      const record = this.getData();
      if (record) record.sign = reply.SignIn;
      // Has to come before `showGains`, which would otherwise show the rewards reduced by the
      // price.
      addBackDiamonds(price);
      showGains(reply);
      done?.();
    };
    postOnce('task_signIn', { typ, id, price }, onSigned, (code) => {
      toastIfOver(code);
      onRefused?.(code);
    });
  }

  sendGetLabourDayShop(id: Id, done?: Done, customId?: string): void {
    takeOffer(id, done, customId);
  }

  /** `done` is also called after a refusal. */
  pickTaskLuckyTreasure(typ: string, taskId: Id, done?: Done): void {
    const onClaimed = (reply: RewardFields) => {
      // The reply is used for its rewards alone, so the claim is marked in the local record. It
      // must precede `done`, after which the row redraws from that mark.
      const task = this.getData()?.taskList[taskId];
      if (task) task.isPicked = true;
      showGains(reply);
      done?.();
    };
    postOnce('task_pickTaskLuckyTreasure', { typ, taskId }, onClaimed, failing(done));
  }
}
