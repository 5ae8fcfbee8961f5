/*
 * Fills one monster's record from a raw row: the common combat columns through the inherited
 * readStats, the others here. The fields hold no parsed values until parsingData01 has run; it
 * returns the object itself, so that creation and parsing fit in one expression.
 */
import { CombatStats } from '#main/tables/monsters/CombatStats';
import { MMonsterDebuffExcelData } from '#main/tables/monsters/MMonsterDebuffExcelData';
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** A monster's combat stats. */
export class MMonsterAttributesExcelData extends CombatStats {
  id: number;
  /** For designers, not translated. */
  name: string;
  desc2: string;
  /** 1 ordinary, 2 elite, 3 boss. */
  type: number;
  exp: number;
  /** 1 for flying monsters. */
  monstertype: number;
  debuffs: MMonsterDebuffExcelData[];

  parsingData01(row: TableRow): this {
    const cells = new CellReader('MonsterAttributes', row);
    this.id = cells.int('_id');
    this.name = cells.text('name');
    this.desc2 = cells.translated('desc2');
    this.type = cells.int('type');
    this.readStats(cells);
    this.exp = cells.int('exp');
    this.monstertype = cells.int('monstertype');
    // One object is made per list element, so an empty list gives an empty array.
    this.debuffs = MMonsterDebuffExcelData.parseList(cells.objects('buffDebuff'));
    return this;
  }
}
