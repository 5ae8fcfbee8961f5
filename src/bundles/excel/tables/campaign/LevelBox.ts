import { lastLevel, round2 } from '#bundles/excel/balance';
import { type ColumnsOf, curve, table } from '#bundles/excel/table';
import { unlocks } from '#bundles/excel/tables/settings/Config';
import { glyphCore } from '#bundles/excel/things/glyphs';
import { gives } from '#bundles/excel/things/goods';
import { runes } from '#bundles/excel/things/runes';
import { wallCards, wallSkinFind } from '#bundles/excel/world/wallRewards';
import { Item } from '#main/player/items/Item';
import { glyphSkills } from '#main/player/skills/skillIds';

/** The levels that open the wall, the rune circle and the glyphs. From there on, chests hold their materials. */
const [wallFrom, circleFrom, glyphsFrom] = [unlocks.Wall_Open, unlocks.Circle_Open, unlocks.Lineup_open];

const from = (first: number, level: number, stack: (since: number) => { id: string; count: number }) =>
  level < first ? [] : [stack(level - first)];

/** Every third level gives breakthrough cores in place of shards. */
const circleMaterial = (since: number) =>
  since % 3 === 2
    ? { id: Item.circleCores, count: 5 + Math.floor(since / 6) }
    : { id: Item.circleShards, count: 20 + 3 * since };

const glyphCores = (since: number) => ({
  id: glyphCore((since % glyphSkills.length) + 1, 4),
  count: 3 + 2 * Math.floor(since / glyphSkills.length),
});

/** Three levels in a row activate a rune or give it a star. */
const runeCopies = (since: number) => ({ id: runes[Math.floor(since / 3) % runes.length].id, count: 20 });

/** Any win brings the first stones, since a task then asks to upgrade the wall. Later ones take full health. */
const wallStones = (box: 1 | 3, level: number) =>
  box === (level === wallFrom ? 1 : 3)
    ? from(wallFrom, level, () => ({ id: Item.wallStones, count: 10 + level }))
    : [];

/** The three chests of a level: for any win, for half the wall's health, and for full health. */
const levelBoxTable = table(
  'LevelBox',
  curve(1, lastLevel, (level) => ({
    _id: level,
    box1: [
      ...gives({ coins: round2(500 * 1.045 ** (level - 1)), stamina: 5 }),
      ...from(circleFrom, level, circleMaterial),
      ...wallStones(1, level),
      ...wallCards(level),
    ],
    box2: [
      ...gives({ drawings: 5 + Math.floor(level / 4), gems: 1 }),
      ...from(glyphsFrom, level, glyphCores),
      ...wallSkinFind(level),
    ],
    box3: [
      ...gives({ diamonds: level % 5 === 0 ? 100 : 50 }),
      ...wallStones(3, level),
      ...from(circleFrom, level, runeCopies),
    ],
  })),
);

export default levelBoxTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    LevelBox: ColumnsOf<typeof levelBoxTable>;
  }
}
