/*
 * Reads the rows under "root/index" and finds them by `adID`. Filling and lookup come from the
 * base table; `init` also logs the map of everything read so far.
 */
import type { JsonAsset } from '#engine/assets';
import { int, rowOf, text } from '#main/legacy/template/tables/columns';
import { XmlTable } from '#main/legacy/template/tables/XmlTable';

export class AdsExcelData extends rowOf({
  adID: int('ad_id'),
  adName: text('name'),
  eventType: int('event_type'),
  para1: int(),
  cdTime: int('cd'),
  refreshType: int('refresh_type'),
  limitTimes: int('limit_times'),
}) {}

/** The places that offer a video. */
export class ExcelAds extends XmlTable<AdsExcelData> {
  static readonly Inst = new ExcelAds('root/index', AdsExcelData, 'adID');

  override init(asset: JsonAsset): void {
    super.init(asset);
    console.log(this.map);
  }

  /**
   * Returns undefined for an id without a row, as before `init`.
   */
  getAdsById(id: number): AdsExcelData | undefined {
    return this.map.get(id);
  }
}
