import type { Pushes } from '#main/net/contract';
import type { Announcer } from '#server/Announcements';
import type { DeedDetails, DeedKind } from '#server/deeds/Deed';
import type { Families } from '#server/Families';
import type { Ledger } from '#server/player/Ledger';
import type { PlayerState } from '#server/player/PlayerState';
import type { Card } from '#server/player/social';
import type { ServerClock } from '#server/ServerClock';
import type { StaticTables } from '#server/StaticTables';
import type { Board } from '#server/store/Board';
import type { Collection } from '#server/store/collection';
import type { Drafts } from '#server/store/Drafts';

/** The context available to every game rule. */
export interface World {
  /** The game server's number. */
  server: number;
  clock: ServerClock;
  tables: StaticTables;
  /** Returns a random integer in [0, count). */
  chance(count: number): number;
  integrityKey: string;
  families: Families;
  /** Whether the server runs in developer mode. */
  developer?: boolean;
}

/**
 * One transaction on a realm. Its drafts are saved together when the handler returns, and discarded together
 * when it refuses or throws. Cards, boards and tallies reflect the last commit, not the drafts.
 */
export interface RealmCall extends World {
  /** Returns a draft of a player's record. */
  other(account: string): PlayerState | undefined;
  /** Returns a read-only player record with today's counters. For lists use `card`, which is cheaper. */
  look(account: string): PlayerState | undefined;
  /** Returns this transaction acting as another player, to charge or reward them. */
  as(account: string): Call | undefined;
  /** Returns the records of a collection. */
  shared<T extends object>(collection: Collection<T>): Omit<Drafts<T>, 'changes'>;

  card(account: string): Readonly<Card> | undefined;
  /** Yields all player cards in random order; stop when you have enough. */
  shuffledCards(): Iterable<Readonly<Card>>;
  /** Returns the account with this player id. */
  accountOf(id: number): string | undefined;
  /** Returns a leaderboard of players, or of a collection's records. An unknown board is empty. */
  board(name: string, of?: Collection<object>): Omit<Board, 'set'>;
  /** Deletes a board of players. Remove it from their `scores` too, or their next change lists them again. */
  dropBoard(name: string): void;
  /** Returns how many players are counted under each key of a tally. */
  tally(name: string): ReadonlyMap<string, number>;
  /** Whether a player is counted under a key of a tally. */
  isCounted(account: string, name: string, key: string): boolean;

  /** The accounts with an open WebSocket. */
  online: ReadonlySet<string>;
  /** Sends a push after the commit: to one account, to several, or to everybody. */
  push<Tag extends keyof Pushes>(tag: Tag, body: Pushes[Tag], to?: string | readonly string[]): void;
  /** Announcements added here are published after the commit. */
  announcements: Announcer;
  /** Runs `effect` once the drafts are on disk, and never if they are discarded. */
  afterCommit(effect: () => void): void;
}

/** A transaction on behalf of one player. */
export interface Call extends RealmCall {
  /** A draft of the player's record. */
  player: PlayerState;
  /** Synchronously emits a deed of the player to every family's `onDeed`. An amount of 0 emits nothing. */
  did<Kind extends DeedKind>(kind: Kind, ...details: DeedDetails<Kind>): void;
  /** The inventory changes that the response reports. `grant` writes to it. */
  ledger: Ledger;
}
