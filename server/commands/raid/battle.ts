/*
 * Runs a raid from its start to its settlement and hands out the tickets that pay for it. The
 * start charges the owner and any member, opens a battle ticket for each and marks the room as
 * started. During the fight, snapshots are relayed between partners. At the end each player's
 * reported result is measured against the level's wave table, which bounds the reward, the task
 * progress and the least time the fight can have taken. The room is shared by both players, while
 * tickets, items and tasks belong to each player's own call.
 */
import { RAID_AD, RaidNews, RaidRefusal, RaidRole, raidBattleContracts } from '#main/net/contracts/raid';
import { amount, record, whole, wrong } from '#main/net/shape';
import { Item } from '#main/player/items/Item';
import { RaidTask } from '#main/tables/modes/raidTasks';
import { type Call, implement, type World } from '#server/commands/command';
import { family } from '#server/family';
import { countOf, grant, pay, payStamina, setCount } from '#server/player/items';
import { personOf } from '#server/player/social';
import { closeTicket, countKills, demandTime, openTicket, possibleKills } from '#server/player/tickets';
import { waveReward } from '#server/player/waveReward';
import { demand, ReplyCode } from '#server/Refusal';
import {
  costsOf,
  hasPartner,
  isClosed,
  lacking,
  notify,
  notifyLeft,
  ownRoom,
  partnerIn,
  type Room,
  release,
  unlockLevel,
} from '#server/raid/rooms';
import { advance } from '#server/raid/tasks';
import type { Stack, TableRow } from '#server/StaticTables';

const killed = whole(0, 1);
const result = record({
  hpRate: amount,
  pipeCount: whole(),
  boss1: killed,
  boss2: killed,
  boss3: killed,
  killNum: whole(),
});

type Result = ReturnType<typeof result>;

/**
 * Text that is not JSON and JSON of the wrong shape end in the same refusal, because the catch
 * covers both the parsing and the shape check.
 */
function readResult(fight: string): Result {
  try {
    return result(JSON.parse(fight), 'fight');
  } catch {
    return wrong('fight', "a raid's result");
  }
}

const dailyTickets = ({ tables }: World): number => tables.setting('TeamRaid_daily_tickets', 2);

/**
 * Takes the costs and opens the battle ticket that pvp_teamRaidOver later closes. It doesn't check
 * whether the player can pay, so callers run lacking first. Stamina has a payment function of its
 * own, and spent raid tickets also advance a task.
 */
function admit(call: Call, room: Room, role: RaidRole): void {
  for (const cost of costsOf(call, room.levelId, role)) {
    if (cost.id === Item.stamina) payStamina(call, cost.count);
    else pay(call, [cost]);
    if (cost.id === Item.raidTickets) advance(call, RaidTask.SpendTickets, cost.count);
  }
  openTicket(call, 'raid', {});
}

/** A victory adds the gear chest. */
function raidReward({ tables }: Call, levelId: number, waves: number, isWon: boolean): Stack[] {
  const row = tables.row('TeamRaidLevels', levelId);
  const gems = () => [{ id: Item.gems, count: row?.rewardFiveCount ?? 1 }];
  return [...waveReward(tables, row, waves, gems), ...(isWon ? tables.stacks(row, 'rewardTwoItem') : [])];
}

/** A result counts only for the monsters and bosses of the waves that it reached. */
function countTasks(
  call: Call,
  room: Room,
  reached: readonly TableRow<'TeamRaidWaves'>[],
  fight: Result,
): void {
  // The monsters in the reached waves bound the kills: waves of 20 and 30 monsters make 50 the
  // figure that a reported killNum is held against.
  const sent = reached.reduce((sum, { monsterNum }) => sum + monsterNum, 0);
  countKills(call, fight.killNum, sent);
  advance(call, RaidTask.KillMonsters, possibleKills(fight.killNum, sent));
  for (const slot of [1, 2, 3] as const) {
    // A boss flag counts only if a reached wave brings that slot. Slots run from 1 and room.bosses
    // from 0, so slot 2 reports the boss at index 1.
    const hasCome = reached.some(({ boss }) => boss === slot);
    if (hasCome && fight[`boss${slot}`]) advance(call, RaidTask.KillBoss, 1, room.bosses[slot - 1]);
  }
  call.did('raidFinished', 1, room.levelId);
}

function countVictory(call: Call, room: Room): void {
  advance(call, RaidTask.ClearDifficulty, room.levelId);
  advance(call, RaidTask.WinUnderBuff, 1, Number(room.buffId));
  if (room.member) advance(call, RaidTask.ClearAsTeam, 1);
}

