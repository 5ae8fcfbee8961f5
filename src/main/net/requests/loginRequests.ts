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

interface Options<R> {
  /** Names the request in its address. */
  cmd?: string;
  isJson?: boolean;
  isUrgent?: boolean;
  read?: (reply: R) => void;
}

/** A request to the login server: no command and no identity, only fields. */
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

/** An answer with an `error_code` counts as success too: the login screen tells the player. */
export const HttpLogin = {
  f: (login: LoginFields, success?: Success<LoginAnswer>) =>
    new LoginRequest<LoginAnswer>(
      '/login',
      { ...login },
      // The player waits for it; the lists that fill the login screen must not hold it up.
      { isUrgent: true, read: (reply) => reply.error_code || LoginInfo.parsingData(reply) },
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
      // The fraction keeps old answers out of the way.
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
