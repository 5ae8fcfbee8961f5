/*
 * Turns the tables' rewards for tasks, sign-ins, titles, workshops, ads, patrols and stamina into
 * deals in a DealBook. Every helper takes the book, reads rows from its tables and opening levels
 * through its gate, and calls add with a name, the first level, and what the deal gives or costs,
 * often with a rate per day and a last level. The helpers share nothing but the book; addTasks,
 * the one export, runs them all.
 */
import { DAY } from '#main/core/time/seconds';
import { surveyTerms } from '#main/net/contracts/survey';
import { MainTask } from '#main/net/contracts/tasks';
import { Item } from '#main/player/items/Item';
import { TitlePrivilege } from '#main/tables/hero/ExcelMPlayerTitleExcelData';
import { numberOf } from '#server/StaticTables';
import { type DealBook, ENDLESS, MONTHLY, of, WEEKLY } from '../DealBook';

/** Returns the level from which a kind of task can be done. */
function taskLevel({ gate }: DealBook, kind: number): number {
  const gates: Readonly<Record<number, number>> = {
    1: gate('GemBox_Unlocking'),
    3: gate('Gem_System_Unlock'),
    5: gate('Equipment_Unlock'),
    6: gate('Abyss_Open_Levels'),
    8: gate('Equipment_Unlock'),
    9: gate('Patrol_hour_Unlock'),
    14: gate('phatom_open'),
    15: gate('TeamRaid_unlock'),
    709: gate('SweepingUp_Unlock'),
  };
  // A kind without an entry counts as open from level 0, so for the caller only the gate of the
  // whole period matters.
  return gates[kind] ?? 0;
}

/** The daily or weekly tasks, whose chests take a hundred points. */
function addRegularTasks(book: DealBook, period: 'Daily' | 'Weekly'): void {
  const { tables, gate } = book;
  const isDaily = period === 'Daily';
  const opens = gate(isDaily ? 'DailyTask_open' : 'WeeklyTask_open');
  const aDay = isDaily ? 1 : WEEKLY;
  // The two tables name their points differently; one common field lets the code below treat both
  // alike.
  const tasks = isDaily
    ? tables.rows('DailyTask').map((row) => ({ ...row, points: row.DailyActivity }))
    : tables.rows('WeeklyTasks').map((row) => ({ ...row, points: row.WeeklyActivity }));
  // A task needs both the period and its own kind to be open, so the later level counts: gates 10
  // and 25 give 25.
  for (const row of tasks)
    book.add(`${period} task ${row._id}`, Math.max(opens, taskLevel(book, row.taskType)), {
      gives: tables.stacks(row, 'taskReward'),
      aDay,
    });
  for (const row of tables.rows(isDaily ? 'DailyActiveRewards' : 'WeeklyActiveRewards')) {
    const levels = tasks.map(({ taskType, points }) => ({ from: taskLevel(book, taskType), points }));
    const reached = (level: number) =>
      levels.reduce((sum, { from, points }) => sum + (from <= level ? points : 0), 0);
    // Climbs until the tasks open at that level are worth enough points. With 60 points open from
    // level 5 and 40 more from level 20, a chest at 100 starts at 20. All tasks together must
    // reach activityValue, or the loop never ends.
    let from = opens;
    while (reached(from) < row.activityValue) from++;
    book.add(`${period}ActiveRewards ${row._id}`, from, { gives: tables.stacks(row, 'rewards'), aDay });
  }
}

/** Each step of the chain comes soon after the level that its first part asks for. */
function addMainTasks(book: DealBook): void {
  const { tables } = book;
  // Carried from row to row, so the order of the table matters. After a passLevel row with number
  // 12, the following rows start at 12 too, until the next passLevel row; rows before the first
  // one start at 0.
  let level = 0;
  for (const { _id, tasktype, number } of tables.rows('Maintask')) {
    if (tasktype === MainTask.passLevel) level = number;
    book.add(`Maintask ${_id}`, level, {
      gives: tables.stacks(tables.row('Maintasktype', tasktype), 'Reward'),
    });
  }
}

/** Nobody passes less than a level a day at first. */
function addSignIns(book: DealBook): void {
  const { tables, gate } = book;
  // Row ids count days from 1, and day 1 falls on the opening level itself: gate 8 and row 3 give
  // level 8 + 3 - 1 = 10.
  for (const row of tables.rows('SevenDaysSign'))
    book.add(`SevenDaysSign ${row._id}`, gate('SevenDaysSign_open') + Number(row._id) - 1, {
      gives: tables.stacks(row, 'freeRewards'),
      aDay: WEEKLY,
    });
  for (const row of tables.rows('NewPlayerSignIn'))
    book.add(`NewPlayerSignIn ${row._id}`, gate('NewPlayerSignIn_open') + Number(row._id) - 1, {
      gives: tables.stacks(row, 'rewards'),
    });
}

