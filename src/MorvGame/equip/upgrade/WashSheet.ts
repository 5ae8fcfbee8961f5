import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import { showLineSign } from '#game/equip/cells/signs';
import { costText, washCost } from '#game/equip/upgrade/costs';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { Item } from '#main/player/items/Item';

/** The description lines of the three random attributes and of the special one. */
export const ATTRIBUTE_LINES = [2, 3, 4, 5];

/** The upgrade panel's washing tab: a piece's attributes beside those of a pending roll. */
export class WashSheet extends Component {
  /** A row for each of `ATTRIBUTE_LINES`, with the children "sign", "desc" and "add". */
  rows: Node[] = [];
  previewRows: Node[] = [];
  /** Stands in for the preview until there is a roll. */
  previewHint: Node;
  chance: Label;
  cost: RichText;
  lockedMark: Node;
  unlockedMark: Node;
  lockButton: Node;
  keepButton: Node;
  washNode: Node;
  cannotWashTip: Node;

  /** `rolled` is the piece as it would be if the player kept the roll. */
  show(piece: EquipBackpack, rolled: EquipBackpack | undefined): void {
    const canWash = !!piece.attrConfig?.randomCost;
    this.washNode.active = canWash;
    this.cannotWashTip.active = !canWash;
    this.chance.string = `${piece.attrConfig?.specialInterval ?? 0}%`;
    this.cost.string = costText(Item.shards, washCost(piece));
    this.lockButton.active = piece.cleanLock !== undefined;
    this.lockedMark.active = !!piece.cleanLock;
    this.unlockedMark.active = !piece.cleanLock;
    this.keepButton.active = !!rolled;
    this.previewHint.active = canWash && !rolled;
    showLines(this.rows, piece, rolled);
    showLines(this.previewRows, rolled, piece);
  }
}

/** Marks the random attributes whose value beats the rival's in the same row. */
function showLines(rows: readonly Node[], piece?: EquipBackpack, rival?: EquipBackpack): void {
  for (const [i, row] of rows.entries()) {
    const text = piece?.getDesc(ATTRIBUTE_LINES[i]);
    row.active = !!text;
    if (piece && text) showLineSign(row, piece, ATTRIBUTE_LINES[i]);
    row.getChildByName('desc')!.getComponent(Label)!.string = text ?? '';
    row.getChildByName('add')!.active = !!piece && !!rival && firstValue(piece, i) > firstValue(rival, i);
  }
}

function firstValue(piece: EquipBackpack, row: number): number {
  return Number([piece.values_2, piece.values_3, piece.values_4][row]?.[0] ?? 0);
}
