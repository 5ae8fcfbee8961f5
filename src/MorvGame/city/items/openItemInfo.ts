import type { Node } from '#engine/Node';
import { CommonItemInfo } from '#game/city/items/CommonItemInfo';
import { openTip } from '#game/city/tips/openTip';
import { fromCentre } from '#game/city/tips/placement';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { ExcelEquipment } from '#main/tables/equipment/ExcelEquipment';
import { ExcelMItem } from '#main/tables/items/ExcelMItem';
import { UIID } from '#main/ui/UIID';

/** How far from the screen's centre line the popup may stand. */
const REACH = 180;

export function hasItemInfo(id: string): boolean {
  return !!(ExcelMItem.Inst.getDataById(id) ?? ExcelEquipment.Inst.getEquipmentDataById(Number(id)));
}

/** Describes an item or a piece of equipment near a cell. `yFor` gives the popup's y for its height. */
export function openItemInfo(
  cell: Node,
  id: string,
  count: number | undefined,
  yFor: (height: number) => number,
): void {
  const { x } = fromCentre(cell, REACH);
  openTip(UIID.CommonItemInfo, (node) => {
    const info = node.getComponent(CommonItemInfo)!;
    info.place = (height) => ({ x, y: yFor(height) });
    info.showItem(id, count);
    TweenUtil.commonLayerPop(node);
  });
}

/** Replaces the node's touch listeners with a tap that describes the item. Unknown ids change nothing. */
export function showItemInfo(node: Node, itemId: string | number, count?: number | null): void {
  const id = String(itemId);
  if (!hasItemInfo(id)) return;
  BtnUtil.clearEvent(node);
  node.on('touch-end', () => {
    const { y } = fromCentre(node, REACH);
    openItemInfo(node, id, count ?? undefined, (height) => y + height - 120);
  });
}
