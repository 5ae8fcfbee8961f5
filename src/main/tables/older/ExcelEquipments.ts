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

/** Legacy equipment levels. The game has no data file for them, so every lookup is empty. */
export class ExcelEquipments extends Singleton<ExcelEquipments>() {
  /** The levels of each body part, by its place in the file from 1. Filled by the older template only. */
  readonly levels = new Map<number, readonly OldEquipmentExcelData[]>();

  getEquipmentsByTag(tag: number): ReadonlyMap<number, OldEquipmentExcelData> | undefined {
    const rows = [...this.levels.values()].flat().filter((row) => row.tag === tag);
    return rows.length ? new Map(rows.map((row) => [row.level, row])) : undefined;
  }

  getEquipmentsByTagAndLevel(tag: number, level: number): OldEquipmentExcelData | undefined {
    return this.getEquipmentsByTag(tag)?.get(level);
  }

  getEquipmentDataList(place: number): readonly OldEquipmentExcelData[] {
    return this.levels.get(place) ?? [];
  }

  getAllEquipmentDataList(): ReadonlyMap<number, readonly OldEquipmentExcelData[]> {
    return this.levels;
  }
}
