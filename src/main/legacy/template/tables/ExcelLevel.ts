/*
 * Reads the levels from all "level_id" elements under "level_list/chapter" and finds them by `id`.
 */
import { int, ints, numbered, rowOf, stacks, text } from '#main/legacy/template/tables/columns';
import { XmlTable } from '#main/legacy/template/tables/XmlTable';

/**
 * Monsters, bosses and items skip missing cells: a row with only "monster1" and "monster3" gives a
 * list of two ids, so a position in the list need not match the cell's number.
 */
export class LevelExcelData extends rowOf({
  id: int('level_id'),
  name: text('level_name'),
  ...ints('player_rank', 'pre_level', 'enter_times', 'bonus_exp'),
  monsters: numbered('monster', 4),
  ...ints('att_ratio', 'hp_ratio'),
  hp_ratio2: int('hp_ratio2', 1),
  config: text(),
  ...ints('consume', 'enter_consume'),
  bg: text(),
  level_bg: text(),
  music: text(),
  items: stacks('item', 5),
  bosses: numbered('boss', 4),
}) {}

/** The campaign's levels. */
export class ExcelLevels extends XmlTable<LevelExcelData> {
  static readonly Inst = new ExcelLevels('level_list/chapter/level_id', LevelExcelData, 'id', true);

  getLevelDataById(id: number): LevelExcelData | undefined {
    return this.map.get(id);
  }

  getAllLevelList(): readonly LevelExcelData[] {
    return this.list;
  }
}
