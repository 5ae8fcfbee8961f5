/*
 * Buys from the smaller shops as a player would: the weapon offer, the skill packs, the arena
 * shop, the daily specials, the mall and an older gift panel. The tests seed a balance and open a
 * panel, then pay through the pop for vouchers or the one for diamonds. What follows is checked on
 * both sides, in the record and in the badges, stamps and tabs on the screen. Reward pops are
 * closed on the way, before the next press is made.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { ActivityUICmpt } from '#game/activity/welfare/ActivityUICmpt';
import { Tab } from '#game/activity/welfare/welfareTabs';
import { ShopGiftItemCmpt } from '#game/shop/offers/ShopGiftItemCmpt';
import { GiftInShopCmpt } from '#game/shop/older/GiftInShopCmpt';
import { ShopArenaCmpt } from '#game/shop/older/ShopArenaCmpt';
import { ShopArenaItemCmpt } from '#game/shop/older/ShopArenaItemCmpt';
import { ShopManager } from '#game/shop/ShopManager';
import { DayTeQuGiftCmpt } from '#game/shop/side/DayTeQuGiftCmpt';
import { MallSection, ShopGiftListItemCmpt } from '#game/shop/side/ShopGiftListItemCmpt';
import { ShopGiftRewardItem } from '#game/shop/side/ShopGiftRewardItem';
import { ShopGiftUICmpt } from '#game/shop/side/ShopGiftUICmpt';
import { SkillZlItemBtnCmpt } from '#game/shop/side/SkillZlItemBtnCmpt';
import { SkillZlItemCmpt } from '#game/shop/side/SkillZlItemCmpt';
import { SkillZlUlCmpt } from '#game/shop/side/SkillZlUlCmpt';
import { TeHuiShopCmpt } from '#game/shop/side/TeHuiShopCmpt';
import { GameTime } from '#main/core/time/GameTime';
import { WEEK } from '#main/core/time/seconds';
import { lang } from '#main/lang/Language';
import { FREE_GIFT } from '#main/net/contracts/shop';
import { Item } from '#main/player/items/Item';
import { skillIds } from '#main/player/skills/skillIds';
import { UIe } from '#main/ui/RES';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';
import type { Fight } from '#tests/battle/fight';
import { open, press, wait, withItems } from '#tests/boxes/shopping';
import { find, isOpen, shown } from '#tests/engine/headless';
import { watchToasts } from '#tests/ui/toasts';

afterEach(() => vi.restoreAllMocks());

/**
 * Agrees to pay in the useCard pop, and waits longer than an ordinary press does.
 */
const payVouchers = (game: Fight) => press(game, 'useCard/bg/footer/confirm', 4);

it('the weapon offer is bought from the city, wants a choice, and leaves with its weapon', async () => {
  const game = await withItems({ [Item.vouchers]: 30 });
  const toasts = watchToasts();
  await press(game, 'entry_th');
  const offer = find('teHuiShop').getComponent(TeHuiShopCmpt)!;
  await press(game, 'btn_Buy');
  // The red point stands for a weapon that is paid for and not yet collected, so it must be absent
  // before the payment and present after it.
  expect(shown('entry_th/icon/RedPoint')).toBeUndefined();
  await payVouchers(game);
  expect(shown('entry_th/icon/RedPoint')).toBeDefined();
  await press(game, 'btn_lq');
  // Collecting without a choice yields only this toast. The offer stays open, and the same button
  // works once a weapon is chosen.
  expect(toasts).toContain(lang.format('qxzygzb'));
  await press(game, offer.itemList.children[2]);
  await press(game, 'btn_lq');
  // The weapon is recognised by its attributes, not by its place among the equipments: one piece
  // must hold both att1 and att2, in whatever order and with whatever else.
  const lines = Object.values(game.record.equipments).map(({ attributes }) =>
    Object.values(attributes).map(({ id }) => id),
  );
  expect(lines).toContainEqual(expect.arrayContaining([offer.att1, offer.att2]));
  expect([offer.att2, isOpen('teHuiShop'), shown('entry_th')]).toEqual(['6', false, undefined]);
});

