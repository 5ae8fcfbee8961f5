import { CombatSystem } from '#game/battle/CombatSystem';
import type { BossCombatModel } from '#game/modes/boss/BossCombatModel';
import type { BossEnemySystem } from '#game/modes/boss/BossEnemySystem';

/** Ends a battle against a line of bosses. A mode reports the result and opens the end screen. */
export abstract class BossCombatSystem<Model extends BossCombatModel> extends CombatSystem<Model> {
  declare enemySystem: BossEnemySystem;

  protected abstract toServer(success: boolean): void;

  override gameSuccess(): void {
    super.gameSuccess();
    this.settle(true);
  }

  /** A boss that has fallen is beaten, even if its frozen body still stands. The last one wins the battle. */
  override gameFailed(isRetreat = false): void {
    const { enemies, isLastLevel } = this.enemySystem;
    if (enemies.some(({ hasFallen }) => hasFallen)) {
      this._model.noteBossBeaten();
      if (isLastLevel) {
        this.gameSuccess();
        return;
      }
    }
    super.gameFailed(isRetreat);
    this._model.dropUnbeatenLevel();
    this.settle(false);
  }

  private settle(success: boolean): void {
    this.clearStorage();
    this._model.combatData.hpRate = 0;
    this.toServer(success);
  }
}
