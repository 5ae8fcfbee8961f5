/*
 * Plays through the pushed gift packs: recorded deeds fill a counter, a full counter starts a
 * session of up to two hours, and the session shows in a pop-up and in a tab of its own screen.
 * The tests record deeds on the shared SmartGiftPushMgr and move the clock with buyer.skip. A push
 * has to be recorded before openWaitingOffer or a return to the city can show it. The counters lie
 * in Core.storage under the player's id and the type, where two tests write them directly.
 */
import { expect, it } from 'vitest';
import ShopNew from '#bundles/excel/tables/shop/ShopNew';
import { giftCards } from '#game/recharge/prices';
import { activityOf, SmartGiftPushType } from '#game/recharge/push/giftTiers';
import { SmartGiftPushMgr } from '#game/recharge/push/SmartGiftPushMgr';
import { openWaitingOffer } from '#game/recharge/quietOffers';
import { discountText } from '#game/shop/discountText';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { DAY, HOUR } from '#main/core/time/seconds';
import { ready } from '#main/lang/TextKey';
import { Item } from '#main/player/items/Item';
import { SPlayer } from '#main/player/SPlayer';
import { shopNewConfig } from '#main/tables/initConfig';
import { UIe } from '#main/ui/RES';
import { find, isOpen, textOf, textsOn } from '#tests/engine/headless';
import { Buyer } from '#tests/recharge/Buyer';

const pushes = SmartGiftPushMgr.Instance;
const liveIds = () => pushes.getActivePushedGifts().map(({ config }) => config._id);
const tabs = () => textsOn(find('tslbUI/bg/ScrollView'));

async function enterAt(hour: number): Promise<Buyer> {
  const buyer = await Buyer.enter();
  // The target is an hour of the following day, so the skip runs forward whatever the time is now.
  buyer.skip(GameTime.TodayZeroSec + DAY + hour * HOUR - GameTime.Now);
  await buyer.wait(6);
  return buyer;
}

// The number is the count of calls that first brings a push; one call fewer must bring none.
// Amounts add up across calls: three records of 833 diamonds make 2499 and push nothing, the
// fourth makes 3332 and does.
it.each<[string, () => void, number, string]>([
  ['skill upgrades', () => pushes.recordSkillUpgradeSuccess(), 5, '204001'],
  ['skill shortages', () => pushes.recordSkillLack(), 3, '204001'],
  ['equipment upgrades by two levels', () => pushes.recordEquipUpgradeSuccess(2), 3, '204011'],
  ['equipment shortages', () => pushes.recordEquipLack(), 3, '204011'],
  ['draws with ten bright keys', () => pushes.recordGemBoxConsume('box2', 10, 0), 2, '204021'],
  ['draws with one plain key', () => pushes.recordGemBoxConsume('box1', 1, 0), 20, '204021'],
  ['draws for 833 diamonds', () => pushes.recordGemBoxConsume('box1', 0, 833), 4, '204021'],
  ['gem washes', () => pushes.recordGemWashSuccess(), 3, '204031'],
  ['breakthroughs', () => pushes.recordEquipBreakthroughSuccess(), 3, '204041'],
  ['circle upgrades', () => pushes.recordFormationAdvanceSuccess(), 3, '204051'],
])('pushes the cheapest fitting pack after %s', async (_name, record, needed, packId) => {
  const buyer = await enterAt(9);
  for (let i = 1; i < needed; i++) record();
  expect(liveIds()).toEqual([]);
  record();
  openWaitingOffer();
  await buyer.wait(1);
  expect([liveIds(), textOf('packName'), pushes.hasRedPoint()]).toEqual([
    [packId],
    shopNewConfig.GetConfig(packId)!.name,
    true,
  ]);
});

it('pushes twice a day, and runs out at midnight', async () => {
  const buyer = await enterAt(9);
  const liveAfter = (seconds: number) => {
    buyer.skip(seconds);
    pushes.tickExpiredSessions();
    pushes.recordGemWashSuccess(3);
    return pushes.getEntryRemainSec();
  };
  // At 9:00 the first push gets 7200 seconds. At 10:00 it still runs, and new washes do not renew
  // it. At 11:00 it has ended and the second push starts. At 13:00 that one has ended too, and a
  // third is refused.
  expect([0, HOUR, HOUR, 2 * HOUR].map(liveAfter)).toEqual([7200, 3600, 7200, 0]);
  // 34 hours after 13:00 it is 23:00 on a later day. Pushing is possible again, but with 3600
  // seconds instead of 7200, since a session ends at midnight.
  expect(liveAfter(DAY + 10 * HOUR)).toBe(GameTime.TodayZeroSec + DAY - GameTime.Now);
  buyer.skip(HOUR);
  expect(pushes.hasEntryVisible()).toBe(false);
});

it('offers each kind of pack at a return to the city of its own, and none that is sold out', async () => {
  const buyer = await enterAt(9);
  pushes.recordSkillUpgradeSuccess(5);
  pushes.recordGemWashSuccess(3);
  pushes.recordEquipBreakthroughSuccess(3);
  // With its three tiers bought the skill push has nothing left to sell, so the calls below must
  // pass over it.
  for (const tier of ['204001', '204002', '204003']) pushes.markBought(tier);
  for (const id of ['204031', '204041']) {
    expect(openWaitingOffer()).toBe(true);
    await buyer.wait(1);
    expect(textOf('packName')).toBe(shopNewConfig.GetConfig(id)!.name);
    await buyer.tap('tslb/bg/BtnClose');
    await buyer.wait(1);
  }
  expect(openWaitingOffer()).toBe(false);
});

