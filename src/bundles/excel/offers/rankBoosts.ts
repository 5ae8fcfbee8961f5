import { EventKind } from '#bundles/excel/offers/events';
import { text } from '#bundles/excel/table';
import { type Goods, gives } from '#bundles/excel/things/goods';

const packs: readonly (readonly [yuan: number, goods: Goods])[] = [
  [6, { scrolls: 30, drawings: 30 }],
  [30, { fineGemKeys: 4, scrolls: 120 }],
  [98, { orangeGems: 3, shards: 500 }],
];

const races = [
  [EventKind.StageRush, '闯关助力', 'Stage Boost'],
  [EventKind.PowerRush, '战力助力', 'Power Boost'],
] as const;
const SIZES = ['I', 'II', 'III'];

/** Packs for the level and power rankings. They are listed by the shop and sold through the price list. */
export const rankBoosts = races.flatMap(([activityType, cn, en]) =>
  packs.map(([yuan, goods], i) => ({
    id: `${activityType}_${i + 1}`,
    activityType,
    name: text(`${cn} ${SIZES[i]}`, `${en} ${SIZES[i]}`),
    yuan,
    items: gives(goods),
    times: 3,
  })),
);
