import { developerContracts } from '#main/net/contracts/developer';
import { developerOnly, implement } from '#server/commands/command';
import { family } from '#server/family';
import { addGem, gemRows } from '#server/player/gems';
import { countOf, setCount } from '#server/player/items';
import { addEquipment } from '#server/player/pieces';
import { followLevel, passLevel, wavesOf } from '#server/player/progress';
import { demand, ReplyCode } from '#server/Refusal';

/** What the consoles of developers ask for. */
export const developerCommands = developerOnly(
  implement(developerContracts, {
    global_add_items: ({ itemId, count }, { player, tables }) => {
      demand(tables.row('Item', itemId), ReplyCode.NotPossible, `There is no item ${itemId}`);
      const items = setCount(player, itemId, Math.max(0, countOf(player, itemId) + count));
      followLevel(player, tables);
      return { items };
    },

    /** Throws away everything that isn't worn: pieces (1) or gems (2). */
    global_clear_data: ({ type }, { player }) => {
      const list: Record<string, { planList: object }> = type === 1 ? player.equipments : player.gems;
      for (const [uid, { planList }] of Object.entries(list))
        if (Object.keys(planList).length === 0) delete list[uid];
      return {};
    },

    /** Wins a level without a battle: the one named, or the next. */
    pve_quick_pass: (wanted, call) => {
      const { global, pve } = call.player.character;
      const levelId = Number(wanted.levelId || global.max_level + 1);
      demand(call.tables.row('Levels', levelId), ReplyCode.NotPossible, `There is no level ${levelId}`);
      pve[levelId] = {
        ...(pve[levelId] ?? { pickReward1: false, pickReward2: false, pickReward3: false }),
        levelId,
        time: 1,
        hpRate: 100,
        passCount: (pve[levelId]?.passCount ?? 0) + 1,
        pipeCount: wavesOf(call, levelId),
      };
      passLevel(call.player, call, levelId, true);
      return { pveInfo: pve[levelId] };
    },

    equipment_create: ({ equipmentId }, call) => {
      const exists = call.tables.row('Equipment', equipmentId);
      demand(exists, ReplyCode.NotPossible, `There is no piece ${equipmentId}`);
      const equipmentList = addEquipment(call.player, call, equipmentId, 1);
      return { equipmentInfo: equipmentList[0], equipmentList };
    },

    gem_create: ({ gemId, type, quality }, { player, tables }) => {
      const exists = gemRows(tables, type, quality).some(({ _id }) => String(_id) === gemId);
      demand(exists, ReplyCode.NotPossible, `There is no gem ${gemId}`);
      const gemInfo = addGem(player, `${gemId}_${type}_${quality}`, 1);
      return { gemInfo, gemList: [gemInfo] };
    },
  }),
);

export default family({ commands: developerCommands });
