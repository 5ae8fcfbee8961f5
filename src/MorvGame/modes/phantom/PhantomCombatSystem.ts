/*
 * Adapts the shared boss battle to the phantom mode: its own enemy system, a round of card picks
 * at the start, and its own report at the end. The picks pause the battle until their completion
 * sends the resume event. At the end, the model's record goes to the server, and the reply decides
 * between an end screen and leaving the battle.
 */
import { Combat } from '#game/battle/Combat';
import { CombatState } from '#game/battle/CombatConst';
import type { SettlementReply } from '#game/battle/CombatModel';
import { openCardSeries } from '#game/battle/cards/series/PhantomCardSelectView';
import { deliverResult } from '#game/battle/deliverResult';
import { BossCombatSystem } from '#game/modes/boss/BossCombatSystem';
import type { PhantomCombatModel } from '#game/modes/phantom/PhantomCombatModel';
import { PhantomEnemySystem } from '#game/modes/phantom/PhantomEnemySystem';
import { Core } from '#main/core/Core';
import type { ReplyOf } from '#main/net/contract';
import { HttpCombatPhantomOver } from '#main/net/requests/phantomRequests';

const OPENING_PICKS = 5;

/** Runs a battle against the phantom boss. The clock starts after the opening picks. */
export class PhantomCombatSystem extends BossCombatSystem<PhantomCombatModel> {
  protected override doPrepareBattleScenes(): void {
    // Set before the base prepares the scenes, so that its work already finds this enemy system.
    this.enemySystem = new PhantomEnemySystem(this._model);
    super.doPrepareBattleScenes();
  }

  protected doOtherThings(): void {
    this._state = CombatState.PhantomFiveCardSelect;
    this._model.initAfterSystemRun();
  }

  protected override doPhantomFiveCardSelect(): void {
    this.playPause();
    openCardSeries({
      maxSelectCount: OPENING_PICKS,
      selectComplete: () => Core.message.dispatchEvent('GameResume'),
    });
  }

  protected toServer(success: boolean): void {
    const model = this._model;
    // `success` only chooses the screen. The request carries the same record after a win and a
    // loss.
    const showEnd = (reply: SettlementReply) => {
      // The model takes in the reply before the end screen opens.
      model.settle(reply);
      if (success) Combat.uiRootCtrl.showGameSuccessUI();
      else Combat.uiRootCtrl.showGameFailedUI();
    };
    deliverResult<ReplyOf<'task_phatom_over'>>({
      request: (onReply, fail) => HttpCombatPhantomOver.f(model.phantomCombatData, onReply, fail),
      onSettled: showEnd,
      // The earlier reply is lost, so a bare success stands in for it: the battle still ends with
      // its screen, but this reply lists no rewards.
      onRepeated: () => showEnd({ r: 0 }),
      onRefused: () => Core.message.dispatchEvent('LeavingTheBattle'),
    });
  }
}
