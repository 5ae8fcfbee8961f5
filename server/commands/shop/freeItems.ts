/*
 * Runs the shop of free items and the weekly milestones for claiming them. Each sale in that shop
 * raises `shopNew202AmassNum`, and the milestone command compares this number with the `frequency`
 * of a table row. A new week clears both the number and the claimed milestones.
 */
import { WEEK } from '#main/core/time/seconds';
import { freeItemContracts, ShopType } from '#main/net/contracts/shop';
import { Item } from '#main/player/items/Item';
import { implement } from '#server/commands/command';
import { family } from '#server/family';
import { claimOnce, demandLevel } from '#server/player/guards';
import { grant } from '#server/player/items';
import { demand, ReplyCode } from '#server/Refusal';
import { isOnShelf, shelfLevel } from '#server/shop/gates';

const commands = implement(freeItemContracts, {
  global_pickShopNew202Amass: ({ id }, call) => {
    const { global } = call.player.character;
    demandLevel(call, shelfLevel(call.tables));
    const row = call.tables.row('AdShopRewards', id);
    demand(row, ReplyCode.NotPossible, `There is no milestone ${id}`);
    // The number isn't spent by a claim. After sales of 3 and 2 items it is 5, which opens the
    // milestones at 3 and at 5 alike.
    demand(global.shopNew202AmassNum >= row.frequency, ReplyCode.Locked, 'Too few free items were claimed');
    claimOnce(global.shopNew202Amass, id, true);
    grant(call, call.tables.stacks(row, 'rewards'));
    return { shopNew202Amass: global.shopNew202Amass };
  },
});

/** The items that an ad earns each day, and the week's milestones for claiming them. */
export default family({
  commands,
  blank: { character: { global: { shopNew202AmassNum: 0, shopNew202AmassEndTime: 0, shopNew202Amass: {} } } },
  newWeek({ character: { global } }, { clock }) {
    global.shopNew202AmassNum = 0;
    global.shopNew202Amass = {};
    // The end is the start of the following week.
    global.shopNew202AmassEndTime = clock.week + WEEK;
  },
  shops: {
    [ShopType.FreeItems]: {
      isOpen: (_, call) => isOnShelf(call),
      renews: () => 'daily',
      onSold({ payReward }, count, call) {
        call.player.character.global.shopNew202AmassNum += count;
        // The deed carries the number of purchases, not the number of coins received.
        if (payReward?.some(({ id }) => id === Item.coins)) call.did('coinsBought', count);
      },
    },
  },
});
