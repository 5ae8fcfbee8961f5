import { Morv } from '#main/player/Morv';
import { player } from '#main/player/player';
import { EShowSKillAttrType } from '#main/player/skills/EShowSKillAttrType';
import { ExcelMSkillStrengthen } from '#main/tables/skills/ExcelMSkillStrengthen';
import { ExcelMSkillUpgrade } from '#main/tables/skills/ExcelMSkillUpgrade';
import type { MSkillStrengthenExcelData } from '#main/tables/skills/MSkillStrengthenExcelData';
import type { MSkillUpgradeConsumptionExcelData } from '#main/tables/skills/MSkillUpgradeConsumptionExcelData';
import type { MSkillUpgradeExcelData } from '#main/tables/skills/MSkillUpgradeExcelData';

/** What the rules below need to know of a skill. */
export interface GrowingSkill {
  readonly id: number;
  readonly level: number;
  readonly excelSkillUpgradeConsumption: Pick<
    MSkillUpgradeConsumptionExcelData,
    'drawing' | 'consumptionDrawings' | 'species' | 'consumptionCoins'
  >;
}

/** What a skill's level grants. */
export type LevelGain =
  | { level: number; item: MSkillStrengthenExcelData; attrType: EShowSKillAttrType.UnLockCard }
  | { level: number; item: MSkillUpgradeExcelData; attrType: EShowSKillAttrType.Normal };

/** Whether the player has reached the level that unlocks a skill. */
export function skillIsUnlocked(level: number): boolean {
  return player().level.value >= level;
}

export function isAtTopLevel(skillId: number, level: number): boolean {
  const maxLevel = ExcelMSkillUpgrade.Inst.getSkillMaxLevel(skillId);
  return maxLevel !== undefined && level >= maxLevel;
}

/** Returns the owned and required drawings and coins for the skill's next level. */
export function upgradeCost({ excelSkillUpgradeConsumption: cost }: GrowingSkill): {
  curNum: number;
  needNum: number;
  needCoin: number;
  curCoin: number;
} {
  return {
    curNum: Morv.itemSystem.getItemCountById(cost.drawing),
    needNum: cost.consumptionDrawings,
    needCoin: cost.consumptionCoins,
    curCoin: Morv.itemSystem.getItemCountById(cost.species),
  };
}

/** Returns what each of the skill's levels grants, sorted by level, with cards first within a level. */
export function levelGains({ id }: Pick<GrowingSkill, 'id'>): LevelGain[] {
  const gains: LevelGain[] = [];
  for (const card of ExcelMSkillStrengthen.Inst.getAllCards()) {
    if (card.primordialActiveSkill[0] === id && card.unlock > 0)
      gains.push({ level: card.unlock, item: card, attrType: EShowSKillAttrType.UnLockCard });
  }
  const maxLevel = ExcelMSkillUpgrade.Inst.getSkillMaxLevel(id) ?? -1;
  for (let level = 0; level <= maxLevel; level++) {
    const row = ExcelMSkillUpgrade.Inst.getDataById(id, level);
    if (row?.unlockSkills) gains.push({ level: row.level, item: row, attrType: EShowSKillAttrType.Normal });
  }
  return gains.sort((a, b) => a.level - b.level);
}

/**
 * Returns the levels, by id, of the skills that research upgrades next: those at the lowest level among the
 * skills not yet maxed.
 */
export function skillsToResearch(): Map<number, number> {
  const skills = Array.from(Morv.skillSystem.getAllSkillData(), ([id, { level }]) => [id, level] as const);
  const open = skills.filter(([id, level]) => !isAtTopLevel(id, level)).map(([, level]) => level);
  const lowest = open.length ? Math.min(...open) : 0;
  return new Map(skills.filter(([, level]) => level === lowest));
}
