import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { ConfigsBase } from '#main/tables/store/ConfigsBase';

/** The rules that help panels show. A row's id is the rule's, "_" and a number. */
export class RuleConfigs extends ConfigsBase<'Rule'> {
  /** A rule's heading and paragraphs in order. */
  GetAllRule(ruleId: string): ConfigRow<'Rule'>[] {
    return this.GetArrConfig().filter(({ _id }) => _id.split('_')[0] === ruleId);
  }
}
