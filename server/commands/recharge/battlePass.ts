/*
 * Runs a seasonal reward pass for each player. Spent stamina, bought levels and late-purchase
 * compensation all become experience, and addExp turns that total into a level and opens a claim
 * entry for each level reached. Rewards are then found by comparing those entries with the tracks
 * the player owns. When a season has ended, newDay settles outstanding purchases, mails what is
 * still unclaimed and only then replaces the record, since the replacement wipes the claims.
 */
import { DAY } from '#main/core/time/seconds';
import { type BattlePassRecord, battlePassContracts } from '#main/net/contracts/battlePass';
import { ProductType } from '#main/net/contracts/orders';
import { passLevelContracts } from '#main/net/contracts/stamina';
import { Item } from '#main/player/items/Item';
import {
  lateBuyerExp,
  levelsToTop,
  ownsTrack,
  paidTracks,
  passTracks,
  TOP_PASS_LEVEL,
  type Track,
  trackSoldAs,
} from '#main/player/progress/battlePass';
import type { Call, World } from '#server/Call';
import { implement } from '#server/commands/command';
import { mailUnclaimed } from '#server/events/eventKind';
import { family } from '#server/family';
import { settleDueOrders } from '#server/orders/openOrders';
import { product } from '#server/orders/product';
import { capTime } from '#server/player/capTime';
import { grant, pay } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { demand, ReplyCode } from '#server/Refusal';
import type { Stack } from '#server/StaticTables';

declare module '#server/player/PlayerState' {
  interface PlayerState {
    battlePass: BattlePassRecord;
  }
}

const SEASON = 30 * DAY;

const freshPass = (endTime: number): BattlePassRecord => ({
  level: 1,
  exp: 0,
  endTime,
  resetCount: 0,
  isBuyMs1: false,
  isBuyMs2: false,
  isOffset: false,
  pickList: { 1: {} },
});

/**
 * The table's experience is a running total from the season's start, not the amount between two
 * levels.
 */
const expAt = ({ tables }: World, level: number): number => tables.number('BattlePass', level, 'mjExp');

/**
 * The last row's total serves both as the ceiling in addExp and as the threshold for a manual
 * reset.
 */
const resetExp = ({ tables }: World): number => tables.rows('BattlePass').at(-1)?.mjExp ?? 0;

/** Every reached level gets an entry in `pickList`, since clients mark claims in existing entries only. */
function addExp(pass: BattlePassRecord, world: World, exp: number): void {
  pass.exp = Math.min(pass.exp + exp, resetExp(world));
  for (const { _id, mjExp } of world.tables.rows('BattlePass')) {
    // The rows must ascend in experience, because the first one out of reach ends the search.
    if (mjExp > pass.exp || Number(_id) > TOP_PASS_LEVEL) break;
    pass.level = Number(_id);
    pass.pickList[_id] ??= {};
  }
}

/** Keeps the progress within the level. */
function addLevels(pass: BattlePassRecord, world: World, levels: number): void {
  // Adds the distance between two level thresholds, so surplus experience carries over. If level 3
  // starts at 300 and level 5 at 500, buying two levels at 340 adds 200 and gives 540: level 5
  // with the same 40 to spare. Levels beyond the top add nothing.
  const level = Number(pass.level);
  addExp(pass, world, expAt(world, Math.min(level + levels, TOP_PASS_LEVEL)) - expAt(world, level));
}

const isOpen = ({ character }: PlayerState, { tables }: World): boolean =>
  character.global.max_level >= tables.setting('War_Order_Unlocking', 0);

function openPass(call: Call): BattlePassRecord {
  demand(isOpen(call.player, call), ReplyCode.Locked, 'The battle pass is locked');
  return call.player.battlePass;
}

interface PassReward {
  level: string;
  track: Track;
}

/**
 * Only the first stack of each table cell is paid out, even if the cell lists more.
 */
const contentOf = (rewards: readonly PassReward[], { tables }: World): Stack[] =>
  rewards.flatMap(({ level, track }) =>
    tables.stacks(tables.row('BattlePass', level), track.rewards).slice(0, 1),
  );

/**
 * Claims are kept by level and track, so buying a track late makes its rewards for all levels
 * already reached claimable at once.
 */
function waitingRewards(pass: BattlePassRecord): PassReward[] {
  const owned = passTracks.filter((track) => ownsTrack(pass, track));
  return Object.entries(pass.pickList).flatMap(([level, claims]) =>
    owned.filter(({ claim }) => !claims[claim]).map((track) => ({ level, track })),
  );
}

