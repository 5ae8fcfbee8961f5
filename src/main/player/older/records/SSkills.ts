/**
 * Keeps the legacy battle skills by id. Parsing adds or replaces entries without emptying the map,
 * so skills absent from the new arrays stay.
 */
export interface SSkillData {
  skillId: number;
  skillLevel: number;
}

/** The legacy protocol's battle skills. */
export class SSkills {
  readonly skills = new Map<number, SSkillData>();

  parsingData(arrays: readonly (readonly [skillId: number, skillLevel: number])[]): void {
    for (const [skillId, skillLevel] of arrays) this.skills.set(skillId, { skillId, skillLevel });
  }

  getSkillById(id: number): SSkillData | undefined {
    return this.skills.get(id);
  }

  getAllSkills(): SSkillData[] {
    // A new array in insertion order; a replaced skill keeps its place.
    return Array.from(this.skills.values());
  }
}
