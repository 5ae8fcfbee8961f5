/*
 * Runs the carnival, whose gem and hero themes alternate from run to run, with tasks, point tiers
 * and a sign-in list that has a free and a paid lane. `followCalendar` replaces the player's
 * `SevenCarnival` record when the run changes and settles what the old one still owed. `count`
 * advances the tasks, both on a new day and with each deed. Claims go through `running`, which
 * refuses them without a record or before the event is unlocked. A bought pass opens the paid
 * lane, or grants it whole if its carnival is gone.
 */
import { DAY } from '#main/core/time/seconds';
import { EVENT_OVER } from '#main/net/contracts/calendar';
import { ProductType } from '#main/net/contracts/orders';
import {
  type CarnivalRecord,
  type CarnivalSignRecord,
  CarnivalTheme,
  carnivalContracts,
  carnivalSignKey,
} from '#main/net/contracts/smallEvents';
import type { Call, World } from '#server/Call';
import { implement } from '#server/commands/command';
import type { Deed } from '#server/deeds/Deed';
import { taskGoals } from '#server/deeds/goals';
import { attempt, eventDay, mailUnclaimed } from '#server/events/eventKind';
import { currentRun, isUnlocked, type Run } from '#server/events/schedule';
import { family } from '#server/family';
import { product } from '#server/orders/product';
import { grant, totalled } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { demand, ReplyCode } from '#server/Refusal';
import type { Stack } from '#server/StaticTables';
import {
  grantWholePaidLane,
  type SignLanes,
  settleLatePass,
  settlePaidLane,
  signDay,
} from '#server/tasks/signLanes';
import { advance, claimTask, claimTiers, isDue, newTask, takeTiers } from '#server/tasks/taskLists';

/**
 * Both themes have the same keys, so the functions below can work with either through `themeOf`.
 */
const gems = {
  signs: 'GemCarnivalSign',
  tasks: 'GemCarnivalTask',
  totals: 'GemCarnivalTotal',
  pass: 'GC1001',
} as const;
const heroes = {
  signs: 'HeroCarnivalSign',
  tasks: 'HeroCarnivalTask',
  totals: 'HeroCarnivalTotal',
  pass: 'HC1001',
} as const;

const themeOf = (taskType: number) => (taskType === CarnivalTheme.gems ? gems : heroes);

/**
 * The sign-in record lies under a key that depends on the theme. It is there because `freshRecord`
 * creates it from the same `taskType`.
 */
const signOf = (record: CarnivalRecord): CarnivalSignRecord => record[carnivalSignKey(record.taskType)]!;

/** The two themes take turns. */
function freshRecord({ number, start, finish }: Run, { tables }: World): CarnivalRecord {
  // Odd runs bring gems and even ones heroes: run 7 is a gem carnival, run 8 a hero carnival.
  const taskType = number % 2 ? CarnivalTheme.gems : CarnivalTheme.heroes;
  const { tasks, signs } = themeOf(taskType);
  // 0 stands for not collected, and `hasJoined` relies on that being falsy.
  const days = tables.rows(signs).map(({ _id }) => [_id, { freeRewards: 0, paidRewards: 0 }]);
  return {
    taskType,
    day: 1,
    endTime: finish,
    activityNum: 0,
    activityList: {},
    taskList: Object.fromEntries(
      tables.rows(tasks).map(({ _id, taskDay }) => [_id, { ...newTask(), taskDay }]),
    ),
    [carnivalSignKey(taskType)]: { start, isPaid: false, carnivalSignList: Object.fromEntries(days) },
  };
}

/**
 * `followCalendar` passes no deed, so the goals then have just the player's state to go by.
 */
function count(player: PlayerState, { tables }: World, deed?: Deed): void {
  const record = player.character.tasks.SevenCarnival;
  if (!record) return;
  for (const { _id, taskType, taskCondition } of tables.rows(themeOf(record.taskType).tasks)) {
    const task = record.taskList[_id];
    // Tasks of later days advance too, since `taskDay` matters only when claiming. A row that the
    // record doesn't list is skipped.
    if (task) advance(task, taskGoals[taskType], taskCondition.value, player, deed);
  }
}

/** Tasks count for everybody, even for those who never see the carnival. A claim, a sign-in or the pass joins it. */
function hasJoined(record: CarnivalRecord): boolean {
  const { isPaid, carnivalSignList } = signOf(record);
  const hasSigned = Object.values(carnivalSignList).some(({ freeRewards }) => freeRewards);
  return isPaid || hasSigned || Object.values(record.taskList).some(({ isPicked }) => isPicked);
}

/** Returns the rewards of the finished, unclaimed tasks and of the tiers that their points reach. */
function dueRewards(record: CarnivalRecord, { tables, clock }: World): Stack[] {
  const { tasks, totals } = themeOf(record.taskType);
  const due = tables.rows(tasks).filter(({ _id }) => isDue(record.taskList[_id]));
  // Starts from the points already collected. With 30 collected and two due tasks worth 10 each,
  // tiers up to 50 points are reached.
  const points = due.reduce((sum, { activity }) => sum + activity, record.activityNum);
  // `takeTiers` gets a copy of the claims, so working out what is due doesn't mark anything in the
  // record.
  return totalled([
    ...due.flatMap((row) => tables.stacks(row, 'rewards')),
    ...takeTiers(tables.rows(totals), { points, claims: { ...record.activityList } }, clock.now),
  ]);
}

