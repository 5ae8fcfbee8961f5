/*
 * Runs the Darkmoon Faire, where players pay masks to turn cards from a weighted pool, work
 * through chains of tasks and buy offers. The `darkmoon` event kind holds the rules for beginning
 * a run, counting deeds and mailing leftovers at the end. In `drawList` a weight of 0 marks a
 * turned card, and `drawCount` decides which boxes are reached. Most changes to the record come
 * from commands that fetch it with `darkmoon.running` and alter it in place.
 */
import {
  type DarkmoonCard,
  type DarkmoonRecord,
  DarkmoonShop,
  darkmoonContracts,
  MANY_PRANKS,
  prankPrice,
} from '#main/net/contracts/darkmoon';
import { ProductType } from '#main/net/contracts/orders';
import { Item } from '#main/player/items/Item';
import type { Call, World } from '#server/Call';
import { implement } from '#server/commands/command';
import type { Deed } from '#server/deeds/Deed';
import { taskGoals } from '#server/deeds/goals';
import { EventKind } from '#server/events/eventKind';
import { eventShop, keyOf, mailLeftovers, payDraw, runningNow, taskReward } from '#server/events/fairs';
import { family } from '#server/family';
import { settleDueOrders } from '#server/orders/openOrders';
import { product } from '#server/orders/product';
import { pickByWeight } from '#server/player/drawByWeight';
import { claimOnce } from '#server/player/guards';
import { grant } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { demand, ReplyCode } from '#server/Refusal';
import type { TableRow } from '#server/StaticTables';
import { type Offer, paidOffers, restock, sellOffer } from '#server/shop/offers';
import { shuffled } from '#server/shuffled';
import { claimTask, newTask } from '#server/tasks/taskLists';

type Task = TableRow<'DarkmoonTask'>;
type Chains = Pick<DarkmoonRecord, 'taskList' | 'taskCounts'>;

const isOwn = ({ shopType }: Offer) => shopType === DarkmoonShop.gifts || shopType === DarkmoonShop.wands;

/**
 * `drawCount` runs on when the pool starts over, so a box once reached stays reached for the whole
 * run.
 */
const reachedBoxes = ({ drawCount }: DarkmoonRecord, { tables }: World) =>
  tables.rows('DarkmoonTotal').filter(({ extractNum }) => extractNum <= drawCount);

/** Returns the chain that a task belongs to, in order. */
const chainOf = ({ templateId, taskType }: Task, { tables }: World): Task[] =>
  tables.rows('DarkmoonTask').filter((each) => each.templateId === templateId && each.taskType === taskType);

/** Returns the rows of the tasks that are listed and unclaimed. */
const openTasks = ({ taskList }: Chains, { tables }: World): Task[] =>
  tables.rows('DarkmoonTask').filter(({ _id }) => taskList[_id]?.isPicked === false);

function addTask({ taskList }: Chains, { _id }: Task): void {
  taskList[_id] = { ...newTask(), id: String(_id) };
}

/**
 * Progress is kept for each task type in `taskCounts`, not in the task. The listed tasks must
 * therefore have different types, or one deed would count twice; `begin` ensures this by listing
 * one task for each chain.
 */
function count(chains: Chains, player: PlayerState, world: World, deed?: Deed): void {
  const { taskList, taskCounts } = chains;
  for (const { _id, taskType, taskCondition } of openTasks(chains, world)) {
    const reached = taskGoals[taskType](taskCounts[taskType] ?? 0, player, deed);
    taskCounts[taskType] = reached;
    // The shown count stops at the goal while `taskCounts` goes on. With 7 reached and a goal of
    // 5, the task shows 5, and a following task with a goal of 10 starts at 7.
    taskList[_id].count = Math.min(reached, taskCondition.value);
    taskList[_id].isFinish = reached >= taskCondition.value;
  }
}

