import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { type Affixes, EnemySystem, type Soldier, WAVE_HORN } from '#game/battle/enemies/EnemySystem';
import type { ACCombatModel } from '#game/modes/abyss/ACCombatModel';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { GM } from '#main/core/config/GM';
import { MathUtils } from '#main/core/util/MathUtils';
import { ExcelMAbyssBoss } from '#main/tables/abyss/ExcelMAbyssBoss';
import { ExcelMAbyssLevelWaves } from '#main/tables/abyss/ExcelMAbyssLevelWaves';
import type { MAbyssLevelWavesExcelData } from '#main/tables/abyss/MAbyssLevelWavesExcelData';
import { systemConfigs } from '#main/tables/initConfig';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { ExcelMMonsterAttributes } from '#main/tables/monsters/ExcelMMonsterAttributes';

/** These numbers are stored for resuming. */
enum Sending {
  Idle,
  Wave,
  BetweenWaves,
  Boss,
  AllSent,
  Skipping,
}

const TICK_SECONDS = 1;
/** Later waves use this row too. */
const LAST_WAVE_ROW = 3;
const ATTACK_PER_LAYER = 0.06;
/** The factor on the attack of bosses and of split-off or summoned monsters. */
const HEAVY_ATTACK = 3;
/** A boss has at least this many times the health of the layer's toughest other monster. */
const BOSS_LEAD = 5;
const SUPER_BOSS_PERIOD = 5;
/** Which of every ten layers of a run end with a boss. */
const BOSS_LAYERS = [3, 7];
/** Per mille, by the layers completed. */
const DEFAULT_LAYER_HEALTH = [
  1000, 1050, 1050, 1050, 1050, 1075, 1075, 1075, 1075, 1075, 1010, 1010, 1010, 1010, 1010, 1020,
];

/** Returns the list id of the boss that ends every fifth layer. */
export const superBossId = (): number => Number(systemConfigs.Abyss_boss_super) || 0;

/** Sends the waves and the boss of an abyss layer, and asks for the next layer when they are beaten. */
export class ACEnemySystem extends EnemySystem {
  declare protected readonly _model: ACCombatModel;
  private readonly _hpCoefficient1 = systemConfigs.Abyss_HP_Coefficient1 || 0;
  private readonly _hpCoefficient2 = (systemConfigs.Abyss_HP_Coefficient2 || 0) / 1000;
  private readonly _hpCoefficient3 = systemConfigs.Abyss_HP_Coefficient3 ?? DEFAULT_LAYER_HEALTH;
  private readonly basicCounts = systemConfigs.Abyss_Monster_number_basic ?? [];
  private readonly addedCounts = systemConfigs.Abyss_Monster_number_add ?? [];
  /** The stored battle hasn't been read yet. */
  private _first = true;

  constructor(model: ACCombatModel) {
    super(model);
    this._totalWave = ExcelMAbyssLevelWaves.Inst.maxWave;
  }

  get waveData(): MAbyssLevelWavesExcelData | undefined {
    return ExcelMAbyssLevelWaves.Inst.getDataById(Math.min(this._currWave, LAST_WAVE_ROW));
  }

  override get waveMonsters(): readonly number[] {
    return this._model.enemies.map(({ id }) => id);
  }

  override get buffsData(): Affixes {
    return this._model.buffsData;
  }

  /** Returns the monsters of the whole layer. */
  override getNumberOfMonstersCurrentWave(): number {
    return sum(this.basicCounts) + sum(this.addedCounts) * this._model.currLayer;
  }

  /** Returns the monsters of the current wave. */
  calcTotalMonsterCount(): number {
    const at = this._currWave - 1;
    return entryOrLast(this.basicCounts, at) + entryOrLast(this.addedCounts, at) * this._model.currLayer;
  }

  override isAllEnemyDead(): boolean {
    const state = this._sendingTroopsState;
    return (state === Sending.Idle || state === Sending.AllSent) && this.isFieldEmpty;
  }

  override startSendingTroops(): void {
    this._currWave = 1;
    this._waveEnemies.clear();
    if (this._first && this._model.reopen) this.restore();
    else this.beginWave();
    this._first = false;
    playEffect(WAVE_HORN);
  }

  override doUpdate(dt: number): void {
    super.doUpdate(dt);
    const state = this._sendingTroopsState;
    if (state === Sending.Wave) this.sendWave(dt);
    else if (state === Sending.BetweenWaves) this.awaitNextWave(dt);
    else if (state === Sending.Boss) this.generateBoss();
    else if (state !== Sending.Idle && this.isFieldEmpty) this.finishLayer();
  }

  /** Sends one batch of the current wave. */
  override generateEnemySoldier(): void {
    if (DebugSwitch.isWoodenStakes && this._enemies.length) return;
    const row = this.waveData;
    const total = row ? this.calcTotalMonsterCount() : 0;
    const sent = this._waveEnemies.get(this._currWave) ?? 0;
    const count = Math.min(row?.monsterFrequency || 1, total - sent);
    for (let i = 0; i < count; i++) this.sendSoldier(row!.getMonsterIndex());
    this._waveEnemies.set(this._currWave, sent + count);
    if (sent + count >= total) this.finishWave();
  }

