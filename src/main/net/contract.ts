import { type Check, type Data, type Fields, record, type Sent } from '#main/net/shape';
import type { Reply } from '#main/player/records';

/** The commands that are posted over HTTP. Each file in `contracts/` merges its own in. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Commands {}

/** The commands of the long connection, likewise. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface SocketCommands {}

/** The bodies of the server's pushes by tag, likewise. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Pushes {}

/** What client and server agree on for one command. */
export interface Contract<Clean = unknown, Raw = unknown, Own = object> {
  /** Turns the data that a client sent into what the handler receives. */
  readonly data: Check<Clean, Raw>;
  /** The reply's own fields. Only the type matters. */
  readonly reply: Own;
  /** Set by `overSocket`. */
  readonly isSocket?: true;
}

/** Declares a command by the checks of its fields and, if it has any, the reply's own fields. */
export const contract = <F extends Fields, Own = object>(
  fields: F,
  own = reply<Own>(),
): Contract<Data<F>, Sent<F>, Own> => ({ data: record(fields), reply: own });

/** Names the type of a reply. The code `r` and the reward fields belong to every reply. */
export const reply = <Own>(): Own => ({}) as Own;

/** A family's contracts in a form that an interface can extend. */
export type Family<T extends Record<string, Contract>> = T;

/** Marks the contracts of the long connection, so that tests hold its schema to them. */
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

/** What a client sends with a command. */
export type DataOf<C extends keyof Contracts> = Contracts[C]['data']['example'];

/** The reply to a command. Only one whose `r` is 0 carries more than `r` and `msg`. */
export type ReplyOf<C extends keyof Contracts> = Reply & Contracts[C]['reply'];

/** `null` where a command needs no data. */
export type NoData<C extends keyof Contracts> = Record<string, never> extends DataOf<C> ? null : never;

/** Rejects fields that the contract doesn't have, also where the compiler would let them pass. */
export type Exactly<Given, Wanted> = Given & {
  [K in Exclude<keyof Given, keyof Wanted>]: 'no field of this command';
};
