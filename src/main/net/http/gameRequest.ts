import type { CommandName, DataOf, Exactly, ReplyOf } from '#main/net/contract';
import { CommandRequest, type Update } from '#main/net/http/CommandRequest';
import type { Fail, HttpBase, Success } from '#main/net/http/HttpBase';

export type Id = string | number;

interface Options<A extends unknown[], R> {
  update?: Update;
  /** Applies further fields of the reply to the player's record, before the caller's callback runs. */
  read?: (reply: R, ...args: A) => void;
  /** Shows a refusal in the request's own words; false leaves that to the usual texts. */
  refuse?: (code: number) => boolean;
}

/** A kind of request. `f` takes the command's arguments, then the callbacks for success and failure. */
export interface RequestKind<A extends unknown[], R> {
  readonly arity: number;
  f(...args: [...A, success?: Success<R> | null, fail?: Fail<R> | null]): HttpBase<R>;
}

/** The data of a command that takes none. */
export const noData = () => ({});

/**
 * Describes a request by its command and the data that it builds from its arguments.
 * `data` names each argument, without defaults or a rest: its arity separates arguments from callbacks.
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
