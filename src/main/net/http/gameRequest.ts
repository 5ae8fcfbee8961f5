import { type Fail, HttpBase, type Success } from '#main/net/http/HttpBase';
import type { Fields } from '#main/net/http/HttpProto';
import { LoginInfo } from '#main/net/LoginInfo';
import type { Reply } from '#main/player/records';

export type Id = string | number;

interface Options<A extends unknown[], R> {
  /** What the player's record takes in by itself: everything granted, the items alone, or nothing. */
  update?: 'all' | 'items' | 'none';
  /** Takes further fields of the answer over, before the caller hears of it. */
  read?: (reply: R, ...args: A) => void;
  /** Tells the player of a refusal in words of its own; false leaves that to the usual texts. */
  refuse?: (code: number) => boolean;
}

/** A kind of request. `f` takes the command's arguments, then who hears of success and of failure. */
export interface RequestKind<A extends unknown[], R> {
  readonly arity: number;
  f(...args: [...A, success?: Success<R> | null, fail?: Fail<R> | null]): HttpBase<R>;
}

/**
 * Describes a request by its command and the fields that it makes of its arguments.
 * `data` names each argument, without defaults or a rest: its count tells arguments from callbacks.
 */
export function gameRequest<A extends unknown[] = [], R = Reply>(
  cmd: string,
  data?: (...args: A) => Fields,
  options: Options<A, R> = {},
): RequestKind<A, R> {
  const arity = data?.length ?? 0;
  return {
    arity,
    f(...given) {
      const [success, fail] = given.slice(arity) as [Success<R>?, Fail<R>?];
      return new GameRequest(cmd, given.slice(0, arity) as A, data, options, success, fail);
    },
  };
}

class GameRequest<A extends unknown[], R> extends HttpBase<R> {
  constructor(
    cmd: string,
    private readonly args: A,
    private readonly data: ((...args: A) => Fields) | undefined,
    private readonly options: Options<A, R>,
    success?: Success<R>,
    fail?: Fail<R>,
  ) {
    const { update = 'all' } = options;
    super(LoginInfo.serverUrl, cmd, success, fail, update !== 'none', update === 'items');
  }

  override fillBodies(): Fields {
    return this.data?.(...this.args) ?? {};
  }

  override parsingData(): void {
    this.options.read?.(this.jsonData, ...this.args);
  }

  override descErrCode(code: number): void {
    if (!this.options.refuse?.(code)) super.descErrCode(code);
  }
}
