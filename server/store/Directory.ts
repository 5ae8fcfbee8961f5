/*
 * Keeps one listing per player in memory and answers lookups by account, by id and by tally from
 * maps. The constructor fills them from the stored listings. Later changes are drafted into a
 * batch and reach the maps only after its commit, so a discarded batch leaves the index as it was.
 */
import type { Card } from '#server/player/social';
import { shuffled } from '#server/shuffled';
import type { Batch } from '#server/store/Batch';
import { collection } from '#server/store/collection';

/** By tally name, the keys under which a player is counted: `{ unhurt: ['1', '2'] }`. */
export type Tallies = Record<string, readonly string[]>;

interface Listing {
  card: Card;
  tallies: Tallies;
}

const listings = collection<Listing>('listings', {
  isSound: ({ card, tallies }, account) =>
    card.account === account && Object.values(tallies).every(Array.isArray),
});

/** An index of a realm's players that avoids reading their records: cards, ids and tallies. */
export class Directory {
  private readonly byAccount = new Map<string, Listing>();
  private readonly accountsById = new Map<number, string>();
  /**
   * Holds each account once, in an array because the random walk picks entries by position.
   */
  private readonly accounts: string[] = [];
  private readonly counts = new Map<string, Map<string, number>>();

  constructor(batch: Batch) {
    // Damaged listings are skipped here, so such a player is absent until a new listing is
    // drafted.
    for (const [, listing] of batch.of(listings).lookAll()) this.enter(listing);
  }

  get size(): number {
    return this.accounts.length;
  }

  card(account: string): Readonly<Card> | undefined {
    return this.byAccount.get(account)?.card;
  }

  accountOf(id: number): string | undefined {
    return this.accountsById.get(id);
  }

  tally(name: string): ReadonlyMap<string, number> {
    return this.counts.get(name) ?? new Map();
  }

  isCounted(account: string, name: string, key: string): boolean {
    return !!this.byAccount.get(account)?.tallies[name]?.includes(key);
  }

  /** Yields every card once, in random order. Each step is O(1), so stop early. */
  *shuffled(chance: (count: number) => number): Iterable<Readonly<Card>> {
    for (const account of shuffled(this.accounts, chance)) yield this.card(account)!;
  }

  /** Drafts the listing of a changed player. */
  draft(batch: Batch, listing: Listing): void {
    batch.of(listings).put(listing.card.account, listing);
    batch.afterCommit(() => this.enter(listing));
  }

  private enter(listing: Listing): void {
    const { account, id } = listing.card;
    const old = this.byAccount.get(account);
    // Takes back what the old listing added, so it must still hold the tallies that were counted:
    // don't change a listing in place. Going from ['1'] to ['1', '2'], a sole player's '1' drops
    // to 0 and returns to 1, and '2' becomes 1.
    if (old) this.count(old.tallies, -1);
    else this.accounts.push(account);
    this.count(listing.tallies, 1);
    this.byAccount.set(account, listing);
    this.accountsById.set(id, account);
  }

  private count(tallies: Tallies, step: number): void {
    for (const [name, keys] of Object.entries(tallies)) {
      const counts = this.counts.get(name) ?? new Map<string, number>();
      this.counts.set(name, counts);
      for (const key of keys) {
        const count = (counts.get(key) ?? 0) + step;
        // A key that nobody holds any more is deleted, so tallies list only counts above 0.
        if (count > 0) counts.set(key, count);
        else counts.delete(key);
      }
    }
  }
}
