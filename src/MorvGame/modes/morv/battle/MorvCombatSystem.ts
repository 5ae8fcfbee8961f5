import { Combat } from '#game/battle/Combat';
import { CombatState } from '#game/battle/CombatConst';
import { CCardModel } from '#game/battle/cards/CCardModel';
import { BossCombatSystem } from '#game/modes/boss/BossCombatSystem';
import type { MorvCombatModel } from '#game/modes/morv/battle/MorvCombatModel';
import { MorvEnemySystem } from '#game/modes/morv/battle/MorvEnemySystem';
import { MorvMgr, MorvWrite } from '#game/modes/morv/MorvMgr';
import { SkillSelectMgr } from '#game/modes/morv/SkillSelectMgr';
import { Core } from '#main/core/Core';
import { idOf } from '#main/player/skills/morvDeck';

const END_SCREEN_DELAY_MS = 100;

/** Runs a battle of the Morv challenge. There are no picks and no starting skill: the deck is everything. */
export class MorvCombatSystem extends BossCombatSystem<MorvCombatModel> {
  protected override doPrepareBattleScenes(): void {
    this.enemySystem = new MorvEnemySystem(this._model);
    super.doPrepareBattleScenes();
  }

  protected doOtherThings(): void {
    this._state = CombatState.MorvSelect;
    this._model.initAfterSystemRun();
  }

  protected override doMorvSelect(): void {
    this._state = CombatState.Normal;
    for (const card of SkillSelectMgr.Instance.skillsServer)
      Core.message.dispatchEvent('SelectOneCard', new CCardModel(Number(idOf(card))));
    this._state = CombatState.InBattle;
  }

  /** The bosses always win in the end, so every result gets the success screen. */
  protected toServer(): void {
    const showEnd = () => Combat.combatSystem === this && Combat.uiRootCtrl.showGameSuccessUI();
    MorvMgr.Instance.morvWrite(MorvWrite.End, () => setTimeout(showEnd, END_SCREEN_DELAY_MS));
  }
}
