import type { CommandName } from '#main/net/contract';
import { SKILL_OF_MAIN_TASK } from '#main/net/contracts/tasks';
import { Item } from '#main/player/items/Item';
import type { Deed, DeedKind } from '#server/deeds/Deed';
import type { PlayerState } from '#server/player/PlayerState';

/**
 * Returns a task's count after a deed. Without a deed it only syncs the count with the player's current
 * state.
 */
export type Goal = (count: number, player: PlayerState, deed?: Deed) => number;

type Match = (deed: Deed) => boolean;

const is =
  (kind: DeedKind, of?: string | RegExp): Match =>
  (deed) =>
    deed.kind === kind && (of instanceof RegExp ? of.test(deed.of) : of === undefined || deed.of === of);

const during =
  (command: CommandName, match: Match): Match =>
  (deed) =>
    deed.command === command && match(deed);

/** Sums the amounts of the matching deeds. */
function sum(...wanted: (DeedKind | Match)[]): Goal {
  const matches = wanted.map((each) => (typeof each === 'string' ? is(each) : each));
  return (count, _, deed) => (deed && matches.some((match) => match(deed)) ? count + deed.amount : count);
}

/** Keeps the highest amount of a single deed. */
const best =
  (kind: DeedKind): Goal =>
  (count, _, deed) =>
    deed?.kind === kind ? Math.max(count, deed.amount) : count;

/** Reads the record, so progress made before the task began counts too. */
const standing =
  (read: (character: PlayerState['character']) => number): Goal =>
  (count, { character }) =>
    Math.max(count, read(character));

/** Adds up deeds, but never tells less than the record. */
const atLeast =
  (goal: Goal, read: (player: PlayerState) => number): Goal =>
  (count, player, deed) =>
    Math.max(goal(count, player, deed), read(player));

const ad = (id: string) => is('adWatched', id);
const swept = (match: Match) => sum(during('pve_sweep', match));

const highestLevel = standing(({ global }) => global.max_level);
const deepestLayer = standing(({ global }) => global.abysmHistoryMax);
const total = (values: readonly number[]) => values.reduce((all, each) => all + each, 0);
const levelsOf = (things: Readonly<Record<string, { level: number }>>) =>
  total(Object.values(things).map(({ level }) => level));

// What can be done only so often is read from the record, or a player who was early could never finish it.
const slotLevels = standing(({ equipment }) => levelsOf(equipment.typeList));
const skillLevels = standing(({ skills }) => levelsOf(skills.list));
const circleRaises = standing(({ circle }) => circle.circleInfo.level - 1);
const levelChests = standing(({ pve }) =>
  total(
    Object.values(pve).flatMap((level) =>
      [level.pickReward1, level.pickReward2, level.pickReward3].map(Number),
    ),
  ),
);
const hasWorkshop = (id: number) => standing(({ studio }) => (studio.studioTables[id]?.upId ? 1 : 0));
const hasSkill = (type: number) => standing(({ skills }) => (skills.list[SKILL_OF_MAIN_TASK[type]!] ? 1 : 0));
const staminaRefills = sum('staminaBought', ad('10'));
const gemsDrawn = atLeast(sum(is('chestOpened', 'gem')), ({ gems }) =>
  total(Object.values(gems).map(({ count }) => count)),
);
const gemsInlaid = atLeast(sum('gemInlaid'), ({ gems }) =>
  total(Object.values(gems).map(({ planList }) => Object.keys(planList).length)),
);

/** By the `taskType` of daily, weekly, seven-day and event tasks. */
export const taskGoals: Readonly<Record<string, Goal>> = {
  1: sum('chestOpened'),
  2: sum('levelFought'),
  3: sum('gemMerged'),
  4: sum('monsterKilled'),
  5: sum('slotRaised'),
  6: sum('abyssFought'),
  7: sum('pieceDismantled'),
  8: sum('pieceWashed'),
  9: sum('patrolCollected'),
  10: sum(is('itemSpent', Item.diamonds)),
  11: sum('quickPatrolSent'),
  12: staminaRefills,
  14: sum('phantomFought'),
  15: sum('raidFinished'),
  17: sum('resourceBought'),
  702: highestLevel,
  705: sum('dailyTaskClaimed'),
  706: standing(({ level }) => level),
  709: sum('levelSwept'),
  710: sum(is('chestOpened', 'gear')),
  712: sum(is('chestOpened', 'gem')),
  714: deepestLayer,
  715: slotLevels,
  716: sum('skillRaised'),
  717: sum(is('itemSpent', Item.stamina)),
  719: sum('gemInlaid'),
};

/** By the `tasktype` of main tasks, which are numbered separately. */
export const mainTaskGoals: Readonly<Record<string, Goal>> = {
  1: highestLevel,
  2: levelChests,
  3: hasSkill(3),
  4: hasSkill(4),
  5: hasSkill(5),
  6: skillLevels,
  7: sum(ad('12')),
  8: best('cardsStacked'),
  9: slotLevels,
  10: sum('coinsBought', ad('5')),
  11: staminaRefills,
  12: swept(is('itemGained', /^900(0\d|1[0-5])$/)),
  13: swept(is('itemGained', /^4000[0-6]$/)),
  14: sum(is('chestOpened', 'gear')),
  15: swept(is('pieceGained')),
  16: sum('pieceMerged'),
  17: hasWorkshop(1),
  18: hasWorkshop(2),
  19: hasWorkshop(4),
  20: hasWorkshop(3),
  21: sum('patrolCollected', ad('18')),
  22: sum(is('workshopCollected', '1'), ad('7')),
  23: swept(is('itemGained', Item.coins)),
  24: sum(is('workshopCollected', '2'), ad('13')),
  25: sum(is('workshopCollected', '4'), ad('6')),
  26: gemsInlaid,
  27: sum(is('workshopCollected', '3'), ad('8')),
  28: gemsDrawn,
  29: swept(is('gemGained')),
  30: sum('gemMerged'),
  31: hasSkill(31),
  32: sum('pieceDismantled'),
  33: sum('pieceWashed'),
  34: slotLevels,
  35: circleRaises,
  36: circleRaises,
  37: slotLevels,
  38: sum('abyssFought', during('global_open_shop_box', is('boxDrawn', Item.fineGemKeys))),
  39: deepestLayer,
  40: sum('raidFinished'),
  41: sum('phantomFought'),
  42: standing(({ wall }) => wall.level - 1),
  43: sum('levelFought'),
  44: standing(({ studio }) => (Number(studio.studioTables[1]?.upId) >= 102 ? 1 : 0)),
  45: sum('monsterViewed'),
  46: skillLevels,
  47: sum(is('raidFinished', '2')),
  48: sum(is('raidFinished', '5')),
  49: sum(is('raidFinished', '10')),
};

/** The main tasks that can be done only so often a day, so what was done before they began counts as well. */
export const RATIONED_TASKS = [7, 10, 11, 21, 22, 24, 25, 27, 38, 40, 41, 47, 48, 49].map(String);
