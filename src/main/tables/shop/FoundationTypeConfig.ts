import { FundConfig } from '#main/tables/shop/FundConfig';
import { ConfigsBase } from '#main/tables/store/ConfigsBase';

const FUND_TABLES = [
  'GuardFoundation1',
  'GuardFoundation2',
  'GuardFoundation3',
  'GuardFoundation4',
  'MageFoundation1',
  'MageFoundation2',
  'MageFoundation3',
];

/** The funds on sale. Each has a table of its own. */
export class FoundationTypeConfig extends ConfigsBase {
  private funds: Map<string, FundConfig>;

  Init(): void {
    super.Init();
    this.funds = new Map(FUND_TABLES.map((name) => [name, new FundConfig(name)]));
  }

  GetFundConfig(id: string | number): FundConfig | undefined {
    return this.funds.get(this.map[id]?.type);
  }

  /** The product that opens a reward track: 0 is free, "-1", the others are sold. */
  GetCostId(id: string | number, which: number): string | undefined {
    const fund = this.map[id];
    return fund && ['-1', fund.cost1, fund.cost2][which];
  }
}
