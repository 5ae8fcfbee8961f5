import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { ConfigsBase } from '#main/tables/store/ConfigsBase';

export const FUND_TABLES = [
  'GuardFoundation1',
  'GuardFoundation2',
  'GuardFoundation3',
  'GuardFoundation4',
  'MageFoundation1',
  'MageFoundation2',
  'MageFoundation3',
] as const;

type FundName = (typeof FUND_TABLES)[number];

/** The levels of one fund with their rewards. */
export class FundConfig extends ConfigsBase<FundName> {
  getArr(): Map<string, ConfigRow<FundName>> {
    return this.getALL();
  }
}
