import { Node } from '#engine/Node';
import type { EShowEquipType } from '#game/equip/cells/EquipItemCtrl';
import type { RewardEntry } from '#game/shop/rewardCell';
import { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { HEquipmentSingleData } from '#main/player/equipment/HEquipmentSingleData';
import { ExcelEquipment } from '#main/tables/equipment/ExcelEquipment';
import { equipAttributeConfig } from '#main/tables/initConfig';
import { RES } from '#main/ui/RES';

/** A gift's reward. A piece of equipment names its two attributes, and a gem its slot and quality. */
export interface GiftEntry extends Partial<RewardEntry> {
  uid?: string;
  att1?: string;
  att2?: string;
  type?: number;
  quality?: number;
}

export const GIFT_CELL_SCALE = 0.8;

export const idOf = ({ id, uid }: GiftEntry): string => String(id ?? uid);

/** Reserves a cell's place in a list, so that cells keep their order whenever their layouts load. */
export function addSlot(list: Node, side: number): Node {
  const slot = new Node('slot');
  slot.setSize(side, side);
  list.addChild(slot);
  return slot;
}

/** Its attributes show the least that the server may roll. */
export function pieceOf(entry: GiftEntry): EquipBackpack {
  const quality = ExcelEquipment.Inst.getEquipmentDataById(Number(idOf(entry)))?.equipQuality ?? 1;
  const lines = [entry.att1, entry.att2].flatMap((id, i) =>
    id ? [[`${i + 1}_${id}`, { id, count: equipAttributeConfig.GetValue(id, quality) }] as const] : [],
  );
  const record = { id: idOf(entry), attributes: Object.fromEntries(lines), count: entry.count || 1 };
  return new EquipBackpack().initData(new HEquipmentSingleData(record));
}

export function addPieceCell(slot: Node, entry: GiftEntry, mode: EShowEquipType): void {
  RES.getEquipPrefab(pieceOf(entry), slot, -1, mode, null, null, GIFT_CELL_SCALE);
}
