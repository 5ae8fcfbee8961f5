import { abyssContracts } from '#main/net/contracts/abyss';
import { Source } from '#server/Announcements';
import { type Call, implement } from '#server/commands/command';
import { family } from '#server/family';
import { checkSeal } from '#server/player/battleSeal';
import { grant, times } from '#server/player/items';
import { demand, ReplyCode } from '#server/Refusal';
import type { Stack } from '#server/StaticTables';

/** First-clear rewards repeat after so many layers. */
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

/** Ends a run: notes how far it went and gives its rewards. */
function settle(call: Call, reached: number, run: number) {
  const { player, tables } = call;
  const { global, name } = player.character;
  const granted = grant(player, call, abyssReward(call, reached, run));
  global.abysmHistoryMax = Math.max(global.abysmHistoryMax, reached);
  global.abysmTodayStart = Math.max(1, reached);
  call.announcements.addFinds(name, Source.abyss, tables, granted);
  const { abysmCount, abysmTodayStart, abysmHistoryMax } = global;
  return { ...granted, abysmCount, abysmTodayStart, abysmHistoryMax };
}

function spendAttempt({ player, tables }: Call): void {
  const { global } = player.character;
  demand(
    global.max_level >= tables.setting('Abyss_Open_Levels', 1),
    ReplyCode.Locked,
    'The abyss is not open',
  );
  demand(global.abysmCount > 0, ReplyCode.UsedUp, 'No attempts left today');
  global.abysmCount--;
}

export const abyssCommands = implement(abyssContracts, {
  /** Clients ask for new runs only: one that was broken off goes on without a word. */
  pve_abysm_start: (_, call) => {
    const { player } = call;
    spendAttempt(call);
    player.abyssFrom = player.character.global.abysmTodayStart;
    return { abysmCount: player.character.global.abysmCount };
  },

  pve_abysm_over: (result, call) => {
    checkSeal(result, call.integrityKey);
    const { player } = call;
    demand(player.abyssFrom > 0, ReplyCode.NotPossible, 'This run is settled already');
    const run = result.abysmNum - player.abyssFrom;
    demand(run >= 0 && result.killNum >= run, ReplyCode.NotPossible, 'Nobody clears layers without a fight');
    player.abyssFrom = 0;
    return settle(call, result.abysmNum - 1, run);
  },

  /** Takes the rewards of the best run without a fight. */
  pve_abysm_sweep: (_, call) => {
    const { abysmHistoryMax } = call.player.character.global;
    demand(abysmHistoryMax > 0, ReplyCode.Locked, 'No layer was cleared yet');
    spendAttempt(call);
    return settle(call, abysmHistoryMax, abysmHistoryMax);
  },
});

declare module '#server/player/PlayerState' {
  interface PlayerState {
    /** The layer at which the abyss run under way began, 0 without one. */
    abyssFrom: number;
  }
}

export default family({
  commands: abyssCommands,
  blank: { abyssFrom: 0, character: { global: { abysmCount: 0, abysmHistoryMax: 0, abysmTodayStart: 1 } } },
  newDay({ character: { global } }, { tables }) {
    global.abysmCount = tables.setting('Abyss_Times_Daily', 2);
    global.abysmTodayStart = 1;
  },
  scores: ({ character }) => ({ abysm: character.global.abysmHistoryMax }),
});