it('skill packs sell out one by one; a locked skill ignores taps, and a sold-out skill loses its tab', async () => {
  const game = await withItems({ 10001: 240, [Item.vouchers]: 30 });
  const shop = await open(game, UIe.Prefab.skillZlUI, SkillZlUlCmpt);
  const [skill] = shop.arr;
  const packs = shop.list.getComponentsInChildren(SkillZlItemCmpt).filter(({ node }) => node.active);
  const locked = shop.btnList.getComponentsInChildren(SkillZlItemBtnCmpt).find(({ lock }) => lock.active)!;
  // The handler is called directly, so it must itself refuse a locked skill; btnType staying at 0
  // shows that the tab did not change.
  locked.onTap();
  expect([shop.btnType, packs.length]).toEqual([0, 3]);
  await press(game, packs[0].adBtn);
  await press(game, 'closeBtn', 1.5);
  await press(game, packs[1].btn_Buy);
  // Pressing the button has only opened the question. The 240 diamonds are spent once it is
  // confirmed, and the value then reads 0.
  expect(shop.itemValue.string).toBe('240');
  await press(game, 'Tips4/bg/footer/btn2', 1.5);
  await press(game, 'closeBtn', 1.5);
  await press(game, packs[2].btn_Buy);
  await payVouchers(game);
  await press(game, 'closeBtn', 1.5);
  // Gives false for a pack without a visible stamp, so a stamp that is hidden fails the match even
  // if its frame has the right name.
  const stamps = packs.map(({ soldout }) => soldout.node.active && soldout.frame?.name);
  expect([shop.itemValue.string, ...stamps]).toEqual([
    '0',
    expect.stringContaining('已领取'),
    expect.stringContaining('售罄'),
    expect.stringContaining('售罄'),
  ]);
  await press(game, 'skillZlUI/bg/BtnClose');
  const again = await open(game, UIe.Prefab.skillZlUI, SkillZlUlCmpt, shop.arr[7]);
  // The skill that stood first has lost its tab, so all later ones move up by one: the skill at
  // index 7 of the old list is now at 6.
  expect([again.arr.includes(skill), again.btnType]).toEqual([false, 6]);
});

it('the skill packs open on the first skill that the player can use', async () => {
  const game = await withItems({ [Item.vouchers]: 7 }, (global) => {
    // Marks all three packs of each skill as bought, under ids such as 2031011 for skill 101 and
    // pack 1. These skills then have no tab, and the list begins with 115.
    for (const skill of [101, 105, 110])
      for (const id of [1, 2, 3].map((n) => `203${skill}${n}`)) global.shopNewExchange[id] = { id, count: 1 };
  });
  const { arr, btnType, giftCards } = await open(game, UIe.Prefab.skillZlUI, SkillZlUlCmpt);
  // The first tab and the chosen one differ: 115 leads the list, but the panel opens on 121.
  expect([arr[0], arr[btnType], giftCards.string]).toEqual([115, 121, '7']);
});

it.each([4, 5, 14])('the skill packs scroll to the tab of a new skill (%i)', async (index) => {
  const game = await withItems({});
  const shop = await open(game, UIe.Prefab.skillZlUI, SkillZlUlCmpt, skillIds[index]);
  await wait(game, 1.5);
  const tab = shop.btnList.getComponentsInChildren(SkillZlItemBtnCmpt).find(({ select }) => select.active)!;
  // Both boxes are in world coordinates, so they can be compared although the tab sits inside the
  // scrolled content. The tab must lie wholly within the window from left to right.
  const [box, window] = [tab.node, shop.toggleGroupRoot.view].map(({ worldBox }) => worldBox);
  expect([tab.Id, box.left >= window.left, box.right <= window.right]).toEqual([skillIds[index], true, true]);
});

it('the arena shop sells for the exact price, and counts a cooldown down', async () => {
  const game = await withItems({ jjcCoin: 500 });
  // Set before the panel opens, so the second cell starts in its cooldown with the buy button
  // hidden.
  ShopManager.Instance.arenaItems[2] = { id: '2', count: 1, cdTime: GameTime.Now + 5 };
  const shop = await open(game, UIe.Prefab.shopArena, ShopArenaCmpt);
  const cells = shop.list.getComponentsInChildren(ShopArenaItemCmpt);
  expect([cells[0].limitNum.string, cells[1].btn_Buy.node.active]).toEqual(['', false]);
  // One wait serves two checks: 6 seconds cover the purchase and outlast the 5 of the cooldown.
  // The price takes exactly the 500 coins held, so a balance equal to the price must be enough.
  await press(game, cells[5].btn_Buy.node, 6);
  expect([shop.num.string, cells[5].soldout.node.active, cells[1].btn_Buy.node.active]).toEqual([
    '0',
    true,
    true,
  ]);
});

it('a daily special is bought from the packs, and marked as bought', async () => {
  const game = await withItems({ [Item.vouchers]: 1, 10001: 0 });
  await open(game, UIe.Prefab.activityUI, ActivityUICmpt, Tab.packs);
  await press(game, 'Specials');
  const pop = find('dayTeQuGift').getComponent(DayTeQuGiftCmpt)!;
  await press(game, 'btn_Buy1');
  await payVouchers(game);
  // Only the special that was bought is marked; its neighbour stays open, and the diamonds go from
  // 0 to 30.
  expect([pop.yiling1.active, pop.yiling2.active, game.record.character.items[10001].count]).toEqual([
    true,
    false,
    30,
  ]);
});

