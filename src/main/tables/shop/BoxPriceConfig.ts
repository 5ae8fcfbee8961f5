import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { ConfigsBase } from '#main/tables/store/ConfigsBase';

const WISH_BOXES = ['b70001', 'b70002'];

/** The prices of box draws. */
export class BoxPriceConfig extends ConfigsBase<'boxprice'> {
  /** Excludes the wish box prices, which are looked up individually. */
  GetArrConfig(): ConfigRow<'boxprice'>[] {
    return super.GetArrConfig().filter(({ _id }) => !WISH_BOXES.includes(_id));
  }
}