const passCommands = implement(battlePassContracts, {
  task_battle_pass_list: (_, { player }) => ({ battle_pass: player.battlePass }),

  task_pick_battle_pass: ({ id, type }, call) => {
    const pass = openPass(call);
    // A request with neither id nor type claims everything that waits; otherwise both must match
    // one reward.
    const due = waitingRewards(pass).filter(
      ({ level, track }) => (!id && !type) || (level === id && track.type === type),
    );
    demand(due.length > 0, ReplyCode.NotPossible, 'There is no such reward to claim');
    for (const { level, track } of due) pass.pickList[level][track.claim] = true;
    grant(call, contentOf(due, call));
  },

  task_manual_refresh: (_, call) => {
    const pass = openPass(call);
    demand(pass.resetCount === 0, ReplyCode.UsedUp, 'The pass was reset in this season');
    demand(pass.exp >= resetExp(call), ReplyCode.Locked, 'The pass lacks the experience for a reset');
    // The reset discards pickList, so unclaimed rewards would be lost with it.
    demand(waitingRewards(pass).length === 0, ReplyCode.NotPossible, 'Rewards are still unclaimed');
    // Only the end of the season and isOffset survive. Experience, claims and bought tracks start
    // over, and a resetCount of 1 bars another reset until newDay begins a new season.
    call.player.battlePass = { ...freshPass(pass.endTime), resetCount: 1, isOffset: pass.isOffset };
    return { battle_pass: call.player.battlePass };
  },
});

const levelCommands = implement(passLevelContracts, {
  task_buyBattleLevel: ({ count }, call) => {
    const pass = openPass(call);
    // Checked before payment, because addLevels would silently cut the surplus levels that the
    // diamonds had paid for.
    demand(count <= levelsToTop(pass), ReplyCode.AtHighest, 'The pass has no such level');
    pay(call, [{ id: Item.diamonds, count: count * call.tables.setting('War_Order_Levels_Price', 100) }]);
    addLevels(pass, call, count);
    return { battle_pass: pass };
  },
});

/** @param moment when the track was bought */
function addTrack(pass: BattlePassRecord, world: World, productId: string, moment: number): void {
  const track = trackSoldAs(productId);
  if (track) pass[track.owned] = true;
  const compensation = lateBuyerExp(pass, moment);
  if (compensation) {
    pass.isOffset = true;
    addExp(pass, world, compensation);
  }
  // The third paid track also brings levels. They come after the compensation, so they count from
  // the level it led to.
  if (track === paidTracks[2]) addLevels(pass, world, world.tables.setting('War_Order_Add_levels', 10));
}

const tracks = product('BattlePassLevel', {
  check({ _id }, call) {
    const track = trackSoldAs(_id);
    demand(track, ReplyCode.NotPossible, `There is no track ${_id}`);
    demand(!openPass(call)[track.owned], ReplyCode.UsedUp, 'The track is owned');
  },

  deliver: ({ _id }, call) => addTrack(call.player.battlePass, call, _id, call.clock.now),
});

/** Each player has seasons of their own: the next begins on the first day they play after the last one. */
export default family({
  commands: { ...passCommands, ...levelCommands },
  products: { [ProductType.BattlePass]: tracks },
  blank: { battlePass: freshPass(0) },
  capTimes({ battlePass }, { clock }) {
    // A track that was paid keeps its time: the clock may be behind now instead.
    if (!battlePass.isBuyMs1 && !battlePass.isBuyMs2) capTime(battlePass, 'endTime', clock.today + SEASON);
  },
  newDay(player, world) {
    const { battlePass } = player;
    const { today } = world.clock;
    // A season whose end equals today is over. A new player's endTime of 0 also passes, which
    // starts the first season.
    if (battlePass.endTime > today) return;
    // A track that was paid in time still counts for the season. Its rewards come with the others' mail.
    settleDueOrders(player, [ProductType.BattlePass], ({ productId, paidAt = today }) => {
      // An order without a payment time counts as paid today. The empty list means that nothing is
      // handed over directly.
      addTrack(battlePass, world, productId, paidAt);
      return [];
    });
    // A blank pass already has an entry for level 1, so without the endTime check a new player
    // could be mailed rewards for a season that never ran.
    const hadSeason = battlePass.endTime > 0 && isOpen(player, world);
    const due = hadSeason ? waitingRewards(battlePass) : [];
    mailUnclaimed(player, world, contentOf(due, world), { type: 'BATTLE_PASS_MAIL' });
    player.battlePass = freshPass(today + SEASON);
  },
  onDeed({ kind, of, amount }, call) {
    // Each point of stamina gives one point of experience. This doesn't go through openPass, so
    // experience gathers even while the pass is locked.
    if (kind === 'itemSpent' && of === Item.stamina) addExp(call.player.battlePass, call, amount);
  },
});
