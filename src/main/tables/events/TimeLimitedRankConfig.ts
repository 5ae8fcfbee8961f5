import { looseEquals } from '#main/core/util/looseEquals';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** The kind of ranking that covers the whole server. */
const SERVER_RANK = 2;

/** The rankings of time-limited events. */
export class TimeLimitedRankConfig extends SearchableConfigs<'TimeLimitedRank'> {
  getServerRankId(templateId: string | number): string | null {
    return this.rowsWith('templateId', templateId).find(isServerRank)?._id ?? null;
  }

  getRankId(templateId: string | number): string | null {
    return this.firstWith('templateId', templateId)?._id ?? null;
  }

  // Nothing calls the members below

  GetTypeArrConfig(kind: string | number): ConfigRow<'TimeLimitedRank'>[] {
    return this.rowsWith('activity_ranktype', kind);
  }

  /** Returns an event's rankings, excluding the server-wide one. */
  GetStencilArrConfig(templateId: string | number): ConfigRow<'TimeLimitedRank'>[] {
    return this.rowsWith('templateId', templateId).filter((row) => !isServerRank(row));
  }
}

function isServerRank(row: ConfigRow<'TimeLimitedRank'>): boolean {
  return looseEquals(row.activity_ranktype, SERVER_RANK);
}
