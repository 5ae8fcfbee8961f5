import type { Reply } from '#main/player/records';

/** What came in and what was spent, for each command. */
export type Account = Record<string, { in: number; out: number }>;

/** Changes that no command of the player reports, such as stamina that regenerates. */
const UNREPORTED = 'by itself';

/** Keeps the books of every item: what came in by which command, and what was spent on what. */
export class Books {
  readonly accounts: Record<string, Account> = {};
  entries = 0;
  private readonly held = new Map<string, number>();

  /** Enters the changes that the server reports. */
  enter(command: string, items: Reply['items']): void {
    for (const { id, count } of Object.values(items ?? {})) {
      const change = count - (this.held.get(id) ?? 0);
      this.held.set(id, count);
      if (change === 0) continue;
      this.entries++;
      const account = (this.accounts[id] ??= {});
      const entry = (account[command] ??= { in: 0, out: 0 });
      if (change > 0) entry.in += change;
      else entry.out -= change;
    }
  }

  /** Enters the differences to the player's record. */
  balance(items: Reply['items']): void {
    this.enter(UNREPORTED, items);
  }
}
