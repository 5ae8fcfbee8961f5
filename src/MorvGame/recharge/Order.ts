import type { ProductRow } from '#game/recharge/products';
import type { ItemList } from '#main/player/records';

/** An order that is, or may be, paid. */
export interface Order {
  orderId: string;
  type: number;
  /** The number of "pending" answers so far. */
  count: number;
  /** The product's row as it was when the order was made. */
  config: ProductRow;
  /** Paid with vouchers, so the server waits for this client's completion notice. */
  isVoucher?: boolean;
  /** The channel has told this client that it is paid. */
  isPaid?: boolean;
  /** Runs once the order is fulfilled. It isn't stored, so an order that outlives the page has none. */
  succss?: (items?: ItemList) => void;
}