it('the mall, behind the gifts, pays a milestone on the day of the purchase that reaches it', async () => {
  // The record starts with 2 days counted, so that one purchase in this test is enough to reach
  // the first milestone.
  const game = await withItems({ 10001: 480 }, (global) => Object.assign(global, { gifteventAmassDay: 2 }));
  await press(game, 'entry_Activity', 1);
  const gifts = find('activityUI').getComponent(ActivityUICmpt)!;
  await press(game, gifts.btn1.node);
  // Read anew at every call, since the badges change with each step. All three are lit by the free
  // gift; a milestone to collect lights the first two and leaves the third dark.
  const badges = () => [gifts.mallRed, gifts.red2, gifts.red2_1].map(({ active }) => active);
  expect(badges()).toEqual([true, true, true]);
  await press(game, 'Mall');
  const mall = find('shopGiftUI').getComponent(ShopGiftUICmpt)!;
  const sections = mall.list.getComponentsInChildren(ShopGiftListItemCmpt);
  // Takes the first cell of each section; only those of the first two, types 6 and 5, are used.
  const [free, gem] = sections.map(({ node }) => node.getComponentInChildren(ShopGiftItemCmpt)!);
  const [reached, ahead] = mall.milestones.getComponentsInChildren(ShopGiftRewardItem);
  expect(sections.map(({ data }) => data.type)).toEqual([6, 5, 1, 2]);
  expect([free.freeFace.active, gem.freeFace.active]).toEqual([true, false]);

  await press(game, free.btn_Buy);
  await press(game, 'closeBtn', 1.5);
  // Taking the free gift clears the badges but does not count towards the milestone, whose effect
  // stays off.
  expect([badges(), reached.effect.active]).toEqual([[false, false, false], false]);
  await press(game, gem.btn_Buy);
  await press(game, 'Tips4/bg/footer/btn2', 1.5);
  await press(game, 'closeBtn', 1.5);
  expect([badges(), reached.effect.active]).toEqual([[true, true, false], true]);
  // The lit effect is itself the button that collects the milestone. Afterwards it is marked as
  // taken, and the next one is still not reached.
  await press(game, reached.effect);
  expect([badges(), reached.overbox.active, ahead.effect.active]).toEqual([
    [false, false, false],
    true,
    false,
  ]);
  expect(game.record.character.items.Gbox1.count).toBe(5);

  await press(game, 'closeBtn', 1.5);
  await press(game, 'shopGiftUI/bg/BtnClose');
  const listed = gifts.list1.getComponentsInChildren(ShopGiftItemCmpt);
  // The panel below was open all along and must have marked the free gift as taken without being
  // opened again.
  expect(listed.find(({ data }) => data._id === FREE_GIFT)!.soldout.node.active).toBe(true);
});

it('a double tap on the free refresh of the gem gifts takes no diamonds', async () => {
  const game = await withItems({ 10001: 100 });
  UIMgrCmpt.Instance.SaveOnce.push('refreshGifts');
  const mall = await open(game, UIe.Prefab.shopGiftUI, ShopGiftUICmpt);
  const gems = mall.list
    .getComponentsInChildren(ShopGiftListItemCmpt)
    .find(({ data }) => data.type === MallSection.Gems)!;
  const diamonds = () => game.record.character.items[10001].count;
  // The second press comes 0.3 seconds after the first and must be dropped: one refresh is
  // counted, and the 100 diamonds are untouched. The third comes later and is a real one, which
  // costs 50.
  await press(game, gems.refreshBtn.node, 0.3);
  await press(game, gems.refreshBtn.node, 0.7);
  expect([ShopManager.Instance.refreshGiftEventCount, diamonds()]).toEqual([1, 100]);
  await press(game, gems.refreshBtn.node);
  expect([ShopManager.Instance.refreshGiftEventCount, diamonds()]).toEqual([2, 50]);
});

it('the older panel gives a gift a last week once the third after it is reached', async () => {
  const game = await withItems({});
  const panel = await open(game, 'shop/giftInShop', GiftInShopCmpt);
  const tabs = () => panel.tabList.children.filter(({ active }) => active).length;
  expect([tabs(), panel.btnType]).toEqual([4, 3]);
  // Moves the end of the gift a week back while the panel is open. The panel has to notice by
  // itself within the wait, and goes from four tabs to three.
  ShopManager.Instance.getGiftpack(1)!.endTime! -= WEEK;
  await wait(game, 1.2);
  expect(tabs()).toBe(3);
});
