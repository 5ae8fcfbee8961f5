/*
 * Hands raw protocol bodies to the ProtocolManager and checks what the hub's stores, the player
 * and the global values hold afterwards. A body is an array whose elements have their meaning by
 * position, so the tests build it with gaps or with telling numbers. fillHub provides new stores
 * before each test, and a stubbed socket notes the commands that the handlers send. Listeners and
 * global values are put back afterwards, since a login changes both.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Core } from '#main/core/Core';
import { EventDispatcher } from '#main/core/events/EventDispatcher';
import { ProtocolManager } from '#main/legacy/protocol/ProtocolManager';
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import type { SCNotifyLevelUp, SCNotifyUserDailyData } from '#main/legacy/protocol/replies/profile';
import { ServerConfig } from '#main/legacy/template/account/ServerConfig';
import { fillHub } from '#main/legacy/template/hub/fillHub';
import init2 from '#main/legacy/template/hub/init2';
import { GlobalData } from '#main/legacy/template/values/GlobalData';
import { SPlayer } from '#main/player/SPlayer';
import { stubFeatures } from '#tests/stubFeatures';
import '#main/legacy/protocol/replies/profile';

const NOW = 1_700_000_000;
/**
 * The same hub object serves all the tests while fillHub renews its contents, so stores are read
 * from it inside a test and not kept out here.
 */
const hub = init2.getInstance();
/**
 * A copy made before any login, from which afterEach restores the values.
 */
const initialValues = { ...GlobalData };

let restore: () => void;
let sent: number[];

beforeEach(() => {
  fillHub();
  sent = [];
  // Notes the command ids and never replies, so a request made by a handler has no further effect.
  restore = stubFeatures({ commandSocket: { send: (command) => void sent.push(command) } });
});

afterEach(() => {
  restore();
  EventDispatcher.offAll(true);
  // Dates of the live game follow some of them.
  Object.assign(GlobalData, initialValues);
  vi.restoreAllMocks();
});

/** A login reply in which all elements but the given ones are empty. */
function userInfo(elements: Record<number, unknown> = {}): unknown[] {
  // Array.from makes a separate empty array for each element; a single shared one could carry a
  // change from one block into another. The given elements are assigned last and so override the
  // defaults for 6, 26 and 35.
  const info: unknown[] = Array.from({ length: 38 }, () => []);
  return Object.assign(info, { 6: NOW, 26: 0, 35: {} }, elements);
}

function receive(command: protocol_id, body: unknown): void {
  ProtocolManager.getInstance().handlerProtocol(body, command);
}

function listen<T>(command: protocol_id) {
  const listener = vi.fn<(event: string, handler: T) => unknown>();
  // The listener gets the event's name first and the decoded message second, hence the calls[0][1]
  // in the tests.
  Core.message.on(`Protocol_${command}`, listener as never);
  return listener;
}

it('has a store in every slot but the one that nothing fills', () => {
  const stores = Object.values(hub).filter(Boolean);
  // A store used in two slots would make this set smaller, and two stores of one class would do so
  // with the next.
  expect(new Set(stores).size).toBe(37);
  expect(new Set(stores.map(({ constructor }) => constructor)).size).toBe(37);
  expect(hub.RecruitData).toBeNull();
});

it('fills the stores from the login reply, then tells of the login', () => {
  // Freezes the clock, so that the time difference expected below is computed from the same moment
  // as the one in the handler.
  vi.spyOn(Date, 'now').mockReturnValue(Date.now());
  // Positions that aren't given stay undefined in the sparse array; the bitmaps read from them are
  // expected as 0.
  const activities = Object.assign(Array(42), { 12: '11', 24: 5, 35: '01', 41: 2 });
  const base = Object.assign(Array(35), { 3: 'Ann' });
  const listener = listen(protocol_id.GET_USER_INFO);
  // Notes the event in the same list as the sent commands. The list then shows that both requests
  // go out before the login is announced.
  listener.mockImplementationOnce(() => sent.push(protocol_id.GET_USER_INFO));
  receive(protocol_id.GET_USER_INFO, userInfo({ 0: base, 2: [4, 9], 9: activities, 10: 6, 11: 5, 30: 3 }));
  expect(sent).toEqual([
    protocol_id.GET_AVATAR_INFO,
    protocol_id.GET_RED_BAG_LIST,
    protocol_id.GET_USER_INFO,
  ]);

  expect(SPlayer.Inst.base.nick).toBe('Ann');
  expect(hub.Teams.getLand()).toEqual([4, 9]);
  expect(hub.Base.getMergeTime()).toBe(0);
  expect(hub.Base.getRechargeShowRatio()).toBe(3);
  expect(hub.Activity).toMatchObject({
    LevelPassData: { type: 0, freeBitmap: 0, PayBitmap: '01' },
    TowerPassData: { type: 2, freeBitmap: 0, PayBitmap: 0 },
    vipBuyGiftBitmap: '11',
    firstTotalRechargeState: 2,
  });
  expect(hub.ActivityRankData).toMatchObject({ handbookRankScoreBitmap: 0, fightpowerRankScoreBitmap: 5 });
  expect(hub.BuyResource.getBuyGoldTimes()).toBeUndefined();
  // The difference is in seconds: the server's time minus the rounded local time. Elements 10 and
  // 11 of the reply turn up as the day 6 and the hour 5.
  expect(GlobalData).toMatchObject({
    g_server_time_delta: NOW - Math.round(Date.now() / 1000),
    g_server_time_zone: 0,
    g_open_sever_day: 6,
    g_refresh_day_hour: 5,
  });
  expect(hub.Base.getOnlineBonusTime()).toBe(NOW);
});

