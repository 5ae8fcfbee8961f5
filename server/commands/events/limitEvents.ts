/*
 * Runs a recurring championship with daily tasks, packs sold for diamonds or by order, and a board
 * scored by scrolls spent. Each new day first settles what the old lists still owe and then builds
 * new ones for the current run. Deeds advance the tasks and the score, but the score counts just
 * for the run that the player has entered by asking for the activity list. When a run finishes,
 * its board pays prizes and the board of the run before it is removed.
 */
import { DAY } from '#main/core/time/seconds';
import { Caption, captionKey } from '#main/lang/codeTexts/Caption';
import { EVENT_OVER } from '#main/net/contracts/calendar';
import {
  type LimitActivity,
  type LimitPack,
  limitEventContracts,
  MONEY_PACK,
  Quota,
} from '#main/net/contracts/limitEvents';
import { ProductType } from '#main/net/contracts/orders';
import { Item } from '#main/player/items/Item';
import type { Keyed } from '#main/player/records';
import type { Call, RealmCall, World } from '#server/Call';
import { implement } from '#server/commands/command';
import type { Deed } from '#server/deeds/Deed';
import { taskGoals } from '#server/deeds/goals';
import { championshipOf } from '#server/events/championship';
import { attempt, eventDay, mailUnclaimed } from '#server/events/eventKind';
import { currentRun, isUnlocked, latestRun, nextRun, type Run, schedule } from '#server/events/schedule';
import { family, type SettlementStep } from '#server/family';
import { settleDueOrders } from '#server/orders/openOrders';
import { product } from '#server/orders/product';
import { mailPrizes } from '#server/player/boardPrizes';
import { drawByWeight } from '#server/player/drawByWeight';
import { grant, pay } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { demand, ReplyCode } from '#server/Refusal';
import type { Stack, TableRow } from '#server/StaticTables';
import { forDevelopers } from '#server/shop/gates';
import { advance, claimTask, isDue, newTask } from '#server/tasks/taskLists';

const EVENT = 'limitChallenge';
const LENGTH = schedule[EVENT].days * DAY;
/** The `itemType` of a pack that holds one of its entries, drawn by weight. */
const LUCKY_PACK = 1;

declare module '#server/player/PlayerState' {
  interface PlayerState {
    /** Scrolls spent in the championship that the player last entered. Opening its screen enters it. */
    championship: { board: string; score: number };
  }
}

type Pack = TableRow<'LimitTimeShop'>;

/** Returns the run that is on today, its display day included. */
const runOf = (player: PlayerState, world: World): Run | undefined =>
  forDevelopers(world) ? currentRun(EVENT, player, world) : undefined;

/** Groups a table's rows into activities by their `type`. */
function activitiesOf<Row extends { _id: string | number; type: string }, Entry>(
  rows: readonly Row[],
  { start, finish }: Run,
  entryOf: (row: Row) => Entry,
): Keyed<LimitActivity<Entry>> {
  const activities: Keyed<LimitActivity<Entry>> = {};
  for (const row of rows) {
    // Rows of one type share an activity. The run's start is stored with it, and `renew` later
    // compares it to tell this run's purchases from those of an earlier run.
    activities[row.type] ??= { start, finish, taskList: {} };
    activities[row.type].taskList[row._id] = entryOf(row);
  }
  return activities;
}

/** Mails the tasks that were left unclaimed at the finish, to players who have opened the screen. */
function mailDueTasks(player: PlayerState, world: World): void {
  if (!player.championship.board) return;
  const { tables, clock } = world;
  const due = tables.rows('LimitTimeChallenge').filter(({ _id, type }) => {
    const activity = player.character.tasks.LimitTimeChallenge?.[type];
    // Compares with the finish stored in the activity, so the tasks of an earlier run are still
    // found when another run is already on. Before that finish nothing is mailed, and unclaimed
    // tasks go when `renew` replaces the list.
    return activity && activity.finish <= clock.now && isDue(activity.taskList[_id]);
  });
  mailUnclaimed(
    player,
    world,
    due.flatMap((row) => tables.stacks(row, 'reward')),
    {
      event: captionKey(Caption.championship),
    },
  );
}

