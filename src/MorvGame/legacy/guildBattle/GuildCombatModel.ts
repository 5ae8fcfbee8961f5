import { Combat } from '#game/battle/Combat';
import type { CombatMode } from '#game/battle/CombatModel';
import { PVECombatModel } from '#game/modes/campaign/PVECombatModel';
import type { ItemNumStruct } from '#main/tables/items/ItemNumStruct';

/** The progress of a guild battle. Difficulty 3 has the rewards of the campaign's level 3, and so on. */
export class GuildCombatModel extends PVECombatModel {
  override combatMode: CombatMode = 'guild';

  override getAllReward(): ItemNumStruct[] {
    return this.levelExcelData?.getAllReward(Combat.enemySystem?.currWave ?? 0) ?? [];
  }
}
