/*
 * Keeps what the platform reports about its game servers and services. `ParseGameConfig` copies
 * the service addresses, and `ParseServerList` checks a list and converts it into items for lookup
 * by position. The list as received is held separately in `serverList`, which is what
 * `getItemById` searches; neither parser fills it, so whoever receives the list must store it
 * there as well. One shared instance serves all callers of `getInstance`.
 */
import { Game_AccountDataMgr } from '#main/legacy/template/account/Game_AccountDataMgr';
import { withAccessors } from '#main/legacy/template/stores/methods';

/** A game server, as the platform lists it. */
export interface ServerEntry {
  id: number;
  name: string;
  host: string;
  show_id?: number;
  port?: number;
  list_name?: string;
  status?: number;
  /** Above 0 for a recommended server. */
  recommend?: number;
  /** The level of the account's role on this server, if it has one. */
  role_level?: number;
}

interface Notice {
  title: string;
  content: string;
}

/** The reply to the server list request. */
export interface ServerListReply {
  /** "200" for success. */
  code: string;
  msg?: string;
  def_show_srv_id?: number;
  server_list: ServerEntry[];
  group_list_name?: unknown[];
  bulletin?: Notice[];
  gift_url?: string;
  user_url?: string;
}

/** The game configuration reply. */
interface GameConfigReply {
  commonconfig: unknown;
  hotupdate: unknown;
  channel_name: string;
  cdn_url: string;
  user_url: string;
  api_url: string;
  reg_url: string;
  gift_url: string;
  report_url: string;
  res_url: string;
  cdn_host: string;
  time_offset: number;
}

/** A server list document, or the error that stopped its parser. */
type ServerListDocument = ServerListReply | { parseError: string };

/**
 * An entry in the form that `getServers` hands out: `host` is called `ip`, and the id appears a
 * second time as `serverindex`.
 */
type ServerItem = Omit<ServerEntry, 'host'> & { serverindex: number; ip: string };

class ServerFields {
  /**
   * The highest role level that `getFirstValidItem` accepts.
   */
  readonly _showLevel = 0;
  _defaultShowSrvID = 0;
  _commonconfig: unknown = 0;
  _iHotUpdate: unknown = 0;
  _channelName = '';
  _resAddress = '';
  _accountAddress = '';
  _receiptAddress = '';
  _registerAddress = '';
  _payAddress = '';
  readonly _updateAddress = '';
  _win32Address = '';
  _giftCardAddress = '';
  _reportAddress = '';
  _extraresAddress = '';
  _cdnHostAddress = '';
  _servers: ServerItem[] = [];
  _listnames: unknown[] = [];
  /**
   * Keyed by the notice's position in the reply, counting from 0.
   */
  _bulletins = new Map<number, Notice>();
  _timeOffset = 0;
  readonly serverconfig: Record<string, unknown> = {};
  /** The latest server list, as received. */
  serverList: Partial<ServerListReply> = {};
}

