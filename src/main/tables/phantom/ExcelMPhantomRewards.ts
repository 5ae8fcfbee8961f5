import { MPhantomRewards } from '#main/tables/phantom/MPhantomRewards';
import { RowTable } from '#main/tables/store/RowTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** The reward tiers of the phantom mode. */
export class ExcelMPhantomRewards extends RowTable<string, MPhantomRewards> {
  static readonly Inst = new ExcelMPhantomRewards();

  /** In table order; the last is the final reward. */
  getAllData(): MPhantomRewards[] {
    return [...this.map.values()];
  }

  protected read(row: TableRow): MPhantomRewards {
    return new MPhantomRewards().parsingData(row);
  }

  // Nothing calls the members below

  getItemBoxRewards(): MPhantomRewards[] {
    return this.getAllData().filter((tier) => tier.itemBoxRewards !== '');
  }

  getFinalItemBoxRewards(): MPhantomRewards | undefined {
    return this.getItemBoxRewards().at(-1);
  }
}
