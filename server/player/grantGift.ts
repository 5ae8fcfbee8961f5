import type { EquipmentRecord } from '#main/player/records';
import type { Call } from '#server/Call';
import { grant, Kind } from '#server/player/items';
import { drawEquipmentWith, gainEquipment } from '#server/player/pieces';

/** A gift's reward. A piece of equipment may name its attributes, and a gem its slot and quality. */
export interface GiftEntry {
  id: string | number;
  count: number;
  rtype?: number;
  att1?: string;
  att2?: string;
  type?: number;
  quality?: number;
}

/** Like `grant`, but a piece gets the attributes that its offer shows. */
export function grantGift(call: Call, entries: readonly GiftEntry[]): void {
  for (const { id, count, rtype, att1, att2, type, quality } of entries) {
    if (att1) grantPieces(call, String(id), count, att2 ? [att1, att2] : [att1]);
    else if (type) grant(call, [{ id: `${id}_${type}_${quality}`, count, rtype: Kind.gem }]);
    else grant(call, [{ id: String(id), count, rtype }]);
  }
}

/** Grants pieces whose first lines have the given attributes. */
export function grantPieces(
  call: Call,
  id: string,
  count: number,
  attributes: readonly string[],
): EquipmentRecord[] {
  const pieces = Array.from({ length: count }, () => drawEquipmentWith(call, id, attributes));
  const equipmentList = gainEquipment(call.player, pieces);
  call.ledger.noteGrant({ equipmentList, gemList: [] }, []);
  call.did('pieceGained', count, id);
  return equipmentList;
}
