import { lastLevel } from '#bundles/excel/balance';
import { type Text, text } from '#bundles/excel/table';

/** The ordinary monsters of a chapter. */
type Cast =
  /** Each level presents the next one, beside earlier ones. */
  | { introduces: readonly number[]; natives?: never }
  /** Each level mixes them anew. */
  | { natives: readonly number[]; introduces?: never };

interface ChapterRow {
  name: Text;
  article: Text;
  /** Its first level. */
  first: number;
  /**
   * How hard its monsters are together, beyond what each of them demands. The harder they are, the less health they and
   * their bosses have.
   */
  threat?: number;
}

const chapterRows: readonly (ChapterRow & Cast)[] = [
  {
    first: 1,
    name: text('海岸前哨', 'Coastal Outpost'),
    article: text('黑暗势力登陆的第一站。', 'Where the dark forces land first.'),
    introduces: [106, 104, 107, 108, 110],
  },
  {
    first: 6,
    name: text('枯骨谷', 'Bone Valley'),
    article: text('旧战场上的士兵还在列队。', 'On the old battlefield the ranks still form.'),
    introduces: [109, 103, 101, 102, 111, 112, 115],
  },
  {
    first: 13,
    name: text('迷雾林', 'Misty Forest'),
    article: text('雾里有灯，别跟着走。', "There are lights in the fog. Don't follow them."),
    introduces: [118, 114, 113, 117, 119, 116, 120, 105],
  },
  {
    first: 21,
    name: text('沉船湾', 'Wreck Bay'),
    article: text('潮水带来的不只是鱼。', 'The tide brings more than fish.'),
    natives: [102, 118, 112, 105, 113],
  },
  {
    first: 29,
    name: text('霜牙峰', 'Frostfang Peak'),
    article: text('风声停下时，它们就来了。', 'When the wind stops, they come.'),
    natives: [116, 105, 112, 103, 120],
  },
  {
    first: 37,
    threat: 0.85,
    name: text('赤砂漠', 'Crimson Desert'),
    article: text('沙子下面比沙子上面热闹。', 'There is more life under the sand than on it.'),
    natives: [113, 119, 118, 111, 110],
  },
  {
    first: 45,
    threat: 1.1,
    name: text('雷鸣岭', 'Thunder Ridge'),
    article: text('每一道闪电都有主人。', 'Every bolt of lightning has an owner.'),
    natives: [111, 103, 112, 120, 105],
  },
  {
    first: 53,
    threat: 1.06,
    name: text('熔火渊', 'Molten Abyss'),
    article: text('地底的炉子从未熄灭。', 'The furnace below has never gone out.'),
    natives: [119, 110, 120, 103, 117],
  },
  {
    first: 62,
    threat: 1.1,
    name: text('黯影王座', 'Throne of Shadow'),
    article: text('所有怪物都从这里出发。', 'This is where all of them set out from.'),
    natives: [114, 120, 117, 116, 101, 111],
  },
];

export const chapters = chapterRows.map((row, i) => ({
  ...row,
  id: i + 1,
  last: (chapterRows[i + 1]?.first ?? lastLevel + 1) - 1,
}));

export const chapterOf = (level: number) => chapters.findLast(({ first }) => first <= level)!;

/** Goblins, and a first glimpse of bats. */
const firstCast = [106, 108];

/** The boss of each level, starting at level 1. The list repeats for later levels. */
const bossOrder = [
  206, 204, 206, 207, 204, 208, 207, 203, 209, 205, 208, 201, 211, 209, 202, 210, 203, 212, 205, 213, 202,
  211, 214,
];

/**
 * The monsters presented up to a level, the newest first. In a chapter with more monsters than levels, some
 * levels present two.
 */
function metBy(level: number): readonly number[] {
  return chapters
    .flatMap(({ first, last, introduces = [] }) => {
      const presented = (introduces.length * (level - first + 1)) / (last - first + 1);
      return introduces.slice(0, Math.max(0, Math.floor(presented)));
    })
    .reverse();
}

/** The monster kinds of a level, its main one first. Level 1 has two, every other level three. */
export function castOf(level: number): readonly number[] {
  if (level === 1) return firstCast;
  const { natives } = chapterOf(level);
  if (natives) return [0, 1, 2].map((i) => natives[(level + i) % natives.length]!);
  const met = metBy(level);
  return [...new Set([met[0]!, met[1]!, met[level % 2 === 0 ? 3 : 2] ?? met.at(-1)!])];
}

export const bossOf = (level: number): number => bossOrder[(level - 1) % bossOrder.length]!;

/** The first levels are short. Level 1 has one wave more than the tutorial has cards to teach. */
export const wavesOf = (level: number): number => [8, 12, 15, 18][level - 1] ?? 20;

/** The monster variant that a level uses; each chapter has its own. */
export const mapOf = (level: number): number => chapterOf(level).id;

export const mapCount = chapters.length;

export const monsterKey = (id: number, map: number): string => `${id}_${map}`;
