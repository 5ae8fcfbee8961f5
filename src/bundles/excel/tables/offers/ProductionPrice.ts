/*
 * Lists every price step with its id and amounts.
 */
import { price, priceId, priceSteps } from '#bundles/excel/offers/prices';
import { type ColumnsOf, table } from '#bundles/excel/table';

const productionPriceTable = table(
  'ProductionPrice',
  priceSteps.map((yuan) => {
    // The names shift here: price is the amount in cents, while priceStandard is the one in yuan.
    const { amountInYuan, amountInCents, cost } = price(yuan);
    return { _id: priceId(yuan), price: amountInCents, priceStandard: amountInYuan, productionId: '', cost };
  }),
);

export default productionPriceTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    ProductionPrice: ColumnsOf<typeof productionPriceTable>;
  }
}
