/*
 * Computes attack, health, level limit and upgrade cost for each step of the hero ladder from its
 * position alone, so inserting a step shifts all later ones.
 */
import { type ColumnsOf, table } from '#bundles/excel/table';
import { HERO_QUALITIES, SAME_HERO } from '#main/player/hero/heroLadder';

const SAME_TYPE = 2;

/**
 * Rank 2 has 20 * 1.35 ** 2, rounded to 36, as basic attack and a level limit of 40. The last step
 * has no breakCost, as nothing follows it.
 */
const heroAttributeTable = table(
  'HeroAttribute',
  HERO_QUALITIES.map((_id, rank) => ({
    _id,
    attackBasic: Math.round(20 * 1.35 ** rank),
    attackAdd: Math.round(2 * 1.3 ** rank),
    hpBasic: Math.round(200 * 1.35 ** rank),
    hpAdd: Math.round(20 * 1.3 ** rank),
    levelLimit: 20 + 10 * rank,
    ...(rank < HERO_QUALITIES.length - 1 && {
      breakCost: {
        type: _id.includes('_') ? SAME_TYPE : SAME_HERO,
        count: rank < 3 ? 2 : 1,
        quality: _id.split('_')[0],
      },
    }),
  })),
);

export default heroAttributeTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    HeroAttribute: ColumnsOf<typeof heroAttributeTable>;
  }
}
