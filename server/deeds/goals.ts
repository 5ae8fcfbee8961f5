/*
 * Turns deeds into the counts of tasks, through two tables that give each task type its goal. A
 * goal takes the stored count, the player and perhaps a deed, and returns the next count; nothing
 * here stores it. Some goals add up the deeds that pass a `Match`, some read the player's record,
 * and a few do both. Without a deed the first sort returns the count unchanged, while the others
 * may raise it. As amounts are positive and records are compared with `Math.max`, no goal lowers a
 * count.
 */
import type { CommandName } from '#main/net/contract';
import { MainTask, type MainTaskType, SKILL_OF_MAIN_TASK } from '#main/net/contracts/tasks';
import { Item } from '#main/player/items/Item';
import type { Deed, DeedKind } from '#server/deeds/Deed';
import type { PlayerState } from '#server/player/PlayerState';

/**
 * Returns a task's count after a deed. Without a deed it only syncs the count with the player's current
 * state.
 */
export type Goal = (count: number, player: PlayerState, deed?: Deed) => number;

type Match = (deed: Deed) => boolean;

/**
 * Without `of`, a deed of the kind passes whatever its target. A string must equal the target
 * exactly, and a regular expression is tested against it. Don't give the expression a `g` or `y`
 * flag: `test` would then keep its position from one deed to the next and miss matches.
 */
const is =
  (kind: DeedKind, of?: string | RegExp): Match =>
  (deed) =>
    deed.kind === kind && (of instanceof RegExp ? of.test(deed.of) : of === undefined || deed.of === of);

/**
 * Deeds of a login or a settlement carry an empty command, so they don't pass.
 */
const during =
  (command: CommandName, match: Match): Match =>
  (deed) =>
    deed.command === command && match(deed);