/** The platform's game servers and service addresses. */
export class ServerConfig extends withAccessors(ServerFields, (config) => config, {
  _defaultShowSrvID: 'getDefaultShowSrvID',
  _commonconfig: 'getCommonConfig',
  _iHotUpdate: 'getHotUpdateFlag',
  _channelName: 'getChannelName',
  _resAddress: 'getResAddress',
  _accountAddress: 'getAccountAddress',
  _receiptAddress: 'getReceiptAddress',
  _registerAddress: 'getRegisterAddress',
  _payAddress: 'getPayAddress',
  _updateAddress: 'getUpdateAddress',
  _win32Address: 'getWin32RegisterAddress',
  _giftCardAddress: 'getGiftCardAddress',
  _reportAddress: 'getReportAddress',
  _extraresAddress: 'getExtraresAddress',
  _cdnHostAddress: 'getCdnHostAddress',
  _servers: 'getServers',
  _listnames: 'getAreaList',
  _bulletins: 'getBulletins',
  _timeOffset: 'getTimeOffset',
}) {
  private static instance: ServerConfig | undefined;

  static getInstance(): ServerConfig {
    ServerConfig.instance ??= new ServerConfig();
    return ServerConfig.instance;
  }

  /**
   * Creates nothing new once an instance exists; it is the same as `getInstance`.
   */
  static createInstance(): ServerConfig {
    return ServerConfig.getInstance();
  }

  publiccontinueInstance(): ServerConfig {
    return ServerConfig.getInstance();
  }

  /**
   * Copies the values without checking them, so a property missing from the reply leaves its field
   * undefined. The result is true whenever it returns.
   */
  ParseGameConfig(config: GameConfigReply): true {
    this._commonconfig = config.commonconfig;
    this._iHotUpdate = config.hotupdate;
    this._channelName = config.channel_name;
    this._resAddress = config.cdn_url;
    this._accountAddress = config.user_url;
    // The same `api_url` also supplies the payment and win32 addresses below, so these three
    // change together.
    this._receiptAddress = config.api_url;
    this._registerAddress = config.reg_url;
    this._payAddress = config.api_url;
    this._win32Address = config.api_url;
    this._giftCardAddress = config.gift_url;
    this._reportAddress = config.report_url;
    this._extraresAddress = config.res_url;
    this._cdnHostAddress = config.cdn_host;
    this._timeOffset = config.time_offset;
    // For this channel the name found at start-up, such as "win32", is replaced in the account
    // data.
    if (config.channel_name === 'PC') Game_AccountDataMgr.getInstance().setOSNameStr('h5');
    console.log('Request Game Config Success!');
    return true;
  }

  /** Returns false, and keeps the earlier list, if the document is damaged or an error. */
  ParseServerList(document: ServerListDocument): boolean {
    // Tested first because an error document has no `code` or list; past this point the type is
    // known to be a reply.
    if ('parseError' in document) {
      console.log(`json parsing error: ${document.parseError}`);
      return false;
    }
    // The defaults stand in for undefined only, not for null. `server_list` has none, so a
    // successful reply must contain it.
    const { code, msg, def_show_srv_id = 0, server_list, group_list_name = [], bulletin = [] } = document;
    // Compares with text: a numeric 200 would count as a failure. Leaving here, before any
    // assignment, is what keeps the earlier list.
    if (code !== '200') {
      console.log(`Request Group List Failed! - [${code}] [${msg}]`);
      return false;
    }
    console.log('Request Group List Success!');
    this._defaultShowSrvID = def_show_srv_id;
    // Builds new objects and leaves the reply untouched. The entry {id: 7, name: "A", host: "h"}
    // becomes {id: 7, name: "A", serverindex: 7, ip: "h"}.
    this._servers = server_list.map(({ host, ...entry }) => ({ ...entry, serverindex: entry.id, ip: host }));
    this._listnames = [...group_list_name];
    // Two notices get the keys 0 and 1. The map is replaced rather than added to, so notices from
    // an earlier list disappear.
    this._bulletins = new Map(bulletin.entries());
    return true;
  }

  /** Finds only entries whose id is a number. */
  getItemById(id: number | string): ServerEntry | undefined {
    // The text "12" finds the id 12. Text that is not a number becomes NaN, which equals nothing,
    // so the result is undefined, as it is before a list is stored.
    return this.serverList.server_list?.find((entry) => entry.id === Number(id));
  }

  getItem(index: number): ServerItem | undefined {
    // Takes a position in the converted list, not a server id; outside the list it gives
    // undefined.
    return this._servers[index];
  }

  getFirstItem(): ServerItem | undefined {
    return this._servers[0];
  }

  getFirstValidItem(): ServerItem | undefined {
    // With `_showLevel` at 0, a role level of 0 qualifies and 3 does not. An entry without a role
    // level is passed over, since comparing undefined with a number is false. If none qualifies,
    // the result is undefined.
    return this._servers.find(({ role_level }) => role_level! <= this._showLevel);
  }

  getServerCount(): number {
    return this._servers.length;
  }
}
