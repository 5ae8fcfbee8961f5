/*
 * Keeps the state of a community feature and decides when its entry and red point show. Subclasses
 * supply the settings' prefix, the event, the requests and the reading of replies. A successful
 * fetch or claim first replaces `held` and then emits `changed`, so listeners find the new state,
 * and the caller's own callback comes last.
 */
import { gameEvents } from '#engine/EventBus';
import { isChannelListed } from '#main/core/config/platform';
import { ModuleBase } from '#main/core/ModuleBase';
import { type CommunityTask, CommunityTaskStatus, type ListOrMap } from '#main/net/contracts/community';
import { fetchIfLost } from '#main/net/fetchIfLost';
import { ItemManager } from '#main/player/items/ItemManager';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import type { Reply } from '#main/player/records';
import { systemConfigs } from '#main/tables/initConfig';

export type OnReply = (reply: Reply) => void;

export interface CommunityInfo<Task> {
  taskList: Task[];
  hasRedPoint: boolean;
}

const { Claimable, NotMet, Picked } = CommunityTaskStatus;
const DEFAULT_UNLOCK = 3;

/**
 * A map such as { 1: a, 2: b } becomes [a, b]; null, undefined and plain values become an empty
 * list.
 */
export const asList = <T>(value: ListOrMap<T> | undefined): T[] =>
  value && typeof value === 'object' ? Object.values(value) : [];

/**
 * Claimable tasks come first, then unmet ones, then the rest; `sortIndex` decides only within a
 * group. A claimable task with index 9 precedes an unmet one with index 1. The given list stays
 * unchanged.
 */
export function inDisplayOrder<Task extends CommunityTask>(tasks: readonly Task[]): Task[] {
  const rank = ({ status }: Task) => (status === Claimable ? 0 : status === NotMet ? 1 : 2);
  return tasks.toSorted((a, b) => rank(a) - rank(b) || (a.sortIndex ?? 0) - (b.sortIndex ?? 0));
}

/** What invitations and the game circle share: an entry behind three settings, and tasks that the server judges. */
export abstract class CommunityMgr<
  Task extends CommunityTask,
  Info extends CommunityInfo<Task>,
  State,
> extends ModuleBase {
  /** The prefix of its settings. */
  protected abstract readonly setting: 'Invite' | 'GameCircle';
  /** Emitted after every successful fetch and claim. */
  abstract readonly changed: 'inviteRedUpdate' | 'gameCircleRedUpdate';
  protected held: Info | undefined;
  /** The callers of the fetch in flight. */
  private waiters: { ok?: (info: Info) => void; fail?: OnReply }[] = [];

  /** Undefined before the first successful fetch. */
  get info(): Info | undefined {
    return this.held;
  }

  isSwitchOn(): boolean {
    // A missing setting counts as on, and both 1 and '1' are accepted.
    return Number(systemConfigs[`${this.setting}_Switch`] ?? 1) === 1;
  }

  isChannelOpen(): boolean {
    return isChannelListed(systemConfigs[`${this.setting}_Channel`] ?? ['all']);
  }

  getUnlockLevel(): number {
    return Number(systemConfigs[`${this.setting}_unlock`] ?? DEFAULT_UNLOCK);
  }

  isBaseEntryOpen(): boolean {
    return this.isSwitchOn() && this.isChannelOpen() && hasPassed(this.getUnlockLevel());
  }

  isAllRewardsPicked(): boolean {
    // `every` is true for an empty list, so without the length check the entry would vanish before
    // the first fetch.
    return this.tasks.length > 0 && this.tasks.every(({ status }) => status === Picked);
  }

  isEntryOpen(): boolean {
    return this.isBaseEntryOpen() && !this.isAllRewardsPicked();
  }

  hasRedPoint(): boolean {
    return (
      this.isEntryOpen() && (this.held?.hasRedPoint || this.tasks.some(({ status }) => status === Claimable))
    );
  }

  getSortedTasks(): Task[] {
    return inDisplayOrder(this.tasks);
  }

  /** Calls made while a fetch is in flight share its reply. */
  fetchInfo(ok?: (info: Info) => void, fail?: OnReply): void {
    // `push` returns the new length, so only the caller who finds the list empty sends a request.
    if (this.waiters.push({ ok, fail }) > 1) return;
    this.postFetch((reply) => {
      // Emptied before any callback runs and also on failure. Otherwise later calls would wait for
      // a reply that isn't coming, and a callback couldn't start a new fetch.
      const waiters = this.waiters.splice(0);
      if (reply.r !== 0) {
        for (const waiter of waiters) waiter.fail?.(reply);
        return;
      }
      const info = this.infoOf(reply);
      this.held = info;
      gameEvents.emit(this.changed);
      for (const waiter of waiters) waiter.ok?.(info);
    });
  }

  pickReward(taskId: string, ok?: OnReply, fail?: OnReply): void {
    this.postClaim(taskId, (reply) => {
      if (reply.r !== 0) {
        // After a lost reply the claim may still have counted, so the state is fetched anew.
        fetchIfLost(reply.r, () => this.fetchInfo());
        fail?.(reply);
        return;
      }
      // A subclass may return undefined, which leaves no tasks until the next fetch.
      this.held = this.infoAfterClaim(reply);
      ItemManager.Instance.UpdateItems(reply.items);
      gameEvents.emit(this.changed);
      ok?.(reply);
    });
  }

  protected get tasks(): readonly Task[] {
    return this.held?.taskList ?? [];
  }

  protected abstract postFetch(done: (reply: Reply & State) => void): void;
  protected abstract postClaim(taskId: string, done: (reply: Reply & State) => void): void;
  protected abstract infoOf(reply: State): Info;
  protected abstract infoAfterClaim(reply: State): Info | undefined;
}
