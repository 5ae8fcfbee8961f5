import { type Price, voucherPrice } from '#main/net/contracts/orders';
import type { TableName } from '#main/tables/store/Tables';
import type { Call } from '#server/Call';
import type { StaticTables, TableRow } from '#server/StaticTables';

export interface ProductRules<Row> {
  /** Refuses unless the player may buy the row now. Runs at the order and again at the payment. */
  check(row: Row, call: Call): void;
  /**
   * Records the purchase and grants its rewards, once for each paid order. It must not refuse: the player has
   * paid, even if the offer has ended since.
   */
  deliver(row: Row, call: Call): void;
}

/** One row of a product type, bound to its rules. */
export interface Offer {
  /** In vouchers, which are whole: a fraction is rounded up. */
  price: number;
  check(call: Call): void;
  deliver(call: Call): void;
}

/** Looks up a product by its id. */
export type Product = (tables: StaticTables, id: string) => Offer | undefined;

/**
 * Declares a paid product type, for a family's `products`. A row's price is in its own price columns, or in the
 * "ProductionPrice" row that its `payId` names. A row without a price is not for sale.
 */
export function product<Name extends TableName>(table: Name, rules: ProductRules<TableRow<Name>>): Product {
  return (tables, id) => {
    const row = tables.row(table, id);
    if (!row) return undefined;
    const price = Math.ceil(voucherPrice(priceOf(tables, row)));
    if (!price) return undefined;
    return { price, check: (call) => rules.check(row, call), deliver: (call) => rules.deliver(row, call) };
  };
}

function priceOf(tables: StaticTables, row: object & Price & { payId?: string }): Price {
  if (!row.payId) return row;
  const listed = tables.row('ProductionPrice', row.payId);
  return { amountInYuan: listed?.priceStandard, amountInCents: listed?.price };
}
