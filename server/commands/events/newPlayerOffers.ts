/*
 * Hands out a fixed sequence of offers to new players, free ones by command and priced ones by
 * order. Both ways use the same check and delivery, so the table's order holds across free and
 * paid offers. Login, a passed level and each check start the countdown if it is due. The end time
 * and the taken offers share one record in the player's `global` data.
 */
import { EVENT_OVER } from '#main/net/contracts/calendar';
import { ProductType } from '#main/net/contracts/orders';
import { type NewPlayerOffersRecord, newPlayerOfferContracts } from '#main/net/contracts/smallEvents';
import type { Call } from '#server/Call';
import { implement } from '#server/commands/command';
import { family } from '#server/family';
import { product } from '#server/orders/product';
import { demandLevel } from '#server/player/guards';
import { grant } from '#server/player/items';
import { demand, ReplyCode } from '#server/Refusal';
import type { TableRow } from '#server/StaticTables';

type Offer = TableRow<'NewPlayerDiscounts'>;

/** Clients start the same countdown by themselves; the stored one survives a reload. */
function startCountdown({ player, tables, clock }: Call): void {
  const { global } = player.character;
  // If the setting is missing, the limit is infinite and the countdown doesn't start.
  if (global.max_level < tables.setting('NewPlayerDiscounts_end', Number.POSITIVE_INFINITY)) return;
  global.NewPlayerDiscounts ??= {};
  global.NewPlayerDiscounts.endTime ??= clock.now + tables.setting('NewPlayerDiscounts_Duration', 0);
}

/** Refuses unless the offer is the first that isn't taken. */
function check(offer: Offer, call: Call): void {
  const { player, tables, clock } = call;
  const { global } = player.character;
  startCountdown(call);
  // Until a countdown has started, `endTime` falls back to the present, so the time check below
  // passes.
  const { pickedList = {}, endTime = clock.now } = global.NewPlayerDiscounts ?? {};
  demandLevel(call, tables.setting('NewPlayerDiscounts_open', 0));
  demand(clock.now <= endTime, EVENT_OVER, 'The offers have ended');
  demand(!pickedList[offer._id], ReplyCode.UsedUp, 'This offer is taken');
  // Rows are compared by identity, so `offer` must be the table's own row and not a copy. With
  // offers 1, 2 and 3 and just 1 taken, `next` is 2 and offer 3 is refused.
  const next = tables.rows('NewPlayerDiscounts').find(({ _id }) => !pickedList[_id]);
  demand(next === offer, ReplyCode.Locked, 'An earlier offer is not taken');
}

function deliver(offer: Offer, call: Call): NewPlayerOffersRecord {
  const { global } = call.player.character;
  // Copies the earlier picks and the end time into a new record. The stored time also serves as
  // the mark that `check` tests.
  const pickedList = { ...global.NewPlayerDiscounts?.pickedList, [offer._id]: call.clock.now };
  global.NewPlayerDiscounts = { ...global.NewPlayerDiscounts, pickedList };
  grant(call, call.tables.stacks(offer, 'items'));
  return global.NewPlayerDiscounts;
}

const commands = implement(newPlayerOfferContracts, {
  global_checkAndPick: ({ id }, call) => {
    const offer = call.tables.row('NewPlayerDiscounts', id);
    demand(offer && !offer.amountInYuan, ReplyCode.NotPossible, `There is no free offer ${id}`);
    check(offer, call);
    return { NewPlayerDiscounts: deliver(offer, call) };
  },
});

export default family({
  commands,
  products: { [ProductType.NewPlayerDiscount]: product('NewPlayerDiscounts', { check, deliver }) },
  loggedIn: startCountdown,
  onDeed({ kind }, call) {
    if (kind === 'levelPassed') startCountdown(call);
  },
});
