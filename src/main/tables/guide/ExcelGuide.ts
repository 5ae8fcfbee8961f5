/*
 * Turns the guide asset into parsed guides held by one shared instance, which `init` must fill
 * before the guides are read.
 */
import type { JsonAsset } from '#engine/assets';
import { GuideExcelData, type GuideRecord } from '#main/tables/guide/GuideExcelData';

/** The data file "guide". */
export interface GuideFile {
  guide: { index: readonly GuideRecord[] };
}

/** The tutorial guides. */
export class ExcelGuide {
  static readonly Inst = new ExcelGuide();
  private readonly guides: GuideExcelData[] = [];

  /**
   * Call this once: it appends, so a second call would leave each guide in the list twice.
   */
  init(asset: JsonAsset): void {
    for (const record of (asset.json as GuideFile).guide.index) this.guides.push(new GuideExcelData(record));
    // The ids are numbers by now, so 10 sorts after 9; as strings it would come first.
    this.guides.sort((a, b) => a.id - b.id);
  }

  /** Sorted by ascending id. */
  getAllGuides(): readonly GuideExcelData[] {
    return this.guides;
  }
}
