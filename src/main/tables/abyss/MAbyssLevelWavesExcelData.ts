import { CellReader } from '#main/tables/store/CellReader';
import { drawWeighted } from '#main/tables/store/drawWeighted';
import type { TableRow } from '#main/tables/store/TableRow';

/** A wave of an abyss layer. The third row is reused for all later waves. */
export class MAbyssLevelWavesExcelData {
  id: number;
  /** Weights of the three enemy kinds of the layer. */
  weight1: number;
  weight2: number;
  weight3: number;
  /** Health bonus of the monsters, in thousandths. */
  hpValue: number;
  /** Monsters per spawn step. */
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

  /** Picks which of the three enemy kinds spawns next, as a 0-based index. */
  getMonsterIndex(): number {
    const weights = [this.weight1, this.weight2, this.weight3];
    return drawWeighted([0, 1, 2], (kind) => weights[kind]) ?? 0;
  }
}
