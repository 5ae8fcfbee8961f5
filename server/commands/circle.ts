/*
 * Raises a player's circle through paid levels and breakthroughs, gives its runes stars, and
 * places runes in the slots of several plans. The handlers that change something get the circle
 * from openCircle, which checks the player's level and refreshes the open slots, and then edit
 * that record in place. A rune has to be in `runesList`, which circle_runesUpStar fills, before it
 * can be slotted or shown.
 */
import {
  circleContracts,
  HIGHEST_RUNE_STAR,
  NO_RUNE,
  RUNE_COPIES,
  RUNE_SLOTS,
} from '#main/net/contracts/circle';
import { PLANS } from '#main/player/equipment/EquipConst';
import type { CircleRecord, RuneSlot } from '#main/player/records';
import { type Call, implement } from '#server/commands/command';
import { family } from '#server/family';
import { demandLevel } from '#server/player/guards';
import { pay } from '#server/player/items';
import { demand, ReplyCode } from '#server/Refusal';
import type { Stack } from '#server/StaticTables';

/** Returns the player's circle, after opening the slots that the player's title has earned. */
function currentCircle({ player: { character }, tables }: Call): CircleRecord {
  // Indexed by slot - 1. With the default settings a PlayerTitle of 20 reaches 0 and 17 but not
  // 29, so it earns slots 1 and 2.
  const titles = [0, tables.setting('CircleSlots2_Open', 17), tables.setting('CircleSlots3_Open', 29)];
  const earned = RUNE_SLOTS.filter((slot) => character.global.PlayerTitle >= titles[slot - 1]);
  // Despite its name, `isLock` is true for an open slot: openSlot refuses a slot without it.
  for (const plan of PLANS)
    for (const slot of earned) character.circle.useRunes[`${plan}_${slot}`].isLock = true;
  return character.circle;
}

function openCircle(call: Call): CircleRecord {
  demandLevel(call, call.tables.setting('Circle_Open', 8));
  return currentCircle(call);
}

/** Returns the price of the breakthrough that is due, if the circle stands at a cap. */
function dueBreakthrough({ player, tables }: Call): Stack | undefined {
  const { level, breakLevel } = player.character.circle.circleInfo;
  // After a breakthrough at level 10 `breakLevel` is 10 too, so the same cap isn't charged twice.
  // At level 11 the comparison holds again, and row 11 decides whether a price is due.
  return breakLevel < level
    ? tables.stacks(tables.row('CircleLevel', level), 'breakThroughConsumption')[0]
    : undefined;
}

function openSlot({ useRunes }: CircleRecord, planId: number, slotId: number): RuneSlot {
  const slot = useRunes[`${planId}_${slotId}`];
  demand(slot.isLock, ReplyCode.Locked, `Slot ${slotId} is not open`);
  return slot;
}

function demandRune({ runesList }: CircleRecord, runeId: string): void {
  demand(runesList[runeId], ReplyCode.NotOwned, `Rune ${runeId} is not activated`);
}

export const circleCommands = implement(circleContracts, {
  circle_circleInfo: (_, call) => ({ circle: currentCircle(call) }),

  circle_upgrade: (_, call) => {
    const { circleInfo } = openCircle(call);
    // The row of the present level prices the step to the next one, so it is read before the level
    // rises.
    const [price] = call.tables.stacks(
      call.tables.row('CircleLevel', circleInfo.level),
      'fragmentConsumption',
    );
    demand(price, ReplyCode.AtHighest, 'The circle is at its highest level');
    demand(!dueBreakthrough(call), ReplyCode.Locked, 'The circle needs a breakthrough first');
    pay(call, [price]);
    circleInfo.level++;
    call.did('circleRaised');
    return { circleInfo };
  },

  circle_breakLevel: (_, call) => {
    const { circleInfo } = openCircle(call);
    const price = dueBreakthrough(call);
    demand(price, ReplyCode.NotPossible, 'The circle is not at a level cap');
    pay(call, [price]);
    circleInfo.breakLevel = circleInfo.level;
    return { circleInfo };
  },

  circle_runesUpStar: ({ circleId }, call) => {
    const { runesList } = openCircle(call);
    demand(call.tables.row('CircleRunes', circleId), ReplyCode.NotPossible, `There is no rune ${circleId}`);
    // A rune that isn't in the list counts as 0 stars, so the first payment activates it at star
    // 1.
    const star = (runesList[circleId]?.star ?? 0) + 1;
    demand(star <= HIGHEST_RUNE_STAR, ReplyCode.AtHighest, 'The highest star is reached');
    pay(call, [{ id: circleId, count: RUNE_COPIES }]);
    runesList[circleId] = { star };
    return { runesList };
  },

  circle_select_plan: ({ planId }, call) => {
    openCircle(call).selectPlan = planId;
  },

  // A rune that is in another slot of the plan moves.
  circle_runesUsed: ({ planId, slotId, runesId }, call) => {
    const circle = openCircle(call);
    demandRune(circle, runesId);
    const target = openSlot(circle, planId, slotId);
    const slots = RUNE_SLOTS.map((slot) => circle.useRunes[`${planId}_${slot}`]);
    // This also clears the target if it holds the rune already, so the assignment must come after
    // the loop. Moving a rune from slot 1 to slot 3 empties slot 1 and replaces what slot 3 held.
    for (const slot of slots) if (slot.runesId === runesId) slot.runesId = NO_RUNE;
    target.runesId = runesId;
    return { useRunes: circle.useRunes };
  },

  circle_runesRemoved: ({ planId, slotId }, call) => {
    const circle = openCircle(call);
    openSlot(circle, planId, slotId).runesId = NO_RUNE;
    return { useRunes: circle.useRunes };
  },

  circle_runesShow: ({ planId, runesId, isCancel }, call) => {
    const circle = openCircle(call);
    const { showRunes } = circle;
    demandRune(circle, runesId);
    // A cancel takes effect only if this rune is the one shown, so a cancel for an earlier rune
    // leaves a newer choice alone.
    if (!isCancel) showRunes[planId] = runesId;
    else if (showRunes[planId] === runesId) delete showRunes[planId];
    return { showRunes };
  },
});

const blankSlots = (plan: number) =>
  RUNE_SLOTS.map((slot) => [`${plan}_${slot}`, { runesId: NO_RUNE, isLock: slot === 1 }] as const);

export default family({
  commands: circleCommands,
  blank: {
    character: {
      circle: {
        circleInfo: { level: 1, breakLevel: 0 },
        runesList: {},
        selectPlan: 1,
        showRunes: {},
        useRunes: Object.fromEntries(PLANS.flatMap(blankSlots)),
      },
    },
  },
});
