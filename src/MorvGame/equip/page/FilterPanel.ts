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
  onSlot(slot: number): void;
  onFamily(family: number): void;
}

/** A panel with a row of slots and a row of attribute families. A choice closes it. */
export class FilterPanel {
  private readonly slotRow: Node;
  private readonly familyRow: Node;
  private isBuilt = false;
  private chosen: [slot: number, family: number];

  constructor(
    private readonly node: Node,
    private readonly template: Node,
    private readonly choices: FilterChoices,
  ) {
    this.slotRow = node.getChildByName('layout_1')!;
    this.familyRow = node.getChildByName('layout_2')!;
    this.chosen = [EquipType.None, choices.families[0]];
    BtnUtil.btnClick(node.getChildByName('MaskBg')!, () => this.close());
  }

  toggle(): void {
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
    const { families, familyKey, onSlot, onFamily } = this.choices;
    this.isBuilt = true;
    for (const slot of [EquipType.None, ...EQUIP_SLOTS]) {
      const icon = this.addCell(this.slotRow, slot, 'gemstonePosName_', onSlot).getChildByName('icon')!;
      icon.active = slot !== EquipType.None;
      if (icon.active) RES.loadImgAsyncIcon(`equipmentPos/equip_pos_${slot}`, icon.getComponent(Sprite));
    }
    for (const family of families) this.addCell(this.familyRow, family, familyKey, onFamily);
    this.mark(...this.chosen);
  }

  private addCell(row: Node, value: number, key: string, onTap: (value: number) => void): Node {
    const cell = cloneNode(this.template);
    cell.name = `btnCell_${value}`;
    cell.active = true;
    for (const path of ['name', 'choose/name'])
      ViewUtil.setLabelStr(cell.getChildByPath(path)!, textByAnyKey(key + value));
    BtnUtil.btnClick(cell, () => {
      this.close();
      onTap(value);
    });
    row.addChild(cell);
    return cell;
  }
}

function markCell(row: Node, value: number): void {
  for (const cell of row.children) cell.getChildByName('choose')!.active = cell.name === `btnCell_${value}`;
}
