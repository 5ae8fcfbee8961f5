import { type StaticData, staticData } from '#bundles/excel/staticData';
import { type Origin, originsOf } from '#bundles/excel/things/itemSources';
import { StaticTables } from '#server/StaticTables';
import { type Amounts, type Deal, ENDLESS, ONCE } from './DealBook';
import { dealsOf } from './dealsOf';
import { findPump } from './findPump';

/** How many campaign levels an item may wait for its first use. The first five take about an hour. */
const PATIENCE = 5;

/**
 * Items that no player gets or needs: those of places that can't be entered yet (the arena, the heroes, the wish
 * tree, the secret research, three kinds of boxes), and those that only stand for something on a screen.
 */
const outOfPlay = [
  /^(jjc\w+|wishtree|200001|[EH]box\d|b[357]000\d|box\d|8000[1-4]|700[4-6][1-4])$/,
  /^([459]0000|SkinBox2|weeklygift|DailyActivity|WeeklyActivity|sk1000|wallskin0)$/,
];

/** The deals behind each name that players read, by their places. */
const placesOf: Readonly<Record<Origin, RegExp>> = {
  abyss: /^Abyss/,
  arena: /^Arena/,
  darkmoon: /^(Darkmoon|ShopNew 603)/,
  dailyTickets: /^TeamRaid_daily_tickets/,
  events: /^(Darkmoon|LuckyTreasure|SkillResearch|TimeLimitedRank|ShopNew (50|60))/,
  exchange: /^ShopNew 201/,
  guildShop: /^GuildShop/,
  guildWork: /^Guild(Task|_Build)/,
  levelChests: /^LevelBox/,
  newcomerSignIn: /^NewPlayerSignIn/,
  packs: /^(Gift|ShopNew)/,
  patrol: /^Patrol/,
  phantom: /^phatom/,
  points: /^(DailyActiveRewards|WeeklyActiveRewards|SevenDaysReward)/,
  raid: /^TeamRaidLevels/,
  raidBonus: /^Ad 25$/,
  shop: /^(Shop|boxprice|AdShopRewards)/,
  signIn: /Sign/,
  stages: /^Levels/,
  synthesis: /^lineup_coreSynthetic/,
  tasks: /^(Daily|Weekly|Maintask|SevenDays)/,
  time: /^(regeneration|Scheduled_Email)/,
  treasure: /^(LuckyTreasure|ShopNew 602)/,
  wishBottle: /^boxprice/,
  workshop: /^Studio/,
};

const idsIn = (amounts: Amounts): string[] => Object.keys(amounts).filter((id) => amounts[id] > 0);

/** Returns a function that lists the deals with an item on this side. */
function dealsBy(side: 'costs' | 'gives', deals: readonly Deal[]): (id: string) => readonly Deal[] {
  const lists = new Map<string, Deal[]>();
  for (const deal of deals) {
    for (const id of idsIn(deal[side])) {
      if (!lists.has(id)) lists.set(id, []);
      lists.get(id)!.push(deal);
    }
  }
  return (id) => lists.get(id) ?? [];
}

const sumOf = (deals: readonly Deal[], side: 'costs' | 'gives', id: string): number =>
  deals.reduce((sum, deal) => sum + deal[side][id], 0);

/** Returns the level from which each item can be had, given that its price can be had too. */
function openingLevels(deals: readonly Deal[]): Map<string, number> {
  const opens = new Map<string, number>();
  const levelOf = (id: string) => opens.get(id) ?? Number.POSITIVE_INFINITY;
  for (let hasChanged = true; hasChanged; ) {
    hasChanged = false;
    for (const { from, costs, gives } of deals) {
      const level = Math.max(from, ...idsIn(costs).map(levelOf));
      for (const id of idsIn(gives).filter((each) => level < levelOf(each))) {
        opens.set(id, level);
        hasChanged = true;
      }
    }
  }
  return opens;
}

/** Checks that each item can be had and used, and that neither begins or ends long before the other. */
function checkUses(deals: readonly Deal[], items: readonly string[]): string[] {
  const opens = openingLevels(deals);
  const [givingOf, takingOf] = [dealsBy('gives', deals), dealsBy('costs', deals)];
  return items.flatMap((id) => {
    const uses = takingOf(id);
    const given = opens.get(id);
    if (given === undefined && uses.length === 0)
      return outOfPlay.some((ids) => ids.test(id)) ? [] : [`Item ${id} has neither a source nor a use`];
    if (given === undefined) return [`Item ${id} has no source, but ${uses[0].place} asks for it`];
    if (uses.length === 0) return [`Item ${id} can be had from level ${given} on, but has no use`];
    const used = Math.min(...uses.map(({ from }) => from));
    if (used > given + PATIENCE)
      return [`Item ${id} can be had from level ${given} on, but not used until level ${used}`];
    const sources = givingOf(id);
    const isLimited = [...sources, ...uses].every(({ aDay }) => aDay === ONCE);
    const [had, needed] = [sumOf(sources, 'gives', id), sumOf(uses, 'costs', id)];
    return isLimited && had < needed ? [`Item ${id}: only ${had} of ${needed} can ever be had`] : [];
  });
}

/**
 * Returns a function that tells whether an item comes from such a place, be it as something that can be turned into
 * the item at once, such as a box.
 */
export function originFinder(deals: readonly Deal[]): (item: string, place: RegExp) => boolean {
  const givingOf = dealsBy('gives', deals);
  const isTurned = ({ costs, aDay }: Deal) => aDay === ENDLESS && idsIn(costs).length === 1;
  return (item, place) => {
    const forms = new Set([item]);
    for (const form of forms) {
      for (const deal of givingOf(form)) {
        if (place.test(deal.place)) return true;
        if (isTurned(deal)) forms.add(idsIn(deal.costs)[0]);
      }
    }
    return false;
  };
}

/** Checks the places that an item's description names. */
function checkOrigins(deals: readonly Deal[], items: readonly string[]): string[] {
  const comesFrom = originFinder(deals);
  return items
    .filter((id) => !outOfPlay.some((ids) => ids.test(id)))
    .flatMap((id) =>
      originsOf(id)
        .filter((origin) => !comesFrom(id, placesOf[origin]))
        .map((origin) => `Item ${id} doesn't come from "${origin}", as its description says`),
    );
}

/**
 * Checks that no trades together pay for themselves. A daily limit excuses none: a chain that pays would be worth
 * repeating each day.
 */
function checkTrades(deals: readonly Deal[]): string[] {
  let pump = findPump(deals.filter(({ costs, gives }) => idsIn(costs).length > 0 && idsIn(gives).length > 0));
  if (pump.length === 0) return [];
  for (const trade of pump) {
    const others = findPump(pump.filter((each) => each !== trade));
    if (others.length > 0) pump = others;
  }
  return [`These trades make something from nothing: ${pump.map(({ place }) => place).join(' + ')}`];
}

/** Returns every fault in the economy of the sample world. */
export function checkEconomy(data: StaticData = staticData()): string[] {
  const tables = new StaticTables(data);
  const deals = dealsOf(tables);
  const items = tables.rows('Item').map(({ _id }) => _id);
  return [...checkUses(deals, items), ...checkOrigins(deals, items), ...checkTrades(deals)];
}
