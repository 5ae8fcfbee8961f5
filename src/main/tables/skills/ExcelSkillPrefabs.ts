import type { JsonAsset } from '#engine/assets';
import { Singleton } from '#main/core/Singleton';
import { SkillPrefabData, type SkillPrefabRecord } from '#main/tables/skills/SkillPrefabData';

/** The data file "skill_prefab". */
export interface SkillPrefabFile {
  skills: readonly SkillPrefabRecord[];
}

/** The projectiles of the player's skills. */
export class ExcelSkillPrefabs extends Singleton<ExcelSkillPrefabs>() {
  private readonly list: SkillPrefabData[] = [];
  private readonly map = new Map<number, SkillPrefabData>();

  init(asset: JsonAsset): void {
    for (const record of (asset.json as SkillPrefabFile).skills) {
      const skill = new SkillPrefabData(record);
      if (this.map.has(skill.id)) console.error(`重复的Id: ${skill.id}`);
      this.list.push(skill);
      this.map.set(skill.id, skill);
    }
  }

  getDataById(id: number): SkillPrefabData | undefined {
    return this.map.get(id);
  }

  // Nothing calls the members below

  /** In file order, including duplicate ids. */
  getAllData(): readonly SkillPrefabData[] {
    return this.list;
  }
}
