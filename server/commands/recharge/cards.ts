/*
 * Sells benefit cards and pays out their daily rewards. Delivering a purchase either extends an
 * end time or sets a permanent flag, and the claim requests read those fields to decide whether a
 * card is active. A separate field for each kind of card stores the day of its last claim, which
 * limits it to one reward a day.
 */
import { DAY } from '#main/core/time/seconds';
import { cardContracts } from '#main/net/contracts/cards';
import { ProductType } from '#main/net/contracts/orders';
import {
  Card,
  cardProducts,
  extendedEnd,
  isMonthCard,
  LIFETIME_DISCOUNT,
  monthCardFields,
  privilegeWelcome,
} from '#main/player/progress/monthCards';
import type { Call } from '#server/Call';
import { implement } from '#server/commands/command';
import { family } from '#server/family';
import { product } from '#server/orders/product';
import { capTime } from '#server/player/capTime';
import { demandLevel } from '#server/player/guards';
import { grant } from '#server/player/items';
import { demand, ReplyCode } from '#server/Refusal';

/**
 * The list gives both the type of a claim field and the fields that capTimes corrects, so a new
 * kind of daily card needs its field added here.
 */
const claimDays = ['monthcardpick', 'monthcard_specialpick', 'monthcard_lifelong_pick'] as const;
type ClaimDay = (typeof claimDays)[number];

function claimToday(call: Call, cardId: string, claimedOn: ClaimDay): void {
  const { player, tables, clock } = call;
  const { global } = player.character;
  // The field holds a day, not a moment: a claim stores today, which fails this test until the
  // next day begins.
  demand(global[claimedOn] < clock.today, ReplyCode.UsedUp, "Today's reward was claimed");
  global[claimedOn] = clock.today;
  grant(call, tables.stacks(tables.row('BenefitCard', cardId), 'dailyReward'));
}

const commands = implement(cardContracts, {
  global_pick_monthcard: ({ id }, call) => {
    demand(isMonthCard(id), ReplyCode.NotPossible, `There is no month card ${id}`);
    const { end, claimedOn } = monthCardFields[id];
    // A card whose end equals today has already run out.
    demand(
      call.player.character.global[end] > call.clock.today,
      ReplyCode.NotOwned,
      'The card is not active',
    );
    claimToday(call, id, claimedOn);
  },

  global_pick_monthcard_lifelong: (_, call) => {
    demand(call.player.character.global.monthcard_lifelong, ReplyCode.NotOwned, 'The card is not owned');
    claimToday(call, Card.lifetime, 'monthcard_lifelong_pick');
  },
});

const cards = product('BenefitCard', {
  check({ _id }, call) {
    const { player, clock, tables } = call;
    const { global, create } = player.character;
    demandLevel(call, tables.setting('Privileges_Unlocking', 0));
    const card = cardProducts[_id];
    demand(card, ReplyCode.NotPossible, `There is no card ${_id}`);
    // Cards with an end time can be bought again to extend them; one without an end can be owned
    // only once.
    demand(card.end || !global.monthcard_lifelong, ReplyCode.UsedUp, 'The lifetime card is owned');
    if (_id === Card.discountedPrivilege)
      demand(!global.monthcard_special, ReplyCode.UsedUp, 'Only the first privilege card is discounted');
    // The discount runs from the character's creation, and the moment it reaches LIFETIME_DISCOUNT
    // is already too late.
    if (_id === Card.discountedLifetime)
      demand(clock.now < create + LIFETIME_DISCOUNT, ReplyCode.Locked, 'The discount is over');
  },

  deliver({ _id }, call) {
    const { global } = call.player.character;
    const { today } = call.clock;
    const { end, flag } = cardProducts[_id] ?? {};
    if (end) global[end] = extendedEnd(global[end], today);
    if (flag) global[flag] = true;
    // Only a mark of 0 is changed, to yesterday. That leaves today's reward open, while a renewal
    // keeps the mark of a claim already made today.
    if (end === 'monthcard') global.monthcardpick ||= today - DAY;
    // The welcome gift comes with each delivery of this card, renewals included.
    if (end === 'monthcard_special') grant(call, privilegeWelcome);
  },
});

export default family({
  commands,
  products: { [ProductType.Card]: cards },
  blank: {
    character: {
      global: {
        monthcard: 0,
        monthcard_special: 0,
        monthcardpick: 0,
        monthcard_specialpick: 0,
        monthcard_lifelong_pick: 0,
      },
    },
  },
  capTimes({ character }, { clock }) {
    // A mark later than today would make claimToday refuse the reward until that day had passed.
    for (const day of claimDays) capTime(character.global, day, clock.today);
  },
});
