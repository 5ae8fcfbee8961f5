/*
 * Tests what the game reports to analytics: which settings turn it on, how names and values are
 * cleaned, and which events and profile changes follow from play, payments, ads and logins.
 * recordAnalytics starts analytics with the given settings and records the calls. takeEvents hands
 * over the events since it was last called, so the order of reads matters, and some tests call it
 * just to drop earlier reports. The clock stands still unless wait moves it.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { screen } from '#engine/screen';
import { system } from '#engine/system';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { LoginInfo } from '#main/net/LoginInfo';
import type { SPlayer } from '#main/player/SPlayer';
import { TDAnalyticsMgr } from '#main/sdk/analytics/TDAnalyticsMgr';
import { TDTrackMgr } from '#main/sdk/analytics/TDTrackMgr';
import { TDUserPropsMgr } from '#main/sdk/analytics/TDUserPropsMgr';
import { RoleInfoKind } from '#main/sdk/ISDK';
import { recordAnalytics } from '#tests/launch/recordAnalytics';
import { stubFeatures } from '#tests/stubFeatures';

/**
 * Noon keeps short waits within the day, while twelve hours lead exactly to the next one.
 */
const NOON = new Date(2026, 11, 26, 12).getTime();
const OFF = { thinkingDataEnabled: false };

/**
 * The tests below rely on these numbers: max_level comes back as story_chapter_stay, and nine
 * watched ads are one short of the next ad tier.
 */
const hGlobal = { max_level: 7, watchAdCount: 9, monthcard: 0, monthcard_special: 0, recharge_gift_total: 0 };
const record = {
  hGlobal,
  id: 42,
  create: 0,
  name: { value: 'Ann' },
  level: { value: 5 },
  recharge: { value: 0 },
};

/**
 * Moves the date only. Timers are not faked, so nothing scheduled fires because of it.
 */
const wait = (seconds: number) => vi.setSystemTime(Date.now() + seconds * 1000);

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'], now: NOON });
  // Stored data outlasts a test and would otherwise decide what counts as new in the next one.
  Core.storage.clear();
  stubFeatures({ player: { Inst: record as unknown as SPlayer } });
  LoginInfo.loginInfo = { sdk: 'debug', sid: 1 };
  Object.assign(LoginInfo, { open_id: 'ann', isFirst: false, registerId: 0, roleId: 42 });
});

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

// The values false and 0 turn analytics off, but the string 'false' does not. A blank app id or a
// missing server address turns them off as well.
it.each([
  [{}, true],
  [{ thinkingDataEnabled: 'false' as never }, true],
  [{ thinkingDataEnabled: 0 }, false],
  [OFF, false],
  [{ thinkingDataAppId: ' ' }, false],
  [{ thinkingDataServerUrl: undefined }, false],
])('with the settings %o analytics are on: %s', (settings, isOn) => {
  const { calls } = recordAnalytics(settings);
  TDAnalyticsMgr.trackEvent('any');
  expect([TDAnalyticsMgr.enabled, calls.length > 0]).toEqual([isOn, isOn]);
});

// A native start needs both the app and the number 1; the string 'true' is not enough.
it.each([
  [true, 1, true],
  [true, 'true', false],
  [true, undefined, false],
  [false, 1, false],
])('in the native app (%s) with the setting %j its client starts natively: %s', (isApp, value, isNative) => {
  // Set before recordAnalytics, which already makes the start call checked here. No hook restores
  // it, so the test sets it back itself.
  system.isNative = isApp;
  const { calls } = recordAnalytics({ thinkingDataEnableNative: value as never });
  expect(calls[0]).toEqual(['start', expect.objectContaining({ isNative })]);
  system.isNative = false;
});

// A name that does not start with a letter gets 'evt_' in front, and each character that is not
// allowed becomes an underscore: 充值 turns into two of them, which gives 'evt___'. Names are cut to
// 50 characters.
it.each([
  ['create character', 'create_character'],
  ['3rd', 'evt_3rd'],
  ['充值', 'evt___'],
  ['', 'evt_'],
  ['a'.repeat(60), 'a'.repeat(50)],
])('the event "%s" is sent as "%s"', (name, sent) => {
  expect(TDAnalyticsMgr.normalizeEventName(name)).toBe(sent);
});

