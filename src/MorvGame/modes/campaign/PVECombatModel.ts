/*
 * Supplies the wave-based model with what is particular to the campaign: the level's table row,
 * its rewards and monsters, and one card per level-up. The row is looked up once in `init`, and
 * without it the lists of rewards and monsters are empty.
 */
import { Combat } from '#game/battle/Combat';
import { offerCards } from '#game/battle/owedPicks';
import { WaveCombatModel } from '#game/modes/campaign/WaveCombatModel';
import { ExcelMLevel } from '#main/tables/campaign/ExcelMLevel';
import type { MLevelExcelData } from '#main/tables/campaign/MLevelExcelData';
import type { ItemNumStruct } from '#main/tables/items/ItemNumStruct';

/** A campaign battle's progress and rewards. */
export class PVECombatModel extends WaveCombatModel {
  protected readonly levelUpEvent = 'CPlayerLevelUp';
  private _levelExcelData: MLevelExcelData | undefined;

  override init(): void {
    // Comes before `super.init()`, so that `levelExcelData` already answers while the base class
    // initialises.
    this._levelExcelData = ExcelMLevel.Inst.getDataById(this.level);
    super.init();
  }

  override get levelExcelData(): MLevelExcelData | undefined {
    return this._levelExcelData;
  }

  /** Returns the rewards earned so far. */
  override getAllReward(): ItemNumStruct[] {
    // Counts 0 waves until there is an enemy system, whatever `pipeCount` holds.
    return this._levelExcelData?.getAllReward(Combat.enemySystem ? this.combatData.pipeCount : 0) ?? [];
  }

  override getMonsters(): readonly string[] {
    return this._levelExcelData?.monsters ?? [];
  }

  protected offerPick(): void {
    offerCards(1);
  }
}
