import { limitPacks, limitShop } from '#bundles/excel/offers/limitPacks';
import { price } from '#bundles/excel/offers/prices';
import { table } from '#bundles/excel/table';

/** The packs of the limited shop that cost money. */
export default table(
  'LimitShopGift',
  limitPacks
    .filter(({ forMoney }) => forMoney)
    .map(({ id, name, price: yuan }) => ({ _id: id, name, activityType: limitShop, ...price(yuan) })),
);