it('properties get names and values that the service accepts', () => {
  // An array that contains itself has no JSON form, so its property is left out, as are undefined
  // values and names that start with a digit. Unlike events, such names get no prefix.
  const circle: object[] = [];
  circle.push(circle);
  const values = { 'a b': 1, '1st': 2, none: undefined, list: [1, { b: 2 }], circle, big: 7n };
  expect(TDAnalyticsMgr.sanitizeProperties(values)).toEqual({ a_b: 1, list: '[1,{"b":2}]', big: '7' });
});

it('only time in the foreground counts as played', () => {
  const { takeEvents, changes } = recordAnalytics();
  // These fields live on the class and outlast a test, so they are put back to their state before
  // init.
  Object.assign(TDTrackMgr, { _inited: false, _totalOnlineSec: 0 });
  TDTrackMgr.init();
  // Only whole seconds count, so 90.9 is reported as 90. The 1000 seconds in the background add
  // nothing, and the next 10 make 100 at logout. The 5 seconds after the logout are not counted
  // either, hence the last duration of 0.
  wait(90.9);
  screen.setShown(false);
  expect(changes('addToUser')).toEqual({ total_online_time: 90 });
  expect(changes('setUser')).toEqual({ online: 0 });
  expect(takeEvents()).toEqual([
    ['game_show', { channel_id: '' }],
    ['game_hide', { duration: 90 }],
  ]);
  wait(1000);
  screen.setShown(true);
  expect(changes('setUser')).toEqual({ online: 1 });
  wait(10);
  takeEvents();
  TDTrackMgr.onGameLogout();
  wait(5);
  screen.setShown(false);
  expect(takeEvents()).toEqual([
    ['game_logout', { account_id: 'ann', total_online_time: 100 }],
    ['game_hide', { duration: 0 }],
  ]);
  screen.setShown(true);
});

it('an install belongs to its first channel, until an ad of another one is clicked', () => {
  const query: Record<string, string> = { campaign_id: 'c1' };
  // The stub hands out the query object itself, so click ids that are added to it later are seen
  // by the next read.
  vi.stubGlobal('wx', { getLaunchOptionsSync: () => ({ query }) });
  const { takeEvents, changes } = recordAnalytics();
  const arriveFrom = (cpschannel: string) => {
    LoginInfo.loginInfo.cpschannel = cpschannel;
    TDTrackMgr.onChannelReady();
    return takeEvents();
  };
  expect(arriveFrom('')).toEqual([]);
  const install_time = new Date(NOON).toISOString();
  expect(arriveFrom('a')).toEqual([['channel_attach', { channel_id: 'a', campaign_id: 'c1', install_time }]]);
  // Without a click id, another channel does not replace the first.
  expect(arriveFrom('b')).toEqual([]);
  // With both ids present, gdt_vid is the one reported. Once 'b' has taken over, arriving from it
  // again reports nothing.
  Object.assign(query, { click_id: 'x', gdt_vid: 'y' });
  LoginInfo.loginInfo.cpschannel = 'b';
  TDTrackMgr.onChannelReady();
  expect(changes('setUser')).toEqual({ current_channel: 'b' });
  expect(takeEvents()).toEqual([
    ['channel_reattach', { new_channel_id: 'b', old_channel_id: 'a', click_id: 'y' }],
  ]);
  expect(arriveFrom('b')).toEqual([]);
});

it('an account and a character are new once, even if analytics were off then', () => {
  recordAnalytics(OFF);
  TDTrackMgr.onRegister(1);
  TDTrackMgr.onCreateCharacter('1');
  const { takeEvents } = recordAnalytics();
  // Id 1 was already noted while analytics were off, for the character even as the string '1'. Id
  // 0 is not reported, and 2 is reported only the first time.
  for (const id of [1, 0, 2, 2]) {
    TDTrackMgr.onRegister(id);
    TDTrackMgr.onCreateCharacter(id);
  }
  expect(takeEvents()).toEqual([
    ['register', { register_id: 2 }],
    ['create_character', { character_id: 2 }],
  ]);
});

