import { DAY, WEEK } from '#main/core/time/seconds';
import { ProductType } from '#main/net/contracts/orders';
import { WEEKLY_SIGN_PASS, weeklySignContracts } from '#main/net/contracts/signIn';
import { type Call, implement } from '#server/commands/command';
import { family } from '#server/family';
import { product } from '#server/orders/product';
import { claimOnce } from '#server/player/guards';
import { Item } from '#server/player/Item';
import { grant, pay } from '#server/player/items';
import { demand, ReplyCode } from '#server/Refusal';
import { numberOf } from '#server/StaticTables';

/** With the pass, grants the paid lane of every signed day that still owes it. */
function settlePaidLane(call: Call): void {
  const { isPaid, SevenDaysSignList: days } = call.player.character.tasks.SevenDaysSign;
  if (!isPaid) return;
  for (const [id, day] of Object.entries(days).filter(([, { paidRewards }]) => !paidRewards)) {
    day.paidRewards = 1;
    grant(call, call.tables.stacks(call.tables.row('SevenDaysSign', id), 'seniorRewards'));
  }
}

const commands = implement(weeklySignContracts, {
  task_getSevenDaysSign: (_, { player }) => ({ SevenDaysSign: player.character.tasks.SevenDaysSign }),

  task_SevenDaysSign: ({ id }, call) => {
    const { tables, clock } = call;
    const { global, tasks } = call.player.character;
    const { SevenDaysSign } = tasks;
    const row = tables.row('SevenDaysSign', id);
    const today = 1 + (clock.today - (SevenDaysSign.reFreshTime - WEEK)) / DAY;
    demand(
      global.max_level >= tables.setting('SevenDaysSign_open', 0),
      ReplyCode.Locked,
      'The sign-in is not open',
    );
    demand(row && Number(id) <= today, ReplyCode.NotPossible, `Day ${id} can't be signed`);
    SevenDaysSign.SevenDaysSignList[id] ??= {};
    claimOnce(SevenDaysSign.SevenDaysSignList[id], 'freeRewards', 1);
    if (Number(id) < today) pay(call, [{ id: Item.diamond, count: numberOf(row.fillCheck) }]);
    grant(call, tables.stacks(row, 'freeRewards'));
    settlePaidLane(call);
    return { SevenDaysSign };
  },
});

export default family({
  commands,
  blank: {
    character: { tasks: { SevenDaysSign: { reFreshTime: 0, isPaid: false, SevenDaysSignList: {} } } },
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
        settlePaidLane(call);
      },
    }),
  },
});
