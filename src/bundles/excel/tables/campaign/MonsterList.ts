/*
 * Expands each monster into one row per map, keyed by monsterKey, with listID pointing back to the
 * monster. Only the row for map 1 can have show set to 1, and a hidden monster has 0 there too.
 */
import { type ColumnsOf, curve, table } from '#bundles/excel/table';
import { mapCount, monsterKey } from '#bundles/excel/world/campaign';
import { monsters, Style } from '#bundles/excel/world/monsters';

/** Each monster's look on each map. The monster guide lists it once. */
const monsterListTable = table(
  'MonsterList',
  monsters.flatMap((monster) =>
    curve(1, mapCount, (map) => ({
      _id: monsterKey(monster.id, map),
      listID: monster.id,
      map,
      name: monster.name,
      desc1: monster.lore,
      image: monster.image,
      type: monster.rank,
      show: map === 1 && !monster.hidden ? 1 : 0,
      dead_anim: monster.deadAnim ?? 1,
      fly: monster.style === Style.Fly ? 1 : 0,
      size: monster.size ?? 1,
      show_size: 1,
    })),
  ),
);

export default monsterListTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    /**
     * The rows above leave these optional columns out, so code that reads them must cope with
     * undefined.
     */
    MonsterList: ColumnsOf<typeof monsterListTable> & {
      image1?: string;
      walk?: number;
      hit?: number;
      framerate?: number;
    };
  }
}
