import type { CommandName, DataOf, Exactly, ReplyOf } from '#main/net/contract';
import { CommandRequest, type Update } from '#main/net/http/CommandRequest';
import type { Fail, HttpBase, Success } from '#main/net/http/HttpBase';

export type Id = string | number;

interface Options<A extends unknown[], R> {
  update?: Update;
  /** Applies further fields of the reply to the player's record, before the caller's callback runs. */
  read?: (reply: R, ...args: A) => void;
  /** Shows a request-specific error message. Return false to use the default message. */
  refuse?: (code: number) => boolean;
}

/** A request type. `f` takes the command's arguments, then the success and failure callbacks. */
export interface RequestKind<A extends unknown[], R> {
  readonly arity: number;
  f(...args: [...A, success?: Success<R> | null, fail?: Fail<R> | null]): HttpBase<R>;
}

/** Data builder for commands without arguments. */
export const noData = () => ({});

/**
 * Defines a request from its command and a function that builds its data. `data` must declare every argument,
 * without defaults or rest parameters, because its arity separates the arguments from the callbacks.
 */
export function gameRequest<C extends CommandName, A extends unknown[], D extends DataOf<C>>(
  cmd: C,
  data: (...args: A) => Exactly<D, DataOf<C>>,
  options: NoInfer<Options<A, ReplyOf<C>>> = {},
): RequestKind<A, ReplyOf<C>> {
  const arity = data.length;
  return {
    arity,
    f(...given) {
      const [success, fail] = given.slice(arity) as [Success<ReplyOf<C>>?, Fail<ReplyOf<C>>?];
      return new GameRequest<C, A>(cmd, given.slice(0, arity) as A, data, options, success, fail);
    },
  };
}

class GameRequest<C extends CommandName, A extends unknown[]> extends CommandRequest<C> {
  constructor(
    cmd: C,
    private readonly args: A,
    private readonly data: (...args: A) => DataOf<C>,
    private readonly options: Options<A, ReplyOf<C>>,
    success?: Success<ReplyOf<C>>,
    fail?: Fail<ReplyOf<C>>,
  ) {
    super(cmd, success, fail, options.update);
  }

  override fillBodies(): DataOf<C> {
    return this.data(...this.args);
  }

  override parsingData(): void {
    this.options.read?.(this.jsonData, ...this.args);
  }

  override descErrCode(code: number): void {
    if (!this.options.refuse?.(code)) super.descErrCode(code);
  }
}
