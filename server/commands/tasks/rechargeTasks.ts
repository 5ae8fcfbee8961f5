import { voucherPrice } from '#main/net/contracts/orders';
import { rechargeTaskContracts } from '#main/net/contracts/tasks';
import { type Call, implement, openFrom } from '#server/commands/command';
import { family } from '#server/family';
import { grant } from '#server/player/items';
import { claimTask } from '#server/tasks/taskLists';

/**
 * Measures the tasks against the payments of this cycle. Once all are claimed a new cycle starts, with what
 * was paid beyond the highest.
 */
function measure({ player, tables }: Call) {
  const { global, tasks } = player.character;
  const rows = tables.rows('rechargeRewardGift');
  if (rows.length > 0 && rows.every(({ _id }) => tasks.rechargeGift[_id]?.isPicked)) {
    global.recharge_gift_total = Math.max(
      0,
      global.recharge_gift_total - Math.max(...rows.map(voucherPrice)),
    );
    tasks.rechargeGift = {};
  }
  const count = global.recharge_gift_total;
  for (const row of rows) {
    const isPicked = !!tasks.rechargeGift[row._id]?.isPicked;
    tasks.rechargeGift[row._id] = { count, isFinish: count >= voucherPrice(row), isPicked };
  }
  return tasks.rechargeGift;
}

const commands = implement(rechargeTaskContracts, {
  task_recharge_git_list: (_, call) => {
    const rechargeGift = measure(call);
    const { global, tasks } = call.player.character;
    const { recharge_gift_total, recharge_gift_total2 } = global;
    return { rechargeGift, rechargeGift2: tasks.rechargeGift2, recharge_gift_total, recharge_gift_total2 };
  },

  task_pick_recharge_gift: ({ id }, call) => {
    claimTask(call.player.character.tasks.rechargeGift[id]);
    grant(call, call.tables.stacks(call.tables.row('rechargeRewardGift', id), 'item'));
  },
});

export default family({
  commands: openFrom('RechargeGift_open', commands, 'task_recharge_git_list'),
  // No screen shows the second list, so it stays empty: its tasks would light a badge that nothing puts out.
  blank: { character: { tasks: { rechargeGift: {}, rechargeGift2: {} } } },
  onDeed({ kind }, call) {
    if (kind === 'recharged') measure(call);
  },
});
