/*
 * Defines requests on top of `HttpBase` or `gameRequest`. The subclasses pass an address, a
 * command and callbacks to the base constructor, then override hooks such as `fillBodies` for what
 * is sent and `parsingData` for what is done with the reply in `jsonData`. The `gameRequest` forms
 * need only a command, a function from arguments to body fields, and options.
 */
import { Core } from '#main/core/Core';
import type { CommandName } from '#main/net/contract';
import { gameRequest } from '#main/net/http/gameRequest';
import { type Fail, HttpBase, type Success } from '#main/net/http/HttpBase';
import type { Fields } from '#main/net/http/HttpProto';
import { LoginInfo } from '#main/net/LoginInfo';
import { ProtoCmd } from '#main/net/ProtoCmd';
import type { PhantomProgress } from '#main/net/requests/phantomRequests';
import type { Reply } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';

/** Fetches the static data uncompressed. */
export class HttpGetConfig extends HttpBase {
  static f(success?: Success<Reply>): HttpGetConfig {
    return new HttpGetConfig(success);
  }

  constructor(success?: Success<Reply>) {
    super(`https://${Core.config.game.httpServer01}/all-config`, '', success);
  }

  override get bodies(): Fields {
    return {};
  }
}

/** The game's own server doesn't know this command. */
export class HttpSyncData extends HttpBase {
  static f(success?: Success<Reply>): HttpSyncData {
    return new HttpSyncData(success);
  }

  constructor(success?: Success<Reply>) {
    // The double cast makes the compiler accept this command as a `CommandName`.
    super(LoginInfo.serverUrl, ProtoCmd.CmdSyncData as string as CommandName, success);
  }

  override parsingData(): void {
    SPlayer.Inst.updateJsonData(this.jsonData);
  }
}

export const HttpCheckOrder = gameRequest(ProtoCmd.CmdCheckOrder, (orderId: string) => ({ orderId }), {
  update: 'none',
});

export const HttpCreateOrder = gameRequest(
  ProtoCmd.CmdCreateOrder,
  (type: number, id: string, customId: unknown) => ({ type, id, customId }),
  { update: 'none' },
);

/** Despite its name, ends the battle. */
export const HttpCombatPhantomPickBox = gameRequest(
  ProtoCmd.Task_Phantom_Over,
  (progress: PhantomProgress) => progress,
  { update: 'none', read: (reply) => console.log(reply) },
);

/**
 * Adds `count` to the common reply, which types both `jsonData` and the callbacks of `HttpTmp`.
 */
type CountReply = Reply & { count: number };

/** The sample of a typed request. */
export class HttpTmp extends HttpBase<CountReply> {
  /**
   * Stays 0 until `parsingData` copies the reply's count.
   */
  count = 0;

  static f(id: number, success?: Success<CountReply>, fail?: Fail<CountReply>): HttpTmp {
    return new HttpTmp(id, success, fail);
  }

  constructor(
    readonly _id: number,
    success?: Success<CountReply>,
    fail?: Fail<CountReply>,
  ) {
    super(LoginInfo.serverUrl, ProtoCmd.CmdEquipList, success, fail);
  }

  /**
   * Reads `_id`, which is assigned only after `super` returns, so the base constructor must not
   * call this.
   */
  override fillBodies(): Fields {
    return { id: this._id };
  }

  override parsingData(): void {
    this.count = this.jsonData.count;
  }

  /**
   * Logs codes 1 and 2; other codes pass silently.
   */
  override descErrCode(code: number): void {
    if (code === 1 || code === 2) console.log(`erro msg${code}`);
  }
}
