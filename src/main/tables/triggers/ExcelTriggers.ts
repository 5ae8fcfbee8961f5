import type { JsonAsset } from '#engine/assets';
import { Singleton } from '#main/core/Singleton';
import { TriggerExcelData, type TriggerRecord } from '#main/tables/triggers/TriggerExcelData';

/** The data file "trigger". */
export interface TriggerFile {
  triggers: { index: readonly TriggerRecord[] };
}

/** Battle effects of the bonuses from equipment, gems, runes, the lineup and wall skills. */
export class ExcelTriggers extends Singleton<ExcelTriggers>() {
  private readonly map = new Map<number, TriggerExcelData>();

  init(asset: JsonAsset): void {
    for (const record of (asset.json as TriggerFile).triggers.index) {
      const trigger = new TriggerExcelData(record);
      this.map.set(trigger.id, trigger);
    }
  }

  getDataById(id: number): TriggerExcelData | undefined {
    return this.map.get(id);
  }
}
