import { int, rowOf, stacks } from '#main/legacy/template/tables/columns';
import { XmlTable } from '#main/legacy/template/tables/XmlTable';

export class LevelStarAwardExcelData extends rowOf({
  id: int('level_id'),
  star1: stacks('star1', 3, true),
  star2: stacks('star2', 3, true),
  star3: stacks('star3', 3, true),
}) {}

/** The rewards of each level by stars. */
export class ExcelLevelStarAwards extends XmlTable<LevelStarAwardExcelData> {
  static readonly Inst = new ExcelLevelStarAwards('root/item', LevelStarAwardExcelData, 'id', true);

  getDataById(levelId: number): LevelStarAwardExcelData | undefined {
    return this.map.get(levelId);
  }
}
