import { monsterAttackGrowth, perMille, powerGrowth, round2 } from '#bundles/excel/balance';
import { bossKinds, commoners } from '#bundles/excel/modes/affixes';
import { raidUnlocks } from '#bundles/excel/modes/raid';
import { type ColumnsOf, table } from '#bundles/excel/table';
import { anyScroll } from '#bundles/excel/things/scrolls';

const costs = [
  { id: 'RaidTicket1', count: 1 },
  { id: '20002', count: 10 },
];

const commonersWith = (leastHp: number, mostHp: number) =>
  commoners.filter(({ hp }) => hp >= leastHp && hp < mostHp).map(({ id }) => id);

/** The monsters' health at each difficulty, on top of the growth that they share with the players. */
const toughness = [0.7, 0.8, 0.95, 1.1, 1.2, 1.5, 1.7, 1.9, 2.2, 2.4, 3.5, 4.8];

/**
 * Two heroes win a new difficulty safely; one alone has a fight of it. A room draws one monster of each kind
 * and three bosses.
 */
const teamRaidLevelsTable = table(
  'TeamRaidLevels',
  raidUnlocks.map((unlock, i) => ({
    _id: String(i + 1),
    unlock,
    map: Math.min(9, 1 + Math.floor((i * 9) / raidUnlocks.length)),
    attValue: perMille(monsterAttackGrowth(unlock)),
    hpValue: perMille(powerGrowth(unlock)),
    hpValue2: toughness[i]!,
    weakMonsters: commonersWith(0, 90),
    mediumMonsters: commonersWith(80, 150),
    toughMonsters: commonersWith(120, Number.POSITIVE_INFINITY),
    bosses: bossKinds.slice(0, 3 + i).map(({ id }) => id),
    cost1: costs,
    cost2: costs,
    rewardBase: [{ id: '10002', type: 0, count: round2(500 * 1.06 ** unlock) }],
    rewardPer: [{ id: 'wallskillup', type: 0, count: 1 + Math.floor(i / 4) }],
    rewardOne: [{ id: anyScroll, type: 0, count: 3 + i }],
    rewardTwoItem: [{ id: i < 6 ? 'Gbox1' : 'Gbox2', count: 1, rtype: 0 }],
    rewardThree: [{ id: '40000', type: 0, count: 5 + 2 * i }],
    rewardFour: [{ id: 'Gbox1', type: 0, count: 1 }],
    rewardFiveCount: 1 + Math.floor(i / 3),
    rewardSix: [{ id: '10001', type: 0, count: 20 + 5 * i }],
  })),
);

export default teamRaidLevelsTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    TeamRaidLevels: ColumnsOf<typeof teamRaidLevelsTable>;
  }
}
