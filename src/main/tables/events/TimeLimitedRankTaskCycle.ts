/*
 * Looks up the task cycles of an event template, either all of them or the single row for a given
 * cycle.
 */
import { looseEquals } from '#main/core/util/looseEquals';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** The task cycles of time-limited rankings. */
export class TimeLimitedRankTaskCycle extends SearchableConfigs<'TimeLimitedRankTaskCycle'> {
  GetTemplateIdConfig(templateId: string | number): ConfigRow<'TimeLimitedRankTaskCycle'>[] {
    return this.rowsWith('templateId', templateId);
  }

  GetCycleConfig(
    templateId: string | number,
    taskCycle: string | number,
  ): ConfigRow<'TimeLimitedRankTaskCycle'> | undefined {
    // The first match wins if a cycle is listed twice; undefined means that the template has no
    // such cycle.
    return this.GetTemplateIdConfig(templateId).find((row) => looseEquals(row.taskCycle, taskCycle));
  }
}
