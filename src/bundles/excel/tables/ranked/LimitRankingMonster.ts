import { bossKinds } from '#bundles/excel/modes/affixes';
import { table } from '#bundles/excel/table';
import { fighting } from '#bundles/excel/world/monsters';

/** Bosses of the ranked challenge; every level multiplies their health and attack by the growth factors. */
export default table(
  'LimitRankingMonster',
  bossKinds.map((boss) => ({
    _id: String(boss.id),
    monsterid: boss.id,
    type: 3,
    name: boss.name,
    image: boss.image,
    hp: 2500,
    hpValue: 1.12,
    attackValue: 1.05,
    ...fighting(boss),
    moveSpeedX: 0,
    debuffs: [],
  })),
);
