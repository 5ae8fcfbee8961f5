/*
 * Builds the benefit cards from a compact list of id, names, price in yuan and daily reward.
 * Variants of a card differ in price or name, but not in what they pay out each day.
 */
import { price } from '#bundles/excel/offers/prices';
import { type ColumnsOf, table, text } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';

/**
 * Variants point to the same list, so a change here reaches all of them: value serves both 3_1 and
 * 3_3.
 */
const value = gives({ diamonds: 100, scrolls: 5 });
const privilege = gives({ diamonds: 60, stamina: 30, drawings: 5 });
const lifetime = gives({ diamonds: 80, gemKeys: 1 });

/** The two cards that give a daily reward for thirty days, their variants, and the card that never ends. */
const cards = [
  ['3_1', '超值月卡', 'Value Card', 30, value],
  ['3_2', '特权月卡', 'Privilege Card', 30, privilege],
  ['3_3', '超值月卡（订阅）', 'Value Card Subscription', 30, value],
  ['3_4', '特权月卡（订阅）', 'Privilege Card Subscription', 30, privilege],
  ['3_5', '特权月卡（首购）', 'First Privilege Card', 18, privilege],
  ['3_6', '终身卡', 'Lifetime Card', 128, lifetime],
  ['3_7', '终身卡（新人价）', "Newcomer's Lifetime Card", 98, lifetime],
] as const;

const benefitCardTable = table(
  'BenefitCard',
  cards.map(([_id, cn, en, yuan, dailyReward]) => {
    // The cost text is taken out of the spread because this table stores it under three names of
    // its own, all with the same text.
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
