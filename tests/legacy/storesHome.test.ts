/*
 * Feeds positional rows, shaped like messages of the server, into the stores for the home, its
 * skins, the role extension, honours and merges, then reads the outcome back through their
 * getters. The tests share one hub, and fillHub runs before each of them. After each test the
 * listeners and mocks are removed, so a fixed clock or a faked friend list doesn't reach the next
 * one. Values carry no names in these rows, so their order alone gives them their meaning.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { EventDispatcher } from '#main/core/events/EventDispatcher';
import { fillHub } from '#main/legacy/template/hub/fillHub';
import init2 from '#main/legacy/template/hub/init2';
import type { Furniture } from '#main/legacy/template/stores/home/furniture';

const hub = init2.getInstance();

beforeEach(fillHub);

afterEach(() => {
  EventDispatcher.offAll(true);
  vi.restoreAllMocks();
});

const BAG = 0;
const PLACED = 7;

/**
 * The id is derived from the kind, so kind 11 gets id 111 and a test can tell which piece a record
 * came from. The environment counts only in the sum for a building, and the place comes last.
 */
function piece(kind: number, place = BAG, environment = 0): Furniture {
  return [kind, 1, 100 + kind, environment, 1, 10, 2, 20, 999, 5, 0, place];
}

/** Sets the clock to a time of one day, on the player's clock. */
function setClock(hours: number, minutes = 0, seconds = 0): number {
  // The parts are read in the local time zone, which the stores' hours and midnights must share.
  // Months count from 0.
  const now = new Date(2026, 4, 6, hours, minutes, seconds).getTime();
  // Only Date.now is pinned; a bare new Date() would still give the real time.
  vi.spyOn(Date, 'now').mockReturnValue(now);
  return now / 1000;
}

describe('the furniture', () => {
  it('is sorted into the bag of its building', () => {
    hub.Home.InitHomeBagData([[11, 0, 13, 3, 4].map((kind) => piece(kind))]);
    const kinds = [0, 1, 2, 3, 4].map((bag) => hub.Home.getHomeFurnitureBagData(bag)?.map(([kind]) => kind));
    // Bag 0 holds every piece in the order sent. Kinds 3, 4 and 11 also land in bags 1, 2 and 4,
    // while 0 and 13 show up in bag 0 alone. A known bag without pieces is an empty list, an
    // unknown one null.
    expect(kinds).toEqual([[11, 0, 13, 3, 4], [3], [4], [], [11]]);
    expect(hub.Home.getHomeFurnitureBagData(5)).toBeNull();
    expect(hub.Home.getHomeCommonBagData()[0]).toMatchObject({ m_iID: 111, m_iAttrNum2: 20, m_iSeqID: 5 });
  });

  // Kind 1 has three places: with two pieces placed a spare one can still go in, with three it
  // can't. Without a spare piece there is nothing to ask for.
  it.each([
    ['has a free place', [piece(1, PLACED), piece(1, PLACED), piece(1)], true],
    ['has no free place', [piece(1, PLACED), piece(1, PLACED), piece(1, PLACED), piece(1)], false],
    ['has all its pieces placed', [piece(1, PLACED)], false],
    ['belongs to another building', [piece(4)], false],
  ])('asks to be placed if its kind %s', (_, pieces, expected) => {
    hub.Home.InitHomeBagData([pieces]);
    expect(hub.Home.checkCanEquipFur(1)).toBe(expected);
    expect(hub.Home.checkHomeFarmRedPoint()).toBe(expected);
  });

  it('adds to its building only while it is placed', () => {
    hub.Home.InitHomeBagData([[piece(1, PLACED, 20), piece(2, PLACED, 15), piece(3, BAG, 9)]]);
    // 20 + 15 gives the 35; the 9 of the piece in the bag is left out.
    expect(hub.Home.getBuildInfo(1)).toEqual([undefined, 0, '35/0']);
  });
});

