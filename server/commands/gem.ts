/*
 * Lets players inlay, lock, merge and reroll their gems. Gems are held as counted stacks, keyed by
 * a uid that joins row id, type and quality, and each stack's `planList` says which sockets of
 * which plans it fills. A reroll takes two requests: `gem_cleaning` charges for it and stores the
 * result in `washedGem`, then `gem_cleaning_return` swaps one copy for that result. Because a
 * stack can sit in several plans, both steps check that no socket ends up with a gem that doesn't
 * fit.
 */
import { gemContracts } from '#main/net/contracts/gem';
import { isRecord } from '#main/net/shape';
import { GEM_SOCKETS } from '#main/player/equipment/EquipConst';
import type { GemPlace, GemRecord, Keyed } from '#main/player/records';
import { implement, openFrom } from '#server/commands/command';
import { joinByUid, merge } from '#server/commands/merge';
import { family } from '#server/family';
import { pickByWeight } from '#server/player/drawByWeight';
import {
  addGem,
  fits,
  gemInSocket,
  gemRows,
  heldGem,
  inlay,
  isSocketOpen,
  newGem,
} from '#server/player/gems';
import { pay } from '#server/player/items';
import { gemPart, type PlayerState } from '#server/player/PlayerState';
import { spend } from '#server/player/pieces';
import { demandPlan } from '#server/player/plans';
import { demand, ReplyCode } from '#server/Refusal';
import type { StaticTables, TableRow } from '#server/StaticTables';

export const gemCommands = implement(gemContracts, {
  gem_list: (_, { player }) => {
    const { gems: gemList, washedGem } = player;
    // The pending result isn't owned yet, so it is built from its uid alone, as a single copy, to
    // let the client show it again.
    const lastWash = washedGem && { uid: washedGem.uid, roll: newGem(washedGem.result, 1) };
    return { gem: { ...gemPart(player), gemList, lastWash } };
  },

  /** Puts a gem into the first free socket. */
  gem_wear: ({ planId, uid }, call) => {
    const { player, tables } = call;
    demandPlan(player, call, planId);
    const gem = heldGem(player, uid);
    // Sockets are tried in the order of `GEM_SOCKETS`, and only in the row that matches the gem's
    // type.
    const free = GEM_SOCKETS.find(
      (slotId) =>
        isSocketOpen(player, tables, gem.type, slotId) && !gemInSocket(player, planId, gem.type, slotId),
    );
    demand(free, ReplyCode.NotPossible, 'There is no free socket');
    demand(fits(player, tables, gem, planId, free), ReplyCode.NotPossible, 'Such a gem is inlaid already');
    inlay(player, gem, planId, free);
    call.did('gemInlaid');
    return { gemInfo: gem };
  },

  gem_replace: (wanted, call) => {
    const { player, tables } = call;
    const { planId, typeId, slotId } = wanted;
    demandPlan(player, call, planId);
    const gem = heldGem(player, wanted.uid);
    demand(gem.type === typeId, ReplyCode.NotPossible, 'The gem belongs to another slot');
    demand(isSocketOpen(player, tables, typeId, slotId), ReplyCode.Locked, `Socket ${slotId} is not open`);
    demand(fits(player, tables, gem, planId, slotId), ReplyCode.NotPossible, 'Such a gem is inlaid already');
    const before = gemInSocket(player, planId, typeId, slotId);
    // An empty socket passes, as does a gem with another id, whatever its quality. With the same
    // id the quality must rise: over quality 3, a 4 is accepted and another 3 is refused.
    demand(
      before?.id !== gem.id || before.quality < gem.quality,
      ReplyCode.NotPossible,
      'The inlaid gem is as good',
    );
    inlay(player, gem, planId, slotId);
    call.did('gemInlaid');
    return { gemInfo: gem };
  },

  gem_removal: (place, { player }) => {
    const { planId, typeId, slotId } = place;
    const gem = gemInSocket(player, planId, typeId, slotId);
    demand(gem, ReplyCode.NotPossible, 'The socket is empty');
    // The key joins plan, type and slot, such as `1_2_3`, and must match the one under which the
    // place was stored. The gem itself stays with the player.
    delete gem.planList[`${planId}_${typeId}_${slotId}`];
    return { gemInfo: gem };
  },

  gem_lockstatus: ({ uid }, { player }) => {
    const gem = heldGem(player, uid);
    gem.isLock = gem.isLock === 1 ? 0 : 1;
  },

  gem_synthetic: ({ gemIds }, call) => {
    const { player, tables } = call;
    const made: GemRecord[] = [];
    // `merge` drives the work through these two callbacks: `take` spends the copies used up, and
    // `make` adds each result to the player and to `made`, from which the reply is put together.
    const merges = merge(gemIds, call, {
      take: (uid, count) => spend(player.gems, uid, count),
      make: (type, quality) => {
        const rows = gemRows(tables, type, quality);
        // Having no rows for the wanted quality is how the highest quality shows itself; no
        // maximum is stored.
        demand(rows.length > 0, ReplyCode.AtHighest, `There is no gem of quality ${quality}`);
        // The parts must stay in this order, since the string is the gem's uid: row 12 of type 3
        // and quality 4 gives `12_3_4`.
        made.push(addGem(player, `${pickByWeight(rows, call.chance)._id}_${type}_${quality}`, 1));
      },
    });
    player.character.gem.gemSyntheticNum += merges;
    call.did('gemMerged', merges);
    return { syntheticGemList: joinByUid(made) };
  },

  gem_get_synthetic_params: () => ({ params: {} }),

  /** Rolls another gem of the same slot and quality, which the player may keep or discard. */
  gem_cleaning: ({ uid }, call) => {
    const { player, tables } = call;
    const gem = heldGem(player, uid);
    demandWashable(gem, player.character.equipment.selectPlan);
    const price = tables.settingValue('Gem_WashAttribute_Cost');
    // The setting holds the item's id and one amount for each quality. A quality without an amount
    // gives 0, which the next check refuses.
    const count = isRecord(price) ? Number(price[gem.quality] ?? 0) : 0;
    demand(isRecord(price) && count > 0, ReplyCode.NotPossible, 'This gem can not be washed');
    pay(call, [{ id: String(price.id), count }]);
    const rolled = (row: TableRow<'Gem'>) => newGem(`${row._id}_${gem.type}_${gem.quality}`, 1);
    // Leaves out the gem itself, so a reroll brings a different one, and any gem that couldn't
    // take over the sockets of a last copy.
    const others = gemRows(tables, gem.type, gem.quality).filter(
      (row) => rolled(row).uid !== uid && canFollow(player, tables, rolled(row), gem),
    );
    demand(others.length > 0, ReplyCode.NotPossible, 'There is no other gem of this kind');
    const gemInfo = rolled(pickByWeight(others, call.chance));
    // The gem isn't touched yet. A second reroll overwrites the first, so only the latest result
    // can be kept.
    player.washedGem = { uid, result: gemInfo.uid };
    call.did('gemWashed');
    return { gemInfo };
  },

  /** Replaces a gem with its reroll. If the last copy was socketed, the new gem takes its sockets. */
  gem_cleaning_return: ({ uid }, { player, tables }) => {
    const gem = heldGem(player, uid);
    const { washedGem } = player;
    // Only one reroll is pending at a time and it belongs to one uid, so a result can't be taken
    // in exchange for some other gem.
    demand(washedGem?.uid === uid, ReplyCode.NotPossible, 'There is no washing to take');
    demandWashable(gem, player.character.equipment.selectPlan);
    // Asked again although `gem_cleaning` asked before, because the player may have inlaid other
    // gems between the two requests.
    const canTake = canFollow(player, tables, newGem(washedGem.result, 1), gem);
    demand(canTake, ReplyCode.NotPossible, 'Such a gem was inlaid meanwhile');
    player.washedGem = undefined;
    addGem(player, washedGem.result, 1);
    const rolled = heldGem(player, washedGem.result);
    // Must run before the count drops: `placesLeft` recognises the last copy by a count of 1, and
    // after the decrement the sockets would be left out.
    for (const { planId, slotId } of placesLeft(gem)) inlay(player, rolled, planId, slotId);
    gem.count--;
    if (gem.count === 0) delete player.gems[uid];
    return { gemInfo: rolled };
  },
});

