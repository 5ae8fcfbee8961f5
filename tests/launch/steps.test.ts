/*
 * Checks single steps of the launch without starting the client: how states follow each other, the
 * loading bar, the choice of server address, the order of servers and the small calculations
 * around them. States are driven by hand through `stateBegin` and `stateUpdate`, and their views,
 * requests and machines are replaced by recorders. Core.config, Core.http and several counters are
 * shared, so each test sets what it reads.
 */
import { expect, it, vi } from 'vitest';
import { LoadingCtrl } from '#boot/LoadingCtrl';
import { StateCheckHotfix } from '#boot/older/StateCheckHotfix';
import { StateLoadGame } from '#boot/StateLoadGame';
import { type State, StateMachine } from '#boot/StateMachine';
import { Node } from '#engine/Node';
import { compareVersions } from '#game/states/compareVersions';
import { GameRootCtrl } from '#game/states/GameRootCtrl';
import { StateServerList } from '#game/states/older/StateServerList';
import { StateGetServerInfo } from '#game/states/StateGetServerInfo';
import { StateLogin } from '#game/states/StateLogin';
import { formatOpenServerTime, openServers } from '#game/states/serverOrder';
import { GlobalSoundCtrl } from '#main/core/audio/GlobalSoundCtrl';
import { Core } from '#main/core/Core';
import { ServerConfig } from '#main/net/ServerConfig';

it('a state ends at once, and the next begins and works in one later frame', () => {
  const story: string[] = [];
  const state = (name: string): State => ({
    stateBegin: () => story.push(`${name} begins`),
    stateUpdate: () => story.push(`${name} works`),
    stateEnd: () => story.push(`${name} ends`),
  });
  const machine = new StateMachine();
  machine.setState(state('a'));
  machine.stateUpdate(0);
  // b is replaced before any update, so it ends without ever having begun. A state's `stateEnd`
  // must cope with that.
  machine.setState(state('b'));
  machine.setState(state('c'));
  story.push('-');
  machine.stateUpdate(0);
  // Everything before '-' happens inside `setState` or the first update. c has to wait for the
  // next update, and then begins and works in the same one.
  expect(story).toEqual(['a begins', 'a works', 'a ends', 'b ends', '-', 'c begins', 'c works']);
});

it.each([
  [StateCheckHotfix, StateLoadGame],
  [StateServerList, StateLogin],
])('%o only leads on to %o', (State, Next) => {
  // The canvas is there for states that look for one on their machine.
  const machine = Object.assign(new StateMachine(), { canvas: new Node('Canvas') });
  // The spy still calls through, so the first state really is set. The last call is then the one
  // that the state made itself.
  const next = vi.spyOn(machine, 'setState');
  machine.setState(new State(machine));
  machine.stateUpdate(0);
  expect(next).toHaveBeenLastCalledWith(expect.any(Next));
});

it('the loading bar only rises until it is reset', () => {
  const seen: number[] = [];
  const loading = LoadingCtrl.Inst;
  loading.setView({ setProgress: (value: number) => seen.push(value) } as never);
  loading.setProgress(0.7);
  loading.setProgress(0.4);
  loading.setProgress(0.5, true);
  loading.reset();
  loading.setProgress(0.2);
  // 0.4 is below 0.7, so 0.7 is sent again. The call with `true` sends 1 whatever its number, and
  // only after the reset may the bar fall to 0.2. The reset itself sends nothing.
  expect(seen).toEqual([0.7, 0.7, 1, 0.2]);
});

it('a burst of sound effects is forgotten by thirds', () => {
  const root = new GameRootCtrl();
  GlobalSoundCtrl.effectAudioCount = 9;
  const counts = Array.from({ length: 5 }, () => {
    root.doUpdate(0.06);
    return GlobalSoundCtrl.effectAudioCount;
  });
  // Each step takes off a third, rounded down: 9 - 3 = 6, 6 - 2 = 4, 4 - 1 = 3, 3 - 1 = 2. From 2
  // a third is less than one, so the count stays there.
  expect(counts).toEqual([6, 4, 3, 2, 2]);
});

