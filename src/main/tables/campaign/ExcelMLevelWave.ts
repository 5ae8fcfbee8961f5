import { MLevelWaveExcelData } from '#main/tables/campaign/MLevelWaveExcelData';
import { LevelMap } from '#main/tables/store/LevelMap';
import type { AnyRow } from '#main/tables/store/TableRow';

/** The monster waves of each level. */
export class ExcelMLevelWave {
  static readonly Inst = new ExcelMLevelWave();
  private readonly waves = new LevelMap<MLevelWaveExcelData>();

  parsingJsonData(rows: readonly AnyRow[]): void {
    for (const row of rows) {
      const wave = new MLevelWaveExcelData().parsingData01(row);
      this.waves.set(wave.level, wave.wave, wave);
    }
  }

  getDataById(level: number, wave: number): MLevelWaveExcelData | undefined {
    return this.waves.get(level, wave);
  }

  /** The highest wave number of a level, 0 for a level without waves. */
  getTotalWavesInLevel(level: number): number {
    return this.waves.maxLevel(level) ?? 0;
  }
}
