/** What the screens of the pass, the funds and the stamina share. */
import type { Prefab } from '#engine/Asset';
import type { Node } from '#engine/Node';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';

/** The distance between reward rows on the special offers' pages, and on the pass's and the funds' own screens. */
export const ROW_PITCH = { page: 208, screen: 300 } as const;

export interface ItemStack {
  id: string | number;
  count: number;
}

/** Sums the counts by item. Numeric ids come first and rise; the others keep their order. */
export function sumItems(stacks: readonly ItemStack[]): ItemStack[] {
  const totals: Record<string, number> = {};
  for (const { id, count } of stacks) totals[id] = (totals[id] ?? 0) + count;
  return Object.entries(totals).map(([id, count]) => ({ id, count }));
}

/** Shows the summed items in a list, reusing the item cells that it has. */
export function showItemSums(list: Node, itemPrefab: Prefab, stacks: readonly ItemStack[]): void {
  const cells = list.children.flatMap((child) => child.getComponent(ItemCmpt) ?? []);
  for (const { node } of cells) node.active = false;
  for (const [i, { id, count }] of sumItems(stacks).entries()) {
    const cell = cells[i] ?? itemPrefab.create().getComponent(ItemCmpt)!;
    cell.showReward(id, count);
    cell.node.active = true;
    if (!cell.node.parent) list.addChild(cell.node);
  }
}