/** What newcomers get once. */
function addNewcomersGifts(book: DealBook): void {
  const { tables, gate } = book;
  for (const row of tables.rows('HundredEventRewards'))
    book.add(`HundredEventRewards ${row._id}`, Number(row._id), { gives: tables.stacks(row, 'rewards') });
  for (const { _id, DOReward } of tables.rows('SevenDaysTask'))
    book.add(`SevenDaysTask ${_id}`, gate('Sevendays_open'), { gives: [of(Item.diamonds, DOReward)] });
  for (const row of tables.rows('SevenDaysReward'))
    book.add(`SevenDaysReward ${row._id}`, gate('Sevendays_open'), {
      gives: tables.stacks(row, 'itemRewards'),
    });
  // Only rows without a price in yuan stay, whether the amount is zero or missing.
  for (const row of tables.rows('NewPlayerDiscounts').filter(({ amountInYuan }) => !amountInYuan))
    book.add(`NewPlayerDiscounts ${row._id}`, gate('NewPlayerDiscounts_open'), {
      gives: tables.stacks(row, 'items'),
    });
  // The same key names the deal and finds its gate.
  for (const { unlock, reward } of Object.values(surveyTerms))
    book.add(unlock, gate(unlock), { gives: [...reward] });
}

/** A title asks for about as many campaign levels as its row says. */
function addTitles(book: DealBook): void {
  const { tables, gate } = book;
  for (const row of tables.rows('PlayerTitle').slice(1)) {
    const columns = ['levelReward', 'playerLevelReward', 'powerReward'] as const;
    const from = row.playerLevelCondition;
    book.add(`PlayerTitle ${row._id}`, from, {
      gives: columns.flatMap((column) => tables.stacks(row, column)),
    });
    // A gate of 0 leaves the daily diamonds out. They are a deal of their own because they repeat,
    // unlike the rewards above.
    if (row.privilegeType === TitlePrivilege.Cornucopia && gate('Cornucopia_ActiveMax'))
      book.add(`PlayerTitle ${row._id}, daily`, from, {
        gives: [of(Item.diamonds, row.privilegeValue)],
        aDay: 1,
      });
  }
}

/** The magic book pays for special cards, on whose skills it depends. */
function addBookTasks(book: DealBook): void {
  const { tables } = book;
  // Only the number of elements in value counts: three of them enter the same reward three times
  // under one name.
  for (const row of tables.rows('SkillSyntheticAtlas'))
    for (const _ of row.value)
      book.add(`SkillSyntheticAtlas ${row._id}`, 0, { gives: tables.stacks(row, 'rewards') });
  for (const row of tables.rows('SyntheticAtlas'))
    book.add(`SyntheticAtlas ${row._id}`, 0, { gives: tables.stacks(row, 'reward') });
}

/** A player comes three times a day. */
const VISITS = 3;

function addWorkshop(book: DealBook): void {
  const { tables, gate } = book;
  for (const { _id: id, unlock, unlockCost, reward } of tables.rows('Studio')) {
    // The spread comes last, so an id within unlockCost would replace the diamonds.
    book.add(`Studio ${id}`, unlock, { costs: [{ id: Item.diamonds, ...unlockCost }] });
    const levels = tables.rows('StudioUpgrade').filter(({ type }) => String(type) === String(id));
    levels.forEach((row, i) => {
      // A row's unlock is the level at which the next row takes over. A workshop open from 10,
      // with rows that unlock at 20, 35 and nothing, yields the spans 10 to 19, 20 to 34, and 35
      // without end. This needs the rows in ascending order.
      const from = i ? numberOf(levels[i - 1].unlock) : unlock;
      const until = row.unlock ? row.unlock - 1 : ENDLESS;
      // Each visit is taken to find a full store: a count of 2 with a storeLimit of 30 gives 60,
      // or 180 on a day of three visits.
      const gives = [of(reward.id, reward.count * row.storeLimit)];
      book.add(`Studio ${id}`, from, { gives, aDay: VISITS, until });
      if (row.upgradeConsume)
        book.add(`StudioUpgrade ${row._id}`, numberOf(row.unlock), {
          costs: [of(Item.diamonds, row.upgradeConsume)],
        });
    });
  }
  const quick = gate('Patrol_quick_hour') * tables.number('Ad', 18, 'limit');
  // Each visit collects the full limit of hours, and quick patrols come on top: 3 * 8 + 6 makes 30
  // hours.
  const hours = VISITS * gate('Patrol_hour_limit') + quick;
  const last = tables.rows('Levels').length;
  for (let level = gate('Patrol_hour_Unlock'); level <= last; level++) {
    // The gate's value is a percentage for each level: 3 at level 10 makes 1.3.
    const factor = 1 + (gate('ThreeStar_Pass') * level) / 100;
    const gives = tables
      .settingStacks('Patrol_hour_Reward')
      .map(({ id, count }) => of(id, count * hours * factor));
    // The factor changes with the level, so each deal covers a single level; only the last one
    // goes on.
    book.add('Patrol_hour_Reward', level, { gives, aDay: 1, until: level < last ? level : ENDLESS });
  }
}

