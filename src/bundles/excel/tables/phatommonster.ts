import { bossKinds } from '#bundles/excel/modes/affixes';
import { table } from '#bundles/excel/table';

/** The bosses that visit the sealed land, one a day. */
export default table(
  'phatommonster',
  bossKinds.map(({ id, name, image, attack, speed, evasion, defense, reach, every }) => ({
    _id: String(id),
    monsterid: String(id),
    name,
    image,
    hp: 3200,
    attack,
    attackSpeed: every ?? 2,
    attackDistance: reach ?? 0,
    moveSpeedY: speed,
    moveSpeedx: 0,
    evasion: evasion ?? 0,
    defense: defense ?? 0,
  })),
);