// The reasons differ only in their 81st character, and still the second counts as a repeat, so
// only the beginning is compared, although the reason is sent in full. After 4.9 seconds the
// report is held back; at exactly 5 it is sent again.
it('a failed payment that is reported again within five seconds is sent once', () => {
  const { takeEvents } = recordAnalytics();
  const long = 'x'.repeat(80);
  TDTrackMgr.trackPayFail('o', 'p', `${long}1`);
  wait(4.9);
  TDTrackMgr.trackPayFail('o', 'p', `${long}2`);
  wait(0.1);
  TDTrackMgr.trackPayFail('o', 'p', `${long}3`);
  TDTrackMgr.trackPayFail();
  expect(takeEvents()).toEqual([
    ['pay_fail', { order_id: 'o', product_id: 'p', fail_reason: `${long}1` }],
    ['pay_fail', { order_id: 'o', product_id: 'p', fail_reason: `${long}3` }],
    ['pay_fail', { order_id: '', product_id: '', fail_reason: 'pay_fail' }],
  ]);
});

// The sign selects the event, and the amount is sent as a positive number. Only spending adds to a
// total in the profile. A change of 0 or another item reports nothing.
it.each([
  ['10001', -30, ['diamond_cost', { cost_num: 30, cost_scene: 'shop' }], { total_diamond_cost: 30 }],
  ['10001', 30, ['diamond_add', { add_num: 30, add_scene: 'shop' }], {}],
  ['10002', -5, ['gold_cost', { cost_num: 5, cost_scene: 'shop' }], { total_gold_cost: 5 }],
  ['10002', 5, ['gold_add', { add_num: 5, add_scene: 'shop' }], {}],
  ['10002', 0, undefined, {}],
  ['20002', -5, undefined, {}],
])('item %s changing by %i is reported as %j', (id, change, event, added) => {
  const { takeEvents, changes } = recordAnalytics();
  TDTrackMgr.trackItemDelta(id, change, 'shop');
  expect(changes('addToUser')).toEqual(added);
  expect(takeEvents()).toEqual(event ? [event] : []);
});

