import { bossKinds } from '#bundles/excel/modes/affixes';
import { type ColumnsOf, table } from '#bundles/excel/table';
import { fighting } from '#bundles/excel/world/monsters';

/** A boss stays at the wall for most of the fight, so it hits less hard than in the campaign. */
const ATTACK_SHARE = 0.8;

/** Bosses of the ranked challenge; every level multiplies their health and attack by the growth factors. */
const limitRankingMonsterTable = table(
  'LimitRankingMonster',
  bossKinds.map((boss) => ({
    _id: String(boss.id),
    monsterid: boss.id,
    type: 3,
    name: boss.name,
    image: boss.image,
    ...fighting(boss),
    hp: 800,
    hpValue: 1.09,
    attack: Math.round(fighting(boss).attack * ATTACK_SHARE),
    attackValue: 1.035,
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
