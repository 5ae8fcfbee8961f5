/*
 * Reads the rows under "monster_list/monster" and finds them by `id`.
 */
import { int, ints, real, rowOf, text } from '#main/legacy/template/tables/columns';
import { XmlTable } from '#main/legacy/template/tables/XmlTable';

/**
 * The two scales are read as real numbers, while the other numeric columns, speeds included, are
 * whole numbers.
 */
export class MonsterExcelData extends rowOf({
  id: int(),
  name: text(),
  desc: text(),
  res: text(),
  deadAnim: text('dead_anim'),
  fly: int(),
  shadow_scale: real(),
  scale: real(),
  ...ints('type', 'base_hp', 'base_attack', 'attack_speed', 'attack_distance', 'move_speedy', 'move_speedx'),
  ...ints('dodge', 'defense', 'exp', 'buffDebuff'),
}) {}

export class ExcelMonsters extends XmlTable<MonsterExcelData> {
  /**
   * The last argument has repeated ids logged; the later row still replaces the earlier one in
   * lookups.
   */
  static readonly Inst = new ExcelMonsters('monster_list/monster', MonsterExcelData, 'id', true);

  getMonsterById(id: number): MonsterExcelData | undefined {
    return this.map.get(id);
  }
}
