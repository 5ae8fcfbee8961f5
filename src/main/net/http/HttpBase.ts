import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import type { HttpCallback } from '#main/core/HttpService';
import { ready } from '#main/lang/TextKey';
import { TranslateConfigs } from '#main/lang/TranslateConfigs';
import type { CommandName } from '#main/net/contract';
import type { CommandEvents } from '#main/net/http/commandEvents';
import { type Fields, HttpMethod, JSON_TYPE } from '#main/net/http/HttpProto';
import { lostAnswer } from '#main/net/http/lostAnswer';
import { noteRefusal } from '#main/net/http/noteRefusal';
import { parseReply } from '#main/net/http/parseReply';
import { BUSY, LOGGED_OUT } from '#main/net/http/replyCodes';
import { LoginInfo } from '#main/net/LoginInfo';
import { tellAll } from '#main/net/tellAll';
import { player } from '#main/player/player';
import type { Reply } from '#main/player/records';

export type Success<R> = (request: HttpBase<R>) => void;
export type Fail<R> = (code: number, request: HttpBase<R>) => void;

/** Base class of HTTP requests: defines the URL, the body and how the response updates the player record. */
export class HttpBase<R = Reply> {
  /** The parsed response, once received. */
  jsonData: R;
  successCallback: Success<R> | undefined;
  failCallback: Fail<R> | undefined;
  private readonly _payload: Record<string, unknown> | undefined;

  /**
   * `autoUp` merges the response into the player record before any callback runs; `onlyItem` limits that to
   * items.
   */
  constructor(
    private readonly _url: string,
    private readonly _cmd: CommandName | '',
    success?: Success<R>,
    fail?: Fail<R>,
    private readonly _autoUp = true,
    private readonly _onlyItem = false,
  ) {
    this.successCallback = success;
    this.failCallback = fail;
    if (_cmd) this._payload = payloadFor(_cmd);
  }

  get url(): string {
    return this._url;
  }

  get cmd(): string {
    return this._cmd;
  }

  /** Urgent requests bypass the post queue. */
  get isUrgent(): boolean {
    return false;
  }

  get method(): HttpMethod {
    return HttpMethod.POST;
  }

  get headers(): Fields {
    return { 'Content-Type': JSON_TYPE };
  }

  get params(): Fields {
    return this._cmd ? { cmd: this._cmd } : {};
  }

  get bodies(): Fields {
    return { ...this._payload, data: this.fillBodies() };
  }

  /** Returns the command-specific body fields. */
  fillBodies(): Fields {
    return {};
  }

  get callback(): HttpCallback {
    return (error, reply) => this.onResponse(error, reply);
  }

  /** A response that can't be parsed or applied is treated as lost. */
  onResponse(...[error, reply]: Parameters<HttpCallback>): void {
    let code = 0;
    let hasItems = false;
    try {
      if (error) throw error;
      const parsed = parseReply(reply?.data);
      this.jsonData = parsed as R;
      code = parsed.r ?? 0;
      if (!code) {
        hasItems = this._autoUp && grants(parsed, this._onlyItem);
        this.parsingData();
      }
    } catch (fault) {
      console.error(this._cmd || this._url, fault);
      lostAnswer(this._cmd);
      this.failCallback?.(-1, this);
      return;
    }
    if (code) this.onRefused(code);
    else this.onGood(hasItems);
  }

  private onGood(hasItems: boolean): void {
    tellAll([this.successCallback], this);
    if (hasItems) Dispatcher.dispatch(EventNames.ITEM_MODIFIED);
    Core.message.dispatchEvent(this._cmd as keyof CommandEvents, this as never);
  }

  private onRefused(code: number): void {
    noteRefusal(this._cmd, code, (this.jsonData as Partial<Reply>).msg);
    this.descErrCode(code);
    if (code === BUSY) console.warn(`--------409--------- ${this._cmd}`);
    this.failCallback?.(code, this);
  }

  /** Applies the response to the player record. */
  parsingData(): void {}

  /** Shows the player the message for a server error code. */
  descErrCode(code: number): void {
    if (code === LOGGED_OUT) Core.message.dispatchEvent('UIMgrCmptShow401');
    const text = TranslateConfigs.GetTranslateString(`${this._cmd}:${code}`);
    if (text) Core.gui.toast(ready(text));
  }
}

function payloadFor(cmd: string): Record<string, unknown> {
  const { server, open_id, token } = LoginInfo;
  const { useInterface, operationPlatform } = Core.config.game;
  return {
    sid: server?.id,
    open_id,
    token,
    ...(useInterface && { cmd, sdk: operationPlatform }),
  };
}

const REWARDS = [
  'items',
  'gemList',
  'gems',
  'equipmentList',
  'equipments',
  'heroList',
  'frameList',
  'typeList',
  'res',
];

/**
 * Merges any rewards in the response. Pre-login responses have none, so they never touch the missing record.
 */
function grants(reply: object, onlyItems: boolean): boolean {
  return REWARDS.some((field) => field in reply) && player().updateProps(reply, onlyItems);
}
