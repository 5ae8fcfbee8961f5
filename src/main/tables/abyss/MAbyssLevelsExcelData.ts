import { MMonsterWeight } from '#main/tables/monsters/MMonsterWeight';
import { CellReader } from '#main/tables/store/CellReader';
import { drawWeighted } from '#main/tables/store/drawWeighted';
import type { TableRow } from '#main/tables/store/TableRow';

/** A monster of the abyss with its weights for the three enemy slots. */
export class MAbyssLevelsExcelData {
  id: number;
  monster1: number;
  monster2: number;
  monster3: number;
  elite: MMonsterWeight;
  boss: MMonsterWeight;

  parsingData(row: TableRow): this {
    const cells = new CellReader('AbyssLevels', row);
    this.id = cells.int('_id');
    this.monster1 = cells.int('monster1');
    this.monster2 = cells.int('monster2');
    this.monster3 = cells.int('monster3');
    this.elite = new MMonsterWeight(cells.raw('elite'));
    this.boss = new MMonsterWeight(cells.raw('boss'));
    return this;
  }

  // Nothing calls the members below

  /** Picks the elite or the boss by weight. */
  getBoss(): number {
    return (drawWeighted([this.elite, this.boss], ({ weight }) => weight) ?? this.boss).id;
  }
}
