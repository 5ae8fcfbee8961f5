/*
 * Checks the text of a price under four combinations of login and platform, and the question that
 * comes before a payment. The platform and the SDK flag are replaced by spies, which go back after
 * each test because Core.config and NativeMgr.Inst outlive it.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { giftCards, listedPriceText, priceText } from '#game/recharge/prices';
import { Core } from '#main/core/Core';
import { ProductType } from '#main/net/contracts/orders';
import { NativeMgr } from '#main/sdk/NativeMgr';
import { benefitCardConfig } from '#main/tables/initConfig';
import { UIe } from '#main/ui/RES';
import { textOf } from '#tests/engine/headless';
import { Buyer } from '#tests/recharge/Buyer';

afterEach(() => vi.restoreAllMocks());

it.each([
  ['a debug login', false, 'dev', giftCards(30)],
  ['a channel without payment', true, 'mirtano_apk', giftCards(30)],
  ['a channel that takes money', true, 'quicksdk_apk', '￥30'],
  ['TikTok', false, 'tiktok', '￥30'],
])('%s shows the price that it takes', async (_name, isSDK, platform, price) => {
  await Buyer.enter();
  vi.spyOn(NativeMgr.Inst, 'isSDK').mockReturnValue(isSDK);
  vi.spyOn(Core.config.game, 'operationPlatform', 'get').mockReturnValue(platform);
  const card = benefitCardConfig.GetConfig('3_2')!;
  // Two ways to a price must agree: priceText works from the card's row with its Cost passed as
  // cost, listedPriceText from the key price30. The TikTok row expects money although isSDK is
  // false, so that flag alone does not decide.
  expect([priceText({ ...card, cost: card.Cost }), listedPriceText('price30')]).toEqual([price, price]);
});

it('the question before a payment names the product and its price', async () => {
  const buyer = await Buyer.enter();
  await buyer.open(UIe.Prefab.useCard, { type: ProductType.Card, id: '3_2' });
  expect(textOf('message/question')).toBe(`用${giftCards(30)}购买“特权月卡”？`);
});
