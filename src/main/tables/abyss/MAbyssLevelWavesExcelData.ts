import { CellReader } from '#main/tables/store/CellReader';
import { drawWeighted } from '#main/tables/store/drawWeighted';
import type { TableRow } from '#main/tables/store/TableRow';

/** One wave of an abyss layer; the third serves for all later ones. */
export class MAbyssLevelWavesExcelData {
  id: number;
  /** Weights of the three enemy kinds of the layer. */
  weight1: number;
  weight2: number;
  weight3: number;
  /** Health bonus of the monsters, in thousandths. */
  hpValue: number;
  /** Monsters of one spawn step. */
  monsterFrequency: number;

  parsingData(row: TableRow): this {
    const cells = new CellReader('AbyssLevelWaves', row);
    this.id = cells.int('_id');
    this.weight1 = cells.int('weight1');
    this.weight2 = cells.int('weight2');
    this.weight3 = cells.int('weight3');
    this.hpValue = cells.int('hpValue');
    this.monsterFrequency = cells.int('monsterFrequency');
    return this;
  }

  /** Which of the three enemy kinds comes next, counted from 0. */
  getMonsterIndex(): number {
    const weights = [this.weight1, this.weight2, this.weight3];
    return drawWeighted([0, 1, 2], (kind) => weights[kind]) ?? 0;
  }
}
