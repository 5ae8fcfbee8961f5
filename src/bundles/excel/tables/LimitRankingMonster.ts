import { bossKinds } from '#bundles/excel/modes/affixes';
import { table } from '#bundles/excel/table';

/** Bosses of the ranked challenge; every level multiplies their health and attack by the growth factors. */
export default table(
  'LimitRankingMonster',
  bossKinds.map(({ id, name, image, attack, speed, every, reach, evasion, defense }) => ({
    _id: String(id),
    monsterid: id,
    type: 3,
    name,
    image,
    hp: 2500,
    attack,
    hpValue: 1.12,
    attackValue: 1.05,
    attackSpeed: every ?? 2,
    attackDistance: reach ?? 0,
    moveSpeedY: speed,
    moveSpeedX: 0,
    evasion: evasion ?? 0,
    defense: defense ?? 0,
    debuffs: [],
  })),
);
