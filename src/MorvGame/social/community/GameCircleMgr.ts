/*
 * Keeps the game circle's tasks and QR address, and brings loosely shaped replies into one form.
 * postFetch and postClaim send the requests; infoOf turns either reply into the info to hold, with
 * taskOf settling the id and name of each task and rewardsOf its rewards. While no info is held,
 * or when a reply lists no tasks, tasks built from gameCircleTerms take their place.
 */
import { gameEvents } from '#engine/EventBus';
import { buildFlags } from '#engine/system';
import {
  asList,
  type CommunityInfo,
  CommunityMgr,
  inDisplayOrder,
  type OnReply,
} from '#game/social/community/CommunityMgr';
import { Core } from '#main/core/Core';
import { ModuleBase } from '#main/core/ModuleBase';
import { lang } from '#main/lang/Language';
import type { TextKey } from '#main/lang/TextKey';
import {
  type CommunityReward,
  type GameCircleState,
  type GameCircleTask,
  type GameCircleTaskEntry,
  GameCircleTaskStatus,
  gameCircleTerms,
} from '#main/net/contracts/community';
import { MsgNames } from '#main/net/MsgNames';
import { NetworkClient } from '#main/net/NetworkClient';
import { wechat } from '#main/sdk/wechat/runtime';
import { systemConfigs } from '#main/tables/initConfig';

export interface GameCircleInfo extends CommunityInfo<GameCircleTask> {
  qrUrl: string;
}

const DEFAULT_NAMES: Readonly<Record<string, TextKey>> = {
  1: 'circle_club_join',
  2: 'circle_club_like',
  3: 'circle_club_comment',
};

/**
 * An entry may name its item by id or itemId and its amount by count or num: { itemId: 5, num: 20
 * } becomes { id: '5', count: 20 }. Entries without an id or a positive count are dropped.
 */
function rewardsOf(taskId: string, given?: GameCircleTaskEntry['reward']): readonly CommunityReward[] {
  const entries = asList(given);
  // Only a list that is empty from the start falls back to the terms. One whose entries are all
  // dropped below gives no rewards.
  if (entries.length === 0) return gameCircleTerms.find(({ id }) => id === taskId)?.reward ?? [];
  return entries
    .map(({ id, itemId, count, num }) => ({
      id: String(id || itemId || ''),
      count: Number(count || num || 0),
    }))
    .filter(({ id, count }) => id && count > 0);
}

function taskOf(entry: GameCircleTaskEntry): GameCircleTask {
  const id = String(entry.id ?? '');
  const name = entry.name || lang.format(DEFAULT_NAMES[id] ?? '');
  return { ...entry, id, name, reward: rewardsOf(id, entry.reward) };
}

const defaultTasks = (): GameCircleTask[] =>
  gameCircleTerms.map((terms) =>
    taskOf({ ...terms, status: GameCircleTaskStatus.NotMet, submitted: false, picked: false }),
  );

/** Holds the tasks of the mini-game platform's community, and the QR code of the official account. */
export class GameCircleMgr extends CommunityMgr<GameCircleTask, GameCircleInfo, GameCircleState> {
  protected readonly setting = 'GameCircle';
  readonly changed = 'gameCircleRedUpdate';

  static get Instance(): GameCircleMgr {
    return ModuleBase.instanceOf(GameCircleMgr);
  }

  override init(): void {
    // Coming back to the foreground makes the open panel and the badge read the held info again.
    // It fetches nothing.
    if (buildFlags.WECHAT) wechat().onShow?.(() => gameEvents.emit('gameCircleRedUpdate'));
  }

  getQrUrl(): string {
    // A configured address wins over the one in the held info.
    return systemConfigs.GameCircle_QrUrl || this.held?.qrUrl || '';
  }

  override getSortedTasks(): GameCircleTask[] {
    return inDisplayOrder(this.held?.taskList ?? defaultTasks());
  }

  getTaskRewards(taskId: string | number): readonly CommunityReward[] {
    // taskOf makes every id a string, so a numeric taskId must be converted to match.
    const task = this.getSortedTasks().find(({ id }) => id === String(taskId));
    // Rewards that taskOf has already settled pass through unchanged. An unknown task, or one with
    // an empty list, gets the rewards of its terms, if there are any.
    return rewardsOf(String(taskId), task?.reward);
  }

  openGameClub(): void {
    Core.gui.toast(lang.format('circle_club_elsewhere'));
  }

  protected postFetch(done: OnReply): void {
    NetworkClient.DoGamePostAsync(MsgNames.gamecircle_info, {}, done);
  }

  protected postClaim(taskId: string, done: OnReply): void {
    NetworkClient.DoGamePostAsync(MsgNames.gamecircle_pick, { taskId }, done);
  }

  protected infoOf({ taskList, qrUrl, hasRedPoint }: GameCircleState): GameCircleInfo {
    const tasks = asList(taskList).map(taskOf);
    return {
      taskList: tasks.length > 0 ? tasks : defaultTasks(),
      qrUrl: qrUrl || systemConfigs.GameCircle_QrUrl || '',
      hasRedPoint: !!hasRedPoint,
    };
  }

  protected infoAfterClaim(reply: GameCircleState): GameCircleInfo {
    return this.infoOf(reply);
  }
}
