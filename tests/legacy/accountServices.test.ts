/*
 * Runs the account and platform services against a mocked HTTP service. Before each test Core.http
 * becomes an object with nothing but the mock get, so a test reads a request from the recorded URL
 * and replies through the callback recorded beside it. The server list goes through this pair in
 * both directions, while the measurements are only read back from the query of their URLs. The
 * tests on configuration groups, channels, older requests and the remote log hand their data
 * straight to the code and need no reply. Singletons live on from test to test; only timers,
 * stubbed globals and the texture counter are put back.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { drawing } from '#engine/drawing';
import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import type { HttpCallback, HttpService } from '#main/core/HttpService';
import { Game_AccountDataMgr } from '#main/legacy/template/account/Game_AccountDataMgr';
import { ServerConfig } from '#main/legacy/template/account/ServerConfig';
import { ChannelFeatureConfig } from '#main/legacy/template/platform/ChannelFeatureConfig';
import FWKConfig from '#main/legacy/template/platform/FWKConfig';
import { PlatformMgr } from '#main/legacy/template/platform/PlatformMgr';
import { PhoneData } from '#main/legacy/template/platform/records/PhoneData';
import { PostManager } from '#main/legacy/template/platform/records/PostManager';
import { PostType } from '#main/legacy/template/platform/records/PostType';
import { HttpCheckOrder, HttpTmp } from '#main/legacy/template/platform/requests';
import { V } from '#main/legacy/template/platform/V';
import { HttpProto } from '#main/net/http/HttpProto';
import { LocalSDK } from '#main/sdk/LocalSDK';
import { SDKMgr } from '#main/sdk/SDKMgr';
import { ConfigManager } from '#main/tables/store/ConfigManager';
import { expectError, logged } from '#tests/log';
import { startClient } from '#tests/net/client';

const get = vi.fn<(url: string, callback: HttpCallback) => void>();
/**
 * Replies to the latest request without an error, with the body as JSON text. A request has to
 * come first, since lastCall is undefined until then.
 */
const answer = (reply: object) => get.mock.lastCall![1](null, { type: '', data: JSON.stringify(reply) });

beforeEach(() => {
  // Forgets the calls of earlier tests, so that sent() and lastCall see the requests of the
  // current test alone.
  get.mockClear();
  Core.http = { get } as Partial<HttpService> as HttpService;
  SDKMgr.Inst.sdkInst = new LocalSDK();
  // The server list test expects its URL to begin with this address, so it has to be set after the
  // new LocalSDK is in place.
  SDKMgr.Inst.getPlatformConf()!.platform.login_ip = 'https://login.example';
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  drawing.textureBytes = undefined;
});

describe('the server list request', () => {
  const account = Game_AccountDataMgr.getInstance();
  // Ids count from 1. levels(3, 7, 7) gives the servers 1, 2 and 3, and of the two with role level
  // 7 the first, server 2, has to win.
  const levels = (...list: number[]) => list.map((role_level, i) => ({ id: i + 1, role_level }));

  // In the third row a role_level of -1 doesn't count as a role, or server 8 would be chosen
  // instead of 9. An empty list gives group 0 and still counts as a success, so done is called
  // there too.
  it.each([
    ['the first with the highest role', levels(3, 7, 7), 2],
    ['the last recommended one', [{ id: 4, recommend: 1 }, { id: 6, recommend: 1 }, { id: 7 }], 6],
    ['the last one', [{ id: 5 }, { id: 8, role_level: -1 }, { id: 9 }], 9],
    ['none of an empty list', [], 0],
  ])('chooses %s', (_which, server_list, chosen) => {
    const done = vi.fn();
    PlatformMgr.Inst.requestServerList(done);
    expect(get.mock.lastCall![0]).toMatch(/^https:\/\/login\.example\/service\/groups\?os=h5&/);
    answer({ code: '200', server_list });
    expect(account.getGroupId()).toBe(chosen);
    expect(done).toHaveBeenCalledOnce();
  });

  it.each([
    ['fails', () => get.mock.lastCall![1](new Error('no network'))],
    ['is refused', () => answer({ code: '500', msg: 'closed' })],
  ])('changes nothing if it %s', (_how, end) => {
    // Kept for a comparison by identity: after a failure the list has to be the very same object,
    // not just an equal one.
    const before = ServerConfig.getInstance().serverList;
    const fail = vi.fn();
    expectError('requestServerList Error', 1);
    PlatformMgr.Inst.requestServerList(undefined, fail);
    end();
    expect(fail).toHaveBeenCalledOnce();
    expect(ServerConfig.getInstance().serverList).toBe(before);
  });
});

it('a login token in a URL never reaches the log', async () => {
  // The rejected fetch leads the request into its error path, so the error output is covered as
  // well as the protocol log.
  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('no network')));
  const { isPrintProtocol, isDebugging } = DebugSwitch;
  Object.assign(DebugSwitch, { isPrintProtocol: true, isDebugging: true });
  expectError('network error', 1);
  await new Promise<void>((done) =>
    new HttpProto().get('https://a.example/?os=h5&sign=secret&x=1', () => done()),
  );
  // Shows first that the URL was logged at all. Without this, the missing token below would prove
  // nothing.
  expect(logged('log').join()).toContain('&x=1');
  expect([...logged('log'), ...logged('error')].join()).not.toContain('secret');
  Object.assign(DebugSwitch, { isPrintProtocol, isDebugging });
});

