/*
 * Runs campaign battles from start to settlement, along with sweeps and level chests. A start
 * takes stamina and opens a `campaign` ticket; the battle then ends either in `pve_game_over`,
 * which checks the result, keeps the better record and pays rewards, or in `pve_game_void`, which
 * returns the stamina. Both close the ticket, so a battle ends only once. The level records in
 * `character.pve` decide the stars, and the stars decide which chests can be opened.
 */
import { pveContracts } from '#main/net/contracts/pve';
import { isRecord, textOf } from '#main/net/shape';
import { Item } from '#main/player/items/Item';
import type { LevelRecord } from '#main/player/records';
import { Source } from '#server/Announcements';
import { type Call, implement } from '#server/commands/command';
import { family } from '#server/family';
import { checkSeal } from '#server/player/battleSeal';
import { capTime } from '#server/player/capTime';
import { drawDrops } from '#server/player/drops';
import { claimOnce, countUse, demandLevel } from '#server/player/guards';
import { drawRewards, grant, payStamina } from '#server/player/items';
import { passLevel, specialSkillOf, waveRows, wavesOf } from '#server/player/progress';
import { closeTicket, countKills, demandTime, openTicket } from '#server/player/tickets';
import { waveReward } from '#server/player/waveReward';
import { demand, ReplyCode } from '#server/Refusal';
import { numberOf, type Stack } from '#server/StaticTables';

/** Sweeps are still locked; the client shows the level that unlocks them. */
const SWEEPS_LOCKED = 1;
/**
 * Passed on when a result finds no open ticket to close; voiding a battle does without it.
 */
const SETTLED = 2;

/** One battle in this many has a treasure chest. */
const BOX_ODDS = 2;

/**
 * How many battles a day give their stamina back. Spent stamina counts towards tasks, so a battle that is started and
 * voided again and again would complete them.
 */
const VOIDED_A_DAY = 3;

/** The minimum seconds between two spawns. */
const SPAWN_TICK = 0.7;

type BattleResult = ReturnType<typeof pveContracts.pve_game_over.data>;

/**
 * Used by battles and sweeps alike. The drops are handed over as a function, so `waveReward`
 * decides when they are drawn.
 */
function levelReward(call: Call, levelId: number, waves: number): Stack[] {
  const { tables, player } = call;
  const row = tables.row('Levels', levelId);
  return waveReward(tables, row, waves, () => drawDrops(call, row, player.character.global.max_level));
}

const staminaCost = ({ tables }: Call, levelId: number): number => tables.number('Levels', levelId, 'psCost');

/** Stars are awarded for the wall's remaining health, and only if every wave was survived. */
function starsOf({ pipeCount, hpRate }: LevelRecord, waves: number): number {
  if (pipeCount < waves) return 0;
  // Each threshold that the health reaches is a star: 100 gives three, 60 gives two, 1 gives one
  // and 0 gives none.
  return [1, 50, 100].filter((health) => hpRate >= health).length;
}

/**
 * Waves count first and health only breaks a tie. An equal result isn't better, so the older
 * record stays.
 */
const isBetter = (a: LevelRecord, b: LevelRecord): boolean =>
  a.pipeCount > b.pipeCount || (a.pipeCount === b.pipeCount && a.hpRate > b.hpRate);

const noChestPicked = { pickReward1: false, pickReward2: false, pickReward3: false };

/** Records the special skills completed in a battle. Its statistics list them by their final card. */
function noteSpecialSkills({ player, tables }: Call, sData: string): void {
  // The statistics are text from the client, so their shape is unknown. Text that isn't JSON
  // records no skills, but the battle still settles.
  let statistics: unknown;
  try {
    statistics = JSON.parse(sData);
  } catch {
    return;
  }
  const completed = isRecord(statistics) ? statistics.skill_achievement : undefined;
  const { SkillAchieve } = player.character.achievement;
  for (const card of isRecord(completed) ? Object.values(completed).map(textOf) : []) {
    // A card leads to its skill through its `group`, and cards of skills that the player lacks are
    // ignored.
    const isUnlocked = player.character.skills.list[String(tables.row('SkillStrengthen', card)?.group)];
    // An existing entry is left alone; overwriting it would reset `isPicked` and let its reward be
    // picked again.
    if (isUnlocked && specialSkillOf(tables, card))
      SkillAchieve[card] ??= { isFinish: true, isPicked: false };
  }
}

/** The minimum battle time a level needs to spawn its first `waves` waves. */
const secondsFor = (call: Call, levelId: number, waves: number): number =>
  waveRows(call, levelId)
    .filter(({ wave }) => Number(wave) <= waves)
    .reduce(
      (sum, { monsterNum, value }) => sum + (numberOf(monsterNum) / (numberOf(value) || 1)) * SPAWN_TICK,
      0,
    );

/**
 * Reports a battle to whatever counts deeds. Lost battles count as fought too, but only won ones
 * as passed.
 */