describe('the farm', () => {
  it('can be harvested once in each hour of the clock', () => {
    const now = setClock(14, 5);
    const canHarvest = (time: number) => hub.Home.checkCanHarvest(time);
    // The clock hour decides, not the time elapsed. At 14:05 a harvest from 13:55 is ten minutes
    // old and allows another, while one from 14:01 lies in the same hour and doesn't. A time of 0
    // means no harvest yet.
    expect([0, now - 3601, now - 600, now - 240].map(canHarvest)).toEqual([true, true, true, false]);
  });

  // A 0 in second place marks the field as idle. The last two values are harvest times in seconds,
  // and 9e9 lies far in the future, so that harvest isn't due.
  it.each([
    ['a field is idle', [1, 0, 1, 1], true],
    ['both harvests of a field are due', [1, 1, 0, 0], true],
    ['only one of them is', [1, 1, 0, 9e9], false],
  ] as const)('has a red point if %s: %j', (_, field, expected) => {
    hub.Home.InitHomeFarmData([10, 20, [field]]);
    expect(hub.Home.checkHomeFarmRedPoint()).toBe(expected);
  });

  it('plants only where the server agreed', () => {
    hub.Home.PlantTreeData([3, 0, 7, 99]);
    hub.Home.PlantTreeData([4, 1, 8, 99]);
    // The second value is the server's answer: 0 leaves plot 3 without an entry, 1 stores tree 8
    // on plot 4.
    expect([3, 4].map((plot) => hub.Home.getHomeFarmInfo(plot))).toEqual([undefined, 8]);
    expect(hub.Home.getHomeFarmLastHarvestTime(4)).toBe(99);
  });
});

describe('the explorations', () => {
  const sent = [
    [21, 0, 100, 5, [1, 2, 0, 0]],
    [22, 1, 200, 6, [3, 0, 0, 0]],
    [23, 1, 300, 7, [0, 0, 0, 0]],
  ];

  it('are walked from building to building', () => {
    hub.Home.InitHomeExploreData([sent]);
    const next = [0, 21, 22, 23, 99].map((from) => hub.Home.getNextExistExplore(from)?.location);
    // Building 21 is closed, so the walk from 0 passes over it. The last building and an unknown
    // one both have no successor.
    expect(next).toEqual([22, 22, 23, undefined, undefined]);
    expect(hub.Home.getNextExistExplore(0)).toEqual({
      start_time: 200,
      location: 22,
      isOpen: 1,
      luckHero: 6,
      hero1: 3,
      hero2: 0,
      hero3: 0,
      hero4: 0,
    });
  });

  it('leave the other heroes free, and call them back', () => {
    vi.spyOn(hub.Heros, 'getAllRealHeroID').mockReturnValue([1, 2, 3, 4]);
    hub.Home.InitHomeExploreData([sent]);
    // The result lists the heroes who are still free. Heroes 1 and 2 count as away although their
    // building 21 is closed.
    expect(hub.Home.getAllDispatchedHeros()).toEqual([4]);
    hub.Home.SetHomeExploreData(21);
    expect(hub.Home.getAllDispatchedHeros()).toEqual([1, 2, 4]);
  });

  it('have a red point at the first look, unless the visits were looked at before', () => {
    hub.Home.init();
    // The check uses itself up: the first call returns true and clears the point. The array is
    // evaluated from left to right, so the order of the calls matters here and below.
    expect([hub.Home.checkExplreRedPoint(), hub.Home.checkExplreRedPoint()]).toEqual([true, false]);
    hub.Home.init();
    expect([hub.Home.checkvisitRed(), hub.Home.checkExplreRedPoint()]).toEqual([false, false]);
  });
});

// Visits must be fewer than friends, and they have a limit too: 5 visits are enough even with 10
// friends.
it.each([
  [5, 10, false],
  [3, 4, true],
  [3, 3, false],
])('after %i visits, %i friends have a red point: %s', (visits, friends, expected) => {
  vi.spyOn(hub.Friend, 'GetFriendList').mockReturnValue(Array(friends).fill({}));
  expect(hub.Home.checkFriend()).toBe(false);
  hub.Home.InitHomeAllData([{}, [0, visits]]);
  expect(hub.Home.checkFriend()).toBe(expected);
});