function coveredPool({ tables }: World): DarkmoonRecord['drawList'] {
  // Builds new objects each time, so setting a card's weight to 0 never touches the table. `_id`
  // is the card's place in the pool, `id` the item it gives.
  const cards = tables
    .rows('DarkmoonReward')
    .map((row) => ({ _id: String(row._id), id: row.reward, count: row.count, weight: row.weight }));
  return Object.fromEntries(cards.map((card) => [card._id, card]));
}

const coveredCards = ({ drawList }: DarkmoonRecord) =>
  Object.values(drawList).filter(({ weight }) => weight > 0);

/**
 * Needs at least one covered card. `task_drowDarkmoon` sees to that by limiting the number and
 * refilling an empty pool.
 */
function turnCard(record: DarkmoonRecord, { chance }: World): DarkmoonCard {
  const card = pickByWeight(coveredCards(record), chance);
  card.weight = 0;
  record.drawCount++;
  // The reply gets a copy, detached from the card in the pool.
  return { ...card };
}

const darkmoon = new EventKind<DarkmoonRecord>('darkmoon', {
  begin({ edition }, player, world) {
    restock(player, world, isOwn);
    const chains: Chains = { taskList: {}, taskCounts: {} };
    for (const task of world.tables.rows('DarkmoonTask')) {
      // Only the first task of each chain in this edition is listed; the others follow as their
      // predecessors are claimed.
      if (task.templateId === edition && chainOf(task, world)[0] === task) addTask(chains, task);
    }
    // Goals that the player already meets are counted from the start.
    count(chains, player, world);
    const drawList = coveredPool(world);
    // The places stay for the whole run: a client isn't sent new ones when the pool starts over.
    const drawRandomList = [...shuffled(Object.keys(drawList), world.chance)];
    return { ...chains, drawList, drawRandomList, drawCount: 0, refreshCount: 0, Guaranteed: {} };
  },
  onDeed: (record, deed, call) => count(record, call.player, call, deed),
  end(record, player, world) {
    settleDueOrders(player, [ProductType.AprilFoolDayShop], ({ productId }) =>
      world.tables.stacks(world.tables.row('AprilFoolDayShop', productId), 'rewards'),
    );
    const boxes = reachedBoxes(record, world).filter(({ _id }) => !record.Guaranteed[_id]);
    // Later tasks of a chain are not listed yet, but may be fulfilled. With goals of 5, 10 and 20,
    // the first still open and a count of 12, the rewards for 5 and 10 are mailed.
    const tasks = openTasks(record, world).flatMap((open) =>
      chainOf(open, world).filter(
        ({ list, taskType, taskCondition }) =>
          list >= open.list && taskCondition.value <= record.taskCounts[taskType],
      ),
    );
    mailLeftovers('darkmoon', player, world, [
      ...boxes.flatMap((box) => world.tables.stacks(box, 'rewards')),
      ...tasks.map(taskReward),
    ]);
  },
});

/**
 * Packs of masks are counted here as well as shop offers, and `maskPacks` reads the count for its
 * limit. The list is missing until the first purchase.
 */
function countExchange(record: DarkmoonRecord, id: string): void {
  record.exchangeList = {
    ...record.exchangeList,
    [id]: { id, count: (record.exchangeList?.[id]?.count ?? 0) + 1 },
  };
}

const priceOf = (pranks: number, { tables }: Call) =>
  prankPrice(pranks, tables.setting('DarkMoonCost', 50), tables.settingStacks('DarkMoon_DrawCount'));

