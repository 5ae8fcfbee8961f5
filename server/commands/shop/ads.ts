/*
 * Pays out rewards for watched ads and makes the timed coin offers. `global_watch_ad` takes an
 * ad's limit and cooldown from the table, while a rule that some family registers under `ads` can
 * decide whether it is open, what it gives and what is replied. A coin offer only stores an amount
 * in `AdStageCoin`; the coins are granted when the coin ad is watched and its rule takes that
 * amount. View counts restart daily, or weekly for ads whose rule says so.
 */
import { HOUR, MINUTE } from '#main/core/time/seconds';
import { adContracts, COIN_AD } from '#main/net/contracts/shop';
import { Item } from '#main/player/items/Item';
import { ADID } from '#main/player/progress/ADID';
import { type Call, implement, type World } from '#server/commands/command';
import { family } from '#server/family';
import { capTime } from '#server/player/capTime';
import { coolDown, countUse, demandLevel } from '#server/player/guards';
import { grant } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { demand, ReplyCode } from '#server/Refusal';
import { numberOf, type Stack } from '#server/StaticTables';
import type { AdRule } from '#server/shop/AdRule';
import { forDevelopers, isOnShelf } from '#server/shop/gates';

const NO_OFFER = 1;

/** Seconds between two coin offers. */
const OFFER_PAUSE = 5 * MINUTE;

/** The ads that the resource store lists. */
const STORE_ADS = ['101', '102', '103', '1011', '1012'];

/**
 * An ad without a row or a limit may be watched any number of times.
 */
const limitOf = ({ tables }: Call, ad: string): number =>
  Number(tables.row('Ad', ad)?.limit ?? Number.POSITIVE_INFINITY);

/**
 * The first family that registers the ad wins, so two families must not register the same id.
 */
const ruleOf = ({ families }: World, ad: string) => families.all.find(({ ads }) => ads?.[ad])?.ads?.[ad];

const commands = implement(adContracts, {
  global_watch_ad: ({ id, isFinish }, call) => {
    // An unfinished ad uses up no view, starts no cooldown and earns nothing.
    if (!isFinish) return { NewplayerCheckIn: undefined };
    const { global } = call.player.character;
    const row = call.tables.row('Ad', id);
    const rule = ruleOf(call, id);
    demand(row, ReplyCode.NotPossible, `There is no ad ${id}`);
    // An ad without a rule, or with a rule that has no `isOpen`, counts as open.
    demand(rule?.isOpen?.(call) ?? true, ReplyCode.Locked, `Ad ${id} is locked`);
    global.adList[id] ??= { id, count: 0 };
    countUse(global.adList[id], 'count', { limit: limitOf(call, id) });
    coolDown(call, global.adList[id], 'endTime', numberOf(row.cdTime));
    global.watchAdCount++;
    // The fallback applies only where the rule gives no list. An empty list from a rule stays
    // empty, so a rule that grants its goods by itself isn't paid the table's reward too.
    grant(call, rule?.rewards?.(call) ?? call.tables.stacks(row, 'Reward'));
    call.did('adWatched', 1, id);
    return { NewplayerCheckIn: rule?.reply?.(call).NewplayerCheckIn };
  },

  global_getAdStageCoin: (_, call) => {
    const { clock, tables } = call;
    const { max_level, adList, AdStageCoin: offer } = call.player.character.global;
    demandLevel(call, tables.setting('AdStageCoin_Unlock', 3), NO_OFFER);
    // Only reads the count. A view is used when the ad is watched, not when it is offered.
    demand((adList[COIN_AD]?.count ?? 0) < limitOf(call, COIN_AD), NO_OFFER, 'No ads are left today');
    coolDown(call, offer, 'cdTime', OFFER_PAUSE, NO_OFFER);
    // The hour of the day is the key of `showList`: at 14:30 it is 14, and by default up to 5
    // offers fit under that key.
    const hour = Math.floor((clock.now - clock.today) / HOUR);
    offer.showList ??= {};
    offer.showList[hour] ??= { count: 0 };
    countUse(offer.showList[hour], 'count', { limit: tables.setting('AdStageCoin_CD_Hour', 5) }, NO_OFFER);
    // A level whose `AdCoin` is 0 falls back to the first reward of the ad's own row.
    offer.coin =
      tables.number('Levels', max_level, 'AdCoin') ||
      tables.stacks(tables.row('Ad', COIN_AD), 'Reward')[0].count;
    return { isShow: 1, AdStageCoin: offer, coin: offer.coin };
  },
});

