import { skillStrengthenConfig } from '#main/tables/skills/SkillStrengthenConfig';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** The player's skills. */
export class SkillConfig extends SearchableConfigs<'Skill'> {
  // Nothing calls the members below

  GetGroupConfig(group: string | number): ConfigRow<'Skill'> | undefined {
    return this.firstWith('group', group);
  }

  GetConfigsBySeries(series: string | number): ConfigRow<'Skill'>[] {
    return this.rowsWith('series', series);
  }

  /** Accepts a skill id or the id of one of its cards. */
  getSkillId(id: string | number): string | number | undefined {
    return this.map[id] ? id : skillStrengthenConfig.GetConfig(id)?.primordialActiveSkill?.[0];
  }

  /** Accepts a skill id or the id of one of its cards. */
  GetBallisticType(id: string | number): number | undefined {
    return this.map[this.getSkillId(id) ?? '']?.ballisticType;
  }
}
