import { bossKinds } from '#bundles/excel/modes/affixes';
import { type ColumnsOf, table } from '#bundles/excel/table';
import { fighting } from '#bundles/excel/world/monsters';

/** Bosses of the ranked challenge; every level multiplies their health and attack by the growth factors. */
const limitRankingMonsterTable = table(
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

export default limitRankingMonsterTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    LimitRankingMonster: ColumnsOf<typeof limitRankingMonsterTable>;
  }
}
