import { MMonsterGenerator } from '#main/tables/monsters/MMonsterGenerator';
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** One wave of one level. */
export class MLevelWaveExcelData {
  id: string;
  level: number;
  /** 1-based. */
  wave: number;
  /** Monsters per spawn step. */
  value: number;
  /** Total monsters in the wave. */
  monsterNum: number;
  /** Health bonus of the monsters, in thousandths. */
  hpAdd: number;
  /** The same for a treasure chest that comes with the wave. */
  chestHpAdd: number;
  monster: MMonsterGenerator;
  /** Spawned once; 0 for none. */
  boss: number;

  parsingData01(row: TableRow): this {
    const cells = new CellReader('LevelWaves', row);
    this.id = cells.text('id');
    this.level = cells.int('level');
    this.wave = cells.int('wave');
    this.value = cells.int('value');
    this.monsterNum = cells.int('monsterNum');
    this.hpAdd = cells.int('hpAdd');
    this.chestHpAdd = cells.int('chestHpAdd');
    this.monster = new MMonsterGenerator(cells.objects('monster'));
    this.boss = cells.int('boss');
    return this;
  }

  getOneMonsterId(): number {
    return this.monster.getOneMonsterId();
  }
}
