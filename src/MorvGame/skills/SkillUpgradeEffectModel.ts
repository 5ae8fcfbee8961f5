import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { ExcelMSkillUpgradeEffect } from '#main/tables/skills/ExcelMSkillUpgradeEffect';
import type { MSkillUpgradeEffectExcelData } from '#main/tables/skills/MSkillUpgradeEffectExcelData';
import type { DebuffParam } from '#main/tables/triggers/DebuffParam';

/** An upgrade effect that a skill's level has unlocked. */
export class SkillUpgradeEffectModel {
  readonly excelData: MSkillUpgradeEffectExcelData;
  /** For the skill's own use, such as acting once per enemy and cast. */
  readonly enemies: CEnemyCtrl[] = [];
  count = 0;

  constructor(readonly id: number) {
    const row = ExcelMSkillUpgradeEffect.Inst.getDataById(id);
    if (!row) throw new Error(`There is no skill upgrade effect ${id}`);
    this.excelData = row;
  }

  get attr1(): number {
    return this.excelData.parameter;
  }

  get attr2(): number {
    return this.excelData.parameter2;
  }

  get attr3(): number {
    return this.excelData.parameter3;
  }

  /** The first debuff of its row. */
  get debuff(): DebuffParam {
    return this.excelData.debuffs[0];
  }

  reset(): void {
    this.enemies.length = 0;
    this.count = 0;
  }
}
