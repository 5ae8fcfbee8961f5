import { Combat } from '#game/battle/Combat';
import { CombatState } from '#game/battle/CombatConst';
import { CombatSystem } from '#game/battle/CombatSystem';
import { offerCards, openOwedPrize, takeOwedPicks } from '#game/battle/owedPicks';
import { CampaignSettlement } from '#game/modes/campaign/CampaignSettlement';
import { PVEEnemySystem } from '#game/modes/campaign/PVEEnemySystem';
import { Core } from '#main/core/Core';

/** Runs a campaign battle and settles it. */
export class PVECombatSystem extends CombatSystem {
  private readonly settlement = new CampaignSettlement(this._model);

  /** Surviving every wave passes the level, even if kills that a resume forgot left the last level-up out. */
  override gameSuccess(): void {
    super.gameSuccess();
    this._model.combatData.pipeCount = this.enemySystem.totalWave;
    this.settlement.settleVictory();
  }

  override gameFailed(isRetreat = false): void {
    super.gameFailed(isRetreat);
    this.settlement.settleDefeat(isRetreat);
  }

  protected override doPrepareBattleScenes(): void {
    this.enemySystem = new PVEEnemySystem(this._model);
    super.doPrepareBattleScenes();
  }

  protected doOtherThings(): void {
    const model = this._model;
    model.initAfterSystemRun();
    const outcome = model.reopen && this.settlement.restoreOutcome();
    if (outcome) {
      Core.message.dispatchEvent(outcome);
      return;
    }
    const picks = model.reopen ? takeOwedPicks() : Combat.triggerSystem.cardSelectBeforeGameStarts();
    if (model.reopen || !picks) Core.guide.inCombat(true, this.level);
    // First, because picks that wait for the entrance of a boss don't pause the battle yet.
    this._state = CombatState.InBattle;
    if (picks) offerCards(picks);
    openOwedPrize();
    Core.storage.remove('CombatStarting');
  }
}
