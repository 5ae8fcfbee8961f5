import type { GlobalPart, TasksPart } from '#main/player/records';
import type { Call, RealmCall, World } from '#server/Call';
import type { CommandFamily } from '#server/commands/command';
import type { Deed } from '#server/deeds/Deed';
import type { EventKind } from '#server/events/eventKind';
import type { Product } from '#server/orders/product';
import type { PlayerState } from '#server/player/PlayerState';
import type { Card } from '#server/player/social';
import type { Scores } from '#server/store/collection';
import type { Tallies } from '#server/store/Directory';

/** Default values for top-level fields of a player record, of `character`, or of its `global` and `tasks`. */
export interface Blank extends Partial<Omit<PlayerState, 'character'>> {
  character?: Partial<Omit<PlayerState['character'], 'global' | 'tasks'>> & {
    global?: Partial<GlobalPart>;
    tasks?: Partial<TasksPart>;
  };
}

/** Must change only the given record, since it also runs on read-only copies. */
export type Upkeep = (player: PlayerState, world: World) => void;

/** A period of any length, defined by the feature. */
export interface Season {
  /** Returns the current season's number. */
  current(world: World): number;
  /** Runs the first time a record is used in a different season. */
  start: Upkeep;
}

/** A part of a settlement, usually what concerns one player. */
export type SettlementStep = (call: RealmCall) => void;

/** A recurring point in time for the realm, such as the end of a ranking. */
export interface Deadline {
  /** Returns the first occurrence after `after`, or `undefined` if there is none. */
  next(after: number, world: World): number | undefined;
  /**
   * Runs once per occurrence, before any later command, even if the server was down at the time. One that was
   * settled on a wrong date of the machine is settled again, so pay through `takeBoardPrize`.
   *
   * What must be done for many players is returned as steps. They run in order, a few in one transaction, and other
   * commands in between. After a restart midway they all run again.
   */
  settle(at: number, call: RealmCall): readonly SettlementStep[] | undefined;
}

/**
 * Everything one feature adds to the server. Names of seasons, migrations and deadlines are persisted: don't
 * rename them.
 */
export interface Family {
  commands?: CommandFamily;
  /** The paid products that the family sells, by `ProductType`. */
  products?: Readonly<Record<number, Product>>;

  /** Default values of the family's fields. Missing ones are added to stored records. */
  blank?: Blank;
  /** Runs once: for a new player, or for an older record that has none of the `blank` fields. */
  begin?: Upkeep;
  /** Runs after `begin`, and the first time a record is used on a new day. */
  newDay?: Upkeep;
  newWeek?: Upkeep;
  seasons?: Readonly<Record<string, Season>>;
  /**
   * Runs whenever a record is read. The machine's clock may have been ahead when a time was stored, so what has
   * happened is moved to now at the latest, and no wait lasts longer than one that begins now.
   */
  capTimes?: Upkeep;
  /** Each runs once, in order, on records stored before it was added. */
  migrations?: Readonly<Record<string, Upkeep>>;
  deadlines?: Readonly<Record<string, Deadline>>;
  /** Kinds of events whose records the calendar begins and ends. */
  events?: readonly EventKind[];

  /** The player's scores, for `call.board`. For a board that resets, put the period in its name. */
  scores?(player: PlayerState, world: World): Scores;
  /** The keys the player is counted under, for `call.tally`. */
  tallies?(player: PlayerState, world: World): Tallies;
  /** The fields this family adds to the player's card. */
  card?(player: PlayerState, world: World): Partial<Card>;

  /** Runs for each `call.did`, in the same transaction and as the same player. */
  onDeed?(deed: Deed, call: Call): void;

  loggedIn?(call: Call): void;
  /** Runs when the player's WebSocket is verified. */
  connected?(call: Call): void;
  /** Runs when the WebSocket closes, but not on server shutdown: `call.online` is empty after a restart. */
  disconnected?(call: Call): void;
}

/**
 * Declares a family. Make it the default export of a module under `server/commands` and it is loaded at
 * start-up.
 */
export const family = (declaration: Family): Family => declaration;