function emitDeeds(
  call: Call,
  { levelId, pipeCount, killNum = 0, skillStat }: BattleResult,
  passed: boolean,
): void {
  call.did('levelFought', 1, levelId);
  if (passed) call.did('levelPassed', 1, levelId);
  // The wave after the reported one counts as well, since its monsters may have been fought: a
  // report of 4 allows the kills of waves 1 to 5.
  const reached = waveRows(call, levelId).filter(({ wave }) => Number(wave) <= pipeCount + 1);
  countKills(
    call,
    killNum,
    reached.reduce((sum, { monsterNum }) => sum + numberOf(monsterNum), 0),
  );
  // The leading 0 covers a battle without skill statistics, where `Math.max` would otherwise give
  // negative infinity.
  call.did('cardsStacked', Math.max(0, ...Object.values(skillStat ?? {}).map(({ upNum }) => upNum)));
}

const BOXES = [1, 2, 3] as const;
type Box = (typeof BOXES)[number];

/**
 * Stars and chests match by number: two stars earn chests 1 and 2. A level without a record earns
 * none. Chests that are open already are included.
 */
function earnedBoxes(call: Call, levelId: number): Box[] {
  const level = call.player.character.pve[levelId];
  return level ? BOXES.slice(0, starsOf(level, wavesOf(call, levelId))) : [];
}

function openBox(call: Call, levelId: number, box: Box): void {
  // The claim precedes the grant, so a chest that was opened before is refused without paying
  // again. The level must have a record, which `earnedBoxes` makes sure of for both callers.
  claimOnce(call.player.character.pve[levelId], `pickReward${box}`, true);
  call.did('levelChestOpened', 1, levelId);
  grant(call, call.tables.stacks(call.tables.row('LevelBox', levelId), `box${box}`));
}

/** Opens all chests of a level that are earned and still closed. */
export function openLevelBoxes(call: Call, levelId: number): void {
  const level = call.player.character.pve[levelId];
  // `level` may be undefined here, but then there are no earned boxes and the filter never reads
  // it.
  const waiting = earnedBoxes(call, levelId).filter((box) => !level[`pickReward${box}`]);
  demand(waiting.length > 0, ReplyCode.NotPossible, `No chest of level ${levelId} is waiting`);
  for (const box of waiting) openBox(call, levelId, box);
}

