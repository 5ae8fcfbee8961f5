import type { CommandName, ReplyOf } from '#main/net/contract';
import type { HttpBase } from '#main/net/http/HttpBase';

/** A successful request is emitted on `Core.message` under its command name. */
export type CommandEvents = { [C in CommandName]: HttpBase<ReplyOf<C>> };
