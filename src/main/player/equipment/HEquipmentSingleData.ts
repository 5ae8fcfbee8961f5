import { NumberUtil } from '#main/core/util/NumberUtil';
import type {
  EquipmentRecord,
  EquipPlace,
  EquipSpecialAttributeRecord,
  Flag,
  Keyed,
} from '#main/player/records';
import { ValueEx } from '#main/player/ValueEx';

/** A piece as sent by the server or in rewards. Display-only pieces omit most fields. */
export type PieceRecord = Partial<Omit<EquipmentRecord, 'id' | 'attributes'>> & {
  id: string | number;
  attributes?: Keyed<{ id: string | number; count?: number; is_extra?: Flag }>;
};

export interface EquipAttribute {
  readonly isExtra: Flag | undefined;
  /** Line number and attribute type: "1_23". */
  readonly attrId: string;
  readonly attrType: number;
  readonly count: number | undefined;
}

/** A stack of identical pieces owned by the player. */
export class HEquipmentSingleData {
  id: number;
  uid: string;
  readonly count: ValueEx<number>;
  /** 1: locked. */
  readonly isLock: ValueEx<number>;
  /** Where it is equipped, by plan and slot: "2_5". */
  planList: Keyed<EquipPlace> | undefined;
  attributes: Map<string, EquipAttribute>;
  specialAttribute: EquipSpecialAttributeRecord | undefined;

  constructor(record: PieceRecord) {
    this.count = new ValueEx(record.count ?? 1);
    this.isLock = new ValueEx<number>(record.isLock ?? 0);
    this.upgardeQuality(record, true);
  }

  /** Overwrites the piece from the record, keeping its listeners. */
  updateData(record: PieceRecord): void {
    this.count.setNewData(record.count ?? 1);
    this.isLock.setNewData(record.isLock ?? 0);
    this.upgardeQuality(record, true);
  }

  /** Changes the piece to another table row, keeping its count and lock. */
  upgardeQuality(record: PieceRecord, takeIdentity = false): void {
    this.id = NumberUtil.stringToInt(record.id);
    if (takeIdentity) {
      this.uid = record.uid ?? '';
      this.planList = filled(record.planList);
    }
    this.updateAttr(record);
  }

  updateAttr({ attributes = {}, specialAttribute }: PieceRecord): void {
    this.attributes = new Map(
      Object.entries(attributes).map(([attrId, { id, count, is_extra }]) => [
        attrId,
        { isExtra: is_extra, attrId, attrType: Number(id), count },
      ]),
    );
    this.specialAttribute = filled(specialAttribute) as EquipSpecialAttributeRecord | undefined;
  }
}

function filled<T extends object>(record: T | undefined): T | undefined {
  return record && Object.keys(record).length > 0 ? record : undefined;
}
