/*
 * Decides when, where and how strong the monsters of a guild battle appear. Each wave is split
 * into points that count down on their own and release one monster at a time. Once all points are
 * empty, a pause follows, then the next wave, whether or not the field has been cleared. After the
 * last wave's pause the system waits for an empty field and announces victory. `doUpdate` drives
 * all this through the sending state, so just one of the three steps runs in a frame.
 */
import type { Point } from '#engine/Matrix';
import type { CombatModel } from '#game/battle/CombatModel';
import { EnemySystem, type Soldier } from '#game/battle/enemies/EnemySystem';
import { Core } from '#main/core/Core';
import { MathUtil } from '#main/core/util/MathUtil';
import { MathUtils } from '#main/core/util/MathUtils';
import { guildHardConfig, guildMonsterwaveConfig } from '#main/tables/initConfig';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import type { MMonsterExcelData } from '#main/tables/monsters/MMonsterExcelData';

/**
 * The states run from Idle to Wave, then between Wave and BetweenWaves until the last wave is out,
 * then to AllSent and, on victory, back to Idle.
 */
enum Sending {
  Idle,
  Wave,
  BetweenWaves,
  AllSent,
}

/** Where some monsters of a wave appear, one after another. */
interface MonsterPoint {
  position: Readonly<Point>;
  /** Monsters still to come. */
  count: number;
  /** Seconds until the next one. */
  time: number;
  interval: number;
}

/** The number of monsters in each wave, unless the table sets it. */
const WAVE_SIZES = [
  10, 15, 20, 25, 50, 35, 40, 45, 90, 55, 60, 65, 70, 75, 150, 85, 90, 95, 100, 200,
] as const;

const FIRST_MONSTER_DELAY = 0.5;
const MONSTER = 401;
const ATTACK = 1;

/**
 * Twelve by twelve points make x run from -440 to 440 and y from 1040 to 1920. Index 13, for
 * example, gives x = -360 and y = 1120.
 */
const GRID_SIDE = 12;
const GRID_STEP = 80;

/** The points of a grid above the field. */
const GRID: readonly Readonly<Point>[] = Array.from({ length: GRID_SIDE ** 2 }, (_, i) => ({
  x: GRID_STEP * Math.floor(i / GRID_SIDE) - 440,
  y: GRID_STEP * (i % GRID_SIDE) + 1040,
}));

export const guildMonster = (): MMonsterExcelData | undefined =>
  ExcelMMonster.Inst.getDataByListIdAndMap(MONSTER, 1);

/** Sends the waves of a guild battle, each from points scattered over the top of the field. */
export class GuildEnemySystem extends EnemySystem {
  protected override _totalWave = WAVE_SIZES.length;
  /**
   * Read after the base constructor has run, which is why `_model` can be used here.
   */
  private readonly guildHardCfg = guildHardConfig.GetConfig(this._model.level);
  /** Seconds between two waves, and over which a point spreads its monsters. */
  private readonly waveInterval = 10;
  private monsterPoints: MonsterPoint[] = [];

  constructor(model: CombatModel) {
    super(model);
    if (!this.guildHardCfg) console.error('副本数据不存在', model.level);
    // The battle has come as far as its level.
    if (model.reopen)
      this._currWave = MathUtil.clamp(Core.storage.getNumber('CombatProgress'), 1, this._totalWave);
    model.combatData.pipeCount = this._currWave;
  }

  get waveData() {
    return guildMonsterwaveConfig.GetConfig(this._currWave);
  }

  /**
   * Waves count from 1, so wave 5 falls back to the fifth size, 50. A 0 in the table counts as
   * unset, and a wave beyond both sources has no monsters.
   */
  override getNumberOfMonstersCurrentWave(wave: number): number {
    return guildMonsterwaveConfig.GetConfig(wave)?.monsterNum || WAVE_SIZES[wave - 1] || 0;
  }

  /**
   * An empty field means nothing while monsters are still to come, so the two sending states
   * answer false.
   */
  override isAllEnemyDead(): boolean {
    const state = this._sendingTroopsState;
    return (state === Sending.Idle || state === Sending.AllSent) && this.isFieldEmpty;
  }

  /**
   * Sends the current wave without counting up, so a reopened battle starts with its stored wave.
   */
  override startSendingTroops(): void {
    this.sendWave();
  }