export const raidBattleCommands = implement(raidBattleContracts, {
  /** Charges both players. Starting again is free, since the first reply may have been lost. */
  pvp_teamRaidStart: ({ uid }, call) => {
    const { gone, offline, closed, noItems, partnerLacksItems } = RaidRefusal.start;
    const room = ownRoom(call, uid);
    demand(room?.owner === call.player.account, gone, 'You own no such room');
    // Returning before the checks below lets a repeated start succeed even if raids have closed
    // since or the first start used up the items.
    if (room.isStarted) return;
    demand(!isClosed(call), closed, 'Raids are closed until half past midnight');
    demand(
      lacking(call, room.levelId, RaidRole.Owner).length === 0,
      noItems,
      'You can not pay for this raid',
    );
    // Both players' means are checked before either is charged, so a partner who is offline or
    // short of items stops the start at no cost to anyone.
    if (room.member) {
      // The partner's own call makes lacking and admit work on the partner's items instead of the
      // owner's.
      const member = call.online.has(room.member) && call.as(room.member);
      demand(member, offline, 'Your partner is offline');
      const canPay = lacking(member, room.levelId, RaidRole.Member).length === 0;
      demand(canPay, partnerLacksItems, 'Your partner can not pay for this raid');
      admit(member, room, RaidRole.Member);
      notify(call, room.member, RaidNews.Started, room);
    }
    admit(call, room, RaidRole.Owner);
    room.isStarted = true;
  },

  pvp_teamRaidSyncData: ({ uid, fight }, call) => {
    const room = ownRoom(call, uid);
    demand(room?.isStarted && room.member, ReplyCode.NotPossible, 'You are not fighting beside anybody');
    // A snapshot sent after the partner has gone is dropped without a refusal. The fight itself is
    // passed on unparsed.
    if (!hasPartner(call, room, call.player.account)) return;
    const character = personOf(call.player, call);
    notify(call, partnerIn(room, call.player.account), RaidNews.Sync, room, { fight, character });
  },

  /** Each player settles alone, so neither depends on the other. */
  pvp_teamRaidOver: ({ uid, fight }, call) => {
    const room = ownRoom(call, uid);
    demand(room, RaidRefusal.over.settled, 'This raid is settled already');
    const ticket = closeTicket(call, 'raid');
    const reported = readResult(fight);
    const waves = call.tables.rows('TeamRaidWaves').filter(({ level }) => level === room.levelId);
    // Filtering the table keeps an exaggerated pipeCount from adding waves: a report of 99 on a
    // level of 20 waves still clears 20.
    const cleared = waves.filter(({ wave }) => wave <= reported.pipeCount);
    // Clearing the last wave is not enough, as the reported hpRate must also be above zero.
    const isWon = cleared.length === waves.length && reported.hpRate > 0;
    // A batch of monsters comes every second.
    demandTime(
      call,
      ticket,
      cleared.reduce((seconds, { monsterNum, value }) => seconds + monsterNum / value, 0),
    );
    grant(call, raidReward(call, room.levelId, cleared.length, isWon));
    // Tasks look two waves further than rewards, since monsters of uncleared waves may have been
    // killed. With a pipeCount of 5, waves up to 5 are rewarded, but kills and bosses count up to
    // wave 7.
    countTasks(
      call,
      room,
      waves.filter(({ wave }) => wave <= reported.pipeCount + 2),
      reported,
    );
    if (isWon) countVictory(call, room);
    else notifyLeft(call, room);
    release(call, room, call.player.account);
  },
});

declare module '#server/player/tickets' {
  interface BattleTerms {
    /** The terms are those of the player's room. */
    raid: object;
  }
}

export default family({
  commands: raidBattleCommands,
  ads: {
    [RAID_AD]: {
      isOpen: (call) => call.player.character.global.max_level >= unlockLevel(call),
    },
  },
  /** Tops the tickets up, so that days without a raid don't pile them up. */
  newDay(player, world) {
    const isOpen = player.character.global.max_level >= unlockLevel(world);
    // Sets the count instead of adding to it: with 2 daily tickets, a player holding 1 ends at 2,
    // and one holding 5 keeps 5.
    if (isOpen && countOf(player, Item.raidTickets) < dailyTickets(world)) {
      setCount(player, Item.raidTickets, dailyTickets(world));
    }
  },
  /** The level that opens the raid brings the first day's tickets. */
  onDeed({ kind, of }, call) {
    if (kind !== 'levelPassed' || Number(of) !== unlockLevel(call)) return;
    // Only the first pass of the unlocking level brings tickets; repeating the level finds a
    // higher passCount and grants nothing.
    if (call.player.character.pve[of]?.passCount !== 1) return;
    grant(call, [{ id: Item.raidTickets, count: dailyTickets(call) }]);
  },
});
