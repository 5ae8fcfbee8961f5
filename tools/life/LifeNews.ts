import type { Account } from './Books';
import type { DayRow } from './DayRow';
import type { Attempt } from './Diary';

/** What a life reports to the process that started it. */
export type LifeNews =
  | { day: DayRow }
  | { tap: string }
  | { error: string }
  | { attempts: readonly Attempt[]; accounts: Record<string, Account> };
