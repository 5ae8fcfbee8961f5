/*
 * Returns all greeting rows, or the last one whose `titleId` matches the given title, undefined if
 * there is none.
 */
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** Greetings by title. */
export class PandemoniumConfigs extends SearchableConfigs<'Pandemonium'> {
  GetAll(): ConfigRow<'Pandemonium'>[] {
    return this.GetArrConfig();
  }

  OnTitleGetId(titleId: string | number): ConfigRow<'Pandemonium'> | undefined {
    return this.lastWith('titleId', titleId);
  }
}
