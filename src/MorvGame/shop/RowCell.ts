import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import { ShopCell } from '#game/shop/ShopCell';
import type { UICmpt } from '#main/ui/UICmpt';

/** A cell that shows one row. To reuse one, call `initParams` and `start` again. */
export abstract class RowCell<Row> extends ShopCell {
  data: Row;

  override initParams(row: Row): void {
    this.data = row;
  }

  protected tellOwner(): void {
    this.fun?.call(this.target);
  }
}

/** Gives each row a cell of the list, reusing cells by position and hiding the surplus. */
export function fillCells<Row, Cell extends UICmpt>(
  list: Node,
  rows: readonly Row[],
  [prefab, type]: readonly [Prefab, new () => Cell],
  prepare?: (cell: Cell, index: number) => void,
): void {
  for (const surplus of list.children.slice(rows.length)) surplus.active = false;
  for (const [i, row] of rows.entries()) {
    const known: Node | undefined = list.children[i];
    const node = known ?? prefab.create();
    const cell = node.getComponent(type)!;
    cell.initParams(row);
    prepare?.(cell, i);
    node.active = true;
    if (known) cell.start();
    else list.addChild(node);
  }
}

export const storeArt = (name: string): string => `Activity/shangcheng/ziyuan/${name}`;