describe('the measurements', () => {
  // Turns the query of each request into an object. Its values are texts, which is why numbers are
  // expected as '2' or '200'.
  const sent = () => get.mock.calls.map(([url]) => Object.fromEntries(new URL(url).searchParams));
  // The ampersand in the manufacturer comes back whole only if the value was encoded for the URL;
  // otherwise it would end the parameter after the A.
  const known = Object.assign(new PhoneData(), { AndroidID: 'a1', Manufacturer: 'A&B' });

  it('wait for the device, and leave one a frame', () => {
    // One more than 1024: the memory is expected as '2' below, so a started unit counts as a whole
    // one.
    drawing.textureBytes = () => 1025;
    const manager = new PostManager();
    for (const name of ['bag', 'shop']) manager.sendRecordData(PostType.OpenUI, name, 200);
    manager.update(0);
    // Records made before init are held back, even if update runs, because the data of the device
    // isn't known yet.
    expect(get).not.toHaveBeenCalled();
    manager.init(known);
    expect(sent()).toMatchObject([{ android_id: 'a1', build_manufacturer: 'A&B' }]);
    // init has sent its own request, so the two waiting records need two updates, one for each.
    // slice(1) below skips the request of init.
    manager.update(0);
    manager.update(0);
    expect(sent().slice(1)).toMatchObject([
      { ui_name: 'bag', android_id: 'a1', memory: '2' },
      { ui_name: 'shop' },
    ]);
  });

  it('leave out what is quick', () => {
    vi.useFakeTimers();
    const manager = new PostManager();
    manager.init(known);
    // Of the two durations only 200 ms is reported; 120 ms is too quick. The second recordEnd
    // finds no open start and must not send the same measurement twice.
    for (const delay of [120, 200]) {
      manager.recordStart(PostType.MessageTime, 'login');
      vi.advanceTimersByTime(delay);
      manager.recordEnd(PostType.MessageTime, 'login');
      manager.recordEnd(PostType.MessageTime, 'login');
    }
    // The first call for a guide only sets the starting point. The second reports the difference,
    // 50 - 30 = 20.
    manager.recordGuide('first', 30);
    manager.recordGuide('first', 50);
    // The text is split at the bar into average and minimum. No update is called in this test:
    // once init has run, records go out directly.
    manager.sendRecordData(PostType.FPS, '58|31');
    expect(sent().slice(1)).toMatchObject([
      { type: 'MessageTime', net_protocol: 'login', execution_time: '200' },
      { type: 'ClickGuide', guide: 'first', execution_time: '20' },
      { type: 'FPS', fps_avg: '58', fps_min: '31' },
    ]);
  });
});

describe('configuration groups', () => {
  it('keep the first group of a name and the first row of an id', () => {
    // A text with only the two header lines doesn't take the name, so the next one can still fill
    // the group. The third comes too late, and its Cid is ignored.
    FWKConfig.loadCustomConfig('id\tname\nint\ttext', 'heroes');
    FWKConfig.loadCustomConfig('id\tname\r\nint\ttext\r\n7\tAnn\r\n7\tBo\r\n8', 'heroes');
    FWKConfig.loadCustomConfig('id\tname\nint\ttext\n7\tCid', 'heroes');
    // Row 8 has no second column, so the caller's default is returned for its name.
    expect([7, 8].map((id) => FWKConfig.getConfigValue('heroes', id, 'name', '-'))).toEqual(['Ann', '-']);
  });

  it('load only objects with an id, in their order', () => {
    // An id of 0 is valid, while null, an empty text, a missing id and a null row are skipped. The
    // second row with id 7 must not replace the first.
    const rows = [{ id: 7, n: 5 }, { id: 0, n: null }, { id: 7 }, { id: null }, { id: '' }, { n: 1 }, null];
    FWKConfig.loadJsonConfig(JSON.stringify(rows), 'numbers');
    // The order matters here: keys of a plain object that look like integers would be sorted to 0,
    // 7, but the group keeps the order of loading.
    expect([...FWKConfig.getConfigGroup('numbers').keys()]).toEqual(['7', '0']);
    // Values are returned as texts, so 5 becomes '5', and a null value gives the default.
    expect([7, 0].map((id) => FWKConfig.getConfigValue('numbers', id, 'n', '-'))).toEqual(['5', '-']);
  });
});

it('a channel has the features of its last row', () => {
  // Both rows belong to channel 3, and the later one wins. The rows hold the channel as a number,
  // yet it is looked up by a text.
  const rows = [1, 2].map((_id) => ({ _id: String(_id), channel_id: 3 }));
  ConfigManager.Instance.updateJson({ ChannelFeature: rows });
  expect(new ChannelFeatureConfig().GetChannelTypeConfig('3')?._id).toBe('2');
});

it('the older requests neither change the record nor show their errors', () => {
  const { record, toasts } = startClient();
  const [done, fail] = [vi.fn(), vi.fn()];
  // A reply with r = 0 is a success. Its items are deliberately not empty, so that a change to the
  // record would show up.
  HttpCheckOrder.f('o1', done).onResponse(null, { type: '', data: '{"r":0,"items":{"1":{"count":5}}}' });
  expect(done).toHaveBeenCalledOnce();
  expect(record.items).toEqual({});

  const request = HttpTmp.f(1, undefined, fail);
  request.onResponse(null, { type: '', data: '{"r":2}' });
  expect(fail).toHaveBeenCalledWith(2, request);
  // The error code only goes to the failure callback and the log; the player sees no toast.
  expect([toasts, logged('log').at(-1)]).toEqual([[], 'erro msg2']);
});

it('the remote log writes one line of each call', () => {
  const send = vi.spyOn(V, 'send');
  V.log('a', 1, true);
  // The arguments are joined by commas into one text, whatever their types.
  expect(send).toHaveBeenCalledWith('log: a,1,true');
});
