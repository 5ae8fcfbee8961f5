import type { CommandName, ReplyOf } from '#main/net/contract';
import type { HttpBase } from '#main/net/http/HttpBase';

/** A request that succeeds emits itself on `Core.message`, under its command's name. */
export type CommandEvents = { [C in CommandName]: HttpBase<ReplyOf<C>> };
