import { looseEquals } from '#main/core/util/looseEquals';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** Goods with this template are on sale in every round of their shop. */
const EVERY_TEMPLATE = -1;

/** The goods of the event shops. */
export class ShopNewConfig extends SearchableConfigs<'ShopNew'> {
  GetTypeArrConfig(shopType: string | number): ConfigRow<'ShopNew'>[] {
    return this.rowsWith('shopType', shopType);
  }

  /** Returns the shop's permanent goods, plus all goods of the template from any shop. */
  GetTypeArrConfigWithId(
    shopType: string | number,
    templateId: string | number = EVERY_TEMPLATE,
  ): ConfigRow<'ShopNew'>[] {
    return this.GetArrConfig().filter(
      (row) =>
        looseEquals(row.templateId, templateId) ||
        (looseEquals(row.shopType, shopType) && looseEquals(row.templateId, EVERY_TEMPLATE)),
    );
  }
}