  override doUpdate(dt: number): void {
    super.doUpdate(dt);
    if (this._sendingTroopsState === Sending.Wave) this.updatePoints(dt);
    else if (this._sendingTroopsState === Sending.BetweenWaves) this.awaitNextWave(dt);
    else if (this._sendingTroopsState === Sending.AllSent) this.awaitVictory();
  }

  startNextWave(): void {
    // The wave number stays at the last wave, so `waveData` keeps pointing to an existing wave
    // number.
    if (this._currWave >= this._totalWave) {
      this._sendingTroopsState = Sending.AllSent;
      return;
    }
    this._currWave++;
    this.sendWave();
  }

  /** Spreads a wave over random points. What is left in the end is dealt out without changing their pace. */
  createMonsterPoint(total: number): MonsterPoint[] {
    if (!total) return [];
    // A wave of 10 gets between 4 and 8 points, one of 200 between 25 and 50.
    const [fewest, most] = [Math.max(Math.floor(total / 8), 4), Math.max(Math.ceil(total / 4), 8)];
    const size = Math.min(MathUtils.makeRandomInt(most, fewest), GRID.length);
    // A copy, so that drawing points leaves the grid whole for the next wave.
    const free = [...GRID];
    const points: MonsterPoint[] = [];
    let rest = total;
    while (points.length < size && rest > 0) {
      const count = Math.min(MathUtils.makeRandomInt(Math.max(Math.floor(total / size), 1), 1), rest);
      const position = MathUtils.getRandomFromArray(free, true)!;
      points.push({
        position,
        count,
        time: FIRST_MONSTER_DELAY,
        interval: Math.floor(this.waveInterval / count),
      });
      rest -= count;
    }
    // With 10 monsters and 4 points, counts of 2, 1, 2 and 1 leave 4 over, which makes them 3, 2,
    // 3 and 2. The intervals stay at 5, 10, 5 and 10 seconds, so a point may need longer than
    // `waveInterval`.
    for (let i = 0; i < rest; i++) points[i % points.length].count++;
    return points;
  }

  override get waveMonsters(): readonly number[] {
    return [MONSTER];
  }

  /**
   * Both table values are thousandths and multiply: 100 health with 500 for difficulty and 200 for
   * the wave becomes 100 × 1.5 × 1.2 = 180. A missing row adds nothing. The attack is replaced,
   * not scaled.
   */
  override soldierOf(listId: number): Soldier | undefined {
    const soldier = super.soldierOf(listId);
    const [difficulty, wave] = [this.guildHardCfg?.hptime ?? 0, this.waveData?.hpAdd ?? 0];
    return (
      soldier && { ...soldier, hp: soldier.hp * (1 + difficulty / 1000) * (1 + wave / 1000), attack: ATTACK }
    );
  }

  regenMonster({ x, y }: Readonly<Point>): void {
    const soldier = this.soldierOf(MONSTER);
    // Shifts a monster by up to 40 each way, half a grid step, so that those from one point don't
    // all appear on the same spot.
    const jitter = () => MathUtils.makeRandomInt(GRID_STEP / 2, -GRID_STEP / 2);
    if (soldier)
      this.addEnemyType03(soldier.hp, soldier.attack, soldier.monster, { x: x + jitter(), y: y + jitter() });
  }

  private sendWave(): void {
    this.monsterPoints = this.createMonsterPoint(this.getNumberOfMonstersCurrentWave(this._currWave));
    this._sendingTroopsState = Sending.Wave;
  }

  private updatePoints(dt: number): void {
    for (const point of this.monsterPoints) {
      point.time -= dt;
      // An empty point keeps counting down but sends nothing more.
      if (point.time > 0 || point.count <= 0) continue;
      this.regenMonster(point.position);
      point.count--;
      // The timer restarts from the full interval, so a long frame yields at most one monster per
      // point and no catching up.
      point.time = point.interval;
    }
    // A wave without monsters passes straight to the pause.
    if (this.monsterPoints.some(({ count }) => count > 0)) return;
    this._sendingTroopsState = Sending.BetweenWaves;
    this._waiting = this.waveInterval;
  }

  private awaitNextWave(dt: number): void {
    this._waiting -= dt;
    if (this._waiting <= 0) this.startNextWave();
  }

  private awaitVictory(): void {
    if (!this.isFieldEmpty) return;
    // Leaving AllSent before the message goes out keeps the next update from announcing victory
    // again.
    this._sendingTroopsState = Sending.Idle;
    Core.message.dispatchEvent('GameSuccess');
  }
}
