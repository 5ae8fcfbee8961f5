/*
 * Feeds the base class, which runs the sending of waves, with rows looked up by level and wave,
 * and adds the chest. `beforeBatch` tries the chest ahead of each batch, and `Combat.boxNum` names
 * the wave it belongs to.
 */
import { Combat } from '#game/battle/Combat';
import type { CombatModel } from '#game/battle/CombatModel';
import { chestMonster } from '#game/modes/campaign/monstersOfLevel';
import { LAST_GUIDED_LEVEL, WaveEnemySystem } from '#game/modes/campaign/WaveEnemySystem';
import { Core } from '#main/core/Core';
import { ExcelMLevelWave } from '#main/tables/campaign/ExcelMLevelWave';
import type { MLevelWaveExcelData } from '#main/tables/campaign/MLevelWaveExcelData';
import { ExcelMMonsterAttributes } from '#main/tables/monsters/ExcelMMonsterAttributes';

/** Sends the waves of a campaign level, and its treasure chest. */
export class PVEEnemySystem extends WaveEnemySystem {
  constructor(model: CombatModel) {
    super(model, model.levelExcelData);
    model.combatData.levelId = model.level;
  }

  override get waveMonsters(): readonly number[] {
    const row = ExcelMLevelWave.Inst.getDataById(this._level, this._currWave);
    return row?.monster.monsters.map(({ id }) => id) ?? [];
  }

  protected countWaves(): number {
    return ExcelMLevelWave.Inst.getTotalWavesInLevel(this._level);
  }

  protected waveRow(wave: number): MLevelWaveExcelData | undefined {
    return ExcelMLevelWave.Inst.getDataById(this._level, wave);
  }

  protected override get tick(): number {
    // Levels 1 and 2 send a batch every 0.7 seconds, later ones every second.
    return this._level <= LAST_GUIDED_LEVEL ? 0.7 : 1;
  }

  protected override get resumeGrace(): number {
    return 5;
  }

  protected override beforeBatch(): void {
    this.onAddBox();
  }

  /** The chest has half of its table health at this point, and doesn't attack. A resume brings it back as an enemy. */
  private onAddBox(): void {
    const row = this.waveRow(this._currWave);
    // Waves count from 1, so a `boxNum` of 0 matches none. Resetting it below keeps the wave's
    // later batches from adding a second chest.
    if (!row || Combat.boxNum !== this._currWave) return;
    Combat.boxNum = 0;
    Core.storage.setSoon('CombatChestWave', 0);
    const chest = chestMonster();
    const stats = chest && ExcelMMonsterAttributes.Inst.getDataById(chest.listId);
    if (!chest || !stats) return;
    // With 1000 health in the table, a `chestHpAdd` of 500 and no level scaling, the chest gets
    // 1000 * 1.5 / 2 = 750.
    this.addEnemyType02((stats.hp * this.healthScale(row.chestHpAdd)) / 2, 0, chest, [], true);
    // The stored chest wave is 0 by now, so a resume can bring the chest back only from this
    // record.
    this.recordEnemies();
    Combat.uiRootCtrl.showBoxNote();
  }
}
