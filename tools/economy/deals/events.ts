/*
 * Turns the recurring events into deals, averaged over time: what a run allows once counts as 1 /
 * `every` times a day. Draws without a limit become deals of their expected prizes, one for each
 * way to pay. The schedule supplies the unlock setting and the editions, of which the first stands
 * for all where rows differ by edition. Each event adds its own shop through `addShop`, with the
 * same averaging.
 */
import { DarkmoonShop } from '#main/net/contracts/darkmoon';
import { PayType } from '#main/net/contracts/shop';
import { Item } from '#main/player/items/Item';
import { type EventName, schedule } from '#server/events/schedule';
import { numberOf, type Stack } from '#server/StaticTables';
import { type DealBook, ENDLESS, of } from '../DealBook';

const diamonds = (count: number): Stack => of(Item.diamonds, count);

/** How many runs of an event a day brings on average. */
const runsADay = (name: EventName): number => 1 / schedule[name].every;

/** Returns the mean of weighted prizes. */
function drawn(prizes: readonly { weight: number; stacks: readonly Stack[] }[]): Stack[] {
  // Weights needn't add up to 100. Prizes of 8 with weight 1 and 4 with weight 3 give 8 × 1/4 = 2
  // and 4 × 3/4 = 3 per draw.
  const total = prizes.reduce((sum, { weight }) => sum + weight, 0);
  return prizes.flatMap(({ weight, stacks }) =>
    stacks.map((stack) => ({ ...stack, count: (stack.count * weight) / total })),
  );
}

/** The shop of one edition, which isn't open every time. */
function addShop(book: DealBook, name: EventName, shopType: number): void {
  const { tables, gate } = book;
  const { editions, unlock } = schedule[name];
  // Offers for money are left out, as the book is about players who don't pay. Rows with template
  // -1 belong to every edition, so they are kept beside those of the first.
  const rows = tables
    .rows('ShopNew')
    .filter((row) => row.shopType === shopType && row.payType !== PayType.Money)
    .filter(({ templateId }) => [-1, editions[0]].includes(templateId));
  // `payTimes` limits a whole run: 3 purchases in an event that comes every 14 days make 3/14 a
  // day. A row without `payItem` is free.
  for (const row of rows)
    book.add(`ShopNew ${row._id}`, gate(unlock), {
      costs: row.payItem ? [of(row.payItem, numberOf(row.payCost))] : [],
      gives: tables.stacks(row, 'payReward'),
      aDay: row.payTimes * runsADay(name),
    });
}

function addTreasure(book: DealBook): void {
  const { tables, gate } = book;
  const name = 'treasure';
  const from = gate(schedule[name].unlock);
  const aDay = runsADay(name);
  addShop(book, name, 6021);
  addShop(book, name, 6022);
  const [edition] = schedule[name].editions;
  // Tasks of other editions are skipped, or one run would seem to pay for several.
  for (const { _id, templateId, Reward, count } of tables.rows('LuckyTreasureTask'))
    if (templateId === edition)
      book.add(`LuckyTreasureTask ${_id}`, from, { gives: [of(Reward, count)], aDay });
  for (const row of tables.rows('LuckyTreasureSign'))
    book.add(`LuckyTreasureSign ${row._id}`, from, { gives: tables.stacks(row, 'freeRewards'), aDay });
  const gives = drawn(
    tables
      .rows('LuckyTreasureLottery')
      .map(({ reward, count, weight }) => ({ weight, stacks: [of(reward, count)] })),
  );
  // The setting prices five draws, while the lottery's deals are for one, so 500 diamonds become
  // 100.
  const [five] = tables.settingStacks('xingyun_price_5');
  book.add('LuckyTreasureLottery', from, { costs: [of(Item.treasureKeys, 1)], gives, aDay: ENDLESS });
  book.add('LuckyTreasureLottery', from, { costs: [diamonds(five.count / 5)], gives, aDay: ENDLESS });
}