function takeOfferedCoins({ player }: Call): Stack[] {
  const offer = player.character.global.AdStageCoin;
  const count = offer.coin;
  demand(count, ReplyCode.NotPossible, 'No coins are on offer');
  // Clearing the amount makes each offer pay once; a further claim is refused until a new offer is
  // made.
  offer.coin = 0;
  return [{ id: Item.coins, count }];
}

/** A second claim for the same battle, whose first reply may have been lost, costs no use. */
function takeDouble({ player }: Call): Stack[] {
  demand(player.doubleable.length > 0, ReplyCode.UsedUp, 'Nothing is left to double');
  return player.doubleable.splice(0);
}

const storeAd = (ad: string): AdRule => ({
  // A store ad is open while the first item it gives is on the shelf for this player.
  isOpen: (call) => isOnShelf(call, call.tables.stacks(call.tables.row('Ad', ad), 'Reward')[0]?.id),
});

const hasGiftPages = ({ player, tables }: Call): boolean =>
  player.character.global.max_level >= tables.setting('DailyGift_open', 9);

/** A running cooldown outlasts the reset. */
function resetViews({ character }: PlayerState, { clock }: World, isDue: (ad: string) => boolean): void {
  const { adList } = character.global;
  for (const ad of Object.keys(adList).filter(isDue)) {
    // While the cooldown runs, the entry must stay because it holds `endTime`; deleting it would
    // let the ad be watched at once. Only its count returns to 0.
    if ((adList[ad].endTime ?? 0) > clock.now) adList[ad].count = 0;
    else delete adList[ad];
  }
}

export default family({
  commands,
  blank: { character: { global: { watchAdCount: 0, adList: {}, AdStageCoin: {} } } },
  capTimes({ character }, { clock, tables }) {
    const { AdStageCoin, adList } = character.global;
    // A cooldown end may lie ahead, but by no more than one full pause from now. The ads below are
    // limited by their own `cdTime` in the same way.
    capTime(AdStageCoin, 'cdTime', clock.now + OFFER_PAUSE);
    for (const [id, ad] of Object.entries(adList)) {
      capTime(ad, 'endTime', clock.now + tables.number('Ad', id, 'cdTime'));
    }
  },
  newDay(player, world) {
    resetViews(player, world, (ad) => !ruleOf(world, ad)?.isWeekly);
    // The keys are hours of the day and return tomorrow, so old counts would use up the new day's
    // offers.
    delete player.character.global.AdStageCoin.showList;
  },
  newWeek: (player, world) => resetViews(player, world, () => true),
  ads: {
    ...Object.fromEntries(STORE_ADS.map((ad) => [ad, storeAd(ad)])),
    [ADID.ExchangeCoin]: { isOpen: isOnShelf },
    [ADID.FreeDiamond]: { isOpen: isOnShelf },
    [ADID.GiftExchangePower]: { isOpen: hasGiftPages },
    [ADID.GiftExchangeDiamond]: { isOpen: hasGiftPages, isWeekly: true },
    [ADID.MiYan]: { isOpen: forDevelopers },
    [ADID.ResourceSweepCoupons]: { isOpen: forDevelopers },
    [ADID.DoubleBonus]: { rewards: takeDouble },
    [COIN_AD]: { rewards: takeOfferedCoins },
  },
});
