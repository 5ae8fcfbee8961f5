/*
 * Lists the distinct `sort` values of the raid tasks and looks up a single row by such a value.
 */
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** The tasks of team raids in their groups. */
export class TeamRaidTaskListConfigs extends SearchableConfigs<'TeamRaidTaskList'> {
  getGroups(): ConfigRow<'TeamRaidTaskList'>['sort'][] {
    // The Set keeps first-seen order: sorts 2, 1, 2 give [2, 1].
    return [...new Set(this.GetArrConfig().map(({ sort }) => sort))];
  }

  getConfigByGroup(sort: string | number): ConfigRow<'TeamRaidTaskList'> | undefined {
    return this.firstWith('sort', sort);
  }
}
