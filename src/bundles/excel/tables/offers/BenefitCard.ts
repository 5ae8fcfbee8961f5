import { price } from '#bundles/excel/offers/prices';
import { type ColumnsOf, table, text } from '#bundles/excel/table';
import { rewards } from '#bundles/excel/world/tasks';

/** Cards that give a daily reward for thirty days. */
const cards = [
  ['3_1', '超值月卡', 'Value Card', 30, rewards('10001', 100, '90000', 5)],
  ['3_2', '特权月卡', 'Privilege Card', 30, rewards('10001', 60, '20002', 30, '40000', 5)],
] as const;

const benefitCardTable = table(
  'BenefitCard',
  cards.map(([_id, cn, en, yuan, dailyReward]) => {
    const { cost, ...columns } = price(yuan);
    return {
      _id,
      name: text(cn, en),
      dailyReward,
      ...columns,
      Cost: cost,
      Valuecost: cost,
      androidCost: cost,
    };
  }),
);

export default benefitCardTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    BenefitCard: ColumnsOf<typeof benefitCardTable>;
  }
}