/** The tasks and the daily packs start over each day. */
function renew(player: PlayerState, world: World): void {
  const { tasks } = player.character;
  const { tables } = world;
  const run = runOf(player, world);
  // Holds on to the old list, which is replaced below while the purchase counts are still needed.
  const before = tasks.LimitTimeShop;
  // Tells whether a pack's count carries over: it must not be a daily pack, and the stored start
  // must be that of the current run. A run-long pack bought twice on the first day still has a
  // count of 2 on the second, while a daily pack is back at 0. In the next run the start differs,
  // so both begin at 0.
  const keepsCount = ({ type, quotaType }: Pack): boolean =>
    quotaType !== Quota.daily && !!run && before?.[type]?.start === run.start;
  // Has to come before the lists are emptied, because it reads the task states from them.
  attempt('settle', EVENT, player, () => mailDueTasks(player, world));
  // Returns contents for packs whose count is about to start over. A pack that keeps its count, or
  // a product that is no longer in the table, gives undefined.
  settleDueOrders(player, [ProductType.LimitShopGift], ({ productId }) => {
    const pack = tables.row('LimitTimeShop', productId);
    return pack && !keepsCount(pack) ? contentOf(pack, world) : undefined;
  });
  // Emptying all three lists before the checks below means that a day without a run leaves nothing
  // of the old one behind.
  Object.assign(tasks, { LimitTimeChallenge: {}, LimitTimeShop: {}, LimitRankType: {} });
  if (!run) return;

  const { start, finish } = run;
  const typ = championshipOf(run, world)?._id;
  if (typ) tasks.LimitRankType = { [typ]: { id: String(typ), typ: String(typ), start, finish } };
  // On the display day the championship itself is still listed, but its tasks and packs are not.
  if (world.clock.now >= finish) return;

  tasks.LimitTimeChallenge = activitiesOf(tables.rows('LimitTimeChallenge'), run, ({ _id }) => ({
    ...newTask(),
    id: String(_id),
  }));
  // `keepsCount` is true just when the old list has this pack's type, so the lookup by type can't
  // fail. A pack that is new to the table starts at 0.
  tasks.LimitTimeShop = activitiesOf(tables.rows('LimitTimeShop'), run, (pack) => ({
    id: String(pack._id),
    count: keepsCount(pack) ? (before?.[pack.type].taskList[pack._id]?.count ?? 0) : 0,
  }));
}

function countTasks(deed: Deed, { player, tables }: Call): void {
  // Rows for which the player has no stored task are passed over, as on days without a run, when
  // the list is empty.
  for (const { _id, type, taskType, taskCondition } of tables.rows('LimitTimeChallenge')) {
    const task = player.character.tasks.LimitTimeChallenge?.[type]?.taskList[_id];
    if (task) advance(task, taskGoals[taskType], taskCondition, player, deed);
  }
}

/**
 * Stricter than `runOf`: the display day doesn't count, and the event must be unlocked for the
 * player.
 */
function runningNow(call: Call): Run | undefined {
  const run = runOf(call.player, call);
  return run && call.clock.now < run.finish && isUnlocked(EVENT, call.player, call) ? run : undefined;
}

function countScrolls({ kind, of, amount }: Deed, call: Call): void {
  const run = kind === 'itemSpent' ? runningNow(call) : undefined;
  const { championship } = call.player;
  // A deed of another kind leaves `run` undefined, which can't equal the stored board id, so the
  // score stays as it is. The item is compared as a string because `of` is one.
  if (run?.id === championship.board && String(championshipOf(run, call)?.itemId) === of) {
    championship.score += amount;
  }
}

/**
 * Finds a task or pack in the player's own list and refuses once the run has finished, even if the
 * lists are still stored. `Object.hasOwn` keeps inherited names such as `constructor` from passing
 * as a key.
 */
function entryOf<Entry>(call: Call, all: Keyed<LimitActivity<Entry>> = {}, key: string, id: string): Entry {
  demand(runningNow(call) && Object.hasOwn(all, key), EVENT_OVER, 'The event is not running');
  demand(Object.hasOwn(all[key].taskList, id), ReplyCode.NotPossible, `There is no entry ${id}`);
  return all[key].taskList[id];
}

/**
 * Checks the quota without using it up; `deliverPack` does the counting. With `shopTimes` at 2, a
 * count of 1 passes and a count of 2 is refused.
 */
function packOnSale(call: Call, key: string, id: string): Pack {
  const bought = entryOf(call, call.player.character.tasks.LimitTimeShop, key, id);
  const pack = call.tables.row('LimitTimeShop', id);
  demand(pack && bought.count < pack.shopTimes, ReplyCode.UsedUp, `Pack ${id} is sold out`);
  return pack;
}

