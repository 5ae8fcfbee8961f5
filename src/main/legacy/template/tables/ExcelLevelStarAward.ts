/*
 * Reads three lists of item stacks for each level, one for each number of stars.
 */
import { int, rowOf, stacksToGap } from '#main/legacy/template/tables/columns';
import { XmlTable } from '#main/legacy/template/tables/XmlTable';

/**
 * A list ends at the first incomplete stack: if "star1_num2" is missing, `star1` holds only its
 * first stack, even if the third is complete.
 */
export class LevelStarAwardExcelData extends rowOf({
  id: int('level_id'),
  star1: stacksToGap('star1', 3),
  star2: stacksToGap('star2', 3),
  star3: stacksToGap('star3', 3),
}) {}

/** The rewards of each level by stars. */
export class ExcelLevelStarAwards extends XmlTable<LevelStarAwardExcelData> {
  static readonly Inst = new ExcelLevelStarAwards('root/item', LevelStarAwardExcelData, 'id', true);

  getDataById(levelId: number): LevelStarAwardExcelData | undefined {
    return this.map.get(levelId);
  }
}