describe('the profile', () => {
  it('learns of payments, but their totals are not added here', () => {
    const { takeEvents, changes } = recordAnalytics();
    // Payments add up on top of the record's recharge of 0: 60 is still 小额, and 60 + 40 = 100
    // reaches 中氪. The date of the first payment is set only once.
    const pay = (product_id: string, pay_amount: number) => {
      TDTrackMgr.trackPaySuccess({ product_id, pay_amount });
      expect(changes('addToUser')).toEqual({});
      const status = changes('setUser');
      expect(takeEvents()).toEqual([]);
      return status;
    };
    const first = pay('3_2', 60);
    expect(first).toMatchObject({ is_pay: true, pay_tier: '小额', first_pay_lv: 5, copper1_card_times: 1 });
    const second = pay('monthcard', 40);
    expect(second).toMatchObject({ pay_tier: '中氪', copper1_card_times: 1, copper2_card_times: 1 });
    expect(second).not.toHaveProperty('first_pay_date');
    // A special card at the price of 0 is not counted, so the number stays at 1 until one is paid
    // for.
    expect(pay('monthcard_special', 0)).toMatchObject({ is_pay: true, copper1_card_times: 1 });
    expect(pay('monthcard_special', 30)).toMatchObject({ copper1_card_times: 2 });
  });

  // If the runtime refuses the device data, the login is still reported, with empty values.
  it.each([
    [() => ({ brand: 'B', system: 'Android 13' }), 'B', 'Android 13'],
    [
      () => {
        throw new Error('denied');
      },
      '',
      '',
    ],
  ])('takes the device from the mini-game runtime', (getSystemInfoSync, device_model, os_version) => {
    vi.stubGlobal('wx', { getSystemInfoSync });
    const { changes } = recordAnalytics();
    TDAnalyticsMgr.onAccountLogin();
    expect(changes('setUserOnce')).toMatchObject({ device_model, os_version });
  });

  it('counts a login once a day', () => {
    const { takeEvents, changes } = recordAnalytics();
    const logIn = () => {
      takeEvents();
      TDAnalyticsMgr.onAccountLogin();
      return changes('addToUser');
    };
    expect([logIn(), logIn()]).toEqual([{ total_login_days: 1 }, {}]);
    // This reaches midnight. The calendar day counts, not 24 hours since the last login.
    wait(12 * 3600);
    expect(logIn()).toEqual({ total_login_days: 1 });
    // Without an account no login is counted, even on a new day.
    LoginInfo.open_id = '';
    wait(24 * 3600);
    expect(logIn()).toEqual({});
  });

  // Without a level before, one step is counted. From 3 to 5 there are two, and a drop adds
  // nothing.
  it.each([
    [5, undefined, { total_level_up: 1 }],
    [5, 3, { total_level_up: 2 }],
    [3, 5, {}],
  ])('level %i after %s adds %o', (level, before, added) => {
    const { changes } = recordAnalytics();
    TDUserPropsMgr.onLevelUp(level, before);
    expect(changes('addToUser')).toEqual(added);
  });

  it('is brought up to date by reports about the character', () => {
    const { takeEvents, changes } = recordAnalytics();
    // The ids come as strings, but the role id is reported as a number.
    const info = { roleId: '42', serverId: '3', createAt: NOON } as never;
    TDAnalyticsMgr.onRoleInfoUpdate(RoleInfoKind.Created, info);
    expect(changes('setUserOnce')).toMatchObject({ uid: 42, newid_time: new Date(NOON).toISOString() });
    expect(changes('setUser')).toMatchObject({ username: 'Ann', story_chapter_stay: 7, ad_tier: '低活跃' });
    expect(takeEvents()).toEqual([['create_character', { character_id: 42 }]]);

    TDUserPropsMgr.setStoryChapterTask('3006');
    TDAnalyticsMgr.onRoleInfoUpdate(RoleInfoKind.Loaded, info);
    expect(changes('setUser')).toMatchObject({ story_chapter_task: 3006, online: 1 });
    takeEvents();
    TDAnalyticsMgr.onRoleInfoUpdate(RoleInfoKind.FirstBattle, info);
    // 0 is a value to send, not a missing one. The exact match also shows that the report of the
    // first battle leaves the other properties alone.
    TDUserPropsMgr.setStoryChapterTask(0);
    expect(changes('setUser')).toEqual({ story_chapter_task: 0 });
    // The nine ads of the record and this one make ten, where the middle tier starts.
    TDTrackMgr.trackAdShow('unit', 'video', 'rewarded');
    expect(changes('setUser')).toMatchObject({ ad_tier: '中活跃' });
  });

  // The state is the number of days left, rounded up: 86,401 seconds are just over one day and
  // give 2. An ended card counts the same way below zero, and one that ends right now is already
  // at -1.
  it.each([
    [1, 1],
    [86_401, 2],
    [0, -1],
    [-1, -1],
    [-86_401, -2],
  ])('a card that ends in %i s has the state %i', (seconds, state) => {
    expect(TDUserPropsMgr.calcCardState(GameTime.Now + seconds)).toBe(state);
    // An end time of 0 means that there is no card, which is kept apart from an ended one.
    expect(TDUserPropsMgr.calcCardState(0)).toBe(0);
  });

  it('sorts players into tiers', () => {
    // The methods are passed without their class, so they must work without this and ignore the
    // index that map adds. The values sit on both sides of the limits: above 0, 100 and 1000 here,
    // 10 and 50 for ads.
    const pay = [-1, 0, 99.99, 100, 999, 1000].map(TDUserPropsMgr.calcPayTier);
    expect(pay).toEqual(['0元', '0元', '小额', '中氪', '中氪', '大氪']);
    const ads = [9, 10, 49, 50].map(TDUserPropsMgr.calcAdTier);
    expect(ads).toEqual(['低活跃', '中活跃', '中活跃', '高活跃']);
  });
});
