/*
 * Builds and runs a filter panel whose two rows are filled from a cell template on the first
 * toggle. A tap closes the panel and reports the value through `FilterChoices`, but it doesn't
 * move the highlight. That is done by `mark`, which the owner calls with the choice now in force.
 */
import { cloneNode } from '#engine/cloneNode';
import type { Node } from '#engine/Node';
import { Sprite } from '#engine/widgets/Sprite';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { textByAnyKey } from '#main/lang/textByKey';
import { EQUIP_SLOTS, EquipType } from '#main/player/equipment/EquipConst';
import { RES } from '#main/ui/RES';

export interface FilterChoices {
  /** The attribute families, and the start of their text keys. */
  families: readonly number[];
  familyKey: string;
  /** The picture of each family but the first, which stands for all. */
  familySign(family: number): string;
  /**
   * Receives the tapped slot, or `EquipType.None` for the cell that stands for all slots.
   */
  onSlot(slot: number): void;
  onFamily(family: number): void;
}

/** A panel with a row of slots and a row of attribute families. A choice closes it. */
export class FilterPanel {
  private readonly slotRow: Node;
  private readonly familyRow: Node;
  private isBuilt = false;
  /**
   * Kept so that a choice marked before the cells exist can be applied once they are built.
   */
  private chosen: [slot: number, family: number];

  constructor(
    private readonly node: Node,
    private readonly template: Node,
    private readonly choices: FilterChoices,
  ) {
    this.slotRow = node.getChildByName('layout_1')!;
    this.familyRow = node.getChildByName('layout_2')!;
    // Both rows start on their first cell, the one that stands for all.
    this.chosen = [EquipType.None, choices.families[0]];
    BtnUtil.btnClick(node.getChildByName('MaskBg')!, () => this.close());
  }

  toggle(): void {
    // Building waits for the first opening, so a panel that is never opened creates no cells and
    // loads no pictures.
    if (!this.isBuilt) this.build();
    this.node.active = !this.node.active;
  }

  close(): void {
    this.node.active = false;
  }

  mark(slot: number, family: number): void {
    this.chosen = [slot, family];
    markCell(this.slotRow, slot);
    markCell(this.familyRow, family);
  }

  private build(): void {
    const { families, familyKey, familySign, onSlot, onFamily } = this.choices;
    this.isBuilt = true;
    // The "all" cell comes first and gets no icon, as there is no single slot to picture.
    for (const slot of [EquipType.None, ...EQUIP_SLOTS]) {
      const cell = this.addCell(this.slotRow, slot, 'gemstonePosName_', onSlot);
      if (slot !== EquipType.None) showIcon(cell, `equipmentPos/equip_pos_${slot}`);
    }
    for (const [i, family] of families.entries()) {
      const cell = this.addCell(this.familyRow, family, familyKey, onFamily);
      if (i > 0) showIcon(cell, familySign(family));
    }
    this.mark(...this.chosen);
  }

  /**
   * The value goes into the cell's name, which is how `markCell` finds it again: slot 3 becomes
   * "btnCell_3". The text key is made the same way, as "gemstonePosName_3".
   */
  private addCell(row: Node, value: number, key: string, onTap: (value: number) => void): Node {
    const cell = cloneNode(this.template);
    cell.name = `btnCell_${value}`;
    cell.active = true;
    // The text appears twice in a cell, once plain and once inside the `choose` node, so both
    // labels need it.
    for (const path of ['name', 'choose/name'])
      ViewUtil.setLabelStr(cell.getChildByPath(path)!, textByAnyKey(key + value));
    BtnUtil.btnClick(cell, () => {
      // Closes first, so `onTap` already finds the panel hidden.
      this.close();
      onTap(value);
    });
    row.addChild(cell);
    return cell;
  }
}

/**
 * Sets every cell of the row, so the earlier choice is cleared in the same pass. A value without a
 * cell leaves none highlighted.
 */
function markCell(row: Node, value: number): void {
  for (const cell of row.children) cell.getChildByName('choose')!.active = cell.name === `btnCell_${value}`;
}

function showIcon(cell: Node, path: string): void {
  const icon = cell.getChildByName('icon')!;
  icon.active = true;
  RES.loadImgAsyncIcon(path, icon.getComponent(Sprite));
}
