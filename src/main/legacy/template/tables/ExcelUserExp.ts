/*
 * Reads the rows under "user_exp/exp" and finds them by player level.
 */
import { ints, rowOf, text } from '#main/legacy/template/tables/columns';
import { XmlTable } from '#main/legacy/template/tables/XmlTable';

export class UserExpExcelData extends rowOf({
  ...ints('level', 'exp_value', 'add_stamina', 'card_level_limit'),
  unlocks: text(),
  be_about_tos: text(),
}) {}

/** The player's levels. */
export class ExcelUserExp extends XmlTable<UserExpExcelData> {
  static readonly Inst = new ExcelUserExp('user_exp/exp', UserExpExcelData, 'level');

  /**
   * The key is the level, not an amount of experience; a level without a row gives undefined.
   */
  getExpById(level: number): UserExpExcelData | undefined {
    return this.map.get(level);
  }
}
