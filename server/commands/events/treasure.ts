/*
 * Runs a timed event built around weighted draws paid for with keys or diamonds. The total of
 * draws unlocks reward boxes, deeds advance the tasks, a daily sign-in has a free and a paid lane,
 * and two shops sell the event's own offers. Event requests first go through `treasure.running`,
 * which yields the player's record; the handlers change that record in place and mostly send it
 * back. When the event ends, rewards that were earned but not claimed are worked out from the same
 * record and mailed.
 */
import { ProductType } from '#main/net/contracts/orders';
import {
  MANY_DRAWS,
  signDayAt,
  type TreasureRecord,
  TreasureShop,
  type TreasureSignRecord,
  treasureContracts,
} from '#main/net/contracts/treasure';
import { Item } from '#main/player/items/Item';
import type { Call, World } from '#server/Call';
import { implement } from '#server/commands/command';
import type { Deed } from '#server/deeds/Deed';
import { taskGoals } from '#server/deeds/goals';
import { EventKind } from '#server/events/eventKind';
import {
  eventShop,
  keyOf,
  mailLeftovers,
  type NamedEvent,
  payDraw,
  runningNow,
  taskReward,
} from '#server/events/fairs';
import { family } from '#server/family';
import { product } from '#server/orders/product';
import { pickByWeight } from '#server/player/drawByWeight';
import { claimOnce } from '#server/player/guards';
import { grant } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { demand, ReplyCode } from '#server/Refusal';
import { type Offer, paidOffers, restock, sellOffer } from '#server/shop/offers';
import {
  grantWholePaidLane,
  type SignLanes,
  settleLatePass,
  settlePaidLane,
  signDay,
} from '#server/tasks/signLanes';
import { advance, claimTask, isDue, newTask } from '#server/tasks/taskLists';

/**
 * Used in two places that must agree: the restock at the start of a run, and the check that an
 * exchange request names one of this event's offers.
 */
const isOwn = ({ shopType }: Offer) => shopType === TreasureShop.gifts || shopType === TreasureShop.crystals;

const tasksOf = (edition: number, { tables }: World) =>
  tables.rows('LuckyTreasureTask').filter(({ templateId }) => templateId === edition);

/**
 * The bound is inclusive and looks at the total of draws: a box with `extractNum` 10 is reached by
 * the tenth draw and stays reached.
 */
const reachedBoxes = ({ drawNum }: TreasureRecord, { tables }: World) =>
  tables.rows('LuckyTreasureTotal').filter(({ extractNum }) => extractNum <= drawNum);

/**
 * Runs once without a deed when the event begins, then again with each deed. It writes into
 * `tasks` itself, so callers need no return value.
 */
function count(
  edition: number,
  tasks: TreasureRecord['taskList'],
  player: PlayerState,
  world: World,
  deed?: Deed,
): void {
  for (const { _id, taskType, taskCondition } of tasksOf(edition, world)) {
    // A task without an entry gets one here, so `advance` has something to work on even if the row
    // was not there when the record began.
    tasks[_id] ??= newTask();
    advance(tasks[_id], taskGoals[taskType], taskCondition.value, player, deed);
  }
}

const treasure = new EventKind<TreasureRecord>('treasure', {
  begin({ edition }, player, world) {
    restock(player, world, isOwn);
    // `count` fills this object in place, so the new record starts with an entry for each of the
    // edition's tasks.
    const taskList = {};
    count(edition, taskList, player, world);
    return { drawNum: 0, luckyNum: 0, pickList: {}, taskList };
  },
  // It starts a second early, so that each of its days begins on the stroke of midnight.
  sign: ({ start }) => ({ start: start - 1, isPaid: false, signInList: {} }),
  onDeed: (record, deed, call) => count(record.activityId, record.taskList, call.player, call, deed),
  end(record, player, world) {
    const { pickList, taskList, activityId, start } = record;
    // A player without a sign-in record is settled as one who signed on no day.
    const days = treasure.signOf<TreasureSignRecord>(player)?.signInList ?? {};
    settleLatePass(player, world, ProductType.LuckyTreasureSign, { table: 'LuckyTreasureSign', days, start });
    // Boxes in `pickList` were paid out already, so they are left out here and can't be paid
    // twice.
    const boxes = reachedBoxes(record, world).filter(({ _id }) => !pickList[_id]);
    const tasks = tasksOf(activityId, world).filter(({ _id }) => isDue(taskList[_id]));
    mailLeftovers('treasure', player, world, [
      ...boxes.flatMap((box) => world.tables.stacks(box, 'rewards')),
      ...tasks.map(taskReward),
    ]);
  },
});

/** Draws one cell. A full luck meter gives the crystal, and any crystal empties the meter. */
function drawCell(record: TreasureRecord, { tables, chance }: Call) {
  const cells = tables.rows('LuckyTreasureLottery');
  record.drawNum++;
  // The meter rises before it is tested. With a limit of 200 and 199 draws since the last crystal,
  // this draw makes it 200 and is the sure one.
  record.luckyNum++;
  const isSure = record.luckyNum >= tables.setting('xingyun_guaranteed', 200);
  // If the table has no crystal cell, `find` gives undefined and the draw falls back to the
  // weights, with the meter left full.
  const grandPrize = isSure ? cells.find(({ reward }) => reward === Item.crystals) : undefined;
  const cell = grandPrize ?? pickByWeight(cells, chance);
  if (cell.reward === Item.crystals) record.luckyNum = 0;
  return cell;
}

/**
 * Gives undefined when the player has no sign-in record, as can happen when a purchase is
 * delivered, so `check` and `deliver` allow for that.
 */
