/*
 * Sends the Faire's requests and answers the questions that its screen and badges ask. The state
 * is one record held by ActivityMgr: getDarkInfo replaces it, while draws and claims patch single
 * fields from their replies. A claim then shows the gains, dispatches YRJ_ACTIVITY and calls back;
 * a draw leaves the cards and the toasts to its caller. Without a record, counts read as 0 and
 * patches are dropped.
 */
import { ActivityMgr } from '#game/activity/ActivityMgr';
import { type Done, failing, fetchThen, toastIfOver } from '#game/activity/replies';
import { equipmentReward, gemReward, itemReward } from '#game/city/rewards/rewardCells';
import { showGains, takeDrawnGains } from '#game/city/rewards/showGains';
import { takeOffer, timesTaken } from '#game/events/shared/eventOffers';
import { FairManager } from '#game/events/shared/FairManager';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { ModuleBase } from '#main/core/ModuleBase';
import { GameTime } from '#main/core/time/GameTime';
import { lang } from '#main/lang/Language';
import type { ReplyOf } from '#main/net/contract';
import {
  DARKMOON_TYPE,
  type DarkmoonCard,
  type DarkmoonRecord,
  FREE_DARKMOON_GIFT,
} from '#main/net/contracts/darkmoon';
import { postOnce } from '#main/net/spendGuard';
import type { ItemGain } from '#main/player/items/HItems';
import type { EquipmentReward, GemReward, Listed } from '#main/player/RewardReply';
import type { RewardFields } from '#main/player/records';
import { darkmoonTaskConfig, darkmoonTotalConfig } from '#main/tables/initConfig';
import type { ConfigRow } from '#main/tables/store/ConfigRow';

type Id = string | number;
type OnPranked = (
  cards?: DarkmoonCard[],
  ids?: string[],
  isRefreshed?: boolean,
  announce?: () => void,
) => void;

const PAUSE_SECONDS = 5;

/** Enters drawn cards in the pool. If it has started over, all its cards are covered again. */
export function markDrawn(
  pool: DarkmoonRecord['drawList'],
  cards: readonly DarkmoonCard[],
  isRefreshed: boolean,
): void {
  // The drawn cards go in first, so a draw that restarts the pool covers them too. Weight 0 means
  // turned and a restart sets 1. The pool keeps the very objects passed in, so the caller's cards
  // change with it.
  for (const card of cards) pool[card._id] = card;
  if (isRefreshed) for (const card of Object.values(pool)) card.weight = 1;
}

/** The Darkmoon Faire's requests and badge rules. */
export class YrjActivityMgr extends FairManager<DarkmoonRecord> {
  /** When the record was last fetched. */
  lastReq: number | undefined;

  static get Instance(): YrjActivityMgr {
    return ModuleBase.instanceOf(YrjActivityMgr);
  }

  /** How often the pool has started over. */
  get refreshCount(): number {
    return this.getData()?.refreshCount ?? 0;
  }

  /** The first box that isn't claimed. */
  get nextBox(): ConfigRow<'DarkmoonTotal'> | undefined {
    return darkmoonTotalConfig.GetArrConfig().find(({ _id }) => !this.hasClaimed(_id));
  }

  /**
   * The first entry of the Faire's list is the record in use. It is handed out itself and not as a
   * copy, which is what lets patch() change it in place.
   */
  getData(): DarkmoonRecord | undefined {
    return ActivityMgr.Instance.YrjData[DARKMOON_TYPE]?.[0];
  }

  /**
   * The moment named by `finish` still counts as open.
   */
  isOpen(): boolean {
    const record = this.getData();
    return !!record && record.finish >= GameTime.Now;
  }

  /**
   * Only the presence of the key matters, so a box stored with the value 0 or false is claimed as
   * well.
   */
  hasClaimed(boxId: Id): boolean {
    return boxId in (this.getData()?.Guaranteed ?? {});
  }

  /**
   * A card that isn't in the pool yields undefined and so counts as covered.
   */
  isTurned(cardId: Id): boolean {
    return this.getData()?.drawList[cardId]?.weight === 0;
  }

  /** Returns the task that follows in the chain; the last one follows itself. */
  getNextTask(taskId: Id): ConfigRow<'DarkmoonTask'> {
    const task = darkmoonTaskConfig.GetConfig(taskId)!;
    const tasks = darkmoonTaskConfig.GetTypeArrConfig(this.getData()?.activityId ?? 0);
    // Takes the first match, so the table has to list a chain in ascending `list` order: from 1,
    // 2, 3 the task after 1 is 2.
    return tasks.find(({ taskType, list }) => taskType === task.taskType && list > task.list) ?? task;
  }

