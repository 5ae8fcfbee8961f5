import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { ConfigsBase } from '#main/tables/store/ConfigsBase';

const HIGHEST_TIERS: Readonly<Record<number, number>> = { 1: 200_000, 2: 300_000 };

/** The recharge tiers of the lantern festival. */
export class LanternRechargeConfig extends ConfigsBase<'LanternRecharge'> {
  // Nothing calls the members below

  /** Returns the tiers shown to a player segment. */
  dangweiList(kind: number): ConfigRow<'LanternRecharge'>[] {
    const highest = HIGHEST_TIERS[kind];
    const tiers = this.GetArrConfig();
    return highest ? tiers.filter(({ consum }) => Number(consum) <= highest) : tiers;
  }
}
