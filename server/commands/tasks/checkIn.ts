/*
 * Runs a check-in paid out through an ad, lasting seven days from the day on which the player's
 * record is created. The query and both ad handlers reach the record through `started`, which
 * creates it when it is missing, while the new-day hook refills the daily count only where a
 * record exists.
 */
import { DAY } from '#main/core/time/seconds';
import { type CheckInRecord, checkInContracts } from '#main/net/contracts/signIn';
import { type Call, implement, type World } from '#server/commands/command';
import { family } from '#server/family';
import { spendAttempt } from '#server/player/guards';
import { demand, ReplyCode } from '#server/Refusal';

const CHECK_IN_AD = '1601';
const DURATION = 7 * DAY;

const dailyCheckIns = ({ tables }: World) => tables.number('Ad', CHECK_IN_AD, 'limit');

/** The event starts when the client first asks for it, since only some channels run it. */
function started(call: Call): CheckInRecord {
  const { tasks } = call.player.character;
  const { today } = call.clock;
  // A record that exists is returned as it is, so asking again never moves `endTime`. The time
  // runs from the start of today: created at 15:00, the event has 6 days and 9 hours left.
  tasks.NewplayerCheckIn ??= {
    startTime: today - 1,
    endTime: today + DURATION,
    cdTime: 0,
    count: dailyCheckIns(call),
    pickCount: 0,
  };
  return tasks.NewplayerCheckIn;
}

export default family({
  commands: implement(checkInContracts, {
    task_getNewplayerCheckIn: (_, call) => ({ NewplayerCheckIn: started(call) }),
  }),
  newDay({ character: { tasks } }, world) {
    const checkIn = tasks.NewplayerCheckIn;
    if (checkIn) checkIn.count = world.clock.now < checkIn.endTime ? dailyCheckIns(world) : 0;
  },
  ads: {
    [CHECK_IN_AD]: {
      isOpen({ tables }) {
        const channels = tables.settingValue('TikTok_Newplayer_CheckIn_Channel');
        return Array.isArray(channels) && channels.length > 0;
      },
      rewards(call) {
        const { tables, clock } = call;
        const checkIn = started(call);
        // The end is checked before an attempt is spent, so a late pick costs nothing.
        demand(clock.now < checkIn.endTime, ReplyCode.Locked, 'The check-in is over');
        spendAttempt(checkIn, 'count');
        checkIn.pickCount++;
        checkIn.cdTime = clock.now + tables.number('Ad', CHECK_IN_AD, 'cdTime');
        return tables.stacks(tables.row('Ad', CHECK_IN_AD), 'Reward');
      },
      reply: (call) => ({ NewplayerCheckIn: started(call) }),
    },
  },
});