  taskRedYrj(): boolean {
    return this.hasTaskToClaim();
  }

  /**
   * Looks only at the first unclaimed box: with a goal of 10, nine pranks give false and ten give
   * true. Once all boxes are claimed it stays false.
   */
  extractNumRed(): boolean {
    const { nextBox } = this;
    return !!nextBox && (this.getData()?.drawCount ?? 0) >= nextBox.extractNum;
  }

  giftRedYrj(): boolean {
    return !!this.getData() && timesTaken(FREE_DARKMOON_GIFT) === 0;
  }

  /** Fetches the record again. Within five seconds of the last fetch it neither sends nor calls back. */
  getDarkInfo(typ: string, done?: Done): void {
    if (this.lastReq !== undefined && GameTime.Now - this.lastReq <= PAUSE_SECONDS) return;
    fetchThen('task_getCustomActivity', { typ }, ({ CustomActivity }) => {
      // Set by the reply and not by the request, so calls made while the first reply is pending
      // aren't held back by it.
      this.lastReq = GameTime.Now;
      const filed = ActivityMgr.Instance.YrjData[DARKMOON_TYPE];
      const record = CustomActivity?.[typ] as DarkmoonRecord | undefined;
      // Swaps the record inside the existing array. A reply that has activities but not this one
      // removes the old record; a reply without CustomActivity changes nothing.
      if (CustomActivity) filed?.splice(0, 1, ...(record ? [record] : []));
      done?.();
    });
  }

  /** `done` gets no values if the prank fails. */
  drawDark(typ: string, count = 1, done?: OnPranked): void {
    // Read before the request, because a restart shows only as a difference: 2 before and 3 in the
    // reply means that the pool has started over. Patching the record overwrites the old number.
    const before = this.refreshCount;
    const onDrawn = (reply: ReplyOf<'task_drowDarkmoon'>) => {
      const { rewardList: cards, drawCount, refreshCount, taskList } = reply;
      const isRefreshed = refreshCount !== before;
      markDrawn(this.getData()?.drawList ?? {}, cards, isRefreshed);
      this.patch({ drawCount, refreshCount, taskList });
      const gains = takeDrawnGains(reply, cards);
      const ids = cards.map(({ _id }) => _id);
      // The toasts are handed over as a function, so the caller can hold them back until the cards
      // have turned.
      done?.(cards, ids, isRefreshed, () => this.getSpecialTips(gains, reply.gemList, reply.equipmentList));
    };
    postOnce('task_drowDarkmoon', { typ, count }, onDrawn, failing(done));
  }

  sendGetDarkBox(typ: string, id: Id, done?: Done): void {
    const onClaimed = (reply: ReplyOf<'task_pickTotalDarkmoon'>) =>
      this.claimed(reply, { Guaranteed: reply.Guaranteed }, done);
    postOnce('task_pickTotalDarkmoon', { typ, id }, onClaimed, toastIfOver);
  }

  sendGetDarkTask(typ: string, taskId: Id, done?: Done): void {
    const onClaimed = (reply: ReplyOf<'task_pickTaskDarkmoon'>) =>
      this.claimed(reply, { taskList: reply.taskList }, done);
    postOnce('task_pickTaskDarkmoon', { typ, taskId }, onClaimed, toastIfOver);
  }

  sendGetDarkShop(id: Id, done?: Done, customId?: string): void {
    takeOffer(id, done, customId);
  }

  /** Announces each thing that a prank gave in a toast. */
  getSpecialTips(
    gains: readonly ItemGain[] = [],
    gems: Listed<GemReward> = [],
    pieces: Listed<EquipmentReward> = [],
  ): void {
    // An undefined count is announced as 1.
    const toast = ({ name }: { name: string }, count = 1) =>
      Core.gui.toast(lang.format('darkmoon_won', { name, count }));
    for (const gem of Object.values(gems)) toast(gemReward(gem), gem.count);
    for (const gain of gains) toast(itemReward(gain), gain.count);
    for (const piece of Object.values(pieces)) toast(equipmentReward(piece), piece.count);
  }

  /**
   * The record is patched before the event goes out and `done` runs, so listeners and the caller
   * already read the new state.
   */
  private claimed(reply: RewardFields, changes: Partial<DarkmoonRecord>, done: Done): void {
    this.patch(changes);
    showGains(reply);
    Dispatcher.dispatch(EventNames.YRJ_ACTIVITY);
    done?.();
  }

  private patch(changes: Partial<DarkmoonRecord>): void {
    // Without a record the changes land in a temporary object and are lost.
    Object.assign(this.getData() ?? {}, changes);
  }
}
