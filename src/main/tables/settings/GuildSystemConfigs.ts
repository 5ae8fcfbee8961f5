import { applySettings } from '#main/tables/settings/settings';

/** Guild settings by name. They have no defaults. */
export class GuildSystemConfigs {
  Guild_Open: number;
  Guild_Establish: number;
  Guild_Build_Cost: number;
  /** Builds per day, including the free ones. */
  Guild_Build_Times_Total: number;
  Guild_Build_Times_Free: number;
  /** Guild experience ("GExp") and guild coins ("GCoin") of one build. */
  Guild_Build_Rewards: { id: string; count: number }[];
  /** Contribution a member needs for each of the two leadership roles. */
  Guild_President1_Transfer: number;
  Guild_President2_Transfer: number;
  Guild_VicePresident_Num: number;
  Guild_Elite_Num: number;

  constructor() {
    this.init();
  }

  init(): void {
    applySettings('GuildConfig', this);
  }
}
