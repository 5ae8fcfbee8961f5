import { Combat } from '#game/battle/Combat';
import { CombatModel } from '#game/battle/CombatModel';
import { offerCards } from '#game/battle/owedPicks';
import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';
import { ExcelMLevel } from '#main/tables/campaign/ExcelMLevel';
import type { MLevelExcelData } from '#main/tables/campaign/MLevelExcelData';
import type { ItemNumStruct } from '#main/tables/items/ItemNumStruct';

/** A campaign battle's progress: each wave's worth of kills raises the in-battle level and earns a card. */
export class PVECombatModel extends CombatModel {
  private _levelExcelData: MLevelExcelData | undefined;

  constructor(
    private readonly _level: number,
    attack: number,
  ) {
    super(attack);
    this.combatMode = 'pve';
  }

  override init(): void {
    this._levelExcelData = ExcelMLevel.Inst.getDataById(this._level);
    super.init();
  }

  override initAfterSystemRun(): void {
    if (this.reopen) this._combatLevel = Core.storage.getNumber('CombatProgress') || 1;
    this._combatMaxExp = Combat.enemySystem.getNumberOfMonstersCurrentWave(this._combatLevel);
    this._combatMaxLevel = Combat.enemySystem.totalWave;
    Core.message.dispatchEvent('CPlayerLevelUp', this.progress);
  }

  override get level(): number {
    return this._level;
  }

  override get levelExcelData(): MLevelExcelData | undefined {
    return this._levelExcelData;
  }

  override get rewardsInNextLevel(): ItemNumStruct[] {
    return this.getAllReward();
  }

  /** Returns the rewards earned so far. */
  override getAllReward(): ItemNumStruct[] {
    return this._levelExcelData?.getAllReward(Combat.enemySystem ? this.combatData.pipeCount : 0) ?? [];
  }

  override getMonsters(): readonly string[] {
    return this._levelExcelData?.monsters ?? [];
  }

  override getCurrentLevelString(): string {
    return `${textByKey('level_number', this._level)}：`;
  }

  override addCombatExp(exp: number): void {
    if (Combat.combatSystem.isGameEnd()) return;
    this._combatExp += exp;
    if (this._combatExp < this._combatMaxExp || this._combatLevel >= this._combatMaxLevel) {
      Core.message.dispatchEvent('CPlayerExpChanged', this.progress);
      return;
    }
    Core.storage.set('CombatProgress', ++this._combatLevel);
    this.publishProgress();
    this._combatExp -= this._combatMaxExp;
    Combat.triggerSystem.oneWaveFinished();
    Core.storage.set('CombatPipeCount', ++this.combatData.pipeCount);
    this.combatLevelUp();
  }

  override combatLevelUp(): void {
    this._combatMaxExp = Combat.enemySystem.getNumberOfMonstersCurrentWave(this._combatLevel);
    offerCards(1);
  }

  override onSelectOneCardEvent(): void {
    this.publishProgress();
  }

  private publishProgress(): void {
    Core.message.dispatchEvent('CPlayerLevelUp', this.progress);
    Core.message.dispatchEvent('CPlayerExpChanged', this.progress);
  }
}