/** The ads whose reward is in their row, and the level that opens the place that offers them. */
function addAds(book: DealBook): void {
  const { tables, gate } = book;
  const workshop = (id: number) => tables.number('Studio', id, 'unlock');
  const places: Readonly<Record<string, number>> = {
    5: gate('Shop_Unlock'),
    6: workshop(4),
    7: workshop(1),
    8: workshop(3),
    10: 0,
    13: workshop(2),
    15: gate('DailyGift_open'),
    101: gate('Shop_Unlock'),
    102: gate('Shop_Unlock'),
    103: gate('Wall_Open'),
    1011: gate('Shop_Unlock'),
  };
  for (const [id, from] of Object.entries(places)) {
    const row = tables.row('Ad', id);
    book.add(`Ad ${id}`, from, { gives: tables.stacks(row, 'Reward'), aDay: row?.limit });
  }
  const offers = tables.number('Ad', 1501, 'limit');
  // Each level pays its own coins, so its deal starts and ends there. The slice takes rows by
  // position: a gate of 3 skips two rows, which fits only while the rows run from level 1 without
  // gaps.
  for (const { _id, AdCoin } of tables.rows('Levels').slice(gate('AdStageCoin_Unlock', 3) - 1))
    book.add('Ad 1501', Number(_id), { gives: [of(Item.coins, AdCoin)], aDay: offers, until: Number(_id) });
  for (const row of tables.rows('AdShopRewards'))
    book.add(`AdShopRewards ${row._id}`, gate('Shop_Unlock'), {
      gives: tables.stacks(row, 'rewards'),
      aDay: WEEKLY,
    });
}

/** Stamina that comes by itself, if the player comes often enough to use it. */
function addStamina(book: DealBook): void {
  const { tables, gate } = book;
  const supplies = (tables.settingValue('Scheduled_Email') as number[]).length;
  // DAY is in seconds, so a recovery time of 360 yields 86400 / 360 = 240 stamina a day.
  book.add('regeneration', 0, {
    gives: [of(Item.stamina, DAY / gate('Player_Vitality_Recovery_Time'))],
    aDay: 1,
  });
  book.add('Scheduled_Email', 0, {
    gives: [of(Item.stamina, gate('Stamina_Supply_Count', 15))],
    aDay: supplies,
  });
}

/** A month's stamina fills the whole pass. */
function addPass(book: DealBook): void {
  for (const row of book.tables.rows('BattlePass'))
    book.add(`BattlePass ${row._id}`, book.gate('War_Order_Unlocking'), {
      gives: book.tables.stacks(row, 'freeRewards'),
      aDay: MONTHLY,
    });
}

/** Numbers that only ever grow: the player's level, the guild's, and the day's activity of its members. */
function addPoints(book: DealBook): void {
  const guild = book.tables.number('GuildConfig', 'Guild_Open', 'integerValue');
  // These deals take one point and give nothing, at an unlimited rate, so that any amount of such
  // points finds a use.
  book.add('PlayerLevel', 0, { costs: [of(Item.exp, 1)], aDay: ENDLESS });
  book.add('GuildLevel', guild, { costs: [of(Item.guildExp, 1)], aDay: ENDLESS });
  book.add('GuildActiveRewards', guild, { costs: [of(Item.guildActivity, 1)], aDay: ENDLESS });
}

function addGuildTasks(book: DealBook): void {
  const { tables } = book;
  const from = tables.number('GuildConfig', 'Guild_Open', 'integerValue');
  for (const row of tables.rows('GuildTask'))
    book.add(`GuildTask ${row._id}`, from, { gives: tables.stacks(row, 'rewards'), aDay: 1 });
  for (const row of tables.rows('GuildActiveRewards'))
    book.add(`GuildActiveRewards ${row._id}`, from, { gives: tables.stacks(row, 'rewards'), aDay: 1 });
}

/** Whatever comes from playing on, without a price. */
export function addTasks(book: DealBook): void {
  addStamina(book);
  addRegularTasks(book, 'Daily');
  addRegularTasks(book, 'Weekly');
  addMainTasks(book);
  addSignIns(book);
  addNewcomersGifts(book);
  addTitles(book);
  addBookTasks(book);
  addWorkshop(book);
  addAds(book);
  addPass(book);
  addGuildTasks(book);
  addPoints(book);
}
