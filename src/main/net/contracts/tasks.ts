import { contract, reply } from '#main/net/contract';
import { id } from '#main/net/shape';
import type { Keyed, TasksPart } from '#main/player/records';

export interface TaskState {
  count: number;
  isFinish: boolean;
  isPicked: boolean;
}

export interface MainTaskRecord extends TaskState {
  taskId: string;
  /** Set, together with `isPicked`, once the last task of the chain is claimed. */
  isEnd: boolean;
}

/** By reward tier: the time at which it was claimed. */
export type TierClaims = Keyed<number>;

/** The seven-day challenge. Both times are 0 until it starts. */
export interface SevenDaysRecord {
  activityNum: number;
  /** Counts from 1, and goes on past 7. */
  day: number;
  startTime: number;
  endTime: number;
  taskList: Keyed<TaskState & { taskDay: number }>;
  activityList: TierClaims;
}

export const FIRST_MAIN_TASK = '101';

/** Seven days of the challenge bring new tasks, and three more are left to finish them. */
export const CHALLENGE_DAYS = 10;

/** What a main task asks for, as in its `tasktype`. Daily and event tasks have numbers of their own. */
export const MainTask = {
  passLevel: '1',
  levelChests: '2',
  unlockRollingWood: '3',
  unlockPulsedLaser: '4',
  unlockFocusingLaser: '5',
  spellLevels: '6',
  cardRefreshes: '7',
  /** In one battle. */
  cardsOfOneSpell: '8',
  gearLevels: '9',
  coinPurchases: '10',
  staminaRefills: '11',
  sweptScrolls: '12',
  sweptDrawings: '13',
  gearDraws: '14',
  sweptGear: '15',
  gearMerges: '16',
  openAlchemyLab: '17',
  openScriptorium: '18',
  openDraftingRoom: '19',
  openGemCutter: '20',
  patrolRewards: '21',
  collectAlchemyLab: '22',
  sweptCoins: '23',
  collectScriptorium: '24',
  collectDraftingRoom: '25',
  inlaidGems: '26',
  collectGemCutter: '27',
  gemDraws: '28',
  sweptGems: '29',
  gemMerges: '30',
  unlockLightningStroke: '31',
  dismantledGear: '32',
  gearWashes: '33',
  gearLevelsInAll: '34',
  circleUpgrades: '35',
  circleLevels: '36',
  gearLevelsRaised: '37',
  /** Draws from the best gem chest count as well. */
  abyssRuns: '38',
  abyssLayer: '39',
  raids: '40',
  phantomFights: '41',
  wallLevels: '42',
  levelFights: '43',
  upgradeAlchemyLab: '44',
  viewMonster: '45',
  spellLevelsRaised: '46',
  raidsOfDifficulty2: '47',
  raidsOfDifficulty5: '48',
  raidsOfDifficulty10: '49',
} as const;

export type MainTaskType = (typeof MainTask)[keyof typeof MainTask];

/** The skill that the player's level has to unlock. */
export const SKILL_OF_MAIN_TASK: Readonly<Partial<Record<MainTaskType, string>>> = {
  [MainTask.unlockRollingWood]: '121',
  [MainTask.unlockPulsedLaser]: '127',
  [MainTask.unlockFocusingLaser]: '133',
  [MainTask.unlockLightningStroke]: '115',
};

export const TierRefusal = { claimed: 2 } as const;

declare module '#main/player/records' {
  interface TasksPart {
    mainTask: MainTaskRecord;
    dailyTask: Keyed<TaskState>;
    /** The start of the day that the daily tasks belong to. */
    dailyTaskTime: number;
    dailyTaskActivityNum: number;
    dailyTaskActivity: TierClaims;
    weeklyTask: Keyed<TaskState>;
    weeklyTaskActivityNum: number;
    weeklyTaskActivity: TierClaims;
    SevenDaysTask: SevenDaysRecord;
    rechargeGift: Keyed<TaskState>;
    rechargeGift2: Keyed<TaskState>;
  }
}

type MainTaskReply = Pick<TasksPart, 'mainTask'>;

export const mainTaskContracts = {
  task_getMainTask: contract({}, reply<MainTaskReply>()),
  task_pickMainTask: contract({}, reply<MainTaskReply>()),
  task_watchPveMonsterDetail: contract({}),
};

export const mainTaskCheatContracts = {
  task_passMainTask: contract({}, reply<MainTaskReply>()),
};

export const regularTaskContracts = {
  task_daily_task_list: contract(
    {},
    reply<Pick<TasksPart, 'dailyTask' | 'dailyTaskActivity' | 'dailyTaskActivityNum'>>(),
  ),
  task_weekly_task_list: contract(
    {},
    reply<{
      WeeklyTasks: Keyed<TaskState>;
      WeeklyTasksActivity: TierClaims;
      WeeklyTasksActivityNum: number;
    }>(),
  ),
  task_pick_daily_task: contract({ taskId: id }),
  task_pick_weekly_task: contract({ taskId: id }),
  task_pick_daily_task_activity: contract({ activityId: id }),
  task_pick_weekly_task_activity: contract({ activityId: id }),
};

export const sevenDaysContracts = {
  task_seven_day_task: contract({}, reply<Pick<TasksPart, 'SevenDaysTask'>>()),
  task_pick_seven_day_task: contract({ taskId: id }),
  task_pick_seven_day_activity: contract({ activityId: id }),
};

export const rechargeTaskContracts = {
  task_recharge_git_list: contract(
    {},
    reply<
      Pick<TasksPart, 'rechargeGift' | 'rechargeGift2'> & {
        recharge_gift_total: number;
        recharge_gift_total2: number;
      }
    >(),
  ),
  task_pick_recharge_gift: contract({ id }),
};

declare module '#main/net/contract' {
  interface Commands
    extends Family<typeof mainTaskContracts>,
      Family<typeof mainTaskCheatContracts>,
      Family<typeof regularTaskContracts>,
      Family<typeof sevenDaysContracts>,
      Family<typeof rechargeTaskContracts> {}
}
