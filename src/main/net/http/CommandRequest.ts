import type { CommandName, DataOf, ReplyOf } from '#main/net/contract';
import { type Fail, HttpBase, type Success } from '#main/net/http/HttpBase';
import { LoginInfo } from '#main/net/LoginInfo';

/**
 * Which parts of a reply are merged into the player record automatically: all rewards, items only, or
 * nothing.
 */
export type Update = 'all' | 'items' | 'none';

/** A request to the game server, typed by its command's contract. */
export abstract class CommandRequest<C extends CommandName> extends HttpBase<ReplyOf<C>> {
  constructor(cmd: C, success?: Success<ReplyOf<C>>, fail?: Fail<ReplyOf<C>>, update: Update = 'all') {
    super(LoginInfo.serverUrl, cmd, success, fail, update !== 'none', update === 'items');
  }

  abstract override fillBodies(): DataOf<C>;
}
