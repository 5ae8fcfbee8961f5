import { bossKinds } from '#bundles/excel/modes/affixes';
import { type ColumnsOf, table } from '#bundles/excel/table';
import { fighting } from '#bundles/excel/world/monsters';

/** The phantom bosses of the sealed land, one per day. Alone, they hit twice as hard as among others. */
const phatommonsterTable = table(
  'phatommonster',
  bossKinds.map((boss) => ({
    _id: String(boss.id),
    monsterid: String(boss.id),
    name: boss.name,
    image: boss.image,
    hp: 1800,
    ...fighting(boss),
    attack: 2 * boss.attack,
    moveSpeedx: 0,
  })),
);

export default phatommonsterTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    phatommonster: ColumnsOf<typeof phatommonsterTable>;
  }
}
