/*
 * Reads the wave rows of the abyss into number-keyed records and reports how many there are.
 */
import { MAbyssLevelWavesExcelData } from '#main/tables/abyss/MAbyssLevelWavesExcelData';
import { RowTable } from '#main/tables/store/RowTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** The waves of an abyss layer. */
export class ExcelMAbyssLevelWaves extends RowTable<number, MAbyssLevelWavesExcelData> {
  static readonly Inst = new ExcelMAbyssLevelWaves();

  /**
   * Counts distinct keys, so it is the last wave's number only if ids run from 1 without gaps.
   */
  get maxWave(): number {
    return this.map.size;
  }

  protected read(row: TableRow): MAbyssLevelWavesExcelData {
    return new MAbyssLevelWavesExcelData().parsingData(row);
  }
}
