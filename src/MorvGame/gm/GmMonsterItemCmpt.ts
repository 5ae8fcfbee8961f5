/*
 * Shows the figures of one monster of the wave and sends more of it on demand. Health and attack
 * come from the battle's enemy system, the speed from the monster table, all read once in start.
 */
import type { EditBox } from '#engine/widgets/EditBox';
import type { Label } from '#engine/widgets/Label';
import { Combat } from '#game/battle/Combat';
import { numberIn } from '#game/gm/numberIn';
import { spawnMonsters } from '#game/gm/spawnMonsters';
import { lang } from '#main/lang/Language';
import { ExcelMMonsterAttributes } from '#main/tables/monsters/ExcelMMonsterAttributes';
import { UICmpt } from '#main/ui/UICmpt';

/** One monster of the current wave. Its parameter is the list id. */
export class GmMonsterItemCmpt extends UICmpt {
  declare _params: number;
  monsterID: Label;
  hp: Label;
  speed: Label;
  attack: Label;
  total: Label;
  spawnCount: EditBox;

  override start(): void {
    const { enemySystem } = Combat;
    const listId = this._params;
    // A list id that the enemy system has no soldier for shows zeros.
    const { hp = 0, attack = 0 } = enemySystem.soldierOf(listId) ?? {};
    this.monsterID.string = lang.format('gm_monster', listId);
    this.hp.string = String(Math.round(hp));
    this.speed.string = String(ExcelMMonsterAttributes.Inst.getDataById(listId)?.moveSpeedY ?? 0);
    this.attack.string = String(Math.round(attack));
    // Counts the whole wave, not this monster alone, so rows made together show the same number.
    this.total.string = String(enemySystem.getNumberOfMonstersCurrentWave(enemySystem.currWave));
  }

  onSpawn(): void {
    spawnMonsters(this._params, numberIn(this.spawnCount));
  }
}
