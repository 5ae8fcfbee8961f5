/*
 * Runs a daily bargain in which a guild's members bring down the price of one shared offer, then
 * buy it one by one. The offer lives on the guild record with its list of cuts, and it is drawn
 * the first time a command asks for it after an opening. The price isn't stored: it is worked out
 * from the table price and the cuts whenever it is needed. A member must cut before buying,
 * because the purchase is marked on that member's own cut.
 */
import { DAY, HOUR } from '#main/core/time/seconds';
import {
  BARGAIN_CLOSED,
  BargainHour,
  type BargainState,
  BuyRefusal,
  CutRefusal,
  guildBargainContracts,
} from '#main/net/contracts/guild';
import { Item } from '#main/player/items/Item';
import { type Call, implement, type World } from '#server/commands/command';
import { family } from '#server/family';
import { announce, type Guild, levelOf, ownGuild } from '#server/guild/guilds';
import { claimOnce } from '#server/player/guards';
import { countOf, grant, pay } from '#server/player/items';
import { demand } from '#server/Refusal';
import { numberOf } from '#server/StaticTables';

type Offer = NonNullable<Guild['bargain']>;

/**
 * The offer runs from its opening hour past midnight to the closing hour. If it opened at 10 and
 * closed at 4, the gap would be 6 hours and the offer would run for 18.
 */
const OPEN_SECONDS = DAY - (BargainHour.opens - BargainHour.closes) * HOUR;
/** A cut takes a share of what the price is above its floor, so every further cut is worth less. */
const FLOOR_SHARE = 0.2;
const CUT_PERCENT = { least: 10, most: 25 };

/** Returns when the latest offer opened. */
const openingOf = ({ clock }: World): number =>
  clock.dayOf(clock.now - BargainHour.opens * HOUR) + BargainHour.opens * HOUR;

/** Returns the guild's latest offer, and draws it if nobody has looked yet. */
function offerOf(call: Call, guild: Guild): Offer | undefined {
  const opensAt = openingOf(call);
  // The opening time identifies the offer. Once a new opening has passed, the stored one no longer
  // matches, and a fresh draw replaces it together with its cuts.
  if (guild.bargain?.opensAt === opensAt) return guild.bargain;
  const level = levelOf(call, guild);
  const rows = call.tables.rows('GuildDuoDuo').filter(({ guildLevel }) => numberOf(guildLevel) <= level);
  // Nothing is stored here, so the next call tries again, for instance after the guild has gained
  // a level.
  if (rows.length === 0) return undefined;
  guild.bargain = { id: String(rows[call.chance(rows.length)]._id), opensAt, cuts: [] };
  return guild.bargain;
}

/**
 * Cutting and buying go through here, while the list uses offerOf directly and so still shows an
 * offer that has closed.
 */
function runningOffer(call: Call, guild: Guild): Offer {
  const offer = offerOf(call, guild);
  demand(offer && call.clock.now < offer.opensAt + OPEN_SECONDS, BARGAIN_CLOSED, 'No bargain is running');
  return offer;
}

const fullPrice = ({ tables }: World, { id }: Offer): number => tables.number('GuildDuoDuo', id, 'price');

/**
 * Subtracts the cuts in turn from the table price: 1000 with cuts of 80 and 180 gives 740.
 */
const priceOf = (world: World, offer: Offer): number =>
  offer.cuts.reduce((price, { cutPrice }) => price - cutPrice, fullPrice(world, offer));

/**
 * Must run before the new cut is pushed, since it works from the price that the earlier cuts have
 * left.
 */
function rollCut(world: World, offer: Offer): number {
  const price = priceOf(world, offer);
  const percent = CUT_PERCENT.least + world.chance(CUT_PERCENT.most - CUT_PERCENT.least + 1);
  // With a full price of 1000 the floor is 200. A first roll of 10 percent takes 80 of the 800
  // above it, and a roll of 25 percent at 920 then takes 180 of 720.
  const cut = Math.round(((price - fullPrice(world, offer) * FLOOR_SHARE) * percent) / 100);
  // Near the floor the share rounds to nothing, but a cut still takes 1, so many cuts can push the
  // price below the floor. The outer limit stops it at 0.
  return Math.min(Math.max(1, cut), price);
}

const stateOf = (world: World, offer: Offer | undefined): BargainState => ({
  DuoDuo: {
    id: offer?.id ?? '',
    price: offer ? priceOf(world, offer) : 0,
    refreshTime: openingOf(world) + DAY,
  },
  cutList: offer?.cuts ?? [],
});

/** The daily offer whose price each member cuts once. */
const commands = implement(guildBargainContracts, {
  guild_duoduo_list: (_, call) => stateOf(call, offerOf(call, ownGuild(call).guild)),

  guild_duoduo_cut: (_, call) => {
    const { guild, seat } = ownGuild(call);
    const offer = runningOffer(call, guild);
    const memberId = seat.account;
    demand(call.clock.dayOf(seat.joinedAt) !== call.clock.today, CutRefusal.joinedToday, 'You joined today');
    demand(!offer.cuts.some((cut) => cut.memberId === memberId), CutRefusal.done, 'You have cut the price');
    offer.cuts.push({ memberId, cutPrice: rollCut(call, offer), cutTime: call.clock.now, isBuy: false });
    announce(call, guild);
    return stateOf(call, offer);
  },

  guild_duoduo_buy: (_, call) => {
    const { guild, seat } = ownGuild(call);
    const offer = runningOffer(call, guild);
    const cut = offer.cuts.find(({ memberId }) => memberId === seat.account);
    demand(cut, BuyRefusal.notCut, 'Cut the price first');
    claimOnce(cut, 'isBuy', true, BuyRefusal.done);
    const { guildLife } = call.player;
    // All guilds share the same opening time, so the stored time also bars a player who has bought
    // and then changed guild.
    demand(guildLife.bargain !== offer.opensAt, BuyRefusal.done, 'You have bought in another guild');
    guildLife.bargain = offer.opensAt;
    // Counts the cuts made up to this moment, so waiting for other members can make the purchase
    // cheaper.
    const price = priceOf(call, offer);
    demand(countOf(call.player, Item.diamonds) >= price, BuyRefusal.diamonds, 'Not enough diamonds');
    pay(call, [{ id: Item.diamonds, count: price }]);
    grant(call, call.tables.stacks(call.tables.row('GuildDuoDuo', offer.id), 'items'));
    announce(call, guild);
    return stateOf(call, offer);
  },
});

export default family({ commands });
