import type { Reply } from '#main/player/records';
import type { Announcements } from '#server/Announcements';
import type { PlayerState } from '#server/player/PlayerState';
import type { ServerClock } from '#server/ServerClock';
import type { StaticTables } from '#server/StaticTables';
import { type Data, type Fields, record } from '#server/shape';

/** What every rule may ask for. */
export interface World {
  /** The game server's number. */
  server: number;
  clock: ServerClock;
  tables: StaticTables;
  /** A whole number from 0 up to but not including `count`. */
  chance(count: number): number;
  integrityKey: string;
  announcements: Announcements;
}

/** One command at work for one player. */
export interface Call extends World {
  /** A draft of the player's record: kept when the handler returns, dropped when it refuses or fails. */
  player: PlayerState;
  /** A draft of somebody else's record, kept or dropped together with the player's own. */
  other(account: string): PlayerState | undefined;
  /** Somebody's record, to read only. */
  look(account: string): PlayerState | undefined;
  /** Everybody who plays here. */
  accounts(): Iterable<string>;
  /** Sends a push over the long connection once the records are safe, to one account or to everybody. */
  push(tag: number, body: object, account?: string): void;
}

/** The reply without its code; known fields keep their types. */
export type Answer = Omit<Reply, 'r'> & Record<string, unknown>;

export interface Command {
  run(data: unknown, call: Call): Answer;
  /** Hands out things for testing: answered in developer mode only. */
  developerOnly?: boolean;
}

/** Commands by name. One module holds the commands of one family. */
export type CommandFamily = Readonly<Record<string, Command>>;

/**
 * A command: the fields that its data must have, and what it does with them. The handler changes
 * `call.player`, answers with the reply's fields, and throws a `Refusal` to say no.
 */
export function command<F extends Fields>(
  fields: F,
  run: (data: Data<F>, call: Call) => Answer | undefined,
): Command {
  const check = record(fields);
  return { run: (data, call) => run(check(data ?? {}, 'data'), call) ?? {} };
}

export const developerOnly = (family: CommandFamily): CommandFamily =>
  Object.fromEntries(Object.entries(family).map(([name, { run }]) => [name, { run, developerOnly: true }]));
