import { randomInt } from '#engine/random';
import { Combat } from '#game/battle/Combat';
import type { CombatModel } from '#game/battle/CombatModel';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { EnemySystem, type Soldier, WAVE_HORN } from '#game/battle/enemies/EnemySystem';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { MathUtils } from '#main/core/util/MathUtils';
import type { MLevelExcelData } from '#main/tables/campaign/MLevelExcelData';
import type { MLevelWaveExcelData } from '#main/tables/campaign/MLevelWaveExcelData';
import { systemConfigs } from '#main/tables/initConfig';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { ExcelMMonsterAttributes } from '#main/tables/monsters/ExcelMMonsterAttributes';

/** These numbers are stored for resuming. */
enum Sending {
  Idle,
  Wave,
  BetweenWaves,
  AllSent,
}

type LevelScale = Pick<MLevelExcelData, 'map' | 'attValue' | 'hpValue' | 'hpValue2'>;

/** One wave. Its monsters and its boss are ids of the monster list. */
export type WaveRow = Pick<
  MLevelWaveExcelData,
  'wave' | 'value' | 'monsterNum' | 'hpAdd' | 'boss' | 'getOneMonsterId'
> & {
  /** Which of a raid's three bosses it brings. */
  bossIndex?: number;
};

const UNSCALED: LevelScale = { map: 1, attValue: 0, hpValue: 0, hpValue2: 0 };
/** The first levels go at a brisker pace. */
export const LAST_GUIDED_LEVEL = 2;

/** Sends a level's waves, and declares the victory when the last one is beaten. */
export abstract class WaveEnemySystem extends EnemySystem {
  protected readonly _level: number;
  protected readonly _levelInfo: LevelScale;

  constructor(model: CombatModel, scale: LevelScale | undefined) {
    super(model);
    this._level = model.level;
    if (!scale) console.error('副本数据不存在', model.level);
    this._levelInfo = scale ?? UNSCALED;
    model.combatData.pipeCount = 1;
  }

  protected abstract countWaves(): number;

  protected abstract waveRow(wave: number): WaveRow | undefined;

  /** Seconds between two batches. */
  protected get tick(): number {
    return 1;
  }

  /** Seconds after a resume before an empty field counts as a victory. */
  protected get resumeGrace(): number {
    return 0;
  }

  /** Whether the field lets the battle end, once all waves are sent. */
  protected get isFieldWon(): boolean {
    return this.isFieldEmpty;
  }

  protected beforeBatch(): void {}

  get waveData(): WaveRow | undefined {
    return this.waveRow(this._currWave);
  }

  override getNumberOfMonstersCurrentWave(wave: number): number {
    return this.waveRow(wave)?.monsterNum ?? 0;
  }

  override isAllEnemyDead(): boolean {
    const state = this._sendingTroopsState;
    return (state === Sending.Idle || state === Sending.AllSent) && this.isFieldWon;
  }

  override startSendingTroops(): void {
    this._currWave = 1;
    this._totalWave = this.countWaves();
    if (this._model.reopen) this.restore();
    else this.setState(Sending.Wave);
    playEffect(WAVE_HORN);
  }

  override doUpdate(dt: number): void {
    super.doUpdate(dt);
    if (this._sendingTroopsState === Sending.Wave) this.sendWave(dt);
    else if (this._sendingTroopsState === Sending.BetweenWaves) this.awaitNextWave(dt);
    else if (this._sendingTroopsState === Sending.AllSent) this.awaitVictory(dt);
  }

  /** Sends one batch of the current wave. A wave without a row is skipped. */
  override generateEnemySoldier(): void {
    if (DebugSwitch.isWoodenStakes && this._enemies.length) return;
    const row = this.waveData;
    if (!row) {
      console.warn('no wave data', this._level, this._currWave);
      this.finishWave();
      return;
    }
    this.beforeBatch();
    const bringsBoss = row.boss > 0 && !this._waveBoss.has(row.wave);
    for (const listId of this.rollBatch(row, bringsBoss)) {
      const enemy = this.scaled(listId, row);
      const bossIndex = listId === row.boss ? row.bossIndex : 0;
      if (enemy) this.addEnemyType02(enemy.hp, enemy.attack, enemy.monster, this.buffsData, false, bossIndex);
    }
    if (bringsBoss) this.noteBossSent(row.wave);
    const sent = (this._waveEnemies.get(row.wave) ?? 0) + (this._waveBoss.get(row.wave) ?? 0);
    const spread = systemConfigs.Level_Monster_Num_Float || 0;
    if (sent >= row.monsterNum + randomInt(-spread, spread)) this.finishWave();
  }

