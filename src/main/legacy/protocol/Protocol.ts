import { system } from '#engine/system';
import { Global } from '#main/core/config/Global';
import { oldPlatform } from '#main/legacy/protocol/oldPlatform';

export enum GroupListType {
  GAME_CONFIG,
  SERVER_LIST,
}

/** Feature callbacks for responses that have no handler, by command. */
export const Protocol: Record<number, (body: unknown) => void> = {};

/** Placeholder id for an unknown device. */
const UNKNOWN_DEVICE = '10000001';

/** Builds the login queries of the legacy platform. */
export class Game_Protocol {
  static CGI_GroupList(type: GroupListType, platform = ''): string {
    const { os, account, channelId, sdkSystem, packagePlatform } = oldPlatform;
    const bases: Record<number, string> = {
      [GroupListType.GAME_CONFIG]: oldPlatform.gameConfigUrl,
      [GroupListType.SERVER_LIST]: oldPlatform.serverListUrl,
    };
    const fields = {
      os,
      account,
      sdk: sdkSystem,
      channel_id: channelId,
      version: '1.0.0',
      platform: platform || packagePlatform,
      device_id: deviceId(os),
    };
    return (bases[type] ?? '') + query(fields);
  }

  static CGI_LoginPostBody(account: string, sign: string, group: string | number) {
    const { os, platform, channelId } = oldPlatform;
    return { os, is64bit: 0, platform, group, account, channel_id: channelId, sign };
  }

  /** In this query the signature comes before the account. */
  static CGI_LoginGetBody(account: string, sign: string, group: string | number): string {
    const { os, platform, channelId } = oldPlatform;
    return query({ os, is64bit: 0, platform, group, sign, account, channel_id: channelId });
  }
}

export const CGI_ReportStepBody = (_value?: unknown): string => '';

export const SetAttrData = (_a?: unknown, _b?: unknown): object => ({});

function deviceId(os: string): string {
  if (os === 'h5') return 'h5';
  return Global.Inst.uniqueIdentifier || (system.os === 'windows' ? UNKNOWN_DEVICE : '');
}

function query(fields: Readonly<Record<string, string | number>>): string {
  const pairs = Object.entries(fields).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  return `?${pairs.join('&')}`;
}