function addDarkmoon(book: DealBook): void {
  const { tables, gate } = book;
  const name = 'darkmoon';
  const from = gate(schedule[name].unlock);
  const aDay = runsADay(name);
  addShop(book, name, DarkmoonShop.gifts);
  addShop(book, name, DarkmoonShop.wands);
  for (const { _id, Reward, count } of tables.rows('DarkmoonTask'))
    book.add(`DarkmoonTask ${_id}`, from, { gives: [of(Reward, count)], aDay });
  // Turned cards stay open, so a whole pool gives each card once.
  const cards = tables.rows('DarkmoonReward');
  // Plain sums rather than a mean, since the deal covers a whole pool and not a single draw.
  const gives = cards.map(({ reward, count }) => of(reward, count));
  // The order in the setting matters: diamonds come first, masks second.
  const [inDiamonds, inMasks] = tables.settingStacks('DarkMoon_DrawCount');
  // Scales the price of one purchase to the whole pool. If 5 masks or 400 diamonds are asked and
  // there are 10 cards, the share is 2, and the pool costs 10 masks or 800 diamonds.
  const share = cards.length / inMasks.count;
  book.add('DarkmoonReward', from, {
    costs: [of(Item.masks, inMasks.count * share)],
    gives,
    aDay: ENDLESS,
  });
  book.add('DarkmoonReward', from, { costs: [diamonds(inDiamonds.count * share)], gives, aDay: ENDLESS });
}

function addResearch(book: DealBook): void {
  const { tables, gate } = book;
  const name = 'research';
  const from = gate(schedule[name].unlock);
  const [edition] = schedule[name].editions;
  // The last three digits of the edition pick the row, so 7003 reads row 3. The first selectable
  // skill stands for whichever the player chooses.
  const [firstSkill] = tables.row('SkillResearchSelect', edition % 1000)?.selectable ?? [];
  const scroll = tables
    .row('SkillResearchSelectReward', 'scroll')
    ?.reward.find(({ skill }) => skill === firstSkill)?.id;
  // A prize without an id of its own is the scroll of the chosen skill, so it takes the id found
  // above.
  const stacksOf = (prizes: readonly { id?: string; replace?: string; count: number }[]) =>
    prizes.map(({ id, count }) => of(id ?? scroll ?? '', count));
  addShop(book, name, 601);
  const slots = tables
    .rows('SkillResearchWheelReward')
    .filter(({ templateId }) => templateId === edition)
    .map(({ weight, reward }) => ({ weight, stacks: stacksOf(reward) }));
  // `gate` reads any numeric setting, here a price instead of a level.
  const price = gate('SkillResearch_DiamondCost');
  book.add('SkillResearchWheelReward', from, {
    costs: [of(Item.researchTickets, 1)],
    gives: drawn(slots),
    aDay: ENDLESS,
  });
  book.add('SkillResearchWheelReward', from, {
    costs: [diamonds(price)],
    gives: drawn(slots),
    aDay: ENDLESS,
  });
  // Each row pays twice in a run: once for free, and once more for diamonds. These are separate
  // deals, so that the free part isn't tied to the price.
  for (const row of tables.rows('SkillResearchLvReward').filter(({ templateId }) => templateId === edition)) {
    const terms = { aDay: runsADay(name) };
    book.add(`SkillResearchLvReward ${row._id}`, from, { gives: stacksOf(row.freeReward), ...terms });
    book.add(`SkillResearchLvReward ${row._id}`, from, {
      costs: [diamonds(row.cost)],
      gives: stacksOf(row.diamondReward),
      ...terms,
    });
  }
  const points = tables.settingValue('SkillResearch_ActivityRewards') as { activity: number }[];
  const days = schedule[name].days;
  // Counts 100 activity for each day of a run. With 7 days in every 14 and a reward per 50
  // activity, that is 7 × 100 / 14 / 50 = 1 reward a day.
  book.add('SkillResearch_ActivityRewards', from, {
    gives: tables.settingStacks('SkillResearch_ActivityRewards'),
    aDay: (runsADay(name) * days * 100) / points[0].activity,
  });
}

/** A player who comes every day ends among the first ten. */
function addRaces(book: DealBook): void {
  const { tables, gate } = book;
  for (const name of ['stageRush', 'powerRush', 'gemRush'] as const) {
    const from = gate(schedule[name].unlock);
    const [edition] = schedule[name].editions;
    // The rank's id is the edition followed by a 1, and of its brackets the one that ends at rank
    // 10 is taken.
    const tier = tables
      .rows('TimeLimitedRankReward')
      .find(({ rank_id, rank_max }) => rank_id === `${edition}1` && rank_max === 10);
    book.add(`TimeLimitedRankReward ${tier?._id}`, from, {
      gives: tables.stacks(tier, 'reward'),
      aDay: runsADay(name),
    });
    // The shop's type is the edition without its last three digits: 501003 leads to shop 501.
    addShop(book, name, Math.floor(edition / 1000));
  }
}

/** The events that the city's buttons lead to. */
export function addEvents(book: DealBook): void {
  addRaces(book);
  addTreasure(book);
  addDarkmoon(book);
  addResearch(book);
}
