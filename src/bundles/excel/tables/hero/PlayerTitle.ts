/*
 * Generates 35 titles by crossing the ranks with the numerals, then attaches conditions, bonuses,
 * a privilege and three rewards to each. Most columns are formulas of the level; privileges and
 * frames are looked up by level, with a default or nothing where no entry exists. The outfit
 * rewards come from the skins list, sorted once at load.
 */
import { type ColumnsOf, curve, table, text } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';
import { skins } from '#bundles/excel/things/skins';
import { SKIN_COPIES } from '#main/player/hero/skinConst';

/** Seven ranks with five steps each. */
const ranks = [
  text('学徒', 'Apprentice'),
  text('法师', 'Mage'),
  text('守夜人', 'Nightwatch'),
  text('执法者', 'Warden'),
  text('大法师', 'Archmage'),
  text('贤者', 'Sage'),
  text('传奇', 'Legend'),
];
const numerals = ['Ⅰ', 'Ⅱ', 'Ⅲ', 'Ⅳ', 'Ⅴ'];

const Diamonds = 1;
const GemSlot = 2;
const Convenience = 3;
const PhantomSweeps = 4;

/** Titles with a special privilege; all others increase the daily diamonds. */
const privileges: Readonly<Record<number, readonly [type: number, value: number]>> = {
  4: [Convenience, 1],
  7: [GemSlot, 4],
  9: [Convenience, 0],
  11: [GemSlot, 1],
  13: [PhantomSweeps, 1],
  15: [GemSlot, 2],
  19: [GemSlot, 3],
  21: [PhantomSweeps, 1],
  23: [GemSlot, 5],
  27: [GemSlot, 6],
  31: [PhantomSweeps, 1],
};

/** The avatar frames that come with the first step of a rank. */
const frames: Readonly<Record<number, string>> = { 6: '2001', 16: '2002', 26: '2003' };

/**
 * The filter makes a new array, so sorting in place leaves the shared skins order alone, on which
 * the avatar ids depend. Lowest quality comes first, so early titles hand out the plainer outfits.
 */
const outfits = skins.filter(({ skill }) => skill).sort((a, b) => a.quality - b.quality);

/** From the third title on, every second one activates an outfit or gives it a star. */
function outfitCopies(level: number) {
  // Level 3 takes outfit 0, level 5 outfit 1 and so on, starting again after the last outfit.
  if (level < 3 || level % 2 === 0) return [];
  return [{ id: outfits[((level - 3) / 2) % outfits.length].id, count: SKIN_COPIES, rtype: 0 }];
}

const playerTitleTable = table(
  'PlayerTitle',
  curve(1, ranks.length * numerals.length, (level) => {
    // Counting from zero makes the split even: level 7 gives floor(6 / 5) = 1, Mage, and 6 % 5 =
    // 1, Ⅱ.
    const rank = ranks[Math.floor((level - 1) / numerals.length)]!;
    const numeral = numerals[(level - 1) % numerals.length];
    // A level without an entry falls back to 5 more daily diamonds.
    const [privilegeType, privilegeValue] = privileges[level] ?? [Diamonds, 5];
    // The first title is nearly free: its conditions are 1, 0 and 0. Level 2 already asks for 4, 3
    // and 150 * 1.3 = 195 power.
    return {
      _id: level,
      titleName: text(`${rank.cn}${numeral}`, `${rank.en} ${numeral}`),
      levelCondition: level === 1 ? 1 : level * 2,
      playerLevelCondition: level === 1 ? 0 : level * 2 - 1,
      powerCondition: level === 1 ? 0 : Math.round(150 * 1.3 ** (level - 1)),
      studioBonus: 2 * (level - 1),
      patrolBonus: 2 * (level - 1),
      privilegeType,
      privilegeValue,
      levelReward: gives({ diamonds: 20 + 10 * level }),
      playerLevelReward: gives({ coins: 1000 * level }),
      powerReward: [...outfitCopies(level), ...gives({ scrolls: 2 + level })],
      frame: frames[level],
    };
  }),
);

export default playerTitleTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    PlayerTitle: ColumnsOf<typeof playerTitleTable> & { backgroundReward?: unknown[] };
  }
}
