/*
 * Opens shop chests for payment, gives draws for ads and trades wish points for a chosen reward.
 * Chest opening is a command with a daily limit, while the ad draws are registered as ad rules, so
 * the ad command handles their limits and cooldowns. Each box has its own pity counter and wish
 * score in the character's global record, and these outlast the day; only `open_shop_box` is
 * cleared.
 */
import { boxContracts } from '#main/net/contracts/boxes';
import { BOX_IDS, type BoxId, boxKinds, isChest } from '#main/player/boxKinds';
import type { Call } from '#server/Call';
import { implement } from '#server/commands/command';
import { family } from '#server/family';
import { drawForFree, drawFromBox, payForDraws, pityCounters } from '#server/player/boxDraws';
import { countUse } from '#server/player/guards';
import { grant } from '#server/player/items';
import { demand, ReplyCode } from '#server/Refusal';
import { numberOf } from '#server/StaticTables';
import { demandBoxOpen } from '#server/shop/gates';

/** The request names no box. The shop's chests come first, so they pay for the lists that two boxes share. */
const boxOfWishList = (listId: string): BoxId | undefined =>
  BOX_IDS.find((box) => boxKinds[box].wishLists.some((id) => id === listId));

/** A row that is paid with ads counts towards the guarantee; any other has its daily free draw. */
function drawByAd(call: Call, box: BoxId): [] {
  const row = call.tables.row('boxprice', box);
  demand(row, ReplyCode.NotPossible, `Box ${box} is not in the shop`);
  demandBoxOpen(call, box);
  const hasCard = call.player.character.global.monthcard_special > call.clock.today;
  // Only a row marked `IsAd_z_is_tq` asks for the card. The card is active while its stored time
  // lies after the start of today.
  demand(!row.IsAd_z_is_tq || hasCard, ReplyCode.NotOwned, 'This draw needs the special month card');
  if (row.IsAd_z) drawFromBox(call, box, 1);
  else drawForFree(call, box);
  // The draw has granted its goods already. The empty list tells the ad command to add nothing,
  // not even the reward in the ad's row.
  return [];
}

const commands = implement(boxContracts, {
  global_open_shop_box: ({ itemId, count }, call) => {
    const row = call.tables.row('boxprice', itemId);
    demand(row && isChest(itemId), ReplyCode.NotPossible, `There is no chest ${itemId}`);
    demandBoxOpen(call, itemId);
    const { global } = call.player.character;
    global.open_shop_box[itemId] ??= { id: itemId, count: 0 };
    // All the draws of a request count against the limit together, before payment: with a limit of
    // 10 and 8 used, a request for 3 doesn't fit.
    countUse(global.open_shop_box[itemId], 'count', { limit: numberOf(row.times), times: count });
    payForDraws(call, itemId, count);
    drawFromBox(call, itemId, count);
    return { box_count_list: pityCounters(call.player) };
  },

  global_exchange_wish: ({ wishId, itemId }, call) => {
    const box = boxOfWishList(wishId);
    const row = call.tables.row('WishbBottle', wishId);
    const rewards = call.tables.stacks(row, 'reward');
    // The position of the item in the reward list also selects its cost.
    const index = rewards.findIndex(({ id }) => id === itemId);
    demand(box && index >= 0, ReplyCode.NotPossible, `Wish list ${wishId} has no ${itemId}`);
    demandBoxOpen(call, box);
    const { global } = call.player.character;
    const score = `${box}_wish_score` as const;
    // The cost is in full bottles and the score in points. A cost of 2 with 100 points a bottle
    // takes 200, so a score of 250 leaves 50. A cost or setting of 0 counts as 1 or 100.
    const price = (numberOf(row?.cost[index]) || 1) * (call.tables.setting('WishBottlemax', 100) || 100);
    const left = global[score] - price;
    demand(left >= 0, ReplyCode.NotEnough, 'Too few wish bottles are full');
    global[score] = left;
    grant(call, [rewards[index]]);
  },
});

export default family({
  commands,
  blank: {
    character: {
      global: {
        open_shop_box: {},
        ...Object.fromEntries(BOX_IDS.map((box) => [boxKinds[box].counter, 1])),
        ...Object.fromEntries(BOX_IDS.map((box) => [`${box}_wish_score`, 0])),
      },
    },
  },
  newDay({ character: { global } }) {
    global.open_shop_box = {};
  },
  ads: Object.fromEntries(
    BOX_IDS.flatMap((box) => {
      const { adId } = boxKinds[box];
      // A box without an ad adds no rule.
      return adId ? [[adId, { rewards: (call: Call) => drawByAd(call, box) }]] : [];
    }),
  ),
});
