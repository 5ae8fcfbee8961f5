/*
 * Gives testers shortcuts to items, gear, gems, wish scores and passed levels, without the usual
 * costs or battles. Every command is wrapped by developerOnly, which flags it for developer mode.
 * The handlers check ids against the tables or the known kinds before they change the player, so a
 * mistyped id is refused and leaves no broken entry.
 */
import { developerContracts } from '#main/net/contracts/developer';
import { isBoxId } from '#main/player/boxKinds';
import { developerOnly, implement } from '#server/commands/command';
import { family } from '#server/family';
import { isGem } from '#server/player/gems';
import { grantPieces } from '#server/player/grantGift';
import { countOf, grant, setCount } from '#server/player/items';
import { canHave } from '#server/player/pieces';
import { followLevel, passLevel, wavesOf } from '#server/player/progress';
import { demand, ReplyCode } from '#server/Refusal';

/** Commands of the developer consoles. */
export const developerCommands = developerOnly(
  implement(developerContracts, {
    global_add_items: ({ itemId, count }, { player, tables }) => {
      demand(tables.row('Item', itemId), ReplyCode.NotPossible, `There is no item ${itemId}`);
      // `count` is added to what the player owns, and the sum stops at 0: 5 owned and a count of
      // -8 leave 0.
      setCount(player, itemId, Math.max(0, countOf(player, itemId) + count));
      followLevel(player, tables);
    },

    /** Deletes all unequipped equipment (1) or gems (2). */
    global_clear_data: ({ type }, { player }) => {
      const list: Record<string, { planList: object }> = type === 1 ? player.equipments : player.gems;
      // Object.entries makes its list before the loop starts, so deleting from the record
      // meanwhile skips nothing. An empty `planList` means that no plan uses the piece.
      for (const [uid, { planList }] of Object.entries(list))
        if (Object.keys(planList).length === 0) delete list[uid];
    },

    /** Wins the given level, or the next one, without a battle. */
    pve_quick_pass: (wanted, call) => {
      const { global, pve } = call.player.character;
      // A level id of 0 or none selects the next level: with a `max_level` of 12 that is 13.
      const levelId = Number(wanted.levelId || global.max_level + 1);
      demand(call.tables.row('Levels', levelId), ReplyCode.NotPossible, `There is no level ${levelId}`);
      // The earlier record is spread first, so its reward flags survive another pass. The fields
      // after it overwrite the result, and `passCount` goes up by one.
      pve[levelId] = {
        ...(pve[levelId] ?? { pickReward1: false, pickReward2: false, pickReward3: false }),
        levelId,
        time: 1,
        hpRate: 100,
        passCount: (pve[levelId]?.passCount ?? 0) + 1,
        pipeCount: wavesOf(call, levelId),
      };
      passLevel(call.player, call, levelId, true);
      call.did('levelPassed', 1, levelId);
      return { pveInfo: pve[levelId] };
    },

    equipment_create: ({ equipmentId, att1, att2 }, call) => {
      const exists = call.tables.row('Equipment', equipmentId);
      demand(exists, ReplyCode.NotPossible, `There is no piece ${equipmentId}`);
      // Attributes that were left out are dropped. The rest are all checked before the piece is
      // granted, so one impossible attribute means no piece at all.
      const attributes = [att1, att2].filter(Boolean);
      for (const each of attributes) {
        const isPossible = canHave(call, equipmentId, each);
        demand(isPossible, ReplyCode.NotPossible, `The piece ${equipmentId} can't have ${each}`);
      }
      return { equipmentInfo: grantPieces(call, equipmentId, 1, attributes)[0] };
    },

    gem_create: ({ gemId, type, quality }, call) => {
      const id = `${gemId}_${type}_${quality}`;
      // An underscore separates the parts of the joined id, so a `gemId` with one of its own would
      // blur where the type and quality begin.
      demand(
        !gemId.includes('_') && isGem(call.tables, id),
        ReplyCode.NotPossible,
        `There is no gem ${gemId}`,
      );
      return { gemInfo: grant(call, [{ id, count: 1, rtype: 2 }]).gemList[0] };
    },

    global_add_wish_score: ({ type, count }, { player }) => {
      // The field name is built from `type`. For an unknown box the addition below would create a
      // new field holding NaN.
      demand(isBoxId(type), ReplyCode.NotPossible, `There is no box ${type}`);
      player.character.global[`${type}_wish_score`] += count;
    },
  }),
);

export default family({ commands: developerCommands });
