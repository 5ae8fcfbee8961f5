import { NumberUtil } from '#main/core/util/NumberUtil';
import type {
  EquipmentRecord,
  EquipPlace,
  EquipSpecialAttributeRecord,
  Flag,
  Keyed,
} from '#main/player/records';
import { ValueEx } from '#main/player/ValueEx';

/** A piece as servers and rewards tell it; pieces that are only shown know little of themselves. */
export type PieceRecord = Partial<Omit<EquipmentRecord, 'id' | 'attributes'>> & {
  id: string | number;
  attributes?: Keyed<{ id: string | number; count?: number; is_extra?: Flag }>;
};

export interface EquipAttribute {
  readonly isExtra: Flag | undefined;
  /** Its line and its type: "1_23". */
  readonly attrId: string;
  readonly attrType: number;
  readonly count: number | undefined;
}

/** One kind of piece that the player holds. Equal pieces share it and are counted. */
export class HEquipmentSingleData {
  id: number;
  uid: string;
  readonly count: ValueEx<number>;
  /** 1: locked. */
  readonly isLock: ValueEx<number>;
  /** Where it is worn, by plan and slot: "2_5". */
  planList: Keyed<EquipPlace> | undefined;
  attributes: Map<string, EquipAttribute>;
  specialAttribute: EquipSpecialAttributeRecord | undefined;

  constructor(record: PieceRecord) {
    this.count = new ValueEx(record.count ?? 1);
    this.isLock = new ValueEx<number>(record.isLock ?? 0);
    this.upgardeQuality(record, true);
  }

  /** Takes the record over whole; who listens goes on listening. */
  updateData(record: PieceRecord): void {
    this.count.setNewData(record.count ?? 1);
    this.isLock.setNewData(record.isLock ?? 0);
    this.upgardeQuality(record, true);
  }

  /** The piece becomes another row of the table; count and lock stay. */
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