  override doSpawnSplitEnemy(parent: CEnemyCtrl, count: number, listId: number, generation: number): void {
    const row = this.waveRow(parent.combatWave);
    if (Combat.combatSystem.isGameEnd() || count < 1 || !row) return;
    const child = this.scaled(listId, row);
    if (child) this.spawnOffspring(parent, count, child.monster, child.hp, child.attack, generation);
  }

  private restore(): void {
    const { storage } = Core;
    this._currWave = Math.min(storage.getNumber('CombatWave') + 1, this._totalWave);
    if (storage.getNumber('CombatBossWave') === this._currWave) this._waveBoss.set(this._currWave, 1);
    this._model.combatData.pipeCount = storage.getNumber('CombatPipeCount') || 1;
    this.setState(storage.getNumber('CombatSendingTroopsState') || Sending.Wave);
    if (this._sendingTroopsState === Sending.AllSent) this._countdown = this.resumeGrace;
    this.createEnemyInBattlefield();
  }

  private sendWave(dt: number): void {
    if (this._interval > 0) {
      this._interval -= dt;
      return;
    }
    this._interval = this.tick;
    this.generateEnemySoldier();
  }

  /** A cleared field brings the next wave immediately, without the horn. */
  private awaitNextWave(dt: number): void {
    if (this._countdown <= 0) {
      this.beginWave();
      playEffect(WAVE_HORN);
      return;
    }
    this._countdown -= dt;
    if (this.isFieldEmpty) this.beginWave();
    else Core.message.dispatchEvent('SendingTroopsCountdown', [1, this._countdown + 1]);
  }

  private awaitVictory(dt: number): void {
    this._countdown -= dt;
    if (this._countdown > 0 || !this.isFieldWon) return;
    this._sendingTroopsState = Sending.Idle;
    Core.message.dispatchEvent('GameSuccess');
  }

  /** Also takes the countdown off the screen. */
  private beginWave(): void {
    Core.message.dispatchEvent('SendingTroopsCountdown', [0, this._countdown]);
    this.setState(Sending.Wave);
    this._interval = 0;
    this._countdown = 0;
  }

  /** A resume doesn't send this wave again, so its enemies are recorded with it. */
  private finishWave(): void {
    this.recordEnemies();
    Core.storage.setSoon('CombatWave', this._currWave);
    if (this._currWave >= this._totalWave) {
      this.setState(Sending.AllSent);
      return;
    }
    this._currWave++;
    this.setState(Sending.BetweenWaves);
    this._countdown =
      this._level <= LAST_GUIDED_LEVEL
        ? systemConfigs.Level_Monster_Interval_Time_Guide
        : systemConfigs.Level_Monster_Interval_Time || 0;
  }

  /** An interrupted wave is sent again from its start, but its boss returns only through the record. */
  private noteBossSent(wave: number): void {
    this._waveBoss.set(wave, 1);
    Core.storage.setSoon('CombatBossWave', wave);
    this.recordEnemies();
  }

  /** Returns the list ids of one batch. */
  private rollBatch(row: WaveRow, withBoss: boolean): number[] {
    const ids = Array.from({ length: row.value }, () => row.getOneMonsterId()).filter((id) => id > 0);
    this._waveEnemies.set(row.wave, (this._waveEnemies.get(row.wave) ?? 0) + ids.length);
    if (withBoss) ids.unshift(row.boss);
    return ids.length >= 3 ? ids.sort((a, b) => a - b) : ids;
  }

  /** Returns a monster with its numbers for this level and wave, and a random spread of its health. */
  private scaled(listId: number, row: WaveRow): Soldier | undefined {
    const soldier = this.soldierOf(listId, row);
    if (!soldier) return undefined;
    const spread = systemConfigs.Level_Monster_HP_Float || 0;
    soldier.hp *= 1 + MathUtils.makeRandomByRange(0, spread) / 1000;
    return soldier;
  }

  override soldierOf(listId: number, row = this.waveData): Soldier | undefined {
    const monster = ExcelMMonster.Inst.getDataByListIdAndMap(listId, this._levelInfo.map);
    const stats = ExcelMMonsterAttributes.Inst.getDataById(listId);
    if (!monster || !stats || !row) return undefined;
    return {
      monster,
      hp: stats.hp * this.healthScale(row.hpAdd),
      attack: stats.attack * (1 + Math.max(0, this._levelInfo.attValue) / 1000),
    };
  }

  protected healthScale(hpAdd: number): number {
    const { hpValue, hpValue2 } = this._levelInfo;
    return (1 + hpValue / 1000) * (hpValue2 > 0 ? hpValue2 : 1) * (1 + Math.max(0, hpAdd) / 1000);
  }
}