  generateBoss(): void {
    const boss = this.guestOf(this.drawBoss());
    if (boss) {
      // The others get theirs from the affixes, which a boss doesn't carry.
      const markup = 1 + this._model.getBuffHPMarkupRatio() / 1000;
      const hp = Math.max(boss.hp, BOSS_LEAD * this.toughestHealth);
      this.addEnemyType02(markup * hp, HEAVY_ATTACK * boss.attack, boss.monster);
    }
    this.recordEnemies();
    this.setState(Sending.AllSent);
  }

  override doSpawnSplitEnemy(parent: CEnemyCtrl, count: number, listId: number, generation: number): void {
    const child = !Combat.combatSystem.isGameEnd() && this.guestOf(listId);
    if (!child) return;
    const { monster, hp, attack } = child;
    this.spawnOffspring(parent, count, monster, hp, HEAVY_ATTACK * attack, generation, this.buffsData);
  }

  /** Skips the layer, for developers. */
  doNext(): void {
    GM.REMOVE = true;
    this.setState(Sending.Skipping);
  }

  private restore(): void {
    const { storage } = Core;
    this._currWave = storage.getNumber('CombatWave') + 1;
    this.setState(storage.getNumber('CombatSendingTroopsState') || Sending.Wave);
    this.createEnemyInBattlefield();
  }

  private beginWave(): void {
    this.setState(Sending.Wave);
    this._interval = 0;
    this._countdown = 0;
  }

  private sendWave(dt: number): void {
    this._interval -= dt;
    if (this._interval > 0) return;
    this._interval = TICK_SECONDS;
    this.generateEnemySoldier();
  }

  private get toughestHealth(): number {
    return Math.max(...this._model.enemies.map(({ id }) => this.soldierOf(id)?.hp ?? 0));
  }

  private sendSoldier(kind: number): void {
    const { enemies } = this._model;
    const soldier = this.soldierOf(enemies[kind % enemies.length]?.id);
    if (soldier) this.addEnemyType02(soldier.hp, soldier.attack, soldier.monster, this.buffsData);
  }

  /** A resume doesn't send this wave again, so its enemies are recorded with it. */
  private finishWave(): void {
    this._model.combatData.pipeCount = this._currWave;
    this.storeWave(this._currWave++);
    this._countdown = systemConfigs.Level_Monster_Interval_Time || 0;
    this.setState(this._currWave > this._totalWave ? Sending.Boss : Sending.BetweenWaves);
  }

  private awaitNextWave(dt: number): void {
    this._countdown -= dt;
    if (this._countdown > 0) return;
    this.beginWave();
    playEffect(WAVE_HORN);
  }

  /** Stores the next layer as not begun, so that a resume during its picks doesn't find it beaten. */
  private finishLayer(): void {
    if (this._sendingTroopsState === Sending.Skipping) GM.REMOVE = false;
    this.setState(Sending.Idle);
    this.storeWave(0);
    Combat.combatSystem.abyssChallengeGotoNextLayer();
  }

  private storeWave(wavesSent: number): void {
    this.recordEnemies();
    Core.storage.setSoon('CombatWave', wavesSent);
  }

  private drawBoss(): number | undefined {
    const layer = this._model.currLayer + 1;
    if (layer % SUPER_BOSS_PERIOD === 0) {
      this._model.isBossDeadSin = true;
      return superBossId();
    }
    return BOSS_LAYERS.includes(layer % 10) ? (ExcelMAbyssBoss.Inst.getBossId() ?? undefined) : undefined;
  }

  /** The layer's own monsters grow tougher with every layer that the run has completed. */
  override soldierOf(listId?: number): Soldier | undefined {
    const soldier = this.guestOf(listId);
    const growth = entryOrLast(this._hpCoefficient3, this._model.currLayer) / 1000;
    return soldier && { ...soldier, hp: soldier.hp * growth };
  }

  /** Returns a boss, or a monster that splits off or is summoned. */
  private guestOf(listId = 0): Soldier | undefined {
    const model = this._model;
    const monster = ExcelMMonster.Inst.getDataByListIdAndMap(listId, model.map);
    const stats = ExcelMMonsterAttributes.Inst.getDataById(listId);
    if (!monster || !stats) return undefined;
    const spread = systemConfigs.Level_Monster_HP_Float || 0;
    const depth = this._hpCoefficient1 * (1 + model.showLayer * this._hpCoefficient2);
    const wave = 1 + (this.waveData?.hpValue ?? 0) / 1000;
    return {
      monster,
      hp: stats.hp * depth * wave * (1 + MathUtils.makeRandomFloat(spread, -spread) / 1000),
      attack: stats.attack * (1 + ATTACK_PER_LAYER * model.showLayer),
    };
  }
}

const sum = (list: readonly number[]): number => list.reduce((total, each) => total + each, 0);

const entryOrLast = (list: readonly number[], index: number): number => list[index] ?? list.at(-1) ?? 0;
