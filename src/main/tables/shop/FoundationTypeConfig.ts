import { FundConfig } from '#main/tables/shop/FundConfig';
import { FUND_TABLES } from '#main/tables/shop/fundTables';
import { ConfigsBase } from '#main/tables/store/ConfigsBase';

/** The funds on sale. Each has its own table. */
export class FoundationTypeConfig extends ConfigsBase<'FoundationType'> {
  private funds: Map<string, FundConfig>;

  Init(): void {
    super.Init();
    this.funds = new Map(FUND_TABLES.map((name) => [name, new FundConfig(name)]));
  }

  GetFundConfig(id: string | number): FundConfig | undefined {
    return this.funds.get(this.map[id]?.type);
  }

  /** Returns the product id that unlocks a reward track. Track 0 is free and returns "-1". */
  GetCostId(id: string | number, which: number): string | undefined {
    const fund = this.map[id];
    return fund && ['-1', fund.cost1, fund.cost2][which];
  }
}
