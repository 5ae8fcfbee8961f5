import { type Check, type Data, type Fields, record, type Sent } from '#main/net/shape';
import type { Reply } from '#main/player/records';

/** The HTTP commands. Each file in `contracts/` adds its own by declaration merging. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Commands {}

/** The socket commands, extended the same way. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface SocketCommands {}

/** Server push bodies by tag, extended the same way. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Pushes {}

/** The request and reply types of one command, shared by client and server. */
export interface Contract<Clean = unknown, Raw = unknown, Own = object> {
  /** Validates the client's data and converts it to what the handler receives. */
  readonly data: Check<Clean, Raw>;
  /** The command-specific reply fields. Only the type is used. */
  readonly reply: Own;
  /** Set by `overSocket`. */
  readonly isSocket?: true;
}

/** Declares a command from its field validators and, optionally, its reply fields. */
export const contract = <F extends Fields, Own = object>(
  fields: F,
  own = reply<Own>(),
): Contract<Data<F>, Sent<F>, Own> => ({ data: record(fields), reply: own });

/** Declares a reply type. Every reply also has the code `r` and the reward fields. */
export const reply = <Own>(): Own => ({}) as Own;

/** Wraps a family's contracts so that an interface can extend them. */
export type Family<T extends Record<string, Contract>> = T;

/** Marks the socket contracts, so that tests can check the socket schema against them. */
export const overSocket = <T extends Record<string, Contract>>(contracts: T) =>
  Object.fromEntries(
    Object.entries(contracts).map(([name, each]) => [name, { ...each, isSocket: true }]),
  ) as {
    [Name in keyof T]: T[Name] & { isSocket: true };
  };

/** `Family` for `SocketCommands`. */
export type SocketFamily<T extends Record<string, Contract & { isSocket: true }>> = T;

export type CommandName = keyof Commands;
export type SocketCommandName = keyof SocketCommands;

type Contracts = Commands & SocketCommands;

/** The request data of a command. */
export type DataOf<C extends keyof Contracts> = Contracts[C]['data']['example'];

/** The reply to a command. Fields other than `r` and `msg` are present only when `r` is 0. */
export type ReplyOf<C extends keyof Contracts> = Reply & Contracts[C]['reply'];

/** Allows `null` for commands that need no data. */
export type NoData<C extends keyof Contracts> = Record<string, never> extends DataOf<C> ? null : never;

/** Rejects fields that aren't in the contract, even where the compiler would allow excess properties. */
export type Exactly<Given, Wanted> = Given & {
  [K in Exclude<keyof Given, keyof Wanted>]: 'no field of this command';
};
