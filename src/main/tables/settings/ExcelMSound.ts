/*
 * Maps sound ids to audio clips and fills in battle sounds when the loaded data lacks them.
 * Loading runs the normal parse first, then checks the map for one marker id, and getSoundById
 * reads the result.
 */
import { MSoundExcelData } from '#main/tables/settings/MSoundExcelData';
import { RowTable } from '#main/tables/store/RowTable';
import type { AnyRow, TableRow } from '#main/tables/store/TableRow';

/** Fallback rows for battle sounds that are missing from older data. */
const BATTLE_SOUNDS: readonly AnyRow[] = [
  { _id: 'S44', filename: 'GnollReady1', type: '3' },
  { _id: 'S45', filename: 'DeathAbomination_e_seng', type: '4' },
  { _id: 'S46', filename: 'DeathGnoll_chalangren', type: '4' },
  { _id: 'S47', filename: 'DeathMountainGiant_shanlingjuren', type: '4' },
  { _id: 'S48', filename: 'DeathPig', type: '4' },
  { _id: 'S49', filename: 'DeathSummonCaster_shuiyuansu', type: '4' },
  { _id: 'S50', filename: 'DeathWaterElemental_shuiyuansu', type: '4' },
];

/** The audio clips by sound id. */
export class ExcelMSound extends RowTable<string, MSoundExcelData> {
  static readonly Inst = new ExcelMSound();

  parsingJsonData(rows: readonly AnyRow[]): void {
    super.parsingJsonData(rows);
    // S44 stands for the whole set: if it is present, none of the seven fallback rows is added.
    // The check must follow the first parse, which fills the map. Calling super keeps the fallback
    // rows from going through this check again.
    if (!this.map.has('S44')) super.parsingJsonData(BATTLE_SOUNDS);
  }

  getSoundById(id: string): MSoundExcelData | undefined {
    return this.map.get(id);
  }

  protected read(row: TableRow): MSoundExcelData {
    return new MSoundExcelData(row);
  }
}