// Parts are compared as numbers, so 10 is above 9. The comparison isn't symmetric: "1.2" counts as
// lower than "1.2.0", yet "1.2.0" counts as equal to "1.2".
it.each([
  ['1.2.9', '1.2.10', -1],
  ['1.3', '1.2.10', 1],
  ['1.2', '1.2.0', -1],
  ['1.2.0', '1.2', 0],
  ['', '2.0', 0],
])('version "%s" against "%s"', (a, b, sign) => {
  expect(Math.sign(compareVersions(a, b))).toBe(sign);
});

/**
 * All four differ, so the resulting server address shows which one was chosen.
 */
const addresses = {
  develop: 'http://dev',
  test: 'http://test',
  official: 'https://live',
  audit: 'https://audit',
};

// The columns are the platform, the newest version, the address asked, the sdk sent along and the
// address chosen. 'constructor' is a name that every plain object inherits, and it must be treated
// like an unknown platform. The last two rows differ only in the newest version: the client's own
// 1.2.3 leads to the audit server, 1.2.4 to the official one.
it.each([
  ['', '1.2.3', 'http://host1/getServerInfo', null, addresses.develop],
  ['constructor', '1.2.3', 'http://host1/getServerInfo', null, addresses.develop],
  ['test', '1.2.3', 'http://hostT/getServerInfo', null, addresses.test],
  ['abroad_halbir_test', '1.2.3', 'https://host4t/getServerInfo', 'abroad_halbir', addresses.test],
  ['tiktok', '1.2.3', 'https://host5/getServerInfo', 'TikTok', addresses.official],
  ['quicksdk_ios', '1.2.3', 'https://host7/getServerInfo', 'quicksdk_ios', addresses.audit],
  ['quicksdk_ios', '1.2.4', 'https://host7/getServerInfo', 'quicksdk_ios', addresses.official],
])('platform "%s" with newest version %s', (operationPlatform, version, url, sdk, chosen) => {
  const hosts = {
    httpServer01: 'host1',
    httpServer04_test: 'host4t',
    httpServer05: 'host5',
    httpServer07: 'host7',
  };
  Core.config.game = { operationPlatform, version: '1.2.3', http_test: 'hostT', ...hosts } as never;
  // Answers within the call, so one update is enough. `isAudit` is true for every row, which shows
  // that it doesn't send all platforms to the audit server.
  const get = vi.fn((_url, done) =>
    done(null, { data: JSON.stringify({ ...addresses, version, isAudit: true }) }),
  );
  Core.http = { get } as never;
  const state = new StateGetServerInfo({ setState: vi.fn() } as never);
  state.stateBegin();
  state.stateUpdate(0);
  // Without an sdk the third argument is null, not an object with an empty field.
  expect(get.mock.calls[0]).toEqual([url, expect.any(Function), sdk && { sdk }]);
  expect(ServerConfig.serverUrl).toBe(chosen);
});

it('recommended servers come first, then the newest; those that open later are not offered', () => {
  const server = (id: number, status: number, createTime: string) => ({ id, status, createTime, name: '' });
  const now = new Date('2025-06-01T08:05:09.007Z');
  const servers = [
    server(5, 2, '2025-01-01T00:00:00.000Z'),
    server(8, 3, '2025-06-02T00:00:00.000Z'),
    server(6, 3, '2025-02-01T00:00:00.000Z'),
    server(7, 2, '2025-06-01T08:05:09.007Z'),
  ];
  // 8 opens a day later and is left out despite its status 3. 7 opens at this very millisecond and
  // already counts. 6 leads by its status, then 7 comes before the older 5.
  expect(openServers(servers, now).map(({ id }) => id)).toEqual([6, 7, 5]);
});

// The text is eight hours ahead of UTC: 20:00 on 31 December becomes 4:00 on 1 January of the next
// year. Minutes are left out when they are zero, and a text that isn't a date gives an empty one.
it.each([
  ['2025-03-01T02:30:00.000Z', '2025年3月1日10时30分'],
  ['2025-12-31T20:00:00.000Z', '2026年1月1日4时'],
  ['soon', ''],
  ['', ''],
])('a server that opens at "%s"', (time, text) => {
  expect(formatOpenServerTime(time)).toBe(text);
});
