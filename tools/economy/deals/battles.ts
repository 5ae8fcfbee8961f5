/*
 * Turns the battle modes into deals on the shared book: each function reads its tables, works out
 * the average pay of a battle and passes it to `book.add`. Where the pay grows with the campaign,
 * one deal is added per level, and `from` and `until` keep these from overlapping. Rewards paid
 * once leave `aDay` at its default or name `ONCE`. The first word of each place matters, since
 * checkEconomy.ts finds an item's origins by patterns on it.
 */
import { RAID_AD } from '#main/net/contracts/raid';
import { Item } from '#main/player/items/Item';
import { QUALITY_ODDS } from '#server/player/drops';
import { times } from '#server/player/items';
import { numberOf, type Stack, type TableRow } from '#server/StaticTables';
import { type DealBook, ENDLESS, ONCE, WEEKLY } from '../DealBook';
import { abyssLayers, morvLevels, phantomLevels } from '../progress';

/** What a victory pays. */
function victoryReward({ tables, gate }: DealBook, row: TableRow<'Levels'>): Stack[] {
  const level = Number(row._id);
  // A level needs at least one row in "LevelWaves": `Math.max` of nothing is -Infinity, which
  // would spoil the rewards per wave.
  const waves = Math.max(
    ...tables.rows('LevelWaves').flatMap((wave) => (Number(wave.level) === level ? Number(wave.wave) : [])),
  );
  const drops = row.rewardFiveItem.flatMap(({ Eweight, Gweight }) => {
    // Stage N is played with N - 1 levels passed, hence `>`: if gems unlock at level 10, stage 11
    // is the first to drop them.
    const gems = level > gate('Gem_System_Unlock') ? Gweight / (Eweight + Gweight) : 0;
    // The odds are percentages. With weights of 3 for equipment and 1 for gems, odds of 40 give
    // 0.1 of a gem and 0.3 of a piece.
    return QUALITY_ODDS.flatMap((odds, i) => [
      { id: `gem ${i + 1}`, count: (gems * odds) / 100 },
      { id: `piece ${i + 1}`, count: ((1 - gems) * odds) / 100 },
    ]);
  });
  const columns = ['rewardBase', 'rewardOne', 'rewardThree', 'rewardFour', 'rewardSix'] as const;
  return [
    ...columns.flatMap((column) => tables.stacks(row, column)),
    ...times(tables.stacks(row, 'rewardPer'), waves),
    ...drops,
  ];
}

function addCampaign(book: DealBook): void {
  const { tables } = book;
  const levels = tables.rows('Levels');
  for (const row of levels) {
    const level = Number(row._id);
    // Stage 12 can be played once level 11 is passed, and winning it opens stage 13, so its deal
    // starts and ends at level 11. The last stage has no successor and stays open.
    book.add(`Levels ${level}`, level - 1, {
      costs: [{ id: Item.stamina, count: row.psCost }],
      gives: victoryReward(book, row),
      aDay: ENDLESS,
      until: level < levels.length ? level - 1 : ENDLESS,
    });
    const chests = tables.row('LevelBox', level);
    for (const chest of ['box1', 'box2', 'box3'] as const)
      book.add(`LevelBox ${level}`, level, { gives: tables.stacks(chests, chest) });
  }
}

/** Calls `add` for each campaign level from `first` on, with the range that a deal of that level takes. */
function eachLevel({ tables }: DealBook, first: number, add: (level: number, until: number) => void): void {
  // The row count serves as the last level's number, so levels must be numbered from 1 without
  // gaps.
  const last = tables.rows('Levels').length;
  for (let level = first; level <= last; level++) add(level, level < last ? level : ENDLESS);
}

