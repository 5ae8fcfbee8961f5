import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** What can stand in the slots of the lineup. */
export class LineupConfig extends SearchableConfigs {
  GetValue(id: string | number, n: string | number): number | undefined {
    return this.map[id]?.[`value${n}`];
  }

  GetConfigBySkillId(skillId: string | number): ConfigRow | null {
    return this.firstWith('skillID', skillId) ?? null;
  }

  GetGroupConfigs(type: string | number): ConfigRow[] {
    return this.rowsWith('type', type);
  }
}
