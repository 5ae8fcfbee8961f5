import { type AbyssProgress, abyssContracts } from '#main/net/contracts/abyss';
import { Source } from '#server/Announcements';
import { type Call, implement } from '#server/commands/command';
import { family } from '#server/family';
import { checkSeal } from '#server/player/battleSeal';
import { demandLevel, spendAttempt } from '#server/player/guards';
import { grant, times } from '#server/player/items';
import { closeTicket, countKills, demandTime, openTicket, possibleProgress } from '#server/player/tickets';
import { demand, ReplyCode } from '#server/Refusal';
import { numberOf, type Stack } from '#server/StaticTables';

/** The most layers that a run is paid for. Players clear 5 in a run at level 13, 14 at 29 and 25 at 69. */
const mostLayers = (maxLevel: number): number => maxLevel;

/** First-clear rewards repeat with this period, in layers. */
const CYCLE = 10;

/** @param run the layers cleared in this run, up to layer `reached` */
function abyssReward({ tables, player }: Call, reached: number, run: number): Stack[] {
  const { abysmHistoryMax } = player.character.global;
  const firstClears = Array.from({ length: Math.max(0, reached - abysmHistoryMax) }, (_, i) =>
    tables.stacks(tables.row('AbyssVictoryNew', ((abysmHistoryMax + i) % CYCLE) + 1), 'reward'),
  );
  const streak = tables.rows('AbyssVictoryStreak').filter((row) => Number(row._id) <= run);
  return [
    ...tables.settingStacks('Abyss_Fail_Reward'),
    ...(run > 1 ? times(tables.settingStacks('Abyss_Victory_Reward'), run) : []),
    ...firstClears.flat(),
    ...streak.flatMap((row) => tables.stacks(row, 'reward')),
  ];
}

/** Returns how many monsters the first `layers` layers spawn, and the minimum battle time that takes. */
function sendingOf({ tables }: Call, layers: number): { monsters: number; seconds: number } {
  const [basic, added] = (['Abyss_Monster_number_basic', 'Abyss_Monster_number_add'] as const).map((name) =>
    [tables.settingValue(name)].flat().map(numberOf),
  );
  const sending = { monsters: 0, seconds: 0 };
  tables.rows('AbyssLevelWaves').forEach(({ monsterFrequency }, wave) => {
    const monsters = (basic[wave] ?? 0) * layers + ((added[wave] ?? 0) * layers * (layers - 1)) / 2;
    sending.monsters += monsters;
    sending.seconds += monsters / (numberOf(monsterFrequency) || 1);
  });
  return sending;
}

/** Ends a run: records how far it got and grants its rewards. */
function settle(call: Call, reached: number, run: number) {
  const { player, tables } = call;
  const { global, name } = player.character;
  const granted = grant(call, abyssReward(call, reached, run));
  global.abysmHistoryMax = Math.max(global.abysmHistoryMax, reached);
  global.abysmTodayStart = Math.max(1, reached);
  call.announcements.addFinds(name, Source.abyss, tables, granted);
  call.did('abyssFought');
  return progressOf(call);
}

function progressOf({ player }: Call): AbyssProgress {
  const { abysmCount, abysmTodayStart, abysmHistoryMax, abysmRunStart } = player.character.global;
  return { abysmCount, abysmTodayStart, abysmHistoryMax, abysmRunStart };
}

function enter(call: Call): void {
  demandLevel(call, call.tables.setting('Abyss_Open_Levels', 1));
  spendAttempt(call.player.character.global, 'abysmCount');
}

export const abyssCommands = implement(abyssContracts, {
  /**
   * An interrupted run resumes without a request. A run that is still open here is therefore one that the client
   * has lost, or never heard of, and is handed out again without another charge.
   */
  pve_abysm_start: (_, call) => {
    const { global } = call.player.character;
    if (global.abysmRunStart > 0) return progressOf(call);
    enter(call);
    global.abysmRunStart = global.abysmTodayStart;
    openTicket(call, 'abyss', { from: global.abysmRunStart });
    return progressOf(call);
  },

  pve_abysm_over: (result, call) => {
    checkSeal(result, call.integrityKey);
    const ticket = closeTicket(call, 'abyss');
    const reported = result.abysmNum - ticket.from;
    const hasFought = call.developer || result.killNum >= reported;
    demand(reported >= 0 && hasFought, ReplyCode.NotPossible, 'Nobody clears layers without a fight');
    demandTime(call, ticket, sendingOf(call, reported).seconds);
    const run = possibleProgress(call, reported, mostLayers);
    countKills(call, result.killNum, sendingOf(call, run + 1).monsters);
    call.player.character.global.abysmRunStart = 0;
    return settle(call, ticket.from + run - 1, run);
  },

  /**
   * Grants the rewards of the best run without a battle. Since a day's runs continue each other, the deepest layer
   * lies further down than any single run gets.
   */
  pve_abysm_sweep: (_, call) => {
    const { abysmHistoryMax } = call.player.character.global;
    demand(abysmHistoryMax > 0, ReplyCode.Locked, 'No layer was cleared yet');
    enter(call);
    return settle(call, abysmHistoryMax, possibleProgress(call, abysmHistoryMax, mostLayers));
  },
});

declare module '#server/player/tickets' {
  interface BattleTerms {
    /** The layer at which the run began. */
    abyss: { from: number };
  }
}

export default family({
  commands: abyssCommands,
  blank: {
    character: { global: { abysmCount: 0, abysmHistoryMax: 0, abysmTodayStart: 1, abysmRunStart: 0 } },
  },
  newDay({ character: { global } }, { tables }) {
    global.abysmCount = tables.setting('Abyss_Times_Daily', 2);
    global.abysmTodayStart = 1;
  },
  scores: ({ character }) => ({ abysm: character.global.abysmHistoryMax }),
});