const signOf = ({ player }: Call) => treasure.signOf<TreasureSignRecord>(player);

/** Returns the sign-in that a request names, or refuses. */
function runningSign(request: NamedEvent, call: Call): TreasureSignRecord {
  // Sign-in requests may carry the event's key with `Sign` at the end. The ending is cut off so
  // that the key can be matched with the event itself, whose running state also decides whether
  // signing is possible.
  treasure.running(call, keyOf(request)?.replace(/Sign$/, ''));
  return signOf(call)!;
}

/**
 * `days` is the record's own object, so what the lane helpers write there lands in the record.
 * `isPaid` is a copied value, so the lanes must be built after that flag changes.
 */
const lanesOf = ({ isPaid, signInList }: TreasureSignRecord, { clock }: World): SignLanes => ({
  table: 'LuckyTreasureSign',
  days: signInList,
  isPaid,
  mark: clock.now,
});

const commands = implement(treasureContracts, {
  task_getLabourDay: (request, call) => ({ LabourDay: treasure.held(call, keyOf(request)) }),

  task_drawLabourDay: ({ count: draws, isFree, ...request }, call) => {
    const record = treasure.running(call, keyOf(request));
    demand(!isFree, ReplyCode.NotPossible, 'There is no free draw');
    demand(draws === 1 || draws === MANY_DRAWS, ReplyCode.NotPossible, 'Draw once or five times');
    // Only the first stack of the price setting counts, and only its amount is used, as the
    // diamond price. The key price is simply one key for each draw.
    const [price] = call.tables.settingStacks(draws === 1 ? 'xingyun_price_1' : 'xingyun_price_5');
    // Payment comes before the first draw, so if it throws, neither the draw total nor the luck
    // meter has moved.
    payDraw(call, Item.treasureKeys, { keys: draws, diamonds: price.count });
    // The cells are drawn one after another on the same record, so the meter can fill in the
    // middle of a batch. With a limit of 200 and the meter at 198, the second of five draws is
    // sure and empties it, and the other three bring it to 3 if none of them gives a crystal.
    const cells = Array.from({ length: draws }, () => drawCell(record, call));
    const rewardList = cells.map((cell) => ({ id: cell.reward, count: cell.count }));
    grant(call, rewardList);
    return { LabourDay: record, ids: cells.map(({ _id }) => String(_id)), rewardList };
  },

  task_pickLabourDay: ({ id, ...request }, call) => {
    const record = treasure.running(call, keyOf(request));
    // Request ids are strings, so the table's ids are converted before they are compared.
    const box = reachedBoxes(record, call).find(({ _id }) => String(_id) === id);
    demand(box, ReplyCode.Locked, `Box ${id} is not reached`);
    // The claim is recorded before the grant, and the same `pickList` entry keeps the box out of
    // the mail at the end.
    claimOnce(record.pickList, id, call.clock.now);
    grant(call, call.tables.stacks(box, 'rewards'));
    return { LabourDay: record };
  },

  task_exchangeLabourDay: ({ id, customId, ...request }, call) => {
    const record = treasure.running(call, keyOf(request));
    const offer = call.tables.row('ShopNew', id);
    // `ShopNew` holds offers of other shops as well. Without `isOwn`, this command would sell any
    // of them during the event.
    demand(offer && isOwn(offer), ReplyCode.NotPossible, `Offer ${id} is not the treasure's`);
    sellOffer(offer, call, 1, customId);
    return { LabourDay: record };
  },

  task_pickTaskLuckyTreasure: ({ taskId, ...request }, call) => {
    const record = treasure.running(call, keyOf(request));
    // The search covers only the tasks of the record's edition, so a task id from another edition
    // is refused.
    const row = tasksOf(record.activityId, call).find(({ _id }) => String(_id) === taskId);
    demand(row, ReplyCode.NotPossible, `There is no task ${taskId}`);
    claimTask(record.taskList[taskId]);
    grant(call, [taskReward(row)]);
  },

  task_getSignInTask: (request, call) => ({ SignIn: runningSign(request, call) }),

  task_signIn: ({ id, price, ...request }, call) => {
    const sign = runningSign(request, call);
    // The day comes from the server's clock and the sign-in's start, not from the request, which
    // only supplies `id` and `price`.
    signDay(call, lanesOf(sign, call), { id, price }, signDayAt(call.clock.now, sign));
    return { SignIn: sign };
  },
});

const advancedSignIn = product('LuckyTreasureSignAdvanced', {
  check(_, call) {
    // Stops a purchase outside the event, while `deliver` must still cope with a sign-in record
    // that is gone by the time it runs.
    runningNow(treasure, call);
    demand(!signOf(call)?.isPaid, ReplyCode.UsedUp, 'The advanced sign-in was bought before');
  },
  deliver(_, call) {
    const sign = signOf(call);
    // Without a record there are no signed days to settle against, so the buyer gets the whole
    // paid lane at once.
    if (!sign) return grantWholePaidLane(call, 'LuckyTreasureSign');
    // Must come before `lanesOf`, which copies the flag; otherwise the lane would be settled as
    // unpaid.
    sign.isPaid = true;
    settlePaidLane(call, lanesOf(sign, call));
  },
});

export default family({
  commands,
  events: [treasure],
  shops: { [TreasureShop.gifts]: eventShop(treasure), [TreasureShop.crystals]: eventShop(treasure) },
  products: {
    [ProductType.LuckyTreasureSign]: advancedSignIn,
    [ProductType.LuckyTreasureShop]: paidOffers(TreasureShop.gifts),
  },
});
