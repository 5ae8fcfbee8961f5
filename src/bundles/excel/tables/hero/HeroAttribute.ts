import { type ColumnsOf, table } from '#bundles/excel/table';

/** Hero quality steps; the number after "_" is the stars. */
const ladder = ['1', '2', '3', '4', '4_1', '4_2', '5', '5_1', '5_2', '5_3', '6', '6_1', '6_2', '6_3', '6_4'];

const SAME_HERO = 1;
const SAME_TYPE = 2;

const heroAttributeTable = table(
  'HeroAttribute',
  ladder.map((_id, rank) => ({
    _id,
    attackBasic: Math.round(20 * 1.35 ** rank),
    attackAdd: Math.round(2 * 1.3 ** rank),
    hpBasic: Math.round(200 * 1.35 ** rank),
    hpAdd: Math.round(20 * 1.3 ** rank),
    levelLimit: 20 + 10 * rank,
    ...(rank < ladder.length - 1 && {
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
