import { CombatSystem } from '#game/battle/CombatSystem';
import type { BossCombatModel } from '#game/modes/boss/BossCombatModel';

/** Ends a battle against a line of bosses. A mode reports the result and opens the end screen. */
export abstract class BossCombatSystem<Model extends BossCombatModel> extends CombatSystem<Model> {
  protected abstract toServer(success: boolean): void;

  override gameSuccess(): void {
    super.gameSuccess();
    this.settle(true);
  }

  override gameFailed(isRetreat = false): void {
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
