/*
 * Reads the waves nested in each level and draws the monsters for them. A wave is found through
 * its level first and its own number second.
 */
import { int, ints, rowOf } from '#main/legacy/template/tables/columns';
import { XmlTable } from '#main/legacy/template/tables/XmlTable';
import { asList } from '#main/tables/store/asList';
import { drawWeighted } from '#main/tables/store/drawWeighted';
import type { Cells } from '#main/tables/store/TableRow';

export class WaveData extends rowOf({
  id: int('wave'),
  ...ints('value', 'monster_num', 'hp_add'),
  ...ints('monster_id_1', 'monster_id_1_weight', 'monster_id_2', 'monster_id_2_weight'),
  ...ints('monster_id_3', 'monster_id_3_weight', 'boss', 'user_exp'),
}) {
  /** Draws a monster by weight. Returns 0 if none has any. */
  getOneMonsterId(): number {
    // The weights are relative: with 1, 1 and 2, the third monster should come up about half the
    // time.
    const n = drawWeighted([1, 2, 3] as const, (each) => this[`monster_id_${each}_weight`]);
    return n ? this[`monster_id_${n}`] : 0;
  }
}

export class LevelWaveExcelData extends rowOf({
  id: int('level_id'),
  // A level with a single `wave` element still gets a list, of one wave.
  waves: ({ wave }: Cells) => asList(wave).map((cells) => new WaveData(cells)),
}) {}

/** The waves of each level. */
export class ExcelLevelWaves extends XmlTable<LevelWaveExcelData> {
  static readonly Inst = new ExcelLevelWaves('level_waves/level', LevelWaveExcelData, 'id', true);

  getWavesByLevelId(levelId: number, waveId: number): WaveData | undefined {
    // Matches the wave's own number, not its position in the list, so gaps in the numbering do no
    // harm.
    return this.map.get(levelId)?.waves.find(({ id }) => id === waveId);
  }

  getTotalWavesInLevel(levelId: number): number {
    // Counts the rows of the level; an unknown level has 0 waves.
    return this.map.get(levelId)?.waves.length ?? 0;
  }
}
