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

/** What every rule may ask for. */
export interface World {
  /** The game server's number. */
  server: number;
  clock: ServerClock;
  tables: StaticTables;
  /** A whole number from 0 up to but not including `count`. */
  chance(count: number): number;
  integrityKey: string;
  families: Families;
  /** Whether the server runs in developer mode. */
  developer?: boolean;
}

/**
 * One transaction on a realm. Its drafts are saved together when the handler returns, and dropped together
 * when it refuses or fails. Cards, boards and tallies show the last commit, not the drafts.
 */
export interface RealmCall extends World {
  /** Returns a draft of a player's record. */
  other(account: string): PlayerState | undefined;
  /** Returns a player's record for reading only, with today's counters. Lists use `card`, which is cheaper. */
  look(account: string): PlayerState | undefined;
  /** Returns this transaction as another player's call, to charge or reward them. */
  as(account: string): Call | undefined;
  /** Returns the records of a collection. */
  shared<T extends object>(collection: Collection<T>): Omit<Drafts<T>, 'changes'>;

  card(account: string): Readonly<Card> | undefined;
  /** Yields everybody's cards in random order: take as many as are needed. */
  shuffledCards(): Iterable<Readonly<Card>>;
  /** Returns the account of a player's number. */
  accountOf(id: number): string | undefined;
  /** Returns a rank board of players, or of a collection's records. An unknown board is empty. */
  board(name: string, of?: Collection<object>): Omit<Board, 'set'>;
  /** Returns how many players are counted under each key of a tally. */
  tally(name: string): ReadonlyMap<string, number>;

  /** The accounts that have a long connection. */
  online: ReadonlySet<string>;
  /** Sends a push after the commit: to one account, to several, or to everybody. */
  push<Tag extends keyof Pushes>(tag: Tag, body: Pushes[Tag], to?: string | readonly string[]): void;
  /** What is added here is announced after the commit. */
  announcements: Announcer;
  /** Runs `effect` once the drafts are on the disk, and never if they are dropped. */
  afterCommit(effect: () => void): void;
}

/** A transaction on behalf of one player. */
export interface Call extends RealmCall {
  /** A draft of the player's record. */
  player: PlayerState;
  /** Emits a deed of the player to every family's `onDeed`, at once. An amount of 0 emits nothing. */
  did<Kind extends DeedKind>(kind: Kind, ...details: DeedDetails<Kind>): void;
  /** What the reply reports of the player's belongings. `grant` writes to it. */
  ledger: Ledger;
}