function followCalendar(player: PlayerState, world: World): void {
  const { tasks } = player.character;
  const run = currentRun('carnival', player, world);
  const last = tasks.SevenCarnival;
  // The end time identifies the run. Without a current run, `finish` is undefined and the old
  // record counts as ended.
  if (last && last.endTime !== run?.finish) {
    // Cleared before settling, so a failure there can't lead to the same record being settled
    // again on a later day.
    tasks.SevenCarnival = undefined;
    attempt(`settle ${JSON.stringify(last)}`, 'carnival', player, () => {
      const { start, carnivalSignList: days } = signOf(last);
      const ended = { table: themeOf(last.taskType).signs, days, start };
      // Passes are settled even for a player who hasn't joined; only the unclaimed rewards below
      // depend on that.
      settleLatePass(player, world, ProductType.CarnivalSign, ended);
      if (hasJoined(last)) mailUnclaimed(player, world, dueRewards(last, world));
    });
  }
  if (!run) return;
  tasks.SevenCarnival ??= freshRecord(run, world);
  // The first day is 1: when `today` lies two days after `start`, the day is 3.
  tasks.SevenCarnival.day = 1 + (world.clock.today - run.start) / DAY;
  count(player, world);
}

function running(call: Call): CarnivalRecord {
  const record = call.player.character.tasks.SevenCarnival;
  demand(record, EVENT_OVER, 'The carnival is over');
  demand(isUnlocked('carnival', call.player, call), ReplyCode.Locked, 'The carnival is not unlocked');
  return record;
}

function withSign(call: Call, key: string): CarnivalRecord {
  const record = running(call);
  // The client names the carnival it shows, so a page left open from the other theme is refused.
  demand(key === carnivalSignKey(record.taskType), EVENT_OVER, 'This carnival is over');
  return record;
}

function lanesOf(record: CarnivalRecord, { clock }: World): SignLanes {
  const { isPaid, carnivalSignList: days } = signOf(record);
  // `days` is the record's own list, not a copy, so what the sign-in helpers mark there lands in
  // the record. `isPaid` is a plain value, taken at the time of the call.
  return { table: themeOf(record.taskType).signs, days, isPaid, mark: clock.now };
}

const commands = implement(carnivalContracts, {
  task_SevenCarnival: (_, { player }) => ({ SevenCarnival: player.character.tasks.SevenCarnival }),

  task_getCarnivalSign: ({ activityType }, call) => ({ CarnivalSign: signOf(withSign(call, activityType)) }),

  task_carnivalSign: ({ activityType, ...day }, call) => {
    const record = withSign(call, activityType);
    signDay(call, lanesOf(record, call), day, record.day);
    return { carnivalSign: signOf(record) };
  },

  task_pickSevenCarnival: ({ taskId }, call) => {
    const record = running(call);
    const row = call.tables.row(themeOf(record.taskType).tasks, taskId);
    // A task opens on its day and stays open afterwards: one of day 3 is refused on day 2.
    demand(row && row.taskDay <= record.day, ReplyCode.NotPossible, `Task ${taskId} is not open`);
    // The claim comes first, so a refusal here gives neither points nor rewards.
    claimTask(record.taskList[taskId]);
    record.activityNum += row.activity;
    grant(call, call.tables.stacks(row, 'rewards'));
  },

  /** Clients mark only the tier that they name, so only that one is granted. */
  task_pickSevenCarnivalActivity: ({ activityId }, call) => {
    const record = running(call);
    const tier = call.tables.row(themeOf(record.taskType).totals, activityId);
    record.activityList ??= {};
    // An unknown tier is passed as an empty list, which leaves the answer to `claimTiers`.
    claimTiers(call, tier ? [tier] : [], activityId, {
      points: record.activityNum,
      claims: record.activityList,
    });
  },
});

export default family({
  commands,
  newDay: eventDay('carnival', followCalendar),
  onDeed: (deed, call) => count(call.player, call, deed),
  products: {
    [ProductType.CarnivalSign]: product('CarnivalSignAdvanced', {
      check({ _id }, call) {
        const record = running(call);
        demand(
          _id === themeOf(record.taskType).pass,
          ReplyCode.NotPossible,
          `${_id} is not this carnival's pass`,
        );
        demand(!signOf(record).isPaid, ReplyCode.UsedUp, 'The pass was bought before');
      },
      deliver({ _id }, call) {
        // Reads the record directly, because `running` would refuse a pass that was paid for but
        // arrives after the carnival.
        const record = call.player.character.tasks.SevenCarnival;
        const theme = _id === gems.pass ? gems : heroes;
        // The pass belongs to the theme in its id. If that carnival is over or the other theme has
        // begun, there is no lane left to open, so all its paid rewards are granted instead.
        if (!record || themeOf(record.taskType) !== theme) return grantWholePaidLane(call, theme.signs);
        // Must be set before `lanesOf` runs, which copies the flag into the lanes that are
        // settled.
        signOf(record).isPaid = true;
        settlePaidLane(call, lanesOf(record, call));
      },
    }),
  },
});
