import { EnemySystem } from '#game/battle/enemies/EnemySystem';
import type { BossCombatModel } from '#game/modes/boss/BossCombatModel';
import type { BossEnemyModel, BossRecord } from '#game/modes/boss/BossEnemyModel';
import { Core } from '#main/core/Core';
import { GM } from '#main/core/config/GM';

export enum BossSending {
  Idle,
  Spawn,
  Beaten,
  /** Left to the mode, which ends it with `Spawn`. */
  Picking,
  Waiting,
}

export interface BossSpawn<Row> {
  hp: number;
  attack: number;
  row: Row;
  /** Ids of the mode's buffs. */
  buffs: readonly string[];
}

/** Sends one boss at a time, level after level. Nothing splits off from it and nothing is summoned. */
export abstract class BossEnemySystem<Model extends BossCombatModel = BossCombatModel> extends EnemySystem {
  declare protected readonly _model: Model;
  protected abstract readonly levelEvent: 'PhantomBattleLevel' | 'MorvBattleLevel';
  protected abstract readonly _totalLevel: number;
  /** Seconds between one boss's death and the next one's arrival. */
  protected abstract readonly respawnSeconds: number;
  protected _currLevel = 1;

  get isLastLevel(): boolean {
    return this._currLevel >= this._totalLevel;
  }

  /** A mode sets `_currLevel` first, unless it starts at 1. */
  override startSendingTroops(): void {
    this.announceLevel();
    this._sendingTroopsState = BossSending.Spawn;
  }

  override doUpdate(dt: number): void {
    super.doUpdate(dt);
    const state = this._sendingTroopsState;
    if (state === BossSending.Spawn) {
      this._sendingTroopsState = BossSending.Idle;
      this.generateEnemySoldier();
    } else if (state === BossSending.Beaten) {
      this.advanceLevel();
    } else if (state === BossSending.Waiting && (this._waiting -= dt) <= 0) {
      this._sendingTroopsState = BossSending.Spawn;
    }
  }

  override phantomBossDead(): void {
    this._model.noteBossBeaten();
    this._sendingTroopsState = BossSending.Beaten;
  }

  /** These battles aren't resumed. */
  override recordEnemies(): void {}

  /** Called between two levels. */
  protected awaitNextBoss(): void {
    this._waiting = this.respawnSeconds;
    this._sendingTroopsState = BossSending.Waiting;
  }

  /** For a mode's `generateEnemySoldier`. A boss that the tables lack ends the battle. */
  protected sendBoss<Row extends BossRecord & { image: string }>(
    boss: BossEnemyModel<Row>,
    { hp, attack, row, buffs }: BossSpawn<Row>,
  ): void {
    if (!boss.initPhantomMonster(GM.monsterHP ?? hp, GM.monsterDamage ?? attack, row)) {
      Core.message.dispatchEvent('GameFailed');
      return;
    }
    boss.setPhantomBuff(buffs);
    this._model.noteBossSpawned(boss.maxHP);
    Core.message.dispatchEvent('EnemyHPUpdate', { curr: boss.maxHP, max: boss.maxHP });
    this.spawn(boss, row.image, 1, (enemy) => this._addToView.push(enemy));
  }

  private advanceLevel(): void {
    if (this.isLastLevel) {
      this._sendingTroopsState = BossSending.Idle;
      Core.message.dispatchEvent('GameSuccess');
      return;
    }
    this._currLevel++;
    this.announceLevel();
    this.awaitNextBoss();
  }

  private announceLevel(): void {
    this._model.bossData.maxLevel = this._currLevel;
    Core.message.dispatchEvent(this.levelEvent, { currLevel: this._currLevel, totalLevel: this._totalLevel });
  }
}
