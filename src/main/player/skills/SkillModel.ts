/*
 * Joins a held skill with its table rows for display. The level is read from and written to the
 * shared `HSkill`, so the model has no copy that could go stale. The cost row, however, is looked
 * up once and kept. Setting `level` doesn't refresh it, so `updateExcelData` has to run after each
 * level change, as `skillUpgradeResult` does.
 */
import type { HSkill } from '#main/player/skills/HSkill';
import type { ValueListener } from '#main/player/ValueEx';
import { ExcelMSkills } from '#main/tables/skills/ExcelMSkills';
import { ExcelMSkillUpgrade } from '#main/tables/skills/ExcelMSkillUpgrade';
import { ExcelMSkillUpgradeConsumption } from '#main/tables/skills/ExcelMSkillUpgradeConsumption';
import type { MSkillExcelData } from '#main/tables/skills/MSkillExcelData';
import type { MSkillUpgradeConsumptionExcelData } from '#main/tables/skills/MSkillUpgradeConsumptionExcelData';

/** View model of an owned skill: its texts and next upgrade cost. */
export class SkillModel {
  readonly excelSkillData: MSkillExcelData;
  /** At max level, this remains the cost of that level. */
  excelSkillUpgradeConsumption: MSkillUpgradeConsumptionExcelData;

  constructor(private readonly held: HSkill) {
    this.excelSkillData = ExcelMSkills.Inst.getSkillById(Number(held.id))!;
    this.updateExcelData();
  }

  /** Undefined for a skill that is missing from the tables. */
  get id(): number {
    return this.excelSkillData?.id;
  }

  get level(): number {
    return this.held.level.value;
  }

  set level(level: number) {
    this.held.level.setNewData(level);
  }

  get skillName(): string {
    return this.excelSkillData.skillName;
  }

  get des_1(): string {
    return this.excelSkillData.skillDescription;
  }

  updateExcelData(): void {
    const id = Number(this.held.id);
    const highest = ExcelMSkillUpgrade.Inst.getSkillMaxLevel(id) ?? Number.POSITIVE_INFINITY;
    // The cap keeps the lookup within the skill's levels: if the highest is 10, level 4 gives the
    // cost of 5, and level 10 that of 10 again. Without a known highest level, the next one is
    // taken uncapped.
    const next = Math.min(this.level + 1, highest);
    this.excelSkillUpgradeConsumption = ExcelMSkillUpgradeConsumption.Inst.getDataById(id, next)!;
  }

  // Nothing calls the members below

  get skillUid(): string {
    // Skill 101 at level 3 gives "101_3", so the value changes with each upgrade.
    return `${this.id}_${this.level}`;
  }

  get des_2(): string {
    return this.excelSkillData.skillDescription1;
  }

  addLevelListener(handler: ValueListener<number>, owner?: unknown): void {
    this.held.level.addListener(handler, owner);
  }

  removeLevelListener(handler: ValueListener<number>, owner?: unknown): void {
    this.held.level.removeListener(handler, owner);
  }
}
