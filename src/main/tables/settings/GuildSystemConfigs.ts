import { applySettings } from '#main/tables/settings/settings';

/** The rules of the guild, by name. Without a row for `Guild_Open` the guild never opens. */
export class GuildSystemConfigs {
  Guild_Open: number;
  Guild_Establish: number;
  Guild_Build_Cost: number;
  /** Builds a day, the free ones included. */
  Guild_Build_Times_Total: number;
  Guild_Build_Times_Free: number;
  /** Guild experience ("GExp") and guild coins ("GCoin") of one build. */
  Guild_Build_Rewards: { id: string; count: number }[];
  /** Contribution that a member needs for either office. */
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
