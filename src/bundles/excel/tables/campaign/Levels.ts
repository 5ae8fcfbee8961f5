import {
  lastLevel,
  monsterAttackGrowth,
  monsterHealth,
  openingShare,
  perMille,
  round2,
} from '#bundles/excel/balance';
import { type ColumnsOf, curve, table } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';
import { scrollOf } from '#bundles/excel/things/scrolls';
import { bossOf, castOf, chapterOf, mapOf, monsterKey } from '#bundles/excel/world/campaign';
import { wallPieces } from '#bundles/excel/world/wallRewards';
import { HEALTH_ROOM, meanDemandIn } from '#bundles/excel/world/waves';
import { Item } from '#main/player/items/Item';
import { skillIds } from '#main/player/skills/skillIds';

/** Levels cycle through the skills' scrolls, so every region is worth replaying. */
const skillScroll = (level: number) => scrollOf(skillIds[(level - 1) % skillIds.length]!);

/** The level that unlocks the shop's chests hands out a key for the first draw. */
const firstKey = (level: number) => (level === 5 ? gives({ gemKeys: 1 }) : []);

/** Where one, two or three monsters stand on the level's island. */
const standsOf = [
  [{ x: 0, y: -70 }],
  [
    { x: -85, y: -75 },
    { x: 85, y: -50 },
  ],
  [
    { x: 0, y: -92 },
    { x: -150, y: -48 },
    { x: 150, y: -44 },
  ],
];

/** The points of a chapter on the world map present its bosses from the second on, so the first is listed twice. */
function bossesOnMap(level: number): string[] {
  const boss = monsterKey(bossOf(level), mapOf(level));
  return level === chapterOf(level).first ? [boss, boss] : [boss];
}

/** The mean health of a level's ordinary monsters in its first wave. */
const firstHealth = (level: number): number => monsterHealth(level) * openingShare(level, 1);

/** Returns a growth as a bonus in thousandths. Players see it, and from 100% on whole percents read better. */
function bonus(growth: number): number {
  const value = perMille(growth);
  return value < 1000 ? value : Math.round(value / 10) * 10;
}

const levelsTable = table(
  'Levels',
  curve(1, lastLevel, (level) => {
    const map = mapOf(level);
    // Players compare this number between levels, so it tells the growth since the first. The other fits it to the cast.
    const hpValue = bonus(Math.max(...curve(1, level, firstHealth)) / firstHealth(1));
    const coins = round2(200 * 1.045 ** (level - 1));
    return {
      _id: level,
      map,
      Area: chapterOf(level).id,
      Story: chapterOf(level).id,
      psCost: Math.min(20, Math.max(5, Math.floor(level / 2))),
      monsters: castOf(level).map((id) => monsterKey(id, map)),
      monstersPos: standsOf[castOf(level).length - 1],
      boss: bossesOnMap(level),
      attValue: bonus(monsterAttackGrowth(level)),
      hpValue,
      hpValue2: firstHealth(level) / meanDemandIn(level) / HEALTH_ROOM / (1 + hpValue / 1000),
      rewardBase: gives({ coins }),
      rewardPer: gives({ coins: round2(coins / 10), exp: 4 + Math.floor(level / 2) }),
      rewardOne: gives({ exp: 20 + level * 2 }),
      rewardThree: gives({ drawings: 2 + Math.floor(level / 5) }),
      rewardFour: [{ id: skillScroll(level), count: 3 + Math.floor(level / 10) }],
      rewardFiveItem: [{ id: Item.gems, Eweight: 50, Gweight: 50 }],
      rewardSix: [...gives({ diamonds: 10 }), ...wallPieces(level), ...firstKey(level)],
      levelBg: `bg0${chapterOf(level).id}`,
      AdCoin: coins * 2,
    };
  }),
);

export default levelsTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    Levels: ColumnsOf<typeof levelsTable> & {
      hpValue2?: number;
      rewardFive?: unknown;
      rewardFiveRate?: unknown;
      giftPack?: string;
    };
  }
}