export const pveCommands = implement(pveContracts, {
  pve_game_start: ({ levelId }, call) => {
    const { global } = call.player.character;
    // One level past the highest passed is open: with 4 passed, 5 can be fought and 6 can't. The
    // row check refuses the level after the last.
    const isOpen = call.tables.row('Levels', levelId) && levelId <= global.max_level + 1;
    demand(isOpen, ReplyCode.Locked, `Level ${levelId} is not open`);
    payStamina(call, staminaCost(call, levelId));
    openTicket(call, 'campaign', { levelId });
    global.fightLevel = levelId;
    // Gives true or undefined, never false, so the reply has the field set only when there is a
    // chest.
    return { isBox: call.chance(BOX_ODDS) === 0 || undefined };
  },

  pve_game_over: (result, call) => {
    // Comes before the ticket is closed, so a result with a wrong seal can't end the battle.
    checkSeal(result, call.integrityKey);
    const { player } = call;
    const { global, pve } = player.character;
    const { levelId, time } = result;
    const hpRate = Math.min(100, result.hpRate);
    const ticket = closeTicket(call, 'campaign', SETTLED);
    demand(ticket.levelId === levelId, ReplyCode.NotPossible, `Level ${levelId} is not being fought`);
    global.fightLevel = 0;

    const waves = wavesOf(call, levelId);
    const pipeCount = Math.min(result.pipeCount, waves);
    const passed = pipeCount >= waves && hpRate > 0;
    // `pipeCount` includes the wave in which the player lost, so a defeat takes one off: losing in
    // wave 8 of 10 clears 7. Rewards and the least battle time go by this number.
    const cleared = passed ? waves : Math.max(0, pipeCount - 1);
    demandTime(call, ticket, secondsFor(call, levelId, cleared));
    const before = pve[levelId];
    // The old record is spread first so that its chest flags survive; the new result then replaces
    // the other fields.
    const fought: LevelRecord = {
      ...(before ?? noChestPicked),
      levelId,
      time,
      hpRate,
      pipeCount,
      passCount: (before?.passCount ?? 0) + (passed ? 1 : 0),
    };
    // A worse battle still adds to `passCount`. After a win at 80 health, one at 60 keeps the 80
    // and raises the count by one.
    const pveInfo = !before || isBetter(fought, before) ? fought : { ...before, passCount: fought.passCount };
    pve[levelId] = pveInfo;
    // Tells `passLevel` whether the wall was unhurt, since sweeping a level depends on that.
    if (passed) passLevel(player, call, levelId, hpRate === 100);
    if (cleared > 0) noteSpecialSkills(call, result.sData);

    const reward = drawRewards(call, levelReward(call, levelId, cleared));
    // Holds the rewards after drawing, so doubling repeats what the player got instead of drawing
    // again.
    player.doubleable = reward;
    const granted = grant(call, reward);
    call.announcements.addFinds(player.character.name, Source.clear, call.tables, granted);
    emitDeeds(call, result, passed);
    return { pveInfo };
  },

  /** Ends a battle whose result was refused, and gives its stamina back. */
  pve_game_void: ({ levelId }, call) => {
    const { player } = call;
    const ticket = closeTicket(call, 'campaign');
    demand(ticket.levelId === levelId, ReplyCode.NotPossible, `Level ${levelId} is not being fought`);
    // Counted before the refund, so beyond the daily limit no stamina is returned.
    countUse(player, 'voidedBattles', { limit: VOIDED_A_DAY });
    player.character.global.fightLevel = 0;
    grant(call, [{ id: Item.stamina, count: staminaCost(call, levelId) }]);
  },

  /** Grants the rewards of a level already won at full health, without a battle. */
  pve_sweep: ({ levelId, count }, call) => {
    const { player, tables, clock } = call;
    const { global } = player.character;
    // Without a level, the highest one that can be swept is used.
    const level = Number(levelId || global.max_sweep_level);
    demandLevel(call, tables.setting('SweepingUp_Unlock', 5), SWEEPS_LOCKED);
    const isWon = tables.row('Levels', level) && level <= global.max_sweep_level;
    demand(isWon, ReplyCode.Locked, `Level ${level} was not won unhurt`);
    // `monthcard` is the time until which the card is valid.
    const hasCard = global.monthcard >= clock.now;
    demand(hasCard || count === 1, ReplyCode.Locked, 'Only the value card sweeps several at once');
    const limit = hasCard ? Number.POSITIVE_INFINITY : tables.setting('DailySweepingFrequency', 5);
    // Counts requests, not levels swept. Without the card the two are the same, since `count` must
    // then be 1.
    countUse(global, 'sweepCount', { limit });
    payStamina(call, staminaCost(call, level) * count);
    const waves = wavesOf(call, level);
    // The rewards are worked out anew for each sweep, so three sweeps get three separate draws and
    // not one draw times three.
    const reward = Array.from({ length: count }, () => levelReward(call, level, waves)).flat();
    const granted = grant(call, reward);
    call.announcements.addFinds(player.character.name, Source.sweep, tables, granted);
    call.did('levelSwept', count, level);
  },

  /** Returns how many players won each level with the wall at full health. */
  pve_perfect_pass_count: (_, call) => {
    const pveList: Record<string, { count: number }> = {};
    // The tally has an entry per level, filled from `tallies` below, so levels that nobody won
    // unhurt may be absent.
    for (const [levelId, count] of call.tally('unhurtWinners')) pveList[levelId] = { count };
    return { pveList };
  },

  pve_pick_box_reward: ({ levelId, boxId }, call) => {
    // Only looks for an earned chest; whether it was opened before is left to `openBox`.
    const box = earnedBoxes(call, levelId).find((earned) => earned === boxId);
    demand(box, ReplyCode.Locked, `Chest ${boxId} of level ${levelId} is not earned`);
    openBox(call, levelId, box);
  },
});

declare module '#server/player/PlayerState' {
  interface PlayerState {
    /** The rewards of the last won battle, kept until an ad doubles them. */
    doubleable: Stack[];
    /** Today's battles that gave their stamina back. */
    voidedBattles?: number;
  }
}

declare module '#server/player/tickets' {
  interface BattleTerms {
    /**
     * The level paid for at the start. A result or a void that names another level is refused.
     */
    campaign: { levelId: number };
  }
}

export default family({
  commands: pveCommands,
  blank: {
    doubleable: [],
    character: { pve: {}, global: { max_level: 0, max_sweep_level: 0, sweepCount: 0, fightLevel: 0 } },
  },
  // The battles of all modes: one that begins in the future can't be settled.
  capTimes({ tickets = {} }, { clock }) {
    // Players without tickets fall back to an empty object.
    for (const ticket of Object.values(tickets)) capTime(ticket, 'startedAt', clock.now);
  },
  newDay(player) {
    player.character.global.sweepCount = 0;
    // Resets the count that `pve_game_void` checks against its limit.
    player.voidedBattles = 0;
  },
  scores: ({ character }) => ({ server: character.global.max_level }),
  // Both conditions are needed: a lost battle can also end with full health on record. Since the
  // record keeps the best result, a later, weaker win doesn't remove the player from the tally.
  tallies: ({ character }) => ({
    unhurtWinners: Object.values(character.pve)
      .filter(({ passCount, hpRate }) => passCount > 0 && hpRate >= 100)
      .map(({ levelId }) => String(levelId)),
  }),
});