const commands = implement(darkmoonContracts, {
  task_getDarkmoon: (request, call) => ({ Darkmoon: darkmoon.held(call, keyOf(request)) }),

  task_drowDarkmoon: ({ count: pranks, ...request }, call) => {
    const record = darkmoon.running(call, keyOf(request));
    // The larger draw shrinks with the pool: if 4 cards are left and `MANY_PRANKS` is higher, 1 or
    // 4 are accepted. No draw can thus ask for more cards than are covered.
    const most = Math.min(MANY_PRANKS, coveredCards(record).length);
    demand(pranks === 1 || pranks === most, ReplyCode.NotPossible, `Turn 1 or ${most} cards`);
    // Paid before a card is turned, so a payment that throws leaves the pool as it was.
    payDraw(call, Item.masks, priceOf(pranks, call));
    const rewardList = Array.from({ length: pranks }, () => turnCard(record, call));
    // A card has an `id` and a `count`, so it can be granted as a stack.
    grant(call, rewardList);
    // Refills in the same command that turned the last card, so the next draw finds a full pool.
    if (coveredCards(record).length === 0) {
      record.drawList = coveredPool(call);
      record.refreshCount++;
    }
    const { drawCount, refreshCount, taskList } = record;
    return { drawCount, refreshCount, taskList, rewardList };
  },

  task_pickTotalDarkmoon: ({ id, ...request }, call) => {
    const record = darkmoon.running(call, keyOf(request));
    const box = reachedBoxes(record, call).find(({ _id }) => String(_id) === id);
    demand(box, ReplyCode.Locked, `Box ${id} is not reached`);
    // Marks the box before granting it, so a repeated claim is stopped before the rewards.
    claimOnce(record.Guaranteed, id, call.clock.now);
    grant(call, call.tables.stacks(box, 'rewards'));
    return { Guaranteed: record.Guaranteed };
  },

  /** The next task of the chain takes the claimed one's place; the last one stays. */
  task_pickTaskDarkmoon: ({ taskId, ...request }, call) => {
    const record = darkmoon.running(call, keyOf(request));
    const row = call.tables.row('DarkmoonTask', taskId);
    demand(row, ReplyCode.NotPossible, `There is no task ${taskId}`);
    claimTask(record.taskList[row._id]);
    // Takes the first row with a higher `list`, so the table has to keep a chain in ascending
    // order.
    const next = chainOf(row, call).find(({ list }) => list > row.list);
    if (next) {
      delete record.taskList[row._id];
      addTask(record, next);
      // The new task starts empty. Counting at once carries over the progress of its type, which
      // may already finish it.
      count(record, call.player, call);
    }
    grant(call, [taskReward(row)]);
    return { taskList: record.taskList };
  },

  task_exchangeDarkmoon: ({ id, ...request }, call) => {
    const record = darkmoon.running(call, keyOf(request));
    const offer = call.tables.row('ShopNew', id);
    demand(offer && isOwn(offer), ReplyCode.NotPossible, `Offer ${id} is not the Faire's`);
    sellOffer(offer, call);
    countExchange(record, id);
    return { exchangeList: record.exchangeList };
  },
});

/** The older packs of masks, which are limited for each run of the Faire. */
const maskPacks = product('AprilFoolDayShop', {
  check({ _id, limitTimes }, call) {
    // The count lives in the record of the run, so the limit starts over with the next one.
    const bought = runningNow(darkmoon, call).exchangeList?.[_id]?.count ?? 0;
    demand(bought < limitTimes, ReplyCode.UsedUp, `Pack ${_id} is sold out`);
  },
  deliver(pack, call) {
    // An order may arrive when the record is gone. There is then nothing to count it in, but the
    // pack is still granted.
    const record = darkmoon.recordOf(call.player);
    if (record) countExchange(record, pack._id);
    grant(call, call.tables.stacks(pack, 'rewards'));
  },
});

/**
 * Listing `darkmoon` under `events` lets the calendar find it and call its rules.
 */
export default family({
  commands,
  events: [darkmoon],
  shops: { [DarkmoonShop.gifts]: eventShop(darkmoon), [DarkmoonShop.wands]: eventShop(darkmoon) },
  products: {
    [ProductType.DarkMoonShop]: paidOffers(DarkmoonShop.gifts),
    [ProductType.AprilFoolDayShop]: maskPacks,
  },
});
