/*
 * Assembles the parameters of the legacy platform's list and login requests from the account
 * record and the app configuration. `sender` reads both anew on each call, so the fields follow
 * the current state. The list method returns a base URL with its query, while the login methods
 * return only an object or a query.
 */
import { system } from '#engine/system';
import { Global } from '#main/core/older/Global';
import AppConfig from '#main/legacy/template/account/AppConfig';
import { Game_AccountDataMgr } from '#main/legacy/template/account/Game_AccountDataMgr';
import { query } from '#main/legacy/template/platform/query';

export enum GroupListType {
  GAME_CONFIG,
  SERVER_LIST,
}

/** Placeholder id for an unknown device. */
const UNKNOWN_DEVICE = '10000001';

/** Builds the login queries of the legacy platform. */
export class Game_Protocol {
  static CGI_GroupList(type: GroupListType, platform = ''): string {
    const app = AppConfig.getInstance();
    const { os, account, channel_id } = sender();
    const bases: Record<number, string> = {
      [GroupListType.GAME_CONFIG]: app.getGameConfigUrl(),
      [GroupListType.SERVER_LIST]: app.getServerListUrl(),
    };
    // An empty `platform` falls back to the package platform, not to the one from `sender` that
    // the login methods use.
    const fields = {
      os,
      account,
      sdk: app.getSdkSystem(),
      channel_id,
      version: '1.0.0',
      platform: platform || app.getPackagePlatform(),
      device_id: deviceId(os),
    };
    // A type without a base URL yields the bare query.
    return (bases[type] ?? '') + query(fields);
  }

  /**
   * The account is the caller's, not the one in the account record.
   */
  static CGI_LoginPostBody(account: string, sign: string, group: string | number) {
    const { os, platform, channel_id } = sender();
    return { os, is64bit: 0, platform, group, account, channel_id, sign };
  }

  /** In this query the signature comes before the account. */
  static CGI_LoginGetBody(account: string, sign: string, group: string | number): string {
    const { os, platform, channel_id } = sender();
    return query({ os, is64bit: 0, platform, group, sign, account, channel_id });
  }
}

export const CGI_ReportStepBody = (_value?: unknown): string => '';

export const SetAttrData = (_a?: unknown, _b?: unknown): object => ({});

function sender() {
  const record = Game_AccountDataMgr.getInstance();
  return {
    os: record.getOSNameStr(),
    account: record.getUserAccount(),
    channel_id: record.getChannelID(),
    platform: AppConfig.getInstance().getPlatform(),
  };
}

/**
 * Outside "h5" the unique identifier is used. If that is empty, Windows sends the placeholder and
 * other systems send "".
 */
function deviceId(os: string): string {
  if (os === 'h5') return 'h5';
  return Global.Inst.uniqueIdentifier || (system.os === 'windows' ? UNKNOWN_DEVICE : '');
}
