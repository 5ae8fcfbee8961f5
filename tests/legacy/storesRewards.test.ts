/*
 * Checks how stores and records for passes, wishes, player data and assets take in server values:
 * which updates replace, which add up, and which pass through to the source object. The stores
 * come from the shared hub, filled before each test, while the two records are built by the tests
 * themselves.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { fillHub } from '#main/legacy/template/hub/fillHub';
import init2 from '#main/legacy/template/hub/init2';
import { HGlobalData } from '#main/legacy/template/stores/records/HGlobalData';
import SAsset from '#main/legacy/template/stores/records/SAsset';
import { ValueEx } from '#main/player/ValueEx';

const hub = init2.getInstance();

beforeEach(fillHub);

it('keeps the month pass with its award bits reversed', () => {
  hub.MonthlyPass.init([
    1,
    2,
    250,
    6,
    '0011',
    '0111',
    [
      [8, 1, 0],
      [8, 2, 1],
    ],
  ]);
  // Task 8 was sent twice; tasks are kept by id, so the later progress of 2 wins.
  expect(hub.MonthlyPass.m_monthlypassinfo).toMatchObject({
    m_strAwardBitmap: '1100',
    m_strDepositAwardBitmap: '1110',
    m_stTaskVec: { 8: { m_iTaskID: 8, m_iProgress: 2, m_iState: 1 } },
  });
  expect(hub.MonthlyPass.getNowExp()).toBe(50);
});

it('shows which wishes are due', () => {
  const { WishingCelebration: wishes } = hub;
  // The clock is fixed on a whole second, so the time sent below equals the store's present
  // exactly.
  const now = Math.round(Date.now() / 1000);
  vi.spyOn(Date, 'now').mockReturnValue(now * 1000);
  wishes.AddData([
    30,
    [
      [1, 2, 0, 0, 0],
      [4, 2, 0, 0, 0],
      [3, 1, 0, 0, 0],
    ],
  ]);
  expect([wishes.getTotalScore(), wishes.checkRedPoint()]).toEqual([30, true]);
  wishes.setDuiHuanRedPoint(false);
  expect([wishes.checkRedPoint(), wishes.getScoreBoxState(), wishes.getXuYuanTreeState()]).toEqual([
    false,
    false,
    false,
  ]);

  wishes.updateData([[4, 2, 0, 0, 1]]);
  wishes.updateData([[3, 1, now, 0, 0]]);
  // The score box and the tree are due, yet checkRedPoint stays false: callers must ask for each
  // of the three separately.
  expect([wishes.checkRedPoint(), wishes.getScoreBoxState(), wishes.getXuYuanTreeState()]).toEqual([
    false,
    true,
    true,
  ]);
  wishes.updateData([[1, 2, 0, 0, 1]]);
  expect(wishes.checkRedPoint()).toBe(true);
  expect(wishes.allWiShingList).toHaveLength(3);
  // This file has no afterEach, so the real clock is brought back here.
  vi.restoreAllMocks();
});

it('views the global record through its own value holders', () => {
  const watchAdCount = new ValueEx(1);
  const source = { watchAdCount, giftpack: 'old', headInfo: { avatar: {}, avatarFrame: {}, more: 1 } };
  const view = new HGlobalData(source);
  const heard = vi.fn();
  watchAdCount.addListener(heard);
  // The setter goes through the ValueEx, so its listeners hear the old and the new value.
  view.lookAdCount = 3;
  expect(heard.mock.calls).toEqual([[1, 3]]);
  expect([view.lookAdCount, watchAdCount.value]).toEqual([3, 3]);

  view.giftPack = 'new';
  view.updateAvatar(1001);
  // A plain field is copied: the new gift pack stays in the view. The avatars are shared, so the
  // update also reaches the source.
  expect([view.giftPack, source.giftpack, view.adTime]).toEqual(['new', 'old', undefined]);
  expect(source.headInfo.avatar).toEqual({ 1001: { id: 1001 } });
  expect(view.headInfo).toEqual({ avatar: source.headInfo.avatar, avatarFrame: {} });
});

it('changes only the gold of its assets', () => {
  const assets = new SAsset();
  // Each value equals its position, so a result shows where it was read from.
  assets.parsingData([...Array(20).keys()]);
  assets.updateAssetData([8, 0, 50]);
  assets.updateAssetData([9, 0, 50]);
  // Gold starts as 1 from position 1 and gains 50. The update for 9 leaves no trace.
  expect([assets.yuanBao, assets.gold, assets.militaryRank, assets.wood]).toEqual([0, 51, 19, undefined]);
});
