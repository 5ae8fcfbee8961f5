import { DAY, WEEK } from '#main/core/time/seconds';
import { ProductType } from '#main/net/contracts/orders';
import { WEEKLY_SIGN_PASS, weeklySignContracts } from '#main/net/contracts/signIn';
import { type Call, implement } from '#server/commands/command';
import { family } from '#server/family';
import { product } from '#server/orders/product';
import { capTime } from '#server/player/capTime';
import { demand, ReplyCode } from '#server/Refusal';
import { type SignLanes, settlePaidLane, signDay } from '#server/tasks/signLanes';

function lanesOf({ player }: Call): SignLanes {
  const { isPaid, SevenDaysSignList: days } = player.character.tasks.SevenDaysSign;
  return { table: 'SevenDaysSign', days, isPaid, mark: 1 };
}

const commands = implement(weeklySignContracts, {
  task_getSevenDaysSign: (_, { player }) => ({ SevenDaysSign: player.character.tasks.SevenDaysSign }),

  task_SevenDaysSign: ({ id }, call) => {
    const { tables, clock } = call;
    const { global, tasks } = call.player.character;
    const { SevenDaysSign } = tasks;
    const today = 1 + (clock.today - (SevenDaysSign.reFreshTime - WEEK)) / DAY;
    demand(
      global.max_level >= tables.setting('SevenDaysSign_open', 0),
      ReplyCode.Locked,
      'The sign-in is not open',
    );
    signDay(call, lanesOf(call), id, today);
    return { SevenDaysSign };
  },
});

export default family({
  commands,
  blank: {
    character: { tasks: { SevenDaysSign: { reFreshTime: 0, isPaid: false, SevenDaysSignList: {} } } },
  },
  capTimes({ character: { tasks } }, { clock }) {
    // A pass that was paid keeps its time: the clock may be behind now instead.
    if (!tasks.SevenDaysSign.isPaid) capTime(tasks.SevenDaysSign, 'reFreshTime', clock.today + WEEK);
  },
  // A cycle starts on the player's own first day, so nobody begins with days to make up for.
  newDay({ character: { tasks } }, { clock }) {
    if (clock.now < tasks.SevenDaysSign.reFreshTime) return;
    tasks.SevenDaysSign = { reFreshTime: clock.today + WEEK, isPaid: false, SevenDaysSignList: {} };
  },
  products: {
    [ProductType.SevenDaysSign]: product('CarnivalSignAdvanced', {
      check({ _id }, { player }) {
        demand(_id === WEEKLY_SIGN_PASS, ReplyCode.NotPossible, `${_id} is not the weekly pass`);
        demand(!player.character.tasks.SevenDaysSign.isPaid, ReplyCode.UsedUp, 'The pass was bought before');
      },
      deliver(_, call) {
        call.player.character.tasks.SevenDaysSign.isPaid = true;
        settlePaidLane(call, lanesOf(call));
      },
    }),
  },
});
