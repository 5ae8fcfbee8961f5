/*
 * Holds the state of an abyss run and works out its rewards. The layer being fought is the
 * starting layer plus those completed, and the combat level is updated whenever either changes.
 * Kills count towards the layer's number of monsters, which is read again from the enemy system
 * for each new layer. The map, the completed layers and the record flag are also kept in storage,
 * from which a reopened battle takes them up.
 */
import { randomInt } from '#engine/random';
import { Combat } from '#game/battle/Combat';
import { CombatModel } from '#game/battle/CombatModel';
import type { BattleProgress } from '#game/battle/events';
import { ACEnemy } from '#game/modes/abyss/ACEnemy';
import { ACEnemyBuff } from '#game/modes/abyss/ACEnemyBuff';
import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';
import { SPlayer } from '#main/player/SPlayer';
import { type AbyssRewards, addRewards } from '#main/tables/abyss/AbyssRewards';
import { ExcelMAbyssBuffLevel } from '#main/tables/abyss/ExcelMAbyssBuffLevel';
import { ExcelMAbyssVictoryNew } from '#main/tables/abyss/ExcelMAbyssVictoryNew';
import { ExcelMAbyssVictoryStreak } from '#main/tables/abyss/ExcelMAbyssVictoryStreak';
import { systemConfigs } from '#main/tables/initConfig';
import { ItemNumStruct } from '#main/tables/items/ItemNumStruct';
import type { MMonsterDebuffExcelData } from '#main/tables/monsters/MMonsterDebuffExcelData';

const ABYSS_MAPS = 7;
const MAP_KEY = 'AbyssCombatMap';

/** The progress of a run through the abyss: its layer, monsters, affixes and rewards. */
export class ACCombatModel extends CombatModel {
  /** A super boss has been sent in this run. */
  isBossDeadSin = false;
  private _map = 1;
  private _currLayer = 0;
  private _realLayer = 1;
  private _newRecord = false;
  private readonly _buffs: ACEnemyBuff[] = [];
  private _enemies: ACEnemy[] = [];

  constructor(attack: number) {
    super(attack);
    this.combatMode = 'abyss';
    this._combatMaxLevel = Number.POSITIVE_INFINITY;
    // Has to follow `super`, since this class's fields get their initial values only after it
    // returns.
    this.setRealLayer(SPlayer.Inst.hGlobal.abysmTodayStart);
  }

  override init(): void {
    super.init();
    const { storage } = Core;
    // A stored map wins over a new draw, so an interrupted run keeps its map until `doDestroy`
    // removes the key.
    this._map = storage.getNumber(MAP_KEY) || randomInt(1, ABYSS_MAPS + 1);
    storage.set(MAP_KEY, String(this._map));
    if (this.reopen) this.restore();
  }

  override initAfterSystemRun(): void {
    // Needs the enemy system, so it can't be part of `init`. For the abyss the number covers the
    // whole layer, not one wave, and the bar fills once per layer.
    this._combatMaxExp = Combat.enemySystem.getNumberOfMonstersCurrentWave(0);
    Core.message.dispatchEvent('CPlayerLevelUp', this.progress);
  }

  override doDestroy(): void {
    super.doDestroy();
    Core.storage.remove(MAP_KEY);
  }

  // Layers

  get map(): number {
    return this._map;
  }

  /** The layers completed in this run. */
  get currLayer(): number {
    return this._currLayer;
  }

  /** The layer at which this run began. */
  get realLayer(): number {
    return this._realLayer;
  }

  /** The layer being fought. */
  get showLayer(): number {
    // A run that began at layer 5 and has completed 2 is fighting layer 7.
    return this._realLayer + this._currLayer;
  }

  override get level(): number {
    return this.showLayer;
  }

  get newRecord(): boolean {
    return this._newRecord;
  }

  /** The top bar shows the layer's kills and no level. */
  override get progress(): BattleProgress {
    return { ...super.progress, level: -1, maxLevel: 0 };
  }

  setRealLayer(layer: number): void {
    // A start of 0 becomes layer 1.
    this._realLayer = Math.max(1, layer);
    this._combatLevel = this.showLayer;
  }

