import { Combat } from '#game/battle/Combat';
import type { CombatMode } from '#game/battle/CombatModel';
import { PVECombatModel } from '#game/modes/campaign/PVECombatModel';
import type { ItemNumStruct } from '#main/tables/items/ItemNumStruct';

/** The progress of a guild battle. It has the rewards of the campaign level with the number of its difficulty. */
export class GuildCombatModel extends PVECombatModel {
  override combatMode: CombatMode = 'guild';

  override getAllReward(): ItemNumStruct[] {
    return this.levelExcelData?.getAllReward(Combat.enemySystem?.currWave ?? 0) ?? [];
  }
}