it('keeps the time zone if the server names none, and refreshes the stages once for each login', () => {
  // With no offset from the server, the login must not write undefined over the time zone.
  vi.spyOn(ServerConfig.getInstance(), 'getTimeOffset').mockReturnValue(undefined as unknown as number);
  const refresh = vi.spyOn(hub.Stage, 'refreshStageInfo');
  for (let login = 0; login < 2; login++) receive(protocol_id.GET_USER_INFO, userInfo());
  expect(GlobalData.g_server_time_zone).toBe(28800);
  // Drops the calls made during the logins, so that only those caused by cross_day are counted.
  refresh.mockClear();
  EventDispatcher.emit('cross_day');
  // Each login adds a listener of its own, so after two logins a single new day refreshes the
  // stages twice.
  expect(refresh).toHaveBeenCalledTimes(2);
});

it('takes changes of the profile', () => {
  const { base, adVec } = SPlayer.Inst;
  // A known start for the counter: the CHANGE_NICK reply has to raise it by one, from 4 to 5.
  base.changeNickCount = 4;
  receive(protocol_id.CHANGE_NICK, ['Bea']);
  receive(protocol_id.SET_AVATAR_ICON, ['12']);
  receive(protocol_id.SET_AVATAR_BORDER, ['13']);
  receive(protocol_id.GET_AVATAR_INFO, [[1, 2], [0, 3], []]);
  // The body's first element is a list of ads, each made of id, number of views and time of the
  // last one; hence the three brackets.
  receive(protocol_id.MSG_LOGIC_AD_DATA_NOTIFY, [[[10004, 2, 99]]]);
  expect([base.nick, base.changeNickCount]).toEqual(['Bea', 5]);
  expect([hub.Base.getAvatarIcon(), hub.Base.getAvatarBorder()]).toEqual(['12', '13']);
  expect([hub.Base.getAvatarIconIDList(), hub.Base.getAvatarBorderExist(3)]).toEqual([[1, 2], 1]);
  expect(adVec.getAdDataById(10004)).toEqual({ adId: 10004, finishTimes: 2, lastPlayTime: 99 });
});

it('refills the rewards of a level, and copies the daily counts by position', () => {
  const levelUp = listen<SCNotifyLevelUp>(protocol_id.MSG_LOGIC_NOTIFY_LEVEL_UP);
  receive(protocol_id.MSG_LOGIC_NOTIFY_LEVEL_UP, [5, 10, 4, 90, [[1, 10001, 20, 0]]]);
  // This list is kept across the second level-up and then holds the new reward of 30, because the
  // array is refilled and not replaced. A listener that needs the rewards for longer has to copy
  // them.
  const { items } = levelUp.mock.calls[0][1].showItems;
  receive(protocol_id.MSG_LOGIC_NOTIFY_LEVEL_UP, [6, 0, 5, 99, [[1, 10001, 30, 0]]]);
  expect(items.map(({ num }) => num)).toEqual([30]);
  expect(SPlayer.Inst.base).toMatchObject({ level: 6, exp: 0 });

  const daily = listen<SCNotifyUserDailyData>(protocol_id.NOTIFY_USER_DAILY_DATA);
  // Each element equals its own position, so an expected value tells which position the field was
  // read from: _mergeFightCount comes from 20, _7DayIndex from 33, the last.
  receive(protocol_id.NOTIFY_USER_DAILY_DATA, [...Array(34).keys()]);
  expect(daily.mock.calls[0][1]).toMatchObject({
    _treasureIndex: 0,
    _mergeFightCount: 20,
    _insuranceTimeFund3: 24,
    _luckMagicPotLogCount: 24,
    _7DayIndex: 33,
    _insuranceTimeGrow: undefined,
  });
});
