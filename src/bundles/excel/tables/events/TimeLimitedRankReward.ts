/*
 * Gives every rush template two sets of rank rewards, one for players and one for servers. Each
 * template is crossed with both tier lists, whose order decides the ids.
 */
import { rushTemplates } from '#bundles/excel/offers/events';
import { type ColumnsOf, table } from '#bundles/excel/table';
import { type Goods, gives } from '#bundles/excel/things/goods';

/**
 * Both ranks are inclusive. Each list runs without gaps from 1 to 99999, and a changed bound must
 * keep it so.
 */
type Tier = readonly [from: number, to: number, reward: Goods];

const players: readonly Tier[] = [
  [1, 1, { diamonds: 3000, orangeGems: 3, starDiamonds: 500 }],
  [2, 2, { diamonds: 2000, orangeGems: 2, starDiamonds: 400 }],
  [3, 3, { diamonds: 1500, orangeGems: 1, starDiamonds: 300 }],
  [4, 10, { diamonds: 1000, purpleGems: 3, starDiamonds: 200 }],
  [11, 50, { diamonds: 600, purpleGems: 2, starDiamonds: 120 }],
  [51, 200, { diamonds: 300, purpleGems: 1, starDiamonds: 80 }],
  [201, 99999, { diamonds: 100, gems: 2, starDiamonds: 40 }],
];

const servers: readonly Tier[] = [
  [1, 1, { diamonds: 500, fineGemKeys: 5 }],
  [2, 3, { diamonds: 300, fineGemKeys: 3 }],
  [4, 99999, { diamonds: 100, gemKeys: 5 }],
];

/**
 * The rank_id is the template followed by 1 for players or 2 for servers, which is how
 * TimeLimitedRank forms its _id. A template 503001 would give its third server tier the rank_id
 * 5030012 and the _id 5030012_3.
 */
const timeLimitedRankRewardTable = table(
  'TimeLimitedRankReward',
  rushTemplates.flatMap((template) =>
    [players, servers].flatMap((tiers, i) =>
      tiers.map(([rank_min, rank_max, reward], tier) => ({
        _id: `${template}${i + 1}_${tier + 1}`,
        rank_id: `${template}${i + 1}`,
        rank_min,
        rank_max,
        reward: gives(reward),
      })),
    ),
  ),
);

export default timeLimitedRankRewardTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    TimeLimitedRankReward: ColumnsOf<typeof timeLimitedRankRewardTable>;
  }
}
