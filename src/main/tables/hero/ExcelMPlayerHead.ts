/*
 * Keeps avatars and frames together in one table keyed by id and turns an id into the path of its
 * picture.
 */
import { MPlayerHeadExcelData } from '#main/tables/hero/MPlayerHeadExcelData';
import { RowTable } from '#main/tables/store/RowTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** The avatars and their frames. */
export class ExcelMPlayerHead extends RowTable<string, MPlayerHeadExcelData> {
  static readonly Inst = new ExcelMPlayerHead();

  getAllData(): ReadonlyMap<string, MPlayerHeadExcelData> {
    return this.map;
  }

  /**
   * The default is for unknown ids. A known row whose type has no folder yields "", which `??`
   * lets through.
   */
  getAvatarIconSpriteById(id: string): string {
    return this.map.get(id)?.getIconSprite() ?? 'headIcon/default';
  }

  /**
   * The row's type is not checked, so the id of an avatar gives its `headIcon` path here.
   */
  getFrameIconSpriteById(id: string): string {
    return this.map.get(id)?.getIconSprite() ?? 'headBorder/default';
  }

  protected read(row: TableRow): MPlayerHeadExcelData {
    return new MPlayerHeadExcelData().parsingData(row);
  }
}
