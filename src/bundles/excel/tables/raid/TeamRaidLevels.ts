import { monsterAttackGrowth, perMille, powerGrowth, round2 } from '#bundles/excel/balance';
import { bossKinds, commoners } from '#bundles/excel/modes/affixes';
import { raidUnlocks } from '#bundles/excel/modes/raid';
import { type ColumnsOf, table } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';
import { Style } from '#bundles/excel/world/monsters';

const costs = gives({ raidTickets: 1, stamina: 10 });

const commonersWith = (leastHp: number, mostHp: number) =>
  commoners.filter(({ hp }) => hp >= leastHp && hp < mostHp).map(({ id }) => id);

const flyers = new Set(commoners.filter(({ style }) => style === Style.Fly).map(({ id }) => id));

/** The monsters' health at each difficulty, on top of the growth that they share with the players. */
const toughness = [1.7, 2.2, 2.5, 2.5, 2.9, 3.2, 3.2, 3.5, 4.5, 6, 7.5, 10];

/**
 * Two heroes win most runs of a new difficulty, but seldom unharmed; one alone mostly loses. A room draws one monster
 * of each kind and three bosses. Their attack grows late, so that a struck wall can be saved.
 */
const teamRaidLevelsTable = table(
  'TeamRaidLevels',
  raidUnlocks.map((unlock, i) => ({
    _id: String(i + 1),
    unlock,
    map: Math.min(9, 1 + Math.floor((i * 9) / raidUnlocks.length)),
    attValue: perMille(monsterAttackGrowth(unlock - 30)),
    hpValue: perMille(powerGrowth(unlock)),
    hpValue2: toughness[i]!,
    // The first waves are mostly of this kind, and some heroes begin with a spell that misses flyers.
    weakMonsters: commonersWith(0, 90).filter((id) => !flyers.has(id)),
    mediumMonsters: commonersWith(80, 150),
    toughMonsters: commonersWith(120, Number.POSITIVE_INFINITY),
    bosses: bossKinds.slice(0, 3 + i).map(({ id }) => id),
    cost1: costs,
    cost2: costs,
    rewardBase: gives({ coins: round2(500 * 1.06 ** unlock) }),
    rewardPer: gives({ wallRunes: 1 + Math.floor(i / 4) }),
    rewardOne: gives({ scrolls: 3 + i }),
    rewardTwoItem: gives(i < 6 ? { gemKeys: 1 } : { fineGemKeys: 1 }),
    rewardThree: gives({ drawings: 5 + 2 * i }),
    rewardFour: gives({ gemKeys: 1 }),
    rewardFiveCount: 1 + Math.floor(i / 3),
    rewardSix: gives({ diamonds: 20 + 5 * i }),
  })),
);

export default teamRaidLevelsTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    TeamRaidLevels: ColumnsOf<typeof teamRaidLevelsTable>;
  }
}
