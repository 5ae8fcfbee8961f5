import { Singleton } from '#main/core/Singleton';
import type { ItemNumStruct } from '#main/tables/items/ItemNumStruct';

/** One level of the equipment of one body part. */
export interface OldEquipmentExcelData {
  /** The body part. */
  tag: number;
  level: number;
  attrValue: number;
  currency1: ItemNumStruct;
  currency2: ItemNumStruct;
}

/** Legacy equipment levels. The data files no longer exist, so every lookup is empty. */
export class ExcelEquipments extends Singleton<ExcelEquipments>() {
  getEquipmentsByTag(_tag: number): ReadonlyMap<number, OldEquipmentExcelData> | undefined {
    return undefined;
  }

  getEquipmentsByTagAndLevel(_tag: number, _level: number): OldEquipmentExcelData | undefined {
    return undefined;
  }

  getEquipmentDataList(_tag: number): readonly OldEquipmentExcelData[] {
    return [];
  }

  getAllEquipmentDataList(): ReadonlyMap<number, readonly OldEquipmentExcelData[]> {
    return new Map();
  }
}
