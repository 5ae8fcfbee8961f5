import { EventKind } from '#bundles/excel/offers/events';
import { type Goods, gives } from '#bundles/excel/things/goods';

const packs: readonly (readonly [yuan: number, goods: Goods])[] = [
  [6, { scrolls: 30, drawings: 30 }],
  [30, { fineGemKeys: 4, scrolls: 120 }],
  [98, { orangeGems: 3, shards: 500 }],
];

/** Packs for the level and power rankings. They are listed by the shop and sold through the price list. */
export const rankBoosts = [EventKind.StageRush, EventKind.PowerRush].flatMap((activityType) =>
  packs.map(([yuan, goods], i) => ({
    id: `${activityType}_${i + 1}`,
    activityType,
    yuan,
    items: gives(goods),
    times: 3,
  })),
);
