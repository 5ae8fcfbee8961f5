import { looseEquals } from '#main/core/util/looseEquals';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** The random attributes of equipment by quality. */
export class EquipAttributeConfig extends SearchableConfigs<'EquipAttribute'> {
  /** The low end of an attribute's range. */
  GetValue(attribute: string | number, quality: string | number): number {
    return this.rowsWith('attribute', attribute).find((row) => looseEquals(row.quality, quality))?.value ?? 0;
  }
}
