/*
 * Builds a card row from a skill, so that gaining the skill can be offered like any other card. It
 * has no preconditions or exclusions, and its active skill is the skill itself.
 */
import type { MSkillExcelData } from '#main/tables/skills/MSkillExcelData';
import { MSkillStrengthenExcelData } from '#main/tables/skills/MSkillStrengthenExcelData';

/** Returns the row of the card that adds a skill to a battle. */
export function skillCardOf(skill: MSkillExcelData): MSkillStrengthenExcelData {
  // The type demands a value for every field except parsingData01, so a new required column must
  // be filled in here too.
  const row: Omit<MSkillStrengthenExcelData, 'parsingData01'> = {
    id: skill.id,
    skillName: skill.skillName,
    skillDescription: skill.skillDescription1,
    group: skill.group,
    isNew: true,
    series: skill.series,
    repeatedApplication: 1,
    skillOptionsCount: 0,
    skillsMutuallyExclusive: [],
    preSkill: [],
    effectiveSkills: [],
    primordialActiveSkill: [skill.id],
    icon: String(skill.id),
    specialDisplay: 0,
    parameter: 0,
    parameter2: 0,
    parameter3: 0,
    unlock: 0,
    unlock2: 0,
    strengthenSkillWeight: 100,
    skillType: 0,
    debuffs: [],
  };
  // Copying onto an instance keeps what the class itself provides.
  return Object.assign(new MSkillStrengthenExcelData(), row);
}
