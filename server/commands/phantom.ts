import { phantomContracts } from '#main/net/contracts/phantom';
import { type Call, implement } from '#server/commands/command';
import { family } from '#server/family';
import { grant } from '#server/player/items';
import { phantomAttempts, refreshPhantom } from '#server/player/phantom';
import { demand, ReplyCode } from '#server/Refusal';
import type { TableRow } from '#server/StaticTables';

type Progress = ReturnType<typeof phantomContracts.task_phatom_write.data>;

/** The state as clients ask for it, with today's boss. */
function state(call: Call) {
  refreshPhantom(call.player, call);
  return call.player.character.tasks.phatom;
}

function spendAttempt(call: Call) {
  const { player, tables } = call;
  const isOpen = player.character.global.max_level >= tables.setting('phatom_open', 13);
  demand(isOpen, ReplyCode.Locked, 'The phantom boss is not unlocked');
  const phatom = state(call);
  demand(phatom.monsterId, ReplyCode.NotPossible, 'There is no boss today');
  demand(phatom.count > 0, ReplyCode.UsedUp, 'No attempts left today');
  phatom.count--;
  return phatom;
}

/** Keeps the best of a fight under way. */
function note({ player, tables }: Call, { monsterId, uid, phatomData }: Progress): void {
  const { phatom } = player.character.tasks;
  const isFought = phatom.uid !== '' && phatom.uid === uid && phatom.monsterId === monsterId;
  demand(isFought, ReplyCode.NotPossible, 'This fight is over');
  const boss = phatom.monsterList[monsterId];
  const maxLevel = Math.min(phatomData.maxLevel, tables.rows('phatomlevels').length);
  boss.maxLevel = Math.max(boss.maxLevel, maxLevel);
  boss.maxHp = Math.max(boss.maxHp, phatomData.maxHp);
  boss.maxHarm = Math.max(boss.maxHarm, Math.min(phatomData.maxHarm, phatomData.maxHp));
  phatom.historyMaxLevel = Math.max(phatom.historyMaxLevel, maxLevel);
}

function reachedTiers({ player, tables }: Call): TableRow<'phatomrewards'>[] {
  const { monsterList, monsterId } = player.character.tasks.phatom;
  const best = monsterList[monsterId]?.maxLevel ?? 0;
  return tables.rows('phatomrewards').filter((row) => Number(row.bosslevel) <= best);
}

export const phantomCommands = implement(phantomContracts, {
  task_phatom_info: (_, call) => ({ phatom: state(call) }),

  task_phatom_start: (_, call) => {
    const phatom = spendAttempt(call);
    phatom.uid = `${call.player.character.id}-${call.clock.now}-${phatom.count}`;
    return { phatom };
  },

  task_phatom_write: (fight, call) => {
    note(call, fight);
    return { uid: fight.uid };
  },

  task_phatom_over: (fight, call) => {
    note(call, fight);
    call.player.character.tasks.phatom.uid = '';
    return { phatom: state(call) };
  },

  /** Gives the best tier reached on today's boss once more. */
  task_phatom_sweep: ({ monsterId }, call) => {
    const phatom = spendAttempt(call);
    const best = reachedTiers(call).at(-1);
    demand(best && phatom.monsterId === monsterId, ReplyCode.Locked, 'This boss was not beaten yet');
    return { phatom, ...grant(call.player, call, call.tables.stacks(best, 'reward')) };
  },

  task_phatom_pick_reward: (_, call) => {
    const phatom = state(call);
    const tiers = reachedTiers(call).filter(({ _id }) => !phatom.pickList[String(_id)]);
    demand(tiers.length > 0, ReplyCode.Locked, 'There is no reward to pick');
    for (const { _id } of tiers) phatom.pickList[String(_id)] = true;
    const rewards = tiers.flatMap((row) => call.tables.stacks(row, 'reward'));
    return { phatom, ...grant(call.player, call, rewards) };
  },
});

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
    player.character.tasks.phatom.count = phantomAttempts(world, player);
  },
});
