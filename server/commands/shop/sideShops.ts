/*
 * Runs four small shops: arena goods for arena coins, a weapon pack whose weapon is picked after
 * the purchase, skill packs, and the paid daily packs with their bundle. The paid ones are
 * products with a check and a delivery. For the weapon pack the delivery only records the
 * purchase, and `global_pick_WeaponGift` hands out the weapon later. The daily reset settles due
 * daily pack orders and restocks the daily arena goods.
 */
import { sideShopContracts } from '#main/net/contracts/boxes';
import { ProductType } from '#main/net/contracts/orders';
import { LimitType, PayType, ShopType } from '#main/net/contracts/shop';
import { Item } from '#main/player/items/Item';
import type { Call, World } from '#server/Call';
import { implement } from '#server/commands/command';
import { family } from '#server/family';
import { settleDueOrders } from '#server/orders/openOrders';
import { product } from '#server/orders/product';
import { grantGift } from '#server/player/grantGift';
import { claimOnce, countUse, demandLevel } from '#server/player/guards';
import { grant, pay } from '#server/player/items';
import { demand, ReplyCode } from '#server/Refusal';
import type { Stack } from '#server/StaticTables';
import { countDailyPack, demandDailyPackLeft } from '#server/shop/dailyPacks';
import { forDevelopers } from '#server/shop/gates';
import { type Offer, paidOffers } from '#server/shop/offers';

/** The daily pack that holds all the other paid ones. */
const ALL_PACKS = '104005';

const commands = implement(sideShopContracts, {
  arena_excharge_shop: ({ id }, call) => {
    // For players who are not developers the row becomes false, so they get the same refusal as
    // for an unknown id.
    const row = forDevelopers(call) && call.tables.row('Arenashop', id);
    demand(row, ReplyCode.NotPossible, `The arena shop has no row ${id}`);
    const { arena } = call.player.character;
    // The arena record may exist without a shop list, so the list is made at the first purchase.
    arena.Arenashop ??= {};
    arena.Arenashop[id] ??= { id, count: 0 };
    countUse(arena.Arenashop[id], 'count', {
      limit: row.limitType === LimitType.none ? Number.POSITIVE_INFINITY : row.times,
    });
    pay(call, [{ id: Item.arenaCoins, count: row.price }]);
    grant(call, [{ id: row.itemID, count: row.count }]);
  },

  global_pick_WeaponGift: ({ id, customId, att1, att2 }, call) => {
    // The request must name a weapon exactly as the pack lists it, with both attributes. The
    // granted entry comes from the table and not from the request.
    const weapon = call.tables
      .row('WeaponGift', id)
      ?.items.find((entry) => entry.id === customId && entry.att1 === att1 && entry.att2 === att2);
    demand(weapon, ReplyCode.NotPossible, `Pack ${id} has no such weapon`);
    const pack = call.player.character.global.WeaponGift[id];
    demand(pack?.isBuy, ReplyCode.NotOwned, `Pack ${id} was not bought`);
    // The pick is marked on the purchase record, so one purchase yields one weapon.
    claimOnce(pack, 'isPicked', true);
    grantGift(call, [weapon]);
  },
});

/**
 * The bundle must be left out: `contentOf` and `checkDailyPack` use this list as the bundle's
 * parts.
 */
const paidDailyPacks = ({ tables }: World): Offer[] =>
  tables
    .rows('ShopNew')
    .filter(
      ({ _id, shopType, payType }) =>
        shopType === ShopType.DailyPacks && payType === PayType.Money && String(_id) !== ALL_PACKS,
    );

/** The bundle and its parts exclude each other. */
function checkDailyPack(pack: Offer, call: Call): void {
  demandLevel(call, call.tables.setting('MustBuy_unlock', 0));
  const { DailyGift } = call.player.character.global;
  // A pack with a row in "DailyGift" needs no daily shop type and can still be bought after the
  // bundle.
  const isSpecial = !!call.tables.row('DailyGift', pack._id);
  demand(
    isSpecial || pack.shopType === ShopType.DailyPacks,
    ReplyCode.NotPossible,
    `${pack._id} is not a daily pack`,
  );
  demand(isSpecial || !DailyGift[ALL_PACKS], ReplyCode.UsedUp, "Today's packs are all bought");
  demandDailyPackLeft(pack, call);
  // The bundle is sold only while every part is still available. Once a part is used up, the
  // bundle is refused, as the player would pay for that part twice.
  if (String(pack._id) === ALL_PACKS)
    for (const part of paidDailyPacks(call)) demandDailyPackLeft(part, call);
}

/**
 * The bundle gives the `payReward` of its parts, not its own; any other pack counts as its own
 * single part. The items of the pack's "DailyGift" row are added in both cases.
 */
function contentOf(pack: Offer, world: World): Stack[] {
  const { tables } = world;
  const parts = String(pack._id) === ALL_PACKS ? paidDailyPacks(world) : [pack];
  return [
    ...parts.flatMap((part) => tables.stacks(part, 'payReward')),
    ...tables.stacks(tables.row('DailyGift', pack._id), 'items'),
  ];
}

function deliverDailyPack(pack: Offer, call: Call): void {
  // Only the bought pack is passed on for counting, even for the bundle. Its parts are kept from
  // sale by the look at `DailyGift[ALL_PACKS]` in `checkDailyPack`.
  countDailyPack(pack, call);
  grant(call, contentOf(pack, call));
}

/** The arena shop, the weapon offer, the skill packs and the paid daily packs. */
export default family({
  commands,
  blank: { character: { global: { WeaponGift: {} } } },
  newDay(player, world) {
    const { tables } = world;
    settleDueOrders(player, [ProductType.DailyGift], ({ productId }) => {
      const pack = tables.row('ShopNew', productId);
      // A product id without a row yields undefined instead of a list of items.
      return pack && contentOf(pack, world);
    });
    const bought = player.character.arena.Arenashop ?? {};
    for (const id of Object.keys(bought))
      if (tables.row('Arenashop', id)?.limitType === LimitType.daily) delete bought[id];
  },
  shops: {
    [ShopType.SkillPacks]: {
      // A skill pack is open only to players who have its skill: `SPValue` is looked up among the
      // keys of the skill list.
      isOpen: ({ SPValue }, { player }) => String(SPValue) in player.character.skills.list,
    },
  },
  products: {
    [ProductType.DailyGift]: product('ShopNew', { check: checkDailyPack, deliver: deliverDailyPack }),

    [ProductType.SkillPack]: paidOffers(ShopType.SkillPacks),

    [ProductType.WeaponGift]: product('WeaponGift', {
      check({ _id }, call) {
        demandLevel(call, call.tables.setting('WeaponGiftpack_unlock', 0));
        const { WeaponGift } = call.player.character.global;
        demand(!WeaponGift[_id]?.isBuy, ReplyCode.UsedUp, `Pack ${_id} is sold once`);
      },
      deliver({ _id: id }, { player }) {
        // `isPicked` starts as false so that the weapon can be claimed. The entry stays after the
        // pick, and its `isBuy` keeps the pack from being sold again.
        player.character.global.WeaponGift[id] = { id, isBuy: true, isNewBuy: true, isPicked: false };
      },
    }),
  },
});
