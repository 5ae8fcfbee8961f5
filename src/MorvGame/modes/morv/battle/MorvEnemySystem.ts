import { BossEnemySystem } from '#game/modes/boss/BossEnemySystem';
import { CMorvEnemyModel } from '#game/modes/boss/CMorvEnemyModel';
import type { MorvCombatModel } from '#game/modes/morv/battle/MorvCombatModel';
import { MorvMgr, MorvWrite } from '#game/modes/morv/MorvMgr';
import { Core } from '#main/core/Core';
import { UniqueIDGenerator } from '#main/core/util/UniqueIDGenerator';

/** Sends the season's boss from level 1 on, and reports each arrival to the server. */
export class MorvEnemySystem extends BossEnemySystem<MorvCombatModel> {
  protected readonly levelEvent = 'MorvBattleLevel';
  protected readonly _totalLevel = 999;
  protected readonly respawnSeconds = 0.1;

  override generateEnemySoldier(): void {
    const row = this._model.getBoss();
    if (!row) {
      console.error('The tables lack this Morv boss', this._model.morvCombatData);
      Core.message.dispatchEvent('GameFailed');
      return;
    }
    this.sendBoss(new CMorvEnemyModel(UniqueIDGenerator.uniqueId), {
      hp: row.hp * row.hpValue ** this._currLevel,
      attack: row.attack * row.attackValue ** this._currLevel,
      row,
      buffs: this._model.bossBuffs,
    });
    // A lost report isn't sent again: the next one, or the result, includes it.
    if (this._model.maxHp > 0) MorvMgr.Instance.morvWrite(MorvWrite.Boss);
  }
}
