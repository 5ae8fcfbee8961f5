import { gameEvents } from '#engine/EventBus';
import { StudioTable } from '#game/castle/workshop/StudioTable';
import { areSpecialOffersOpen, areTasksOpen, isEventPageOpen } from '#game/city/gates/openEntries';
import { quickPickedPrivilege } from '#game/city/rewards/quickPickedPrivilege';
import { showGains } from '#game/city/rewards/showGains';
import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { ModuleBase } from '#main/core/ModuleBase';
import { GameTime } from '#main/core/time/GameTime';
import { lang } from '#main/lang/Language';
import type { ReplyOf } from '#main/net/contract';
import { QuickClaim } from '#main/net/contracts/quickClaims';
import { MainTask, type MainTaskType } from '#main/net/contracts/tasks';
import { NO_REPLY } from '#main/net/http/noReply';
import { MsgNames } from '#main/net/MsgNames';
import { NetworkClient } from '#main/net/NetworkClient';
import { postOnce } from '#main/net/spendGuard';
import { ItemManager } from '#main/player/items/ItemManager';
import { hasPassed, highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import type { Keyed } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { studioConfig, systemConfigs } from '#main/tables/initConfig';

/** Main tasks, by building id. */
const UNLOCK_TASKS: Readonly<Record<string, MainTaskType>> = {
  1: MainTask.openAlchemyLab,
  2: MainTask.openScriptorium,
  3: MainTask.openGemCutter,
  4: MainTask.openDraftingRoom,
};
const COLLECT_TASKS: Readonly<Record<string, MainTaskType>> = {
  1: MainTask.collectAlchemyLab,
  2: MainTask.collectScriptorium,
  3: MainTask.collectGemCutter,
  4: MainTask.collectDraftingRoom,
};
const UPGRADED_ALCHEMY_LAB = '102';

const DEFAULT_OPEN_LEVEL = 6;
/** The pause after a refresh that failed or left a deadline in the past. Screens ask on every frame. */
const RETRY_MS = 2000;

/** The client's copy of the workshop and the patrol. */
export class FactoryMgr extends ModuleBase {
  static get Instance(): FactoryMgr {
    return ModuleBase.instanceOf(FactoryMgr);
  }

  /** In the order in which they unlock. */
  studioTables: StudioTable[] = [];
  /** When the current patrol began, in server seconds; absent until the patrol is unlocked. */
  lastPatalTime: number | undefined;
  todayQuickRewardPatralTime = 0;
  /** What the server carried over from the last patrol claim, by item id. */
  patalResidueReward: Keyed<number> = {};
  isLoading = false;
  /** The hall of honour's entries, by its table's rows. The server has none yet. */
  readonly honor_list: Keyed<readonly { time: number }[]> = {};
  readonly skill_achievement_list: Keyed<object> = {};

  private retryAt = 0;

  /** Rebuilds the buildings from the player's record. */
  Init(): void {
    const { studio } = SPlayer.Inst.playerInfo;
    this.studioTables = [...studioConfig.getALL().keys()].map((id) => {
      const table = new StudioTable(id);
      table.inject(studio.studioTables[id]);
      if (table.upId === UPGRADED_ALCHEMY_LAB) advance(MainTask.upgradeAlchemyLab);
      return table;
    });
    this.studioTables.sort((a, b) => a.getConfig().unlock - b.getConfig().unlock);
    this.lastPatalTime = studio.lastPatalTime;
    this.todayQuickRewardPatralTime = studio.todayQuickRewardPatralTime;
  }

  // Queries

  getOpenLv(): number {
    return systemConfigs.AlchemyWorkshop_Unlock || DEFAULT_OPEN_LEVEL;
  }

  /** Whether a building waits to be unlocked or collected. The patrol doesn't count. */
  showRED(): boolean {
    if (!hasPassed(systemConfigs.AlchemyWorkshop_Unlock)) return false;
    return this.studioTables.some((table) => table.canUnlock() || table.canReward());
  }

  getStudioTable(id: string | number): StudioTable | undefined {
    return this.studioTables.find((table) => table.id === String(id));
  }

  checkUpdate(): boolean {
    return this.studioTables.some((table) => table.checkUpdate());
  }

  /** Whether the patrol is locked and can be unlocked. */
  canUnlockPatrol(): boolean {
    return !this.lastPatalTime && hasPassed(systemConfigs.Patrol_hour_Unlock);
  }

  /** Whether the patrol is full. */
  canRewardPatral(): boolean {
    if (!this.lastPatalTime) return false;
    return GameTime.Now >= this.lastPatalTime + 3600 * systemConfigs.Patrol_hour_limit;
  }

  // Commands

  /** Safe to call on every frame. */
  sendGetStudio(): void {
    if (this.isLoading || performance.now() < this.retryAt) return;
    this.isLoading = true;
    NetworkClient.DoGamePostAsync(MsgNames.studio_get_studio, {}, (reply) => {
      this.isLoading = false;
      if (reply.r === 0) {
        SPlayer.Inst.playerInfo.studio = reply.studio;
        this.Init();
      }
      if (reply.r !== 0 || this.checkUpdate()) this.retryAt = performance.now() + RETRY_MS;
      if (reply.r !== 0) return;
      gameEvents.emit('FACTORY_SHOW');
      gameEvents.emit('FACTORY_SHOW_RED');
    });
  }

  sendUnlock(id: string, callback?: () => void): void {
    const onUnlocked = ({ studioTable, items }: ReplyOf<'studio_unlock'>) => {
      this.getStudioTable(studioTable.id)?.setTable(studioTable);
      ItemManager.Instance.UpdateItems(items);
      callback?.();
      advance(UNLOCK_TASKS[studioTable.id]);
    };
    postOnce(MsgNames.studio_unlock, { id }, onUnlocked, toastFailure);
  }

  sendStartUpgrade(id: string): void {
    postOnce(MsgNames.studio_start_upgrade, { id }, (reply) => this.applyUpgrade(reply), toastFailure);
  }

  sendUpgradeSpeedUp(id: string, callback?: () => void): void {
    postOnce(MsgNames.studio_upgrade_speed_up, { id }, (reply) => {
      this.applyUpgrade(reply);
      callback?.();
    });
  }

  sendRewardStudio(id: string, callback?: () => void): void {
    postOnce(MsgNames.studio_reward_studio, { id }, (reply) => {
      const { rewardCount, rewardTime } = reply.studioTable;
      const table = this.getStudioTable(reply.studioTable.id);
      if (table) Object.assign(table, { rewardCount, rewardTime });
      showGains(reply);
      callback?.();
      advance(COLLECT_TASKS[id]);
    });
  }

  /** Collects from all buildings. Their deadlines are left in the past, so the next check refetches them. */
  pickAll(callback?: (hasRewards: boolean) => void): void {
    quickPickedPrivilege(QuickClaim.Workshops, 0, (hasRewards) => {
      for (const table of this.studioTables) {
        if (table.canReward()) Object.assign(table, { rewardCount: 0, rewardTime: GameTime.Now });
      }
      callback?.(hasRewards);
    });
  }

  sendRewardPatrol(callback?: () => void): void {
    postOnce(MsgNames.studio_reward_patrol, {}, (reply) => {
      this.lastPatalTime = reply.lastPatalTime;
      this.patalResidueReward = reply.patalResidueReward;
      showGains(reply);
      gameEvents.emit('FACTORY_SHOW');
      callback?.();
      advance(MainTask.patrolRewards);
    });
  }

  unlockPatrol(): void {
    NetworkClient.DoGamePostAsync(MsgNames.studio_unlock_patral, {}, ({ r, lastPatalTime, items }) => {
      if (r !== 0) return;
      this.lastPatalTime = lastPatalTime;
      this.todayQuickRewardPatralTime = 0;
      this.patalResidueReward = {};
      ItemManager.Instance.UpdateItems(items);
      gameEvents.emit('FACTORY_SHOW');
    });
  }

  private applyUpgrade({ studioTable, items }: ReplyOf<'studio_start_upgrade'>): void {
    ItemManager.Instance.UpdateItems(items);
    this.getStudioTable(studioTable.id)?.setTable(studioTable);
    gameEvents.emit('FACTORY_SHOW');
  }

  // Nothing calls the members below

  /** Returns the entry with the latest `time`; of equal ones, the last. */
  nowBaZhu<T extends { time: number }>(list?: readonly T[] | null): T | null {
    return list?.length ? list.reduce((latest, each) => (each.time >= latest.time ? each : latest)) : null;
  }

  skillAchieveById(id: string | number): object | null {
    return this.skill_achievement_list[id] ?? null;
  }

  sendQuickPatrol(): void {
    postOnce(MsgNames.studio_quick_reward_patrol, {}, (reply) => {
      this.todayQuickRewardPatralTime = reply.todayQuickRewardPatralTime;
      showGains(reply);
      gameEvents.emit('FACTORY_SHOW');
    });
  }

  getMaxLevel(): number {
    return highestPassedLevel();
  }

  // Despite their names, the members below are about what is open or can be unlocked.

  isDailyTaskLocking(): boolean {
    return areTasksOpen();
  }

  isEeventLocking(): boolean {
    return isEventPageOpen();
  }

  isThLocking(): boolean {
    return areSpecialOffersOpen();
  }

  canLockPatral(): boolean {
    return this.canUnlockPatrol();
  }

  sendLockPatral(): void {
    this.unlockPatrol();
  }
}

function advance(task: MainTaskType | undefined): void {
  if (task) features.mainTasks.setMainTaskDate(task, 1);
}

function toastFailure(code: number): void {
  if (code !== NO_REPLY) Core.gui.toast(lang.format('Fail'));
}
