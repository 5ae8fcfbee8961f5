import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { ConfigsBase } from '#main/tables/store/ConfigsBase';

/** Rules shown in help panels. Row ids have the form "ruleId_number". */
export class RuleConfigs extends ConfigsBase<'Rule'> {
  /** A rule's heading and paragraphs in order. */
  GetAllRule(ruleId: string): ConfigRow<'Rule'>[] {
    return this.GetArrConfig().filter(({ _id }) => _id.split('_')[0] === ruleId);
  }
}
