/*
 * Reads the rows under "bullets/index" and finds them by `bulletId`, which comes from the cell
 * "bullet_id". Ids without a row give undefined.
 */
import { int, rowOf, text } from '#main/legacy/template/tables/columns';
import { XmlTable } from '#main/legacy/template/tables/XmlTable';

export class BulletExcelData extends rowOf({
  bulletId: int('bullet_id'),
  bulletName: text('bullet_name'),
  bundleName: text('bundle'),
  prefabPath: text('prefab'),
}) {}

/** The prefab of each projectile. */
export class ExcelBullets extends XmlTable<BulletExcelData> {
  static readonly Inst = new ExcelBullets('bullets/index', BulletExcelData, 'bulletId');

  getBulletById(id: number): BulletExcelData | undefined {
    return this.map.get(id);
  }
}
