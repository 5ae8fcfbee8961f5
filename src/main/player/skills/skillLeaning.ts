import { FAMILIES_OF_ATTRIBUTE, FAMILY_OF_GEM } from '#main/player/skills/skillFamilies';
import { skillIds } from '#main/player/skills/skillIds';
import { ExcelGems } from '#main/tables/equipment/ExcelGems';

/** By skill family, how much the player's build favours it. */
export type SkillLeaning = Record<number, number>;

export function noLeaning(): SkillLeaning {
  return Object.fromEntries(skillIds.map((family) => [family, 0]));
}

/**
 * Skills are weighted by level. Skill-specific gems count double; other gems count for every skill of their
 * attribute.
 */
export function skillLeaning(
  skills: Iterable<{ readonly id: number; readonly level: number }>,
  gems: Iterable<{ readonly id: string | undefined; readonly quality: number }>,
): SkillLeaning {
  const leaning = noLeaning();
  for (const { id, level } of skills) if (id in leaning) leaning[id] += level;
  for (const { id, quality } of gems) {
    const weight = weightOf(quality);
    const own = FAMILY_OF_GEM[id!];
    if (own) leaning[own] += 2 * weight;
    else for (const family of familiesOf(id)) leaning[family] += weight;
  }
  return leaning;
}

function familiesOf(gem: string | undefined): readonly number[] {
  const attribute = ExcelGems.Inst.getGemstonesDataById(String(gem))?.type_8;
  return FAMILIES_OF_ATTRIBUTE[attribute ?? 0] ?? [];
}

function weightOf(quality: number): number {
  if (quality < 3) return 2;
  return quality < 6 ? 4 : 6;
}
