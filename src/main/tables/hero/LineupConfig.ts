/*
 * Finds lineup entries by id, skill or type, and picks one of an entry's numbered value columns.
 */
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** The entries available for lineup slots. */
export class LineupConfig extends SearchableConfigs<'Lineup'> {
  GetValue(id: string | number, n: string | number): number | undefined {
    // For n = "2" this reads `value2`. An unknown id or a number without a column gives undefined.
    return this.map[id]?.[`value${Number(n)}`];
  }

  GetConfigBySkillId(skillId: string | number): ConfigRow<'Lineup'> | null {
    return this.firstWith('skillID', skillId) ?? null;
  }

  // Nothing calls the members below

  GetGroupConfigs(type: string | number): ConfigRow<'Lineup'>[] {
    return this.rowsWith('type', type);
  }
}
