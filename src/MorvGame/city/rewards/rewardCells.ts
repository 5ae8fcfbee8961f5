/*
 * Turns a reply into a uniform list of rewards, so that a screen can show items, gems, frames and
 * equipment without knowing their kinds. `rewardsOf` sorts the reply by kind and maps each entry
 * to a `Reward`, whose name and quality are read at once from the tables or the gem's model. The
 * cell is built only when `createCell` is called, and is handed over through the callback with its
 * data already set.
 */
import type { Node } from '#engine/Node';
import type { PropItemCtrl } from '#game/city/cells/PropItemCtrl';
import { PropNodeFactory } from '#game/city/cells/PropNodeFactory';
import { equipmentName } from '#game/city/items/describeItem';
import { EViewType } from '#game/equip/gems/GemstoneIconCtrl';
import { GemstoneData } from '#main/player/gems/GemstoneData';
import { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';
import type { ItemGain } from '#main/player/items/HItems';
import { type EquipmentReward, type GemReward, gainsOf, type RewardReply } from '#main/player/RewardReply';
import { ExcelEquipment } from '#main/tables/equipment/ExcelEquipment';
import { itemConfigs, playerHeadConfigs } from '#main/tables/initConfig';

/** One thing that the player gained. */
export interface Reward {
  /**
   * Empty for an item or frame that has no row in its table.
   */
  readonly name: string;
  readonly quality: number;
  /** Creates its cell, without a parent. `use` may run on a later frame. */
  createCell(use: (cell: Node) => void): void;
}

const HEAD_SCALE = 0.85;
const FRAME_QUALITY = 5;

/** Returns what a reply granted, by kind. Unless the reply has its `gains`, call it before the next reply comes. */
export function rewardsOf(reply: RewardReply | null | undefined, onItemCell?: (ctrl: PropItemCtrl) => void) {
  return {
    items: gainsOf(reply)
      .filter(({ count }) => count > 0)
      .map((gain) => itemReward(gain, onItemCell)),
    gems: Object.values(reply?.gemList ?? {}).map(gemReward),
    frames: Object.values(reply?.frameList ?? {}).map(frameReward),
    equipment: Object.values(reply?.equipmentList ?? {}).map(equipmentReward),
  };
}

export function gemModelOf({ id, uid, quality, count, type }: GemReward): NewGemstoneModel {
  // An empty or missing `id` is replaced by the `uid`. Quality and type are converted because
  // replies may carry them as text.
  const gem = { id: id || uid, uid, count, quality: Number(quality), type: Number(type) };
  return new NewGemstoneModel(new GemstoneData().init(gem));
}

export function itemReward({ id, count }: ItemGain, onCell?: (ctrl: PropItemCtrl) => void): Reward {
  const row = itemConfigs.GetConfig(id);
  return {
    name: row?.name ?? '',
    quality: row?.quality ?? 1,
    createCell: (use) =>
      PropNodeFactory.createItemNode((ctrl) => {
        // The data is set before `onCell` runs, and `onCell` runs before `use`, so a caller can
        // adjust the filled cell before it is placed.
        ctrl.setData({ id, num: count });
        onCell?.(ctrl);
        use(ctrl.getNode());
      }),
  };
}

export function gemReward(gem: GemReward): Reward {
  // One model serves the name, the quality and every cell made from this reward.
  const model = gemModelOf(gem);
  return {
    name: model.name,
    quality: model.quality,
    createCell: (use) =>
      PropNodeFactory.createGemNode(({ ctrl, node }) => {
        ctrl.setViewType(EViewType.Display);
        ctrl.setModel(model);
        use(node);
      }),
  };
}

export function equipmentReward({ id = '', uid, count }: EquipmentReward): Reward {
  return {
    name: equipmentName(id),
    quality: ExcelEquipment.Inst.getEquipmentDataById(Number(id))?.equipQuality ?? 1,
    createCell: (use) =>
      PropNodeFactory.createEquipNode((view) => {
        view.setEquipId(id, uid);
        // A missing or zero count is shown as 1, since the entry itself stands for a piece gained.
        view.setCount(count || 1);
        use(view.node);
      }),
  };
}

/**
 * Frames take their name from the table but share one fixed quality.
 */
function frameReward(id: string | number): Reward {
  return {
    name: playerHeadConfigs.GetConfig(id)?.name ?? '',
    quality: FRAME_QUALITY,
    createCell: (use) =>
      PropNodeFactory.createHeadNode((ctrl) => {
        ctrl.setData({ headFrameId: Number(id) });
        ctrl.getNode().setScale(HEAD_SCALE);
        use(ctrl.getNode());
      }),
  };
}
