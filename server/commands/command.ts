import type { Contract } from '#main/net/contract';
import type { RewardFields } from '#main/player/records';
import type { SettingName } from '#main/tables/store/Tables';
import type { Call } from '#server/Call';
import { demandLevel } from '#server/player/guards';

export type { Call, World } from '#server/Call';

/** What a handler returns: the contract's fields (optional ones too, if only as `undefined`) and any rewards. */
export type Answer<Own = object> = { [K in keyof Own & string]: Own[K] } & RewardFields;

/** A handler may return nothing if its reply has no fields of its own. */
// biome-ignore lint/suspicious/noConfusingVoidType: lets such a handler end without `return`
type Result<Own> = [keyof Own] extends [never] ? Answer | void : Answer<Own>;

/** Changes `call.player` and returns the reply's fields, or throws a `Refusal`. */
export type Handler<C extends Contract> = (data: ReturnType<C['data']>, call: Call) => Result<C['reply']>;

export interface Command {
  contract: Contract;
  run(data: unknown, call: Call): Answer;
  /** A cheat for testing, available in developer mode only. */
  developerOnly?: boolean;
}

/** Commands by name. One module holds the commands of one family. */
export type CommandFamily = Readonly<Record<string, Command>>;

/** Binds a handler to a contract. The handler only receives data that passed the contract's validation. */
export function command<C extends Contract>(contract: C, handler: Handler<C>): Command {
  return {
    contract,
    run(data, call) {
      const answer = handler(contract.data(data ?? {}, 'data') as ReturnType<C['data']>, call) ?? {};
      if (!(answer instanceof Promise)) return answer;
      answer.catch(() => {}); // An unhandled rejection would end the process.
      throw new TypeError('A handler must not be async: only its work up to the first await would be saved');
    },
  };
}

/** Binds a handler to each contract of a family. A missing or misspelt one is a compile error. */
export function implement<F extends Record<string, Contract>>(
  contracts: F,
  handlers: NoInfer<{ [Name in keyof F]: Handler<F[Name]> }>,
): Readonly<Record<keyof F & string, Command>> {
  return Object.fromEntries(
    Object.keys(contracts).map((name) => [name, command(contracts[name] as F[string], handlers[name])]),
  ) as Record<keyof F & string, Command>;
}

/**
 * Closes the commands of a feature until the player has passed the campaign level that a setting holds. Those that
 * only `read` are open to everybody, since clients fetch all features at the login.
 */
export const openFrom = <Name extends string>(
  setting: SettingName,
  family: Readonly<Record<Name, Command>>,
  ...read: NoInfer<Name>[]
): CommandFamily =>
  Object.fromEntries(
    Object.entries<Command>(family).map(([name, each]) => {
      if (read.some((open) => open === name)) return [name, each];
      const run: Command['run'] = (data, call) => {
        demandLevel(call, call.tables.setting(setting, 0));
        return each.run(data, call);
      };
      return [name, { ...each, run }];
    }),
  );

export const developerOnly = (family: CommandFamily): CommandFamily =>
  Object.fromEntries(Object.entries(family).map(([name, each]) => [name, { ...each, developerOnly: true }]));
