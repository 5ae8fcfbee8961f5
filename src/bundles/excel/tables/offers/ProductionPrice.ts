import { price, priceId, priceSteps } from '#bundles/excel/offers/prices';
import { table } from '#bundles/excel/table';

export default table(
  'ProductionPrice',
  priceSteps.map((yuan) => {
    const { amountInYuan, amountInCents, cost } = price(yuan);
    return { _id: priceId(yuan), price: amountInCents, priceStandard: amountInYuan, productionId: '', cost };
  }),
);
