/*
 * Reads the outfit responses into named fields and, for the two notifications, passes the record
 * on to the player's data. The notifications wrap their values in a record at position 0, while
 * the other replies hold them directly in the body.
 */
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { at, type Field } from '#main/legacy/protocol/replies/fields';
import { answers, reply } from '#main/legacy/protocol/replies/reply';
import { SPlayer } from '#main/player/SPlayer';

@answers(protocol_id.MSG_LOGIC_EQUIP_FASHION)
export class SCEquipFashion extends reply({ fashionId: at(0, 0) }) {}

@answers(protocol_id.MSG_LOGIC_EQUIP_FASHION_SKILL)
export class SCEquipFashionSkill extends reply({ pos: at(0, 0), fashionId: at(1, 0) }) {}

@answers(protocol_id.MSG_LOGIC_FASHION_UNLOCK)
export class SCFashionUnlock extends reply({ fashionID: at(0, 0) }) {}

@answers(protocol_id.MSG_LOGIC_FASHION_UP_STAR)
export class SCFashionUpStar extends reply({
  fashionID: at(0, 0),
  star: at(1, 0),
  consFirst: at(2, false),
}) {}

/** A number in the record at position 0. */
const inRecord = (position: number): Field<number> => ({
  create: () => 0,
  // A body of [[1001, 3]] gives 1001 for position 0 and 3 for position 1. A body without a record
  // throws here, but a short record gives undefined.
  read: (body) => (body as [number[]])[0][position],
});

/** A new or changed outfit. */
@answers(protocol_id.MSG_LOGIC_NOTIFY_FASHION)
export class SCNotifyFashion extends reply({ fashionId: inRecord(0), star: inRecord(1) }) {
  override store(): void {
    SPlayer.Inst.fashions.updateFashion([this.fashionId, this.star]);
  }
}

/** The outfit worn, and those whose skills are in use. */
@answers(protocol_id.MSG_LOGIC_NOTIFY_FASHION_DATA)
export class SCNotifyFashionData extends reply({
  equipFashionId: inRecord(0),
  skillPos1: inRecord(1),
  skillPos2: inRecord(2),
  skillPos3: inRecord(3),
}) {
  /**
   * Takes the same record that the fields read, but hands it over whole.
   */
  override store([worn]: readonly number[][]): void {
    SPlayer.Inst.extendData.fashionData.parsingData(worn);
  }
}
