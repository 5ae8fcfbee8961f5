import { looseEquals } from '#main/core/util/looseEquals';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { ConfigsBase } from '#main/tables/store/ConfigsBase';

/** The auras of heroes. */
export class HeroAuraConfig extends ConfigsBase<'HeroAura'> {
  /** Optionally filters by hero quality. */
  GetArrConfig(heroQuality?: string | number): ConfigRow<'HeroAura'>[] {
    return super.GetArrConfig().filter((row) => looseEquals(row.heroQuality, heroQuality));
  }
}
