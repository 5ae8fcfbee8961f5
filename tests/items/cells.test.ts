/*
 * Drives the item cells, item popups, source links, tips and player heads of a city screen in a
 * headless engine. The city opens once, and the tests share its managers and GUI layers, so some
 * close their popups or put back the values they changed. Most place a cell or prefab, fill it and
 * tap it, then wait with opened or closed because popups arrive asynchronously, while run lets
 * engine time pass. Spies stand in for a running battle, a claimed gift or a slow image.
 */
import { beforeAll, describe, expect, it, vi } from 'vitest';
import { input } from '#engine/input';
import { Node } from '#engine/Node';
import { screen } from '#engine/screen';
import { Label } from '#engine/widgets/Label';
import { showIcon, showPicture } from '#game/city/cells/cellParts';
import type { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { PlayerHeadCmpt } from '#game/city/cells/PlayerHeadCmpt';
import { PlayerHeadMCmpt } from '#game/city/cells/PlayerHeadMCmpt';
import { Dialog } from '#game/city/dialogs/Dialog';
import { ItemSourceHelper } from '#game/city/items/ItemSourceHelper';
import { openItemInfo } from '#game/city/items/openItemInfo';
import { sourceTypesOf } from '#game/city/items/sourceKinds';
import { MiniCurrency } from '#game/city/MiniCurrency';
import { showPowerBanner } from '#game/city/rewards/powerEffect';
import { openTip } from '#game/city/tips/openTip';
import { showEquipTips } from '#game/city/tips/pressTips';
import { ShopManager } from '#game/shop/ShopManager';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { GameTime } from '#main/core/time/GameTime';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { itemConfigs } from '#main/tables/initConfig';
import { UIID } from '#main/ui/UIID';
import { find, isOpen, run, tap, textsOn } from '#tests/engine/headless';
import { closed, opened, place, placeCell } from '#tests/items/screen';
import { playUntil } from '#tests/launch/game';
import { openCity } from '#tests/ui/city';

// The then drops what openCity yields, since vitest would take a function returned from beforeAll
// for a teardown.
beforeAll(() => openCity().then(() => {}), 60_000);

const own = (id: string, count: number) => {
  ItemManager.Instance.GetItem(id).count = count;
};

describe('the item cell', () => {
  // A cost shows the held and the needed amount as two texts: with 1 held of 3 it reads 1 and /3
  // in red, with 5 held it turns white.
  it.each<[string, number, (cell: ItemCmpt) => void, string[], string]>([
    ['a cost that is short', 1, (cell) => cell.showCost('40001', 3), ['1', '/3'], '#ff0000'],
    ['a cost that is met', 5, (cell) => cell.showCost('40001', 3), ['5', '/3'], '#ffffff'],
    ['a reward', 1, (cell) => cell.showReward('40001', 7), ['7'], '#ffffff'],
    ['no count', 1, (cell) => cell.showAlone('40001'), [], '#ffffff'],
  ])('shows %s, whatever it showed before', (_, held, show, texts, color) => {
    own('40001', held);
    const cell = placeCell();
    // Fills the cell with another item and an enormous cost first, so that texts, colour or effect
    // left over from them would fail the checks below.
    cell.showAlone('FW1001');
    cell.showCost('FW1001', 1e9);
    show(cell);
    run(0.1);
    expect(textsOn(cell.node)).toEqual(texts);
    expect(cell.num!.color).toBe(color);
    expect(cell.p_effect3!.active).toBe(false);
  });

  it.each([
    ['a picture', ({ icon }: ItemCmpt) => showPicture(icon!.node, '', 'item/item_10001')],
    ['an icon', ({ icon }: ItemCmpt) => showIcon(icon, 'item/item_10001')],
  ])('keeps its latest picture when %s that was requested earlier loads late', async (_, request) => {
    const cell = placeCell();
    cell.enabled = false;
    const pool = PoolSystem.Inst;
    // Bound before the spy replaces the method, so that deliver still reaches the real loader.
    const load = pool.getSpriteFrame.bind(pool);
    let deliver: (() => Promise<unknown>) | undefined;
    const slow = vi.spyOn(pool, 'getSpriteFrame').mockImplementationOnce((bundle, path, done) => {
      // Holds the request back until the test calls deliver. The promise resolves after done has
      // run, so the last expectation sees whatever the late picture did.
      deliver = () => new Promise((resolve) => load(bundle, path, (...result) => resolve(done!(...result))));
    });
    request(cell);
    slow.mockRestore();

    // The second picture overtakes the first: item_10002 is on show before item_10001 is
    // delivered, and it must stay.
    showPicture(cell.icon!.node, '', 'item/item_10002');
    await playUntil(() => cell.icon!.frame?.name === 'item_10002');
    await deliver!();
    expect(cell.icon!.frame!.name).toBe('item_10002');
  });

  it('handles a tap once after it was set up twice, and selects instead of opening a popup', () => {
    const chosen = vi.fn();
    const cell = placeCell();
    cell.showReward(Item.supplies, 1);
    cell.selectEvent = true;
    // A second setup on top of showReward: a handler added by both would run chosen twice for one
    // tap.
    cell.initParams(['10002', chosen, null]);
    tap(cell.node);
    run(0.2);
    expect(chosen).toHaveBeenCalledOnce();
    expect(isOpen('CommonItemInfo') || isOpen('ItemBoxDetail')).toBe(false);
  });

  it.each([
    [-500, -1000],
    [500, 1000],
  ])('describes its item wholly on screen from (%d, %d)', async (x, y) => {
    const cell = placeCell(x, y);
    cell.showReward('FW1001', 1);
    tap(cell.node);
    const info = await opened('CommonItemInfo');
    const { left, right, top, bottom } = find('bg', info).worldBox;
    // The smallest of the four distances to the screen's edges; a negative one would mean that the
    // box is cut off.
    expect(Math.min(left, bottom, screen.width - right, screen.height - top)).toBeGreaterThanOrEqual(0);
    expect(textsOn(info)).toContain(itemConfigs.GetConfig('FW1001')!.name);
    expect(textsOn(info)).toContain('效果');
    tap(info);
    await closed('CommonItemInfo');
  });

  it('is described at the counter that was tapped, even if that is gone by then', async () => {
    const node = new Node('counter');
    for (const name of ['Digit', 'SpriteSplash']) {
      const child = new Node(name);
      child.addComponent(Label);
      node.addChild(child);
    }
    const counter = node.addComponent(MiniCurrency);
    counter.itemId = 'FW1001';
    Core.gui.popup.addChild(node);
    run(0.1);
    counter.gotoView();
    // Destroyed before the popup is awaited, so the popup can't depend on the counter still being
    // there when it opens.
    node.destroy();
    tap(await opened('CommonItemInfo'));
    await closed('CommonItemInfo');
  });

  it("doesn't wait for the power effect to end", async () => {
    const cell = placeCell();
    cell.showReward(Item.coins, 1);
    showPowerBanner(1, 2, 1);
    await opened('AttackUpgradeEffect');
    tap(cell.node);
    // Checked without waiting: the tap itself has to end the effect, not queue the description
    // behind it.
    expect(isOpen('AttackUpgradeEffect')).toBe(false);
    await opened('CommonItemInfo');
  });

  it('queues no description behind another tip', async () => {
    const cell = placeCell();
    openTip(UIID.CommonEquipTips, () => {});
    // The equipment tip was requested just before and is not awaited; the description must not be
    // kept in params to follow it.
    openItemInfo(cell.node, Item.coins, 1, () => 0);
    expect(Core.gui.system.params).toEqual([]);
  });
});

describe('item sources', () => {
  it.each([
    ['40000', ['mainStage', 'shopResource']],
    ['40007', []],
    ['glyph101', ['firstGift', 'highGemDraw']],
    ['sk1001', ['activityNotOpen']],
    ['FW1001', ['phantom', 'shopResource']],
    ['', []],
  ])('of "%s" are %j', (id, types) => expect(sourceTypesOf(id)).toEqual(types));

  it('lead from a cell to the page that yields the item, closing what was open', async () => {
    Morv.mainUICtrl!.onBtnEquipClick();
    const toCity = vi.spyOn(Morv.mainUICtrl!, 'onBtnFightClick');
    Dialog.openPromptBox({ content: '?' });
    await opened('ConfirmationBox');
    const cell = placeCell();
    cell.showCost(Item.coins, 1);
    tap(cell.node);
    tap(find('gotoSource', await opened('CommonItemInfo')));
    tap(find('go', await opened('CommonItemFrom')));
    expect(toCity).toHaveBeenCalledOnce();
    expect(Core.gui.popup.children).toEqual([]);

    // The same prompt must open again, so closing it on the way left nothing behind that blocks
    // it.
    Dialog.openPromptBox({ content: '?' });
    await opened('ConfirmationBox');
  });

  // Level 8 is the threshold of the first gift: 7 is refused, and 8 goes through unless a battle
  // runs or the gift is claimed. Every refusal has its own toast.
  it.each([
    { level: 7, inBattle: false, toast: '需要通关第8关' },
    { level: 8, inBattle: true, toast: '战斗中无法跳转' },
    { level: 8, inBattle: false, toast: undefined },
    { level: 8, inBattle: false, isClaimed: true, toast: '奖励已全部领取' },
  ])('answer $toast at level $level', ({ level, inBattle, isClaimed = false, toast }) => {
    const { hGlobal } = SPlayer.Inst;
    const before = hGlobal.max_level;
    hGlobal.max_level = level;
    const spies = [
      vi.spyOn(features.battle, 'isRunning').mockReturnValue(inBattle),
      vi.spyOn(Core.gui, 'toast'),
      vi.spyOn(ShopManager.Instance, 'getFirstGiftSalesIsWC').mockReturnValue(isClaimed),
    ];
    // Records the order: the callback given to tryNavigate comes first, then the source's own go.
    // A refusal runs neither.
    const steps: string[] = [];
    const gift = { type: 'firstGift', name: '', go: () => steps.push('go') } as const;
    ItemSourceHelper.tryNavigate(gift, () => steps.push('first'));
    expect(spies[1].mock.lastCall?.[0]).toBe(toast);
    expect(steps).toEqual(toast ? [] : ['first', 'go']);
    // The player and the spied objects are shared, so later rows and tests need the old level and
    // the real methods back.
    hGlobal.max_level = before;
    for (const spy of spies) spy.mockRestore();
  });

  it('are named in the notice of an item that has none to go to', async () => {
    const followed = vi.fn();
    ItemSourceHelper.showItemLack(Item.circleShards, followed);
    const notice = await opened('TipsNoItem');
    expect(textsOn(notice)).toEqual(
      expect.arrayContaining(['法阵碎片不足', `获取途径：${itemConfigs.GetConfig('FZSP1')!.source}`]),
    );
    tap(find('confirm', notice));
    expect(followed).toHaveBeenCalledOnce();
  });
});

it('a pressed piece shows all four attributes until the finger lifts, and a tapped one until the next tap', async () => {
  const node = place('Common/PropItem', -500);
  showEquipTips(node, 'Staff', 5, 'one', 'two', 'three', 'four');
  const { x, y } = node.worldPosition;
  input.touchStart(1, x, y);
  const tip = await opened('CommonEquipTips');
  // Four attributes share three labels: the last label holds two of them, joined by a line break.
  expect(textsOn(tip)).toEqual(['Staff', 'one', 'two', 'three\nfour']);
  expect(find('bg', tip).x).toBe(-249);
  // The finger stays down for half a second, and the tip goes when it lifts. After the plain tap
  // below, it takes another tap to close it.
  run(0.5);
  input.touchEnd(1, x, y);
  expect(isOpen('CommonEquipTips')).toBe(false);
  tap(node);
  tap(await opened('CommonEquipTips'));
  expect(isOpen('CommonEquipTips')).toBe(false);
});

describe('heads', () => {
  it.each([true, false])("can be tapped only if they are another player's: %s", async (isOther) => {
    const tapped = vi.fn();
    const head = place('acom/playerHead').getComponent(PlayerHeadCmpt)!;
    head.initParams([2, tapped, null]);
    head.isOther = isOther;
    await playUntil(() => head.spr_head.frame);
    tap(head.node);
    expect(tapped).toHaveBeenCalledTimes(Number(isOther));
    expect(head.spr_head.frame!.name).toBe('head_1002');
  });

  // A frame that was never owned and one that ran out read alike, but only the first shows the
  // lock. 200,000 seconds are about 2.3 days, and the text must contain a 3.
  it.each([
    { left: undefined, text: '暂未解锁', locked: true },
    { left: -86_400, text: '暂未解锁', locked: false },
    { left: Number.POSITIVE_INFINITY, text: '永久', locked: false },
    { left: 200_000, text: expect.stringContaining('3'), locked: false },
  ])('a frame with $left s left reads $text', ({ left, text, locked }) => {
    const { frameList } = SPlayer.Inst.hGlobal.headerInfo;
    frameList.delete('2005');
    // Infinity stands for a frame without an end, stored as endTime -1. With undefined no entry is
    // added, so the delete above leaves the frame unowned.
    if (left) frameList.set('2005', { id: 2005, endTime: Number.isFinite(left) ? GameTime.Now + left : -1 });
    const frame = place('acom/playerHeadM').getComponent(PlayerHeadMCmpt)!;
    frame.initParams('2005');
    run(0.1);
    expect([frame.headTime.string, frame.lock.active]).toEqual([text, locked]);
  });
});