/**
 * The last copy can't be rerolled if another plan uses it, or if it is locked and not in the current plan.
 */
function demandWashable({ count, isLock, planList }: GemRecord, currentPlan: number): void {
  // With plan 1 current, a last copy used in plan 2 is refused, and so is a locked one in no plan.
  // One used only in plan 1 passes, locked or not, because the new gem takes its place there.
  const plans = Object.values(planList).map(({ planId }) => planId);
  const isNeeded =
    plans.some((planId) => planId !== currentPlan) || (isLock === 1 && !plans.includes(currentPlan));
  demand(count > 1 || !isNeeded, ReplyCode.InUse, 'The last copy of this gem is locked or in use');
}

/** The sockets that are vacated when one more copy of this gem is removed. */
const placesLeft = ({ count, planList }: GemRecord): GemPlace[] =>
  count === 1 ? Object.values(planList) : [];

/** Whether `gem` fits every socket that `left` vacates. */
const canFollow = (player: PlayerState, tables: StaticTables, gem: GemRecord, left: GemRecord): boolean =>
  placesLeft(left).every(({ planId, slotId }) => fits(player, tables, gem, planId, slotId));

declare module '#server/player/PlayerState' {
  interface PlayerState {
    /** By uid. */
    gems: Keyed<GemRecord>;
    /** A gem's reroll, pending until the player keeps or discards it. */
    washedGem?: { uid: string; result: string };
  }
}

export default family({
  commands: openFrom(
    'Gem_System_Unlock',
    gemCommands,
    'gem_list',
    'gem_get_synthetic_params',
    // The first gems come from chests, whose rewards are shown with their lock.
    'gem_lockstatus',
  ),
  blank: { gems: {}, character: { gem: { gemSyntheticNum: 0 } } },
});
