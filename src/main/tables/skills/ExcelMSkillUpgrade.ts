/*
 * Keeps skill stats under two keys, skill id and level, in a `LevelMap` that each load clears and
 * refills. The lookups all read that map, so `parsingJsonData` has to run first.
 */
import { MSkillUpgradeExcelData } from '#main/tables/skills/MSkillUpgradeExcelData';
import { LevelMap } from '#main/tables/store/LevelMap';
import type { AnyRow } from '#main/tables/store/TableRow';

/** Skill stats by level. */
export class ExcelMSkillUpgrade {
  static readonly Inst = new ExcelMSkillUpgrade();
  private readonly upgrades = new LevelMap<MSkillUpgradeExcelData>();

  parsingJsonData(rows: readonly AnyRow[]): void {
    this.upgrades.clear();
    for (const row of rows) {
      const upgrade = new MSkillUpgradeExcelData().parsingData01(row);
      // The id is undefined when the row id isn't of the form "skill_level"; `skillLevelKey` has
      // already logged such a row.
      if (upgrade.id === undefined) continue;
      if (upgrade.id === 0) console.error('技能id不能为空或0!', row);
      this.upgrades.set(upgrade.id, upgrade.level, upgrade);
    }
  }

  getDataById(skillId: number, level: number): MSkillUpgradeExcelData | undefined {
    return this.upgrades.get(skillId, level);
  }

  getSkillMaxLevel(skillId: number): number | undefined {
    return this.upgrades.maxLevel(skillId);
  }

  /** Returns the upgrade effects a skill has unlocked at a level. */
  getUpgradeEffectIds(skillId: number, level: number): number[] {
    const ids: number[] = [];
    // A skill without any levels gives an empty result.
    for (const upgrade of this.upgrades.levelsOf(skillId)?.values() ?? []) {
      // Effects add up over the levels: with effect 7 at level 2 and effect 9 at level 5, level 4
      // gives only 7 and level 5 gives both.
      if (upgrade.level <= level && upgrade.unlockSkills > 0) ids.push(upgrade.unlockSkills);
    }
    return ids;
  }
}