function contentOf(pack: Pack, { tables, chance }: World): Stack[] {
  const goods = tables.stacks(pack, 'giftValue');
  const weights = pack.giftValue.map(({ weight }) => weight);
  // The drawn index is used on `goods`, so the stacks must stay in the order of `giftValue`. Each
  // call draws anew, so call this once for each delivery.
  return pack.itemType === LUCKY_PACK ? [goods[drawByWeight(weights, chance)]] : goods;
}

function deliverPack(pack: Pack, call: Call): void {
  const bought: LimitPack | undefined =
    call.player.character.tasks.LimitTimeShop?.[pack.type]?.taskList[pack._id];
  // The list may no longer hold the pack when an order is delivered. The goods are granted all the
  // same, and just the count is skipped.
  if (bought) bought.count++;
  grant(call, contentOf(pack, call));
}

function awardChampions(run: Run, call: RealmCall): SettlementStep[] {
  const typ = String(championshipOf(run, call)?._id);
  const prizes = call.tables.rows('LimitRankSingleReward').filter(({ type }) => String(type) === typ);
  return mailPrizes(call, run.id, prizes, 'CHAMPIONSHIP_MAIL');
}

function clearChampionship({ id }: Run, call: RealmCall): SettlementStep[] {
  const board = call.board(id);
  // Resets the entrants before the board is dropped, because `scores` goes on reporting whichever
  // board a player still names. Someone who has entered a later run names another board and keeps
  // that score.
  const dismissals = board.top(board.size).map(({ member }): SettlementStep => {
    return (step) => {
      const entrant = step.other(member);
      if (entrant?.championship.board === id) entrant.championship = { board: '', score: 0 };
    };
  });
  return [...dismissals, (step) => step.dropBoard(id)];
}

const commands = implement(limitEventContracts, {
  task_get_activity_list: (_, call) => {
    const { player } = call;
    const run = runningNow(call);
    // Entering a run starts the score at 0, so scrolls spent earlier don't count. Opening the
    // screen again in the same run changes nothing.
    if (run && player.championship.board !== run.id) player.championship = { board: run.id, score: 0 };
    const { LimitTimeChallenge, LimitTimeShop } = player.character.tasks;
    return { activity_list: { LimitTimeChallenge, LimitTimeShop } };
  },

  task_pick_limit_time_task: ({ id, taskId }, call) => {
    claimTask(entryOf(call, call.player.character.tasks.LimitTimeChallenge, id, taskId));
    grant(call, call.tables.stacks(call.tables.row('LimitTimeChallenge', taskId), 'reward'));
  },

  task_buy_limit_shop: ({ id, taskId }, call) => {
    const pack = packOnSale(call, id, taskId);
    demand(pack.shopType !== MONEY_PACK, ReplyCode.NotPossible, `Pack ${taskId} is sold by order`);
    pay(call, [{ id: Item.diamonds, count: pack.price }]);
    deliverPack(pack, call);
  },
});

export default family({
  commands,
  blank: { championship: { board: '', score: 0 } },
  newDay: eventDay(EVENT, renew),
  onDeed(deed, call) {
    countTasks(deed, call);
    countScrolls(deed, call);
  },
  // A player who hasn't entered a championship reports no score.
  scores: ({ championship: { board, score } }) => (board ? { [board]: score } : {}),
  deadlines: {
    championshipPrizes: {
      // Goes back by the length of a run, so that a run already under way is still found as the
      // next to finish.
      next: (after, world) => nextRun(EVENT, world, after - LENGTH).finish,
      // `at` is a run's finish, which makes `at - LENGTH` its start. One second less falls before
      // that start and so yields the previous run.
      settle: (at, call) => [
        ...awardChampions(latestRun(EVENT, call, at - LENGTH), call),
        // This run's board is still shown, so the one before it goes.
        ...clearChampionship(latestRun(EVENT, call, at - LENGTH - 1), call),
      ],
    },
  },
  products: {
    [ProductType.LimitShopGift]: product('LimitShopGift', {
      // The product shares its `_id` with the pack, and `activityType` is the key of the activity
      // that lists it.
      check: ({ _id, activityType }, call) => void packOnSale(call, activityType, String(_id)),
      deliver: ({ _id }, call) => deliverPack(call.tables.row('LimitTimeShop', _id)!, call),
    }),
  },
});
