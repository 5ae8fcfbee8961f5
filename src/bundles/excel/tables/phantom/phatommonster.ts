import { bossKinds } from '#bundles/excel/modes/affixes';
import { table } from '#bundles/excel/table';
import { fighting } from '#bundles/excel/world/monsters';

/** The bosses that visit the sealed land, one a day. */
export default table(
  'phatommonster',
  bossKinds.map((boss) => ({
    _id: String(boss.id),
    monsterid: String(boss.id),
    name: boss.name,
    image: boss.image,
    hp: 3200,
    ...fighting(boss),
    moveSpeedx: 0,
  })),
);
