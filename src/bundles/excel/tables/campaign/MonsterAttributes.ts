/*
 * Combines each monster's own fields with the columns that fighting returns; columns written after
 * that spread win over it. A missing exp counts as 1 and missing affixes as an empty list. Only
 * slanting monsters get a moveSpeedx other than 0.
 */
import { type ColumnsOf, type Text, table } from '#bundles/excel/table';
import { fighting, monsters } from '#bundles/excel/world/monsters';

/** Combat stats of each monster, shared by all maps. */
const monsterAttributesTable = table(
  'MonsterAttributes',
  monsters.map((monster) => ({
    _id: monster.id,
    name: monster.name.en,
    desc2: monster.skill,
    type: monster.rank,
    hp: monster.hp,
    ...fighting(monster),
    moveSpeedx: monster.slant ? 30 : 0,
    exp: monster.exp ?? 1,
    monstertype: monster.style,
    buffDebuff: monster.affixes ?? [],
  })),
);

export default monsterAttributesTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    MonsterAttributes: ColumnsOf<typeof monsterAttributesTable> & { name?: Text | string };
  }
}
