/*
 * Runs the fights against the daily boss: starting one, recording its progress, ending it,
 * sweeping, and picking tier rewards. A start spends an attempt, gives the fight a uid and opens a
 * ticket; later reports must match that uid and boss and fit the time since the ticket was opened.
 * Progress reports leave the ticket open, and the final one closes it and clears the uid. Results
 * are kept as maxima in the character's `phatom` record, from which the reward tiers follow.
 */
import { phantomContracts } from '#main/net/contracts/phantom';
import { type Call, implement } from '#server/commands/command';
import { family } from '#server/family';
import { claimOnce, demandLevel, spendAttempt } from '#server/player/guards';
import { grant } from '#server/player/items';
import { phantomAttempts, reachedTiers, refreshPhantom, unclaimedTiers } from '#server/player/phantom';
import {
  type BattleTerms,
  closeTicket,
  demandTime,
  heldTicket,
  openTicket,
  possibleProgress,
  type Ticket,
} from '#server/player/tickets';
import { demand, ReplyCode } from '#server/Refusal';

/** The delay before the boss respawns at its next level. */
const SECONDS_A_LEVEL = 1;

/** The highest boss level that counts. A day's attempts lead players to 21 at level 13, 32 at 29 and 48 at 69. */
const mostBosses = (maxLevel: number): number => maxLevel + 15;

type Progress = ReturnType<typeof phantomContracts.task_phatom_write.data>;

/** Returns the state in the client's format, with today's boss. */
function state(call: Call) {
  // The refresh must come first, or the caller could see the boss of an earlier day.
  refreshPhantom(call.player, call);
  return call.player.character.tasks.phatom;
}

/**
 * The common entry of a fight and a sweep: both need the level and a boss, use up an attempt and
 * count as a phantom fought.
 */
function enter(call: Call) {
  demandLevel(call, call.tables.setting('phatom_open', 13));
  const phatom = state(call);
  demand(phatom.monsterId, ReplyCode.NotPossible, 'There is no boss today');
  spendAttempt(phatom, 'count');
  call.did('phantomFought');
  return phatom;
}

/** Records the best result of a fight in progress. Its boss stays the player's until the fight is over. */
function note(
  call: Call,
  ticket: Ticket & BattleTerms['phantom'],
  { monsterId, uid, phatomData }: Progress,
): void {
  // Reads the record directly instead of through `state`, so that reporting a result doesn't
  // refresh the boss in the middle of a fight.
  const { player, tables } = call;
  const { phatom } = player.character.tasks;
  const isFought = phatom.uid !== '' && phatom.uid === uid && phatom.monsterId === monsterId;
  demand(isFought, ReplyCode.NotPossible, 'This fight is over');
  const boss = phatom.monsterList[monsterId];
  // Levels beyond the table's last row don't count.
  const reported = Math.min(phatomData.maxLevel, tables.rows('phatomlevels').length);
  // Only levels gained since the start take time: a fight from level 12 that reports 20 needs 8
  // seconds.
  demandTime(call, ticket, (reported - ticket.from) * SECONDS_A_LEVEL);
  const maxLevel = possibleProgress(call, reported, mostBosses);
  // These fields only ever rise, so a repeated or weaker report changes nothing.
  boss.maxLevel = Math.max(boss.maxLevel, maxLevel);
  boss.maxHp = Math.max(boss.maxHp, phatomData.maxHp);
  // Harm can't exceed the health in the same report: 900 harm against 700 health counts as 700.
  boss.maxHarm = Math.max(boss.maxHarm, Math.min(phatomData.maxHarm, phatomData.maxHp));
  phatom.historyMaxLevel = Math.max(phatom.historyMaxLevel, maxLevel);
}

export const phantomCommands = implement(phantomContracts, {
  task_phatom_info: (_, call) => ({ phatom: state(call) }),

  task_phatom_start: (_, call) => {
    const phatom = enter(call);
    phatom.uid = `${call.player.character.id}-${call.clock.now}-${phatom.count}`;
    // A fight resumes at the best level reached on this boss, or at 1 if there is none.
    openTicket(call, 'phantom', { from: Math.max(1, phatom.monsterList[phatom.monsterId].maxLevel) });
    return { phatom };
  },

  task_phatom_write: (fight, call) => {
    note(call, heldTicket(call, 'phantom'), fight);
    return { uid: fight.uid };
  },

  task_phatom_over: (fight, call) => {
    note(call, closeTicket(call, 'phantom'), fight);
    // Cleared only after `note`, which compares it with the report. From here on, further reports
    // for this fight are refused.
    call.player.character.tasks.phatom.uid = '';
    return { phatom: state(call) };
  },

  /** Grants the rewards of the best tier reached on today's boss again. */
  task_phatom_sweep: ({ monsterId }, call) => {
    const phatom = enter(call);
    // The last of the reached tiers is taken as the best one.
    const best = reachedTiers(call.player, call).at(-1);
    demand(best && phatom.monsterId === monsterId, ReplyCode.Locked, 'This boss was not beaten yet');
    grant(call, call.tables.stacks(best, 'reward'));
    return { phatom };
  },

  task_phatom_pick_reward: (_, call) => {
    const phatom = state(call);
    const tiers = unclaimedTiers(call.player, call);
    demand(tiers.length > 0, ReplyCode.Locked, 'There is no reward to pick');
    // The tiers were listed once, before these claims, so the rewards below still cover them all.
    // Marking comes before granting, so a second request finds nothing left to pick.
    for (const { _id } of tiers) claimOnce(phatom.pickList, String(_id), true);
    const rewards = tiers.flatMap((row) => call.tables.stacks(row, 'reward'));
    grant(call, rewards);
    return { phatom };
  },
});

declare module '#server/player/tickets' {
  interface BattleTerms {
    /** The level at which the fight began. */
    phantom: { from: number };
  }
}

export default family({
  commands: phantomCommands,
  blank: {
    character: {
      tasks: {
        phatom: {
          monsterId: '',
          count: 0,
          uid: '',
          historyMaxLevel: 0,
          pickList: {},
          boxPickList: {},
          monsterList: {},
        },
      },
    },
  },
  newDay(player, world) {
    // Sets the attempts afresh instead of adding to them, so unused ones don't carry over.
    player.character.tasks.phatom.count = phantomAttempts(world, player);
  },
});
