/*
 * Runs an event in which each ticket uncovers one slot of a board, picked by weight among those
 * still covered. Drawing the slot `FIRST_WISH_SLOT` replaces the board with a fresh one and raises
 * `drawNum`, which therefore counts boards and not draws. Finished boards unlock boxes, and those
 * reached but not claimed are mailed when the event ends.
 */
import {
  FIRST_WISH_SLOT,
  WISH_TREE_KEY,
  type WishTreeRecord,
  wishTreeContracts,
} from '#main/net/contracts/smallEvents';
import { Item } from '#main/player/items/Item';
import type { World } from '#server/Call';
import { implement } from '#server/commands/command';
import { EventKind, mailUnclaimed } from '#server/events/eventKind';
import { family } from '#server/family';
import { drawByWeight } from '#server/player/drawByWeight';
import { claimOnce } from '#server/player/guards';
import { grant, pay } from '#server/player/items';
import { demand, ReplyCode } from '#server/Refusal';

/**
 * In the record, `weight` is only a flag: 1 for covered, 0 for drawn. The real odds are read from
 * the table at each draw.
 */
const COVERED = 1;

function coveredBoard({ tables }: World): WishTreeRecord['taskList'] {
  const slots = tables.rows('WorldTree').map((row) => {
    // Only the first reward of a row is used.
    const [{ id, count }] = tables.stacks(row, 'rewards');
    return { id: String(row._id), weight: COVERED, reward: { id, count } };
  });
  return Object.fromEntries(slots.map((slot) => [slot.id, slot]));
}

/**
 * `drawNum` starts at 1 for the first board, so finished boards are one fewer. At `drawNum` 3, two
 * are finished: a box that asks for 2 is reached, one that asks for 3 is not.
 */
const reachedBoxes = ({ drawNum }: WishTreeRecord, { tables }: World) =>
  tables.rows('WorldTreeTotal').filter((box) => box.drawNum <= drawNum - 1);

export const wishTree = new EventKind<WishTreeRecord>('wishTree', {
  begin: (_run, _player, world) => ({ drawNum: 1, pickList: {}, taskList: coveredBoard(world) }),
  end(record, player, world) {
    const due = reachedBoxes(record, world).filter(({ _id }) => !record.pickList[_id]);
    const rewards = due.flatMap((box) => world.tables.stacks(box, 'rewards'));
    mailUnclaimed(player, world, rewards, { event: 'wish_title' });
  },
});

const commands = implement(wishTreeContracts, {
  task_getWorldTree: (_, call) => ({ WorldTree: wishTree.held(call, WISH_TREE_KEY) }),

  task_drawWorldTree: (_, call) => {
    const record = wishTree.running(call, WISH_TREE_KEY);
    pay(call, [{ id: Item.wishTickets, count: 1 }]);
    // The board is renewed as soon as the first-wish slot is drawn, so that slot is still covered
    // here and the list isn't empty, provided the table has its row.
    const covered = Object.values(record.taskList).filter(({ weight }) => weight === COVERED);
    // Must keep the order of `covered`, because the draw returns an index that is used on both
    // lists.
    const weights = covered.map(({ id }) => call.tables.number('WorldTree', id, 'weight'));
    const slot = covered[drawByWeight(weights, call.chance)];
    slot.weight = 0;
    grant(call, [slot.reward]);
    if (Number(slot.id) === FIRST_WISH_SLOT) {
      record.drawNum++;
      // `slot` still points into the old board, so the reply below can name the drawn slot
      // although the record already shows the new one.
      record.taskList = coveredBoard(call);
    }
    return { WorldTree: record, id: slot.id, rewardInfo: slot.reward };
  },

  task_pickWorldTree: ({ id }, call) => {
    const record = wishTree.running(call, WISH_TREE_KEY);
    const box = reachedBoxes(record, call).find(({ _id }) => String(_id) === id);
    demand(box, ReplyCode.Locked, `Box ${id} is not reached`);
    claimOnce(record.pickList, id, true);
    grant(call, call.tables.stacks(box, 'rewards'));
    return { WorldTree: record };
  },
});

export default family({ commands, events: [wishTree] });
