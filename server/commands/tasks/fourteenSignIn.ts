import { DAY } from '#main/core/time/seconds';
import { type FourteenSignRecord, fourteenSignContracts } from '#main/net/contracts/signIn';
import type { World } from '#server/Call';
import { type Call, implement } from '#server/commands/command';
import { eventDay, mailUnclaimed } from '#server/events/eventKind';
import { family } from '#server/family';
import { capTime } from '#server/player/capTime';
import { grant } from '#server/player/items';
import { demand, ReplyCode } from '#server/Refusal';
import type { Stack } from '#server/StaticTables';

declare module '#server/player/PlayerState' {
  interface PlayerState {
    /** `lastDay` is the start of the last day that was counted. */
    fourteenSign: FourteenSignRecord & { lastDay: number };
  }
}

/** The days to sign needn't follow each other, but must fall within this time. */
const DURATION = 21 * DAY;

/** Counts today as a day of play, from the day on which the sign-in is unlocked. */
function countToday({ player, tables, clock }: Call): void {
  const sign = player.fourteenSign;
  if (player.character.global.max_level < tables.setting('NewPlayerSignIn_open', Number.POSITIVE_INFINITY))
    return;
  sign.endTime ||= clock.today + DURATION;
  if (sign.lastDay >= clock.today || clock.now >= sign.endTime) return;
  sign.lastDay = clock.today;
  sign.loginNum = Math.min(sign.loginNum + 1, tables.rows('NewPlayerSignIn').length);
}

/** Refuses unless days are left to sign. A refusal closes the entry in the city. */
function running(call: Call): FourteenSignRecord {
  countToday(call);
  const sign = call.player.fourteenSign;
  const isOpen = call.clock.now < sign.endTime && sign.signNum < call.tables.rows('NewPlayerSignIn').length;
  demand(isOpen, ReplyCode.Locked, 'The sign-in is not running');
  return sign;
}

/** Signs every day that is due, and returns its rewards. */
function takeDue(sign: FourteenSignRecord, { tables }: World): Stack[] {
  const due = tables.rows('NewPlayerSignIn').slice(sign.signNum, sign.loginNum);
  sign.signNum = sign.loginNum;
  return due.flatMap((row) => tables.stacks(row, 'rewards'));
}

const replyWith = ({ endTime, loginNum, signNum }: FourteenSignRecord) => ({
  NewPlayerSignIn: { endTime, loginNum, signNum },
});

const commands = implement(fourteenSignContracts, {
  task_getNewPlayerSignIn: (_, call) => replyWith(running(call)),

  task_NewPlayerSignIn: (_, call) => {
    const sign = running(call);
    demand(sign.signNum < sign.loginNum, ReplyCode.UsedUp, 'Today was signed before');
    grant(call, takeDue(sign, call));
    return replyWith(sign);
  },
});

export default family({
  commands,
  blank: { fourteenSign: { endTime: 0, loginNum: 0, signNum: 0, lastDay: 0 } },
  capTimes: ({ fourteenSign }, { clock }) => capTime(fourteenSign, 'lastDay', clock.today),
  newDay: eventDay('fourteenSign', (player, world) => {
    const sign = player.fourteenSign;
    if (world.clock.now >= sign.endTime)
      mailUnclaimed(player, world, takeDue(sign, world), { event: 'fourteen_title' });
  }),
  loggedIn: countToday,
});
