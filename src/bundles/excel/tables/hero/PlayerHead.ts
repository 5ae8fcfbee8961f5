/*
 * Builds the table of portraits: one avatar for each outfit, followed by the frames that go around
 * them, with type telling the two apart. Avatars take name, text and quality from the skins list,
 * while frames are written out by hand with fixed ids from 2000 up.
 */
import { type ColumnsOf, type Text, table, text } from '#bundles/excel/table';
import { skins } from '#bundles/excel/things/skins';

const Avatar = 1;
const Frame = 2;

/**
 * The id comes from the position in skins, and PlayerSkin builds its head column from the same
 * 1000 + i, so the third outfit has head_1002 in both. Inserting or reordering outfits renumbers
 * the avatars behind them.
 */
const avatars = skins.map(({ name, about, quality }, i) => ({
  _id: 1000 + i,
  type: Avatar,
  icon: `head_${1000 + i}`,
  name,
  desc: about,
  quality,
}));

/** Avatar frames, with their duration in days. */
const frames: readonly [id: number, name: Text, quality: number, days: number][] = [
  [2000, text('木质边框', 'Wooden Frame'), 1, 0],
  [2001, text('青铜边框', 'Bronze Frame'), 3, 0],
  [2002, text('白银边框', 'Silver Frame'), 4, 0],
  [2003, text('黄金边框', 'Golden Frame'), 5, 0],
  [2004, text('守城先锋', 'Vanguard of the Wall'), 5, 7],
  [2005, text('深渊行者', 'Abyss Walker'), 6, 7],
  [2006, text('荣耀之冠', 'Crown of Glory'), 7, 7],
  [2007, text('暗月小丑', 'Darkmoon Jester'), 6, 30],
];

/**
 * A duration of 0 selects the permanent text; frame 2004 with 7 reads "Yours for 7 days."
 */
const playerHeadTable = table('PlayerHead', [
  ...avatars,
  ...frames.map(([_id, name, quality, parameter1]) => ({
    _id,
    type: Frame,
    icon: `frame_${_id}`,
    name,
    desc:
      parameter1 > 0
        ? text(`可佩戴${parameter1}天。`, `Yours for ${parameter1} days.`)
        : text('永久有效。', 'Yours for good.'),
    quality,
    parameter1,
  })),
]);

export default playerHeadTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    PlayerHead: ColumnsOf<typeof playerHeadTable> & {
      image?: string;
      parameter?: number;
      skillId?: string;
      parameter1?: number;
    };
  }
}