/** Sums the amounts of the matching deeds. */
function sum(...wanted: (DeedKind | Match)[]): Goal {
  // Names become matches once, when the goal is made, not again for each deed.
  const matches = wanted.map((each) => (typeof each === 'string' ? is(each) : each));
  // A deed that passes several matches is still added only once.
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
/**
 * What another command yields doesn't count, even if it is the same item.
 */
const swept = (match: Match) => sum(during('pve_sweep', match));

const highestLevel = standing(({ global }) => global.max_level);
const deepestLayer = standing(({ global }) => global.abysmHistoryMax);
const total = (values: readonly number[]) => values.reduce((all, each) => all + each, 0);
/**
 * Things at levels 3, 3 and 5 give 11. A record without entries gives 0.
 */
const levelsOf = (things: Readonly<Record<string, { level: number }>>) =>
  total(Object.values(things).map(({ level }) => level));

// What can be done only so often is read from the record, or a player who was early could never finish it.
const slotLevels = standing(({ equipment }) => levelsOf(equipment.typeList));
const skillLevels = standing(({ skills }) => levelsOf(skills.list));
/**
 * Level 1 counts as no raise, so level 4 gives 3.
 */
const circleRaises = standing(({ circle }) => circle.circleInfo.level - 1);
/**
 * `Number` makes the three reward fields of a level addable: true, true and false add 2. The sum
 * runs over all levels in the record.
 */
const levelChests = standing(({ pve }) =>
  total(
    Object.values(pve).flatMap((level) =>
      [level.pickReward1, level.pickReward2, level.pickReward3].map(Number),
    ),
  ),
);
/**
 * Counts 1 once the workshop has an `upId`. A missing entry or an `upId` of 0 counts 0.
 */
const hasWorkshop = (id: number) => standing(({ studio }) => (studio.studioTables[id]?.upId ? 1 : 0));
/**
 * The type needs an entry in `SKILL_OF_MAIN_TASK`. The `!` only quiets the type check: without an
 * entry no skill would be found and the task could never advance.
 */
const hasSkill = (type: MainTaskType) =>
  standing(({ skills }) => (skills.list[SKILL_OF_MAIN_TASK[type]!] ? 1 : 0));
/**
 * Both tables share this goal, which works because goals keep no state of their own.
 */
const staminaRefills = sum('staminaBought', ad('10'));
/**
 * The gems in the record set a floor. With a count of 4, a deed of 10 gives 14 if the record holds
 * 12 gems, but 20 if it holds 20. The larger number is taken, not the sum, so gems that are both
 * drawn and held aren't counted twice.
 */
const gemsDrawn = atLeast(sum(is('chestOpened', 'gem')), ({ gems }) =>
  total(Object.values(gems).map(({ count }) => count)),
);
/**
 * Each key of a `planList` is one inlaid gem. Taking one out later doesn't lower the count.
 */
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

/**
 * The type demands a goal for each main task, so a new `MainTaskType` doesn't compile until it is
 * added here. The workshop numbers don't follow the order of the tasks: the drafting room is 4 and
 * the gem cutter 3. The scroll pattern covers the ids 90000 to 90015, the drawing pattern 40000 to
 * 40006; both are anchored, so longer ids don't slip in. For the alchemy lab's upgrade, a missing
 * `upId` becomes NaN, which fails the comparison and counts 0.
 */
export const mainTaskGoals: Readonly<Record<MainTaskType, Goal>> = {
  [MainTask.passLevel]: highestLevel,
  [MainTask.levelChests]: levelChests,
  [MainTask.unlockRollingWood]: hasSkill(MainTask.unlockRollingWood),
  [MainTask.unlockPulsedLaser]: hasSkill(MainTask.unlockPulsedLaser),
  [MainTask.unlockFocusingLaser]: hasSkill(MainTask.unlockFocusingLaser),
  [MainTask.spellLevels]: skillLevels,
  [MainTask.cardRefreshes]: sum(ad('12')),
  [MainTask.cardsOfOneSpell]: best('cardsStacked'),
  [MainTask.gearLevels]: slotLevels,
  [MainTask.coinPurchases]: sum('coinsBought', ad('5')),
  [MainTask.staminaRefills]: staminaRefills,
  [MainTask.sweptScrolls]: swept(is('itemGained', /^900(0\d|1[0-5])$/)),
  [MainTask.sweptDrawings]: swept(is('itemGained', /^4000[0-6]$/)),
  [MainTask.gearDraws]: sum(is('chestOpened', 'gear')),
  [MainTask.sweptGear]: swept(is('pieceGained')),
  [MainTask.gearMerges]: sum('pieceMerged'),
  [MainTask.openAlchemyLab]: hasWorkshop(1),
  [MainTask.openScriptorium]: hasWorkshop(2),
  [MainTask.openDraftingRoom]: hasWorkshop(4),
  [MainTask.openGemCutter]: hasWorkshop(3),
  [MainTask.patrolRewards]: sum('patrolCollected', ad('18')),
  [MainTask.collectAlchemyLab]: sum(is('workshopCollected', '1'), ad('7')),
  [MainTask.sweptCoins]: swept(is('itemGained', Item.coins)),
  [MainTask.collectScriptorium]: sum(is('workshopCollected', '2'), ad('13')),
  [MainTask.collectDraftingRoom]: sum(is('workshopCollected', '4'), ad('6')),
  [MainTask.inlaidGems]: gemsInlaid,
  [MainTask.collectGemCutter]: sum(is('workshopCollected', '3'), ad('8')),
  [MainTask.gemDraws]: gemsDrawn,
  [MainTask.sweptGems]: swept(is('gemGained')),
  [MainTask.gemMerges]: sum('gemMerged'),
  [MainTask.unlockLightningStroke]: hasSkill(MainTask.unlockLightningStroke),
  [MainTask.dismantledGear]: sum('pieceDismantled'),
  [MainTask.gearWashes]: sum('pieceWashed'),
  [MainTask.gearLevelsInAll]: slotLevels,
  [MainTask.circleUpgrades]: circleRaises,
  [MainTask.circleLevels]: circleRaises,
  [MainTask.gearLevelsRaised]: slotLevels,
  [MainTask.abyssRuns]: sum('abyssFought', during('global_open_shop_box', is('boxDrawn', Item.fineGemKeys))),
  [MainTask.abyssLayer]: deepestLayer,
  [MainTask.raids]: sum('raidFinished'),
  [MainTask.phantomFights]: sum('phantomFought'),
  [MainTask.wallLevels]: standing(({ wall }) => wall.level - 1),
  [MainTask.levelFights]: sum('levelFought'),
  [MainTask.upgradeAlchemyLab]: standing(({ studio }) =>
    Number(studio.studioTables[1]?.upId) >= 102 ? 1 : 0,
  ),
  [MainTask.viewMonster]: sum('monsterViewed'),
  [MainTask.spellLevelsRaised]: skillLevels,
  [MainTask.raidsOfDifficulty2]: sum(is('raidFinished', '2')),
  [MainTask.raidsOfDifficulty5]: sum(is('raidFinished', '5')),
  [MainTask.raidsOfDifficulty10]: sum(is('raidFinished', '10')),
};

/** The main tasks that can be done only so often a day, so what was done before they began counts as well. */
export const RATIONED_TASKS = [
  MainTask.cardRefreshes,
  MainTask.coinPurchases,
  MainTask.staminaRefills,
  MainTask.patrolRewards,
  MainTask.collectAlchemyLab,
  MainTask.collectScriptorium,
  MainTask.collectDraftingRoom,
  MainTask.collectGemCutter,
  MainTask.abyssRuns,
  MainTask.raids,
  MainTask.phantomFights,
  MainTask.raidsOfDifficulty2,
  MainTask.raidsOfDifficulty5,
  MainTask.raidsOfDifficulty10,
];
