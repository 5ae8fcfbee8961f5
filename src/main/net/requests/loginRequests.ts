import { pageId } from '#main/core/pageId';
import { HttpBase, type Success } from '#main/net/http/HttpBase';
import { type Fields, FORM_TYPE } from '#main/net/http/HttpProto';
import {
  type LoginFields,
  LoginInfo,
  type ServerRecord,
  type ServerUserData,
  type UpdateVersion,
} from '#main/net/LoginInfo';
import { ServerConfig } from '#main/net/ServerConfig';
import type { LoginReply } from '#main/player/records';
import { TDAnalyticsMgr } from '#main/sdk/analytics/TDAnalyticsMgr';
import { TDTrackMgr } from '#main/sdk/analytics/TDTrackMgr';

interface Options<R> {
  /** The command name used in the URL. */
  cmd?: string;
  isJson?: boolean;
  isUrgent?: boolean;
  read?: (reply: R) => void;
}

/** A request to the login server. Its body has only fields, with no command or credentials. */
class LoginRequest<R> extends HttpBase<R> {
  constructor(
    path: string,
    private readonly fields: Fields,
    private readonly options: Options<R>,
    success?: Success<R>,
  ) {
    super(ServerConfig.serverUrl + path, '', success);
  }

  override get isUrgent(): boolean {
    return !!this.options.isUrgent;
  }

  override get headers(): Fields {
    return this.options.isJson ? super.headers : { 'Content-Type': FORM_TYPE };
  }

  override get params(): Fields {
    return this.options.cmd ? { cmd: this.options.cmd } : {};
  }

  override get bodies(): Fields {
    return this.fields;
  }

  override parsingData(): void {
    this.options.read?.(this.jsonData);
  }
}

type LoginAnswer = LoginReply & { error_code?: string };

function readLogin(reply: LoginAnswer): void {
  if (reply.error_code) return;
  LoginInfo.parsingData(reply);
  TDAnalyticsMgr.onAccountLogin();
  TDTrackMgr.onChannelReady();
  TDTrackMgr.onGameLogin();
}

let logins = 0;

/**
 * Logins are numbered, because the server refuses one that arrives after a later one of the same page.
 *
 * A response with an `error_code` also counts as success; the login screen shows the error. One that is no longer
 * wanted leaves the current login alone.
 */
export const HttpLogin = {
  f: (login: LoginFields, success?: Success<LoginAnswer>, isWanted = () => true) =>
    new LoginRequest<LoginAnswer>(
      '/login',
      { ...login, page: pageId, login: ++logins },
      // Urgent: the player is waiting, so login must not queue behind the login screen's list requests.
      { isUrgent: true, read: (reply) => isWanted() && readLogin(reply) },
      success,
    ),
};

export const HttpGetAllServerList = {
  f: (account: string, success?: Success<{ serverList?: ServerRecord[]; userData?: ServerUserData }>) =>
    new LoginRequest(
      '/getAllServerList',
      { open_id: account },
      { cmd: 'getAllServerList', read: (reply) => LoginInfo.parsingDataServerList(reply) },
      success,
    ),
};

export const HttpGetResVersion = {
  f: (version: { sdk: string | null; resVersion: string }, success?: Success<Partial<UpdateVersion>>) =>
    new LoginRequest(
      // The random parameter prevents a cached response.
      `/resVersion2?rand=${Math.random()}`,
      version,
      { cmd: 'resVersion2', read: (reply) => LoginInfo.parsingDataVersion(reply) },
      success,
    ),
};

export interface LoginNotice {
  text: string;
  time?: number;
  expiredTime: number;
}

export const HttpGetNotice = {
  f: (success?: Success<{ list?: LoginNotice[] }>) =>
    new LoginRequest('/get-notice', {}, { isJson: true }, success),
};
