/*
 * Builds the cell for one reward and appends it to a parent node. `rtype` picks the route: gems
 * and equipment come from `PropNodeFactory` and are scaled down, and everything else becomes an
 * item cell from a prefab. The three routes meet in the local `add`, which attaches the cell and
 * only then hands it to `onCreated`. `style`, `isRare` and `onSelect` affect item cells only.
 */
import type { Node } from '#engine/Node';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { PropNodeFactory } from '#game/city/cells/PropNodeFactory';
import { gemModelOf } from '#game/city/rewards/rewardCells';
import type { EquipItemView } from '#game/equip/cells/EquipItemView';
import { EViewType } from '#game/equip/gems/GemstoneIconCtrl';
import type { GemstoneIconView } from '#game/equip/gems/GemstoneIconView';
import { RES, UIe } from '#main/ui/RES';

/** A reward as the tables list it. A gem's id is "gem_slot_quality". */
export interface RewardEntry {
  id: string | number;
  count?: number;
  num?: number;
  rtype?: number;
}

export type RewardCell = ItemCmpt | EquipItemView | GemstoneIconView;

/** How an item's cell differs from the usual one. */
export const CellStyle = {
  Plain: 0,
  NoCount: 1,
  CountOne: 2,
  Highlighted: 3,
  NoOwnedCount: 4,
  NoParticles: 5,
  Selectable: 6,
} as const;

export interface CellOptions {
  onSelect?: (() => void) | null;
  style?: number | null;
  isRare?: boolean;
  onCreated?(cell: RewardCell): void;
}

const RewardKind = { Equipment: 1, Gem: 2 } as const;
const ICON_SCALE = 0.8;

/** Appends a reward's cell to `parent`, on a later frame if its layout has to be loaded first. */
export function addRewardCell(parent: Node, reward: RewardEntry, options: CellOptions = {}): void {
  const id = String(reward.id);
  // `count` wins over `num` even when it is 0, and a reward with neither gets 0.
  const count = reward.count ?? reward.num ?? 0;
  const add = (cell: RewardCell) => {
    // The parent can be destroyed while a prefab is still loading. The cell would then belong to
    // nobody, so it is destroyed and `onCreated` isn't called.
    if (!parent.isValid) return cell.node.destroy();
    parent.addChild(cell.node);
    options.onCreated?.(cell);
  };
  if (Number(reward.rtype) === RewardKind.Gem) {
    // For example, "7_2_4" gives gem "7", type 2 and quality 4.
    const [gem, type, quality] = id.split('_');
    PropNodeFactory.createGemNode((view) => {
      view.ctrl.setViewType(EViewType.Display);
      view.ctrl.setModel(
        gemModelOf({ id: gem, uid: gem, type: Number(type), quality: Number(quality), count }),
      );
      view.node.setScale(ICON_SCALE);
      add(view);
    });
  } else if (Number(reward.rtype) === RewardKind.Equipment) {
    PropNodeFactory.createEquipNode((view) => {
      view.setEquipId(id);
      view.setCount(count);
      view.node.setScale(ICON_SCALE);
      add(view);
    });
  } else {
    RES.getPrefabAsync(UIe.Prefab.item, (error, node) => {
      if (node) add(fillItem(node.getComponent(ItemCmpt)!, id, count, options));
      else console.error(error);
    });
  }
}

function fillItem(cell: ItemCmpt, id: string, count: number, { style, isRare, onSelect }: CellOptions) {
  // A reward of 50 is passed on as 0 with `NoCount`, as 1 with `CountOne`, and as 50 with the
  // other styles.
  cell.getNum = style === CellStyle.NoCount ? 0 : style === CellStyle.CountOne ? 1 : count;
  if (style === CellStyle.NoCount || style === CellStyle.NoOwnedCount) cell.type = 1;
  if (style === CellStyle.Highlighted && cell.effect2) cell.effect2.active = true;
  cell.isShowP_e = style !== CellStyle.NoParticles;
  cell.selectEvent = style === CellStyle.Selectable;
  // Only a selectable cell gets a tap callback, and without an `onSelect` that callback does
  // nothing.
  cell.initParams(cell.selectEvent ? [id, () => onSelect?.(), undefined] : id);
  if (isRare) cell.showRareBgEffect();
  return cell;
}