function addAbyss(book: DealBook): void {
  const { tables, gate } = book;
  const first = gate('Abyss_Open_Levels');
  // Lives outside the callback so that each layer's first victory is paid at the level that first
  // reaches it, and not again at later ones. This relies on `eachLevel` going upwards.
  let reached = 0;
  eachLevel(book, first, (level, until) => {
    const layers = abyssLayers(level - first);
    const streak = tables.rows('AbyssVictoryStreak').filter(({ _id }) => Number(_id) <= layers);
    book.add('AbyssVictoryStreak', level, {
      gives: [
        ...tables.settingStacks('Abyss_Fail_Reward'),
        ...times(tables.settingStacks('Abyss_Victory_Reward'), layers),
        ...streak.flatMap((row) => tables.stacks(row, 'reward')),
      ],
      aDay: gate('Abyss_Times_Daily'),
      until,
    });
    for (; reached < layers; reached++) {
      // Rows repeat once the table is used up: with 10 rows, the eleventh layer takes row 1 again.
      const row = tables.row('AbyssVictoryNew', (reached % tables.rows('AbyssVictoryNew').length) + 1);
      book.add(`AbyssVictoryNew ${row?._id}`, level, { gives: tables.stacks(row, 'reward') });
    }
  });
}

/** The first attempt reaches every tier of the day's boss, and each further one repeats the best. */
function addPhantom(book: DealBook): void {
  const { tables, gate } = book;
  const first = gate('phatom_open');
  eachLevel(book, first, (level, until) => {
    const tiers = tables
      .rows('phatomrewards')
      .filter(({ bosslevel }) => bosslevel <= phantomLevels(level - first))
      .map((row) => tables.stacks(row, 'reward'));
    // The last matching row counts as the best, so rows must ascend. With three attempts a day,
    // its reward is added twice more.
    const again = times(tiers.at(-1) ?? [], gate('phatom_time') - 1);
    book.add('phatomrewards', level, { gives: [...tiers.flat(), ...again], aDay: 1, until });
  });
}

function addMorv(book: DealBook): void {
  const { tables, gate } = book;
  const first = gate('LimitRanking_Open', 5);
  eachLevel(book, first, (level, until) => {
    const tiers = tables
      .rows('LimitRankingDamageReward')
      .filter(({ _id }) => Number(_id) <= morvLevels(level - first));
    // `rewards` is a single stack, so it is wrapped in a list for `stacks` to read.
    const gives = tiers.flatMap(({ rewards }) => tables.stacks({ list: [rewards] }, 'list'));
    book.add('LimitRankingDamageReward', level, { gives, aDay: WEEKLY, until });
  });
  const last = tables.rows('LimitRankingSingleReward').at(-1);
  book.add('LimitRankingSingleReward', first, { gives: tables.stacks(last, 'reward'), aDay: WEEKLY });
}

function addRaid(book: DealBook): void {
  const { tables, gate } = book;
  const opens = gate('TeamRaid_unlock');
  const tickets = gate('TeamRaid_daily_tickets');
  const more = tables.stacks(tables.row('Ad', RAID_AD), 'Reward');
  book.add('TeamRaid_daily_tickets', opens, { gives: [{ id: Item.raidTickets, count: tickets }], aDay: 1 });
  book.add(`Ad ${RAID_AD}`, opens, { gives: more, aDay: tables.number('Ad', RAID_AD, 'limit') });
  const levels = tables.rows('TeamRaidLevels');
  // The longest raid's wave count is used for every raid level, unlike in the campaign, where each
  // level has its own.
  const waves = Math.max(...tables.rows('TeamRaidWaves').map(({ wave }) => numberOf(wave)));
  for (const [i, row] of levels.entries()) {
    const columns = ['rewardBase', 'rewardOne', 'rewardTwoItem', 'rewardThree', 'rewardFour', 'rewardSix'];
    book.add(`TeamRaidLevels ${row._id}`, Math.max(opens, row.unlock), {
      costs: tables.stacks(row, 'cost1'),
      gives: [
        ...(columns as (keyof typeof row)[]).flatMap((column) => tables.stacks(row, column)),
        ...times(tables.stacks(row, 'rewardPer'), waves),
        { id: Item.gems, count: row.rewardFiveCount },
      ],
      aDay: ENDLESS,
      until: levels[i + 1] ? levels[i + 1].unlock - 1 : ENDLESS,
    });
  }
  for (const row of tables.rows('TeamRaidAchievementRewards'))
    book.add(`TeamRaidAchievementRewards ${row._id}`, opens, {
      gives: tables.stacks(row, 'rewards'),
      aDay: ONCE,
    });
}

/** The campaign and the other modes. */
export function addBattles(book: DealBook): void {
  addCampaign(book);
  addAbyss(book);
  addPhantom(book);
  addMorv(book);
  addRaid(book);
}
