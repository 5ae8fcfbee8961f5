import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { ConfigsBase } from '#main/tables/store/ConfigsBase';
import { declared } from '#main/tables/store/declared';

/** VIP levels. */
export class VipConfigs extends ConfigsBase<'Vip'> {
  static GetCurrentVipConfig(id: string | number): ConfigRow<'Vip'> | undefined {
    return vipConfigs.GetConfig(id);
  }

  /** Returns the highest VIP level reached with this many points. */
  GetVipConfigByRecharge(points: number): ConfigRow<'Vip'> | undefined {
    return this.GetArrConfig()
      .filter(({ pointsNeed }) => Number(pointsNeed) <= points)
      .at(-1);
  }

  /** The ids of all levels above 0. */
  GetAll(): string[] {
    return Object.keys(this.map).filter((id) => id !== '0');
  }
}

export const vipConfigs = declared(() => new VipConfigs('Vip'));