it('uses the last skin that is in use as the theme', () => {
  hub.HomeSkinData.init([
    [7, 1],
    [8, 0],
    [9, 1],
  ]);
  expect(hub.Home.getHomeThemeServerID()).toBe(9);
  expect(hub.Home.getHomeThemeServerData()[1]).toEqual({ m_iThemeID: 8, m_iStatus: 0 });
  // A known skin is changed in its place, so 8 stays between 7 and 9; the unknown 10 is appended.
  hub.HomeSkinData.setHomeSkinInfo([8, 1]);
  hub.HomeSkinData.setHomeSkinInfo([10, 0]);
  expect(hub.HomeSkinData.getAllHomeSkins().map(([theme]) => theme)).toEqual([7, 8, 9, 10]);
  expect(hub.HomeSkinData.getHomeSkinData(8)).toEqual([8, 1]);
});

describe('the role extension', () => {
  const extension = () => hub.PackRoleExtendData;

  it('ends the deal at the next midnight', () => {
    const midnight = new Date(2026, 4, 7).getTime() / 1000;
    // Both setClock calls run before the first round, so Date.now stands at 0:00 throughout and
    // only the time sent differs. A deal that starts exactly at midnight lasts the whole day.
    for (const time of [setClock(15, 30), setClock(0)]) {
      extension().setPackRoleExtendData([[time, { 1: 11, 3: 13 }], 5]);
      expect(extension().DailyDealData).toEqual({
        cardEndTime: midnight,
        type1: 11,
        type2: 0,
        type3: 13,
        type4: 0,
      });
    }
    expect(extension().levelUpRewardData).toBe('101'.padStart(64, '0'));
    // 2 ** 62 + 1, which a number can't hold.
    extension().initVipLevelUpReward('4611686018427387905');
    expect(extension().levelUpRewardData).toBe(`01${'0'.repeat(61)}1`);
  });

  it('is empty if the server sends none', () => {
    extension().setPackRoleExtendData();
    expect(extension().DailyDealData?.cardEndTime).toBe(0);
    expect(extension().levelUpRewardData).toBe('0'.repeat(64));
  });

  it('keeps the awards that the server leaves out', () => {
    extension().initCountDownHeroData([8, 0, 1, 2, 100, 3, 1, 20]);
    // An undefined value leaves the stored one alone, as with the 2 days. A 3 replaces the 0 and
    // becomes the bits 11.
    extension().initCountDownHeroData([8, 3, undefined, undefined, 120, 4, undefined, 30]);
    expect(extension().m_stCountdownHeroData).toEqual({
      m_iAvyId: 8,
      m_iUpStarAwardBitmap: '11'.padStart(64, '0'),
      m_iAddUpAwardBitmap: '1'.padStart(64, '0'),
      m_iAddUpDays: 2,
      m_iUnlimitMaxScore: 120,
      m_iUnlimitMaxPass: 4,
      m_ulUnlimitDailyBonusBitmap: '1'.padStart(64, '0'),
      m_iUnlimitDailyScore: 30,
    });
  });

  it('announces the days under the command of their award, changed or not', () => {
    const heard = vi.fn();
    EventDispatcher.on('10627', heard);
    for (let i = 0; i < 2; i++) extension().setAddUpDays(2);
    expect(heard.mock.calls).toEqual([[], []]);
  });
});

it('keeps the latest honour and merge of each id, and hands out copies of merges', () => {
  hub.Honor.init([
    [4, 1, 0, []],
    [4, 2, 0, []],
  ]);
  expect(hub.Honor.getHonorData(4)?.m_iHonorStatus).toBe(2);

  hub.Merge.init([
    [4, 1],
    [5, 2],
  ]);
  hub.Merge.setMergeData([4, 9]);
  hub.Merge.setMergeData([6, 3]);
  // Writing into the returned row must not reach the store, where merge 5 keeps its 2.
  (hub.Merge.getMergeDataByID(5) as unknown[])[1] = 0;
  expect(hub.Merge.mergeData).toEqual([
    [4, 9],
    [5, 2],
    [6, 3],
  ]);
  // An unknown id gives 0, not undefined.
  expect(hub.Merge.getMergeDataByID(7)).toBe(0);
});
