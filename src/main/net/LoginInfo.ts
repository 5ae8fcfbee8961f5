import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { ServerConfig } from '#main/net/ServerConfig';
import type { LoginReply, LoginServerRecord, ServerListRecord, ServerListReply } from '#main/player/records';

/** What a channel tells of where the player came from. */
interface ChannelCodes {
  channelcode?: string;
  cpschannel?: string;
}

/** Fields of the login request. */
export interface LoginFields extends ChannelCodes {
  sdk: string;
  /** The chosen server. */
  sid: number;
  resVersion?: string;
  uid?: string;
  code?: string;
  token?: string;
  params?: string;
}

/** A game server. The server list provides fewer fields than the login response. */
export type ServerRecord = ServerListRecord & Partial<LoginServerRecord>;

/** The player's last server, and their characters by server. */
export type ServerUserData = Partial<ServerListReply['userData']>;
export type ServerCharacter = ServerListReply['userData']['characters'][string];

/** The server that the player is logged in to. */
export class ServerInfo {
  id = 0;
  name = '';
  status = 0;
  host = '';
  port = 0;
  gmport = 0;
  interfaceport = 0;
  dlogport = 0;
  createTime = '';
  gid = '';
  gmhost = '';
  statusDetail = '';
  intranetHost = '';
  testFlag = 0;

  parsingData(record: ServerRecord): void {
    const { gmPort, interfacePort, dlogPort, gmHost, longHost: _host, longPort: _port, ...same } = record;
    Object.assign(this, same, {
      gmport: gmPort,
      interfaceport: interfacePort,
      dlogport: dlogPort,
      gmhost: gmHost,
    });
  }
}

export class ServerListInfo {
  serverList: ServerRecord[] = [];
  userData: ServerUserData | undefined;

  parsingData(reply: { serverList?: ServerRecord[]; userData?: ServerUserData }): void {
    this.serverList = reply.serverList ?? [];
    this.userData = reply.userData;
  }
}

export class UpdateVersion {
  version = '';
  hotUrl = '';
  useServerConfig: unknown;
  isPass: unknown;
  /** 1: the update opens immediately; 2: the player is prompted. */
  hotType = 1;

  parsingData(reply: Partial<UpdateVersion>): void {
    this.version = reply.version ?? '';
    this.hotUrl = reply.hotUrl ?? '';
    this.useServerConfig = reply.useServerConfig;
    this.isPass = reply.isPass;
    this.hotType = Number(reply.hotType) || 1;
  }
}

/** The login request and response data. */
export class LoginInfo {
  static loginInfo: LoginFields = { sdk: 'debug', sid: 1 };
  static loginInfo_TikTok: LoginFields = { code: '', sdk: 'TikTok', sid: 1 };
  static token = '';
  /** Hours from UTC; "" until login. */
  static timezone: number | '' = '';
  /** Server time from the latest response that included it, in Unix seconds. */
  static serverTime = 0;
  static accountId = '';
  static registerId = 0;
  static isFirst = false;
  static integrityKey = '';
  static open_id = '';
  /** The player's name and picture on the channel, if it tells them. */
  declare static displayName?: string;
  declare static avatarUrl?: string;
  static roleId = 0;
  static server: ServerInfo | undefined;
  /** URL for all game requests. */
  static serverUrl = '';
  static serverList: ServerListInfo | undefined;
  static updateVersion: UpdateVersion | undefined;

  /** Some login servers call the register number `register_id`. */
  static parsingData(reply: LoginReply & { register_id?: number | string }): void {
    console.log('[LoginInfo>parsingData]>>', reply.accountId, reply.server?.name);
    LoginInfo.token = reply.token;
    LoginInfo.timezone = reply.timezone;
    LoginInfo.serverTime = reply.serverTime;
    LoginInfo.accountId = reply.accountId;
    LoginInfo.registerId = Number(reply.registerId ?? reply.register_id) || 0;
    LoginInfo.isFirst = reply.isFirst;
    LoginInfo.integrityKey = reply.integrityKey ?? '';
    LoginInfo.open_id = reply.accountId;
    GameTime.Init(reply.serverTime);
    GameTime.InitTimeZone(reply.timezone);
    Core.timer.setServerTime(reply.serverTime * 1000);
    LoginInfo.server = new ServerInfo();
    LoginInfo.server.parsingData(reply.server);
    LoginInfo.serverUrl = gameUrl(LoginInfo.server);
  }

  /** Codes that the channel leaves out stay as they were. */
  static setChannelCodes({ channelcode, cpschannel }: ChannelCodes = {}): void {
    const { loginInfo } = LoginInfo;
    if (channelcode) loginInfo.channelcode = channelcode;
    if (cpschannel) loginInfo.cpschannel = cpschannel;
  }

  static parsingDataServerList(reply: { serverList?: ServerRecord[]; userData?: ServerUserData }): void {
    LoginInfo.serverList = new ServerListInfo();
    LoginInfo.serverList.parsingData(reply);
  }

  static parsingDataVersion(reply: Partial<UpdateVersion>): void {
    LoginInfo.updateVersion = new UpdateVersion();
    LoginInfo.updateVersion.parsingData(reply);
  }
}

function gameUrl({ host, interfaceport }: ServerInfo): string {
  const { serverUrl } = ServerConfig;
  if (Core.config.game.useInterface) return `${serverUrl}/interface`;
  if (serverUrl.startsWith('https://')) return `${serverUrl}/interface/`;
  return `http://${host}:${interfaceport}/`;
}