it('leaves the player in peace for ten minutes after an offer that opened by itself', async () => {
  const buyer = await enterAt(9);
  pushes.recordSkillUpgradeSuccess(5);
  pushes.recordGemWashSuccess(3);
  const seen = [];
  // The pauses add up to 0, 60 and 600 seconds after the first offer: the second return is too
  // early, the third late enough for the other waiting pack.
  for (const pause of [0, 60, 540]) {
    buyer.skip(pause);
    await buyer.tap('ToggleShop', 'ToggleFight');
    seen.push(isOpen('tslb') && textOf('packName'));
    if (isOpen('tslb')) await buyer.tap('tslb/bg/BtnClose');
    await buyer.wait(1);
  }
  expect(seen).toEqual(['技能礼包Ⅰ', false, '宝石洗练礼包Ⅰ']);
});

it("counts the pushes of a record's older form", async () => {
  await enterAt(9);
  // This form has no typePushCount, just counts by tier. Two entries of one make two pushes, which
  // is the day's limit, so five upgrades push nothing.
  Core.storage.set(`SmartGiftPush_${SPlayer.Inst.id}_skill`, {
    day: GameTime.TodayZeroSec,
    tierTrigger: { a: 1, b: 1 },
  });
  pushes.recordSkillUpgradeSuccess(5);
  expect(liveIds()).toEqual([]);
});

it('sells tier after tier in the pop-up, and ends the push with the last', async () => {
  const buyer = await enterAt(9);
  pushes.recordSkillUpgradeSuccess(5);
  openWaitingOffer();
  await buyer.wait(1);
  const prices = [];
  for (let tier = 0; tier < 3; tier++) {
    prices.push(textOf('tslb/bg/btn_buy'));
    await buyer.tap('tslb/bg/btn_buy');
    await buyer.pay();
  }
  expect([prices, isOpen('tslb'), liveIds()]).toEqual([[6, 30, 68].map(giftCards), false, []]);
  expect(buyer.count(Item.coins)).toBeGreaterThanOrEqual(75_000);
});

it('flies the pop-up to the entry button, whose screen follows the live pushes', async () => {
  const buyer = await enterAt(9);
  pushes.recordSkillUpgradeSuccess(5);
  openWaitingOffer();
  await buyer.wait(1);
  const bg = find('tslb/bg');
  expect(pushes.canFlyToEntryOnClose()).toBe(true);
  Core.message.dispatchEvent('CLOSEPREFAB');
  await buyer.wait(0.4);
  expect(bg.scaleX).toBeLessThan(0.4);
  buyer.skip(HOUR + 60);
  pushes.recordGemWashSuccess(3);
  openWaitingOffer();
  await buyer.wait(1);
  await buyer.tap('tslb/bg/BtnClose');

  await buyer.open(UIe.Prefab.tslbUI);
  expect([tabs(), pushes.hasRedPoint()]).toEqual([['技能礼包Ⅰ', '宝石洗练礼包Ⅰ'], false]);
  // 3660 of the skill pack's 7200 seconds were skipped, which leaves 59:00 at most, and the short
  // waits bring that down to 58 minutes and some seconds.
  expect(textOf('title2')).toMatch(/\(58:\d\d\)$/);
  await buyer.tap('button2', 'button2', 'tslbUI/bg/btn_buy');
  await buyer.pay();
  expect([tabs()[1], find('button2/Checkmark').active, textOf('tslbUI/bg/btn_buy')]).toEqual([
    '宝石洗练礼包Ⅱ',
    true,
    giftCards(30),
  ]);

  // Both counters are set to two pushes, the limit of the day, so neither pack can be pushed anew
  // when its time ends. The skill pack then goes within the first hour, the gem pack within the
  // second, and the empty screen closes itself.
  for (const type of [SmartGiftPushType.Skill, SmartGiftPushType.GemWash])
    Core.storage.set(`SmartGiftPush_${SPlayer.Inst.id}_${type}`, {
      ...pushes.getCounter(type),
      typePushCount: 2,
    });
  buyer.skip(HOUR);
  await buyer.wait(1.5);
  expect(tabs()).toEqual(['宝石洗练礼包Ⅱ']);
  buyer.skip(HOUR);
  await buyer.wait(2);
  expect(isOpen('tslbUI')).toBe(false);
});

it('reads a pack by its Chinese name, and its discount', async () => {
  await Buyer.enter();
  const pack = shopNewConfig.GetConfig('204001')!;
  const activity = (name: string) => activityOf({ ...pack, name: ready(name) });
  const packs = ShopNew.rows.flatMap(({ shopType, name }) => (shopType === 204 && name ? name : []));
  const activities = (names: string[]) => [...new Set(names.map(activity))];
  expect(activities(packs.map(({ cn }) => cn))).toEqual(Object.values(SmartGiftPushType));
  expect(activities(packs.map(({ en }) => en))).toEqual([undefined]);
  // This name speaks of skills and of gem washing, and has 炼 where the packs' own names have 练.
  // Gem washing must win over skills.
  expect(activity('技能与宝石洗炼')).toBe('gemWash');
  // The number is the part taken off, and the text gives the tenths still to pay: 0.3 off leaves
  // 7, 0.35 leaves 6.5.
  expect([0.3, 0.35, undefined].map(discountText)).toEqual(['7折', '6.5折', '']);
});
