import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** The tasks of limited activities. */
export class LimitTimeChallengeConfig extends SearchableConfigs<'LimitTimeChallenge'> {
  // Nothing calls the members below

  GetLimitTypeConfig(type: string | number): ConfigRow<'LimitTimeChallenge'>[] {
    return this.rowsWith('type', type);
  }
}