  currLayerIncrease(layers = 1): void {
    // Comes first, because the shown layer and the number of monsters below both depend on it.
    this._currLayer += layers;
    Core.storage.set('CombatACLayer', this._currLayer);
    this._combatLevel = this.showLayer;
    this._combatExp = 0;
    // The shown layer isn't beaten yet, hence the + 1. With a best of 10, reaching 11 is no
    // record, but reaching 12 means that 11 was completed.
    if (this.showLayer > SPlayer.Inst.hGlobal.abysmHistoryMax + 1) {
      this._newRecord = true;
      Core.storage.set('CombatACNewRecord', 1);
    }
    this.initAfterSystemRun();
  }

  override getCurrentLevelString(): string {
    return textByKey('challenge_abyss_layer_number', this._combatLevel);
  }

  override addCombatExp(exp: number): void {
    // Stops at the layer's total: 48 kills and 5 more out of 50 make 50.
    this._combatExp = Math.min(this._combatExp + exp, this._combatMaxExp);
    Core.message.dispatchEvent('CPlayerExpChanged', this.progress);
  }

  override get tally() {
    // `isPass` carries the super boss flag through the tally, and `resumeTally` puts it back.
    return { ...super.tally, isPass: this.isBossDeadSin };
  }

  override resumeTally(tally: ACCombatModel['tally']): void {
    super.resumeTally(tally);
    this.isBossDeadSin = tally.isPass;
  }

  // Monsters

  get enemies(): readonly ACEnemy[] {
    return this._enemies;
  }

  get buffs(): readonly ACEnemyBuff[] {
    return this._buffs;
  }

  /** What every monster of the layer carries. */
  get buffsData(): MMonsterDebuffExcelData[] {
    return this._buffs.flatMap(({ buffsData }) => buffsData);
  }

  setEnemies(ids: readonly number[]): void {
    // Looks the monsters up for the current map, so `init` has to have chosen it.
    this._enemies = ids.map((id) => new ACEnemy(id, this._map));
  }

  setBuffs(ids: readonly number[]): void {
    // Slots count from 1 in each call and the list is added to, so call this once per run.
    this._buffs.push(...ids.map((id, i) => new ACEnemyBuff(i + 1, id)));
    this.updateBuffs();
  }

  updateBuffs(): void {
    // The rows count from 1, so the first layer, with none completed, uses row 1. Slot 2 takes
    // `buff2`, and a missing row or grade gives grade 1.
    const row = ExcelMAbyssBuffLevel.Inst.getDataById(this._currLayer + 1);
    const grades = row ? [row.buff1, row.buff2, row.buff3] : [];
    for (const buff of this._buffs) buff.grade = grades[buff.index - 1] ?? 1;
  }

  getBuffHPMarkupRatio(): number {
    // The sum is per mille: affixes of 200 and 300 give 500, which raises a boss's health by half.
    return this._buffs.reduce((sum, buff) => sum + buff.getHPMarkupRatio(), 0);
  }

  override getMonsters(): readonly string[] {
    return this._enemies.map(({ monsterId }) => monsterId);
  }

  // Rewards

  override get rewardsInNextLevel(): ItemNumStruct[] {
    return this.getAllReward();
  }

  /** Returns the rewards earned so far. */
  override getAllReward(): ItemNumStruct[] {
    const layers = this._currLayer;
    // The layer before the shown one is the last completed, so the current layer earns nothing
    // yet.
    const firsts = ExcelMAbyssVictoryNew.Inst.getRewards(
      this.showLayer - 1,
      SPlayer.Inst.hGlobal.abysmHistoryMax,
    );
    // Paid from the second completed layer on, and then for all of them: a count of 10 gives 30
    // after three layers and nothing after one.
    const perLayer = layers > 1 ? (systemConfigs.Abyss_Victory_Reward ?? []) : [];
    const sum: AbyssRewards = {};
    addRewards(sum, [
      ...(systemConfigs.Abyss_Fail_Reward ?? []),
      ...perLayer.map(({ id, count }) => ({ id, count: Number(count) * layers })),
      ...Object.values(firsts ?? {}),
      ...Object.values(ExcelMAbyssVictoryStreak.Inst.getRewards(layers)),
    ]);
    return Object.values(sum).map(({ id, count }) => new ItemNumStruct(id, 0, count));
  }

  private restore(): void {
    const { storage } = Core;
    this._currLayer = Math.max(0, storage.getNumber('CombatACLayer'));
    // The constructor worked this out with no layers completed, so it has to be set again.
    this._combatLevel = this.showLayer;
    this._newRecord = storage.getNumber('CombatACNewRecord') === 1;
  }
}
