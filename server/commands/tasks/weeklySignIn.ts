/*
 * Gives each player a sign-in cycle of one week with a paid lane beside the free one.
 * `reFreshTime` is the end of the cycle, and the start is derived from it as one week earlier. The
 * first new day at or after the end settles the old cycle and replaces its record. Buying the pass
 * marks the current cycle as paid and then settles its paid lane.
 */
import { DAY, WEEK } from '#main/core/time/seconds';
import { ProductType } from '#main/net/contracts/orders';
import { WEEKLY_SIGN_PASS, weeklySignContracts } from '#main/net/contracts/signIn';
import { type Call, implement } from '#server/commands/command';
import { family } from '#server/family';
import { product } from '#server/orders/product';
import { capTime } from '#server/player/capTime';
import { demandLevel } from '#server/player/guards';
import { demand, ReplyCode } from '#server/Refusal';
import { type SignLanes, settleLatePass, settlePaidLane, signDay } from '#server/tasks/signLanes';

declare module '#server/player/PlayerState' {
  interface PlayerState {
    /** Whether the next cycle of the weekly sign-in has the pass of the one before. */
    keepsSignPass: boolean;
  }
}

/**
 * `days` is the player's own list, so marks written to it reach the record, but `isPaid` is a
 * copy. Call this anew after the pass has changed.
 */
function lanesOf({ player }: Call): SignLanes {
  const { isPaid, SevenDaysSignList: days } = player.character.tasks.SevenDaysSign;
  return { table: 'SevenDaysSign', days, isPaid, mark: 1 };
}

const commands = implement(weeklySignContracts, {
  task_getSevenDaysSign: (_, { player }) => ({ SevenDaysSign: player.character.tasks.SevenDaysSign }),

  task_SevenDaysSign: (day, call) => {
    const { tables, clock } = call;
    const { SevenDaysSign } = call.player.character.tasks;
    // The first day of the cycle is day 1. Two days after the start this gives 1 + 2 * DAY / DAY =
    // 3.
    const today = 1 + (clock.today - (SevenDaysSign.reFreshTime - WEEK)) / DAY;
    demandLevel(call, tables.setting('SevenDaysSign_open', 0));
    signDay(call, lanesOf(call), day, today);
    return { SevenDaysSign };
  },
});

export default family({
  commands,
  blank: {
    keepsSignPass: false,
    character: { tasks: { SevenDaysSign: { reFreshTime: 0, isPaid: false, SevenDaysSignList: {} } } },
  },
  capTimes(player, { clock }) {
    const { SevenDaysSign } = player.character.tasks;
    // A cycle that starts today ends exactly then, so no end may lie further ahead.
    const latest = clock.today + WEEK;
    // The clock may be behind now instead. Once that is mended the cycle is over, but its pass must not be.
    if (SevenDaysSign.reFreshTime > latest) player.keepsSignPass = SevenDaysSign.isPaid;
    capTime(SevenDaysSign, 'reFreshTime', latest);
  },
  // A cycle starts on the player's own first day, so nobody begins with days to make up for.
  newDay(player, world) {
    const { clock } = world;
    const { tasks } = player.character;
    const { reFreshTime, SevenDaysSignList: days } = tasks.SevenDaysSign;
    // A blank record has a `reFreshTime` of 0, so a new player's first cycle starts here at once.
    if (clock.now < reFreshTime) return;
    const ended = { table: 'SevenDaysSign', days, start: reFreshTime - WEEK } as const;
    // The old days have to be settled before the record that holds them is replaced below.
    settleLatePass(player, world, ProductType.SevenDaysSign, ended);
    const isPaid = player.keepsSignPass;
    tasks.SevenDaysSign = { reFreshTime: clock.today + WEEK, isPaid, SevenDaysSignList: {} };
    // A kept pass covers one cycle only, so it is cleared as soon as it has been handed on.
    player.keepsSignPass = false;
  },
  products: {
    [ProductType.SevenDaysSign]: product('CarnivalSignAdvanced', {
      check({ _id }, call) {
        const { player, tables } = call;
        demandLevel(call, tables.setting('SevenDaysSign_open', 0));
        demand(_id === WEEKLY_SIGN_PASS, ReplyCode.NotPossible, `${_id} is not the weekly pass`);
        demand(!player.character.tasks.SevenDaysSign.isPaid, ReplyCode.UsedUp, 'The pass was bought before');
      },
      deliver(_, call) {
        // This must come first, since `lanesOf` copies the flag and would otherwise describe the
        // lanes as unpaid.
        call.player.character.tasks.SevenDaysSign.isPaid = true;
        settlePaidLane(call, lanesOf(call));
      },
    }),
  },
});
