import { CombatModel } from '#game/battle/CombatModel';
import { Core } from '#main/core/Core';
import { ExcelMConfig } from '#main/tables/settings/ExcelMConfig';

/** What a battle against a line of bosses reports. */
export interface BossProgress {
  /** The level being fought. Once the battle is over, the last level beaten. */
  maxLevel: number;
  /** The damage dealt. */
  maxHarm: number;
  /** The health of all bosses so far. */
  maxHp: number;
}

const BOSS_MAP = 99;

/** A race against the clock: one boss at a time, each stronger than the last. */
export abstract class BossCombatModel extends CombatModel {
  readonly map = BOSS_MAP;
  readonly bossData: BossProgress = { maxLevel: 0, maxHarm: 0, maxHp: 0 };
  /** The health of the boss on the field; 0 while there is none. */
  maxHp = 0;
  protected override _combatLevel = 0;
  protected override _combatMaxLevel = Number.POSITIVE_INFINITY;

  /** The name of the setting that holds the battle's length in seconds. */
  protected abstract readonly durationSetting: string;
  private beatenLevel: number | undefined;

  override initAfterSystemRun(): void {
    this.setClock(this.length);
  }

  override get secondsFought(): number {
    return this.length - Math.floor(this.battleDuration);
  }

  /** The clock counts down, and the battle is lost when it runs out. */
  override updateBattleDuration(dt: number): void {
    const left = this.battleDuration - dt;
    this.setClock(Math.max(0, left));
    if (left < 0) Core.message.dispatchEvent('GameFailed');
  }

  override getBossRecord(): BossProgress {
    return this.bossData;
  }

  noteBossSpawned(hp: number): void {
    this.bossData.maxHp += hp;
    this.maxHp = hp;
  }

  noteBossBeaten(): void {
    const { bossData } = this;
    bossData.maxHarm = Math.min(bossData.maxHarm, bossData.maxHp);
    this.beatenLevel = bossData.maxLevel;
    this.maxHp = 0;
  }

  /** Takes the level that wasn't beaten, and the boss that still stands, out of the result. */
  dropUnbeatenLevel(): void {
    const { bossData } = this;
    bossData.maxLevel = this.beatenLevel ?? bossData.maxLevel - 1;
    bossData.maxHp -= this.maxHp;
    this.maxHp = 0;
  }

  /** Seconds. */
  private get length(): number {
    return ExcelMConfig.Inst.getInteger(this.durationSetting);
  }

  private setClock(seconds: number): void {
    this._battleDuration.setNewData(seconds);
    this.combatData.time = Math.ceil(seconds);
  }
}
