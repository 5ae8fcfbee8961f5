import type { ReplyOf } from '#main/net/contract';
import type { Call } from '#server/Call';
import type { Stack } from '#server/StaticTables';

/** What an ad does beyond its row of "Ad", whose limit and cooldown always apply. */
export interface AdRule {
  /** Whether the player's game shows this ad. Without this it always does. */
  isOpen?(call: Call): boolean;
  /** The row's limit is a week's rather than a day's. */
  isWeekly?: boolean;
  /** Returns what is granted in place of the row's `Reward`. It may refuse, and may grant by itself. */
  rewards?(call: Call): readonly Stack[];
  /** Returns further fields of the reply. Runs last. */
  reply?(call: Call): Pick<ReplyOf<'global_watch_ad'>, 'NewplayerCheckIn'>;
}

declare module '#server/family' {
  interface Family {
    /** By row of "Ad". */
    ads?: Readonly<Record<string, AdRule>>;
  }
}
