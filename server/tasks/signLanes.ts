/** Sign-ins whose days have a free reward, and a second one for players who bought the pass. */
import { DAY } from '#main/core/time/seconds';
import { PRICE_CHANGED, type SignedDay } from '#main/net/contracts/signIn';
import { Item } from '#main/player/items/Item';
import type { Keyed } from '#main/player/records';
import type { Call, World } from '#server/Call';
import { settleDueOrders } from '#server/orders/openOrders';
import { claimOnce } from '#server/player/guards';
import { grant, pay } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { demand, ReplyCode } from '#server/Refusal';
import { numberOf } from '#server/StaticTables';

type SignTable = 'SevenDaysSign' | 'LuckyTreasureSign' | 'GemCarnivalSign' | 'HeroCarnivalSign';

export interface SignLanes {
  table: SignTable;
  /** The player's entries by day, from 1. They are changed in place. */
  days: Keyed<SignedDay>;
  isPaid: boolean;
  /** What a taken reward is marked with, as its client expects it. */
  mark: number;
}

/** Signs today, or makes up for an earlier day with diamonds. Takes no other price than the player has seen. */
export function signDay(
  call: Call,
  lanes: SignLanes,
  { id, price: seen }: { id: string; price?: number },
  today: number,
): void {
  const { table, days, mark } = lanes;
  const row = call.tables.row(table, id);
  demand(row && Number(id) <= today, ReplyCode.NotPossible, `Day ${id} can't be signed`);
  days[id] ??= { freeRewards: 0, paidRewards: 0 };
  claimOnce(days[id], 'freeRewards', mark);
  const price = Number(id) < today ? numberOf(row.fillCheck) : 0;
  demand(seen === undefined || price === seen, PRICE_CHANGED, `Day ${id} costs ${price} by now, not ${seen}`);
  pay(call, [{ id: Item.diamonds, count: price }]);
  grant(call, call.tables.stacks(row, 'freeRewards'));
  settlePaidLane(call, lanes);
}

/** With the pass, grants the second reward of every signed day that still owes it. */
export function settlePaidLane(call: Call, { table, days, isPaid, mark }: SignLanes): void {
  if (!isPaid) return;
  for (const [id, day] of Object.entries(days)) {
    if (!day.freeRewards || day.paidRewards) continue;
    day.paidRewards = mark;
    grant(call, call.tables.stacks(call.tables.row(table, id), 'seniorRewards'));
  }
}

/**
 * At the end of a sign-in that began at `start`, decides what a pass will give that is paid but not delivered yet: the
 * second reward of the signed days, and of those that weren't over when it was paid.
 */
export function settleLatePass(
  player: PlayerState,
  { tables }: World,
  productType: number,
  { table, days, start }: Pick<SignLanes, 'table' | 'days'> & { start: number },
): void {
  const isOver = (day: unknown, moment: number) => start + Number(day) * DAY <= moment;
  settleDueOrders(player, [productType], ({ paidAt = start }) =>
    tables
      .rows(table)
      .filter(({ _id }) => days[_id]?.freeRewards || !isOver(_id, paidAt))
      .flatMap((day) => tables.stacks(day, 'seniorRewards')),
  );
}

/** For a pass whose sign-in is gone and has left nothing for it. */
export function grantWholePaidLane(call: Call, table: SignTable): void {
  for (const day of call.tables.rows(table)) grant(call, call.tables.stacks(day, 'seniorRewards'));
}
