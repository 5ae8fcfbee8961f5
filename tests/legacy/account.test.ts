/*
 * Checks the account, the server list and the login queries of the legacy code. They draw on
 * shared objects, namely `system`, the SDK manager and the common ServerConfig, so the platform
 * flags and the SDK are put back after each test. Tests of the list itself build their own
 * ServerConfig instead.
 */
import { afterEach, describe, expect, it } from 'vitest';
import { system } from '#engine/system';
import { Game_Protocol, GroupListType } from '#main/legacy/protocol/Game_Protocol';
import AppConfig from '#main/legacy/template/account/AppConfig';
import { Game_AccountDataMgr } from '#main/legacy/template/account/Game_AccountDataMgr';
import { ServerConfig, type ServerEntry } from '#main/legacy/template/account/ServerConfig';
import { LocalSDK } from '#main/sdk/LocalSDK';
import { SDKMgr } from '#main/sdk/SDKMgr';

/**
 * Noted before any test changes them, because `system` is one object for all.
 */
const { isNative, os } = system;
afterEach(() => {
  Object.assign(system, { isNative, os });
  // An SDK set by one test would otherwise change the channel and platform in the queries of the
  // next.
  SDKMgr.Inst.sdkInst = undefined;
});

const server = (id: number, more: Partial<ServerEntry> = {}): ServerEntry => ({
  id,
  name: `Realm ${id}`,
  host: `${id}.example`,
  ...more,
});

describe('the account', () => {
  // The native flag is decisive: android counts as 'h5' when the build isn't native. Windows is
  // reported as 'win32'.
  it.each([
    [true, 'android', 'android'],
    [true, 'ios', 'ios'],
    [true, 'windows', 'win32'],
    [false, 'android', 'h5'],
  ] as const)('on a build with native %s and %s reports %s', (isNative, os, name) => {
    Object.assign(system, { isNative, os });
    expect(new Game_AccountDataMgr().getOSNameStr()).toBe(name);
  });

  it('keeps the name of its server when the list lacks the chosen one', () => {
    const account = new Game_AccountDataMgr();
    ServerConfig.getInstance().serverList = { server_list: [server(3)], gift_url: 'gifts' };
    account.setGroupId(3);
    // The list has no 7. The id changes all the same, while the name remains that of server 3 and
    // there is no server info.
    account.setGroupId(7);
    expect([account.getGroupId(), account.getServerNameStr(), account.getPlatform()]).toEqual([
      7,
      'Realm 3',
      'gifts',
    ]);
    expect(account.getServerInfo()).toBeUndefined();
  });
});

describe('the server list', () => {
  it('finds an entry only by a number', () => {
    const config = new ServerConfig();
    // The entry with the text '12' comes first and is passed over. The argument may be text, so
    // '12' finds the number 12 with port 1.
    config.serverList = { server_list: [server('12' as never), server(12, { port: 1 })] };
    expect(config.getItemById('12')?.port).toBe(1);
  });

  it('keeps what it has when a new list is refused', () => {
    const config = new ServerConfig();
    const list = [server(1, { role_level: 1 }), server(2, { role_level: 0 })];
    const bulletin = [{ title: 'News', content: 'A wall' }];
    expect(config.ParseServerList({ code: '200', server_list: list, bulletin })).toBe(true);
    // The code must be the text '200', so the number is refused. Had it been accepted, the empty
    // list would have replaced the two servers.
    expect(config.ParseServerList({ code: 200 as never, server_list: [] })).toBe(false);
    expect(config.ParseServerList({ parseError: 'damaged' })).toBe(false);
    expect(config.getServerCount()).toBe(2);
    // Server 1 comes first in the list, but its role_level is 1. The entry with 0 is the one
    // returned.
    expect(config.getFirstValidItem()).toMatchObject({ serverindex: 2, ip: '2.example' });
    expect(config.getBulletins().get(0)?.title).toBe('News');
  });
});

describe('the queries of the login', () => {
  it('name the account, the device and the platform', () => {
    // The & in the platform is escaped, or it would start another parameter.
    expect(Game_Protocol.CGI_GroupList(GroupListType.SERVER_LIST, 'a&b')).toBe(
      '?os=h5&account=&sdk=normal&channel_id=9999&version=1.0.0&platform=a%26b&device_id=h5',
    );
    expect(Game_Protocol.CGI_LoginGetBody('ann', 's', 2)).toBe(
      '?os=h5&is64bit=0&platform=local&group=2&sign=s&account=ann&channel_id=9999',
    );
  });

  it('go to the selected platform, if the channel offers its own', () => {
    SDKMgr.Inst.sdkInst = new LocalSDK();
    const conf = SDKMgr.Inst.getPlatformConf()!;
    // Set before the AppConfig is built, which then takes its login address from it.
    conf.platform.login_ip = 'https://login.example';
    const app = new AppConfig();
    app.setPlatform(-1);
    expect(app.getServerListUrl()).toBe('https://login.example/service/groups');

    // Once the channel names another platform, one platform is still counted but its name is
    // empty.
    conf.online.platform = 'another';
    const other = new AppConfig();
    system.isNative = true;
    expect([other.getPlatformCount(), other.getPlatformName(), other.getSdkSystem()]).toEqual([1, '', '']);
  });
});
