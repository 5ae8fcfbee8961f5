/*
 * Opens boxes, reward dialogs, reward panels, power effects and confirmations in a headless city
 * and checks what they show, spend and call back. The city and its player are shared, so some
 * tests compare amounts before and after, and dialogs are closed to make way for the next. Rewards
 * reach a dialog as a server reply or as a hand-made object such as a frameList, and the texts are
 * then read from its list. The last tests call text and attribute helpers without opening a panel.
 */
import { beforeAll, describe, expect, it, onTestFinished, vi } from 'vitest';
import { input } from '#engine/input';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { EditBox } from '#engine/widgets/EditBox';
import { ScrollView } from '#engine/widgets/ScrollView';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { CommonDoubleDialog } from '#game/city/dialogs/CommonDoubleDialog';
import { Dialog } from '#game/city/dialogs/Dialog';
import { ItemBoxDetailCmpt } from '#game/city/items/ItemBoxDetailCmpt';
import { showRewardBox } from '#game/city/rewards/AwardDialogUI';
import { OrdinaryRewardsView } from '#game/city/rewards/OrdinaryRewardsView';
import { openAwardDialog } from '#game/city/rewards/openAwardDialog';
import { showPowerChange } from '#game/city/rewards/powerEffect';
import { RewardPopCmpt } from '#game/city/rewards/RewardPopCmpt';
import { attributeRanges, gemsLike } from '#game/city/tips/attributeTexts';
import { paragraphsOf } from '#game/city/tips/CommonDescribeView';
import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { NetworkClient } from '#main/net/NetworkClient';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { darkmoonTotalConfig, itemConfigs, shopConfig } from '#main/tables/initConfig';
import { ExcelMPhantomRewards } from '#main/tables/phantom/ExcelMPhantomRewards';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { UIe } from '#main/ui/RES';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';
import { find, isOpen, run, tap, textsOn } from '#tests/engine/headless';
import { closed, opened, openPanel, place } from '#tests/items/screen';
import { playUntil } from '#tests/launch/game';
import { owned } from '#tests/player/owned';
import { openCity } from '#tests/ui/city';

beforeAll(() => openCity().then(() => {}), 60_000);

const AWARD = 'CommonAwardDialog';
const nameOf = (id: string) => itemConfigs.GetConfig(id)!.name;
const listed = (dialog: Node) => textsOn(find('ScrollProp', dialog));
const countIn = (panel: Node) => Number(panel.getComponentInChildren(EditBox)!.string);

describe('a box', () => {
  it('of choice asks for a choice, is spent once on a double tap and shows the gain', async () => {
    // The shared player may hold some already, so the gain is measured against these counts.
    const [boxes, drawings] = [owned(Item.drawingChoices), owned('40002')];
    const toast = vi.spyOn(Core.gui, 'toast');
    const panel = await openPanel(UIe.Prefab.ItemBoxDetail, ['DrawingChoice', true]);
    tap('onTapUse');
    expect(toast).toHaveBeenLastCalledWith('请选择一个物品！');

    const cell = panel.getComponent(ItemBoxDetailCmpt)!.ItemContent.children[1];
    tap(cell);
    tap(await opened('CommonItemInfo'));
    await closed('CommonItemInfo');
    // Waits for the dark layer of the closed description to go as well, before the panel beneath
    // is tapped again.
    await playUntil(() => !Core.gui.system.black.enabled);
    expect(panel.getComponent(ItemBoxDetailCmpt)!.Select.worldPosition).toEqual(cell.worldPosition);
    tap(find('plus', panel));
    tap('onTapUse');
    // Tapped again before anything is awaited. Plus raised the count from 1 to 2 and a box gives
    // 10, so 20 drawings for 2 boxes prove a single use; two uses would cost 4 boxes.
    tap('onTapUse');
    expect(listed(await opened(AWARD))).toEqual(['20', nameOf('40002')]);
    expect([owned(Item.drawingChoices), owned('40002')]).toEqual([boxes - 2, drawings + 20]);
    expect(panel.isValid).toBe(false);
  });

  it('outside the bag lists its unpacked contents and has no controls', async () => {
    const panel = await openPanel(UIe.Prefab.ItemBoxDetail, ['SupplyBox', false]);
    const box = panel.getComponent(ItemBoxDetailCmpt)!;
    expect(box.ItemContent.getComponentsInChildren(ItemCmpt).map(({ itemId }) => itemId)).toEqual([
      '10002',
      '40000',
      '90000',
      '50000',
    ]);
    expect([box.useGroupNode.active, box.itemGroupNode.height]).toEqual([false, 550]);
  });

  it('opens as many as the server allows at once', async () => {
    const before = owned(Item.drawings);
    const panel = await openPanel(UIe.Prefab.ItemBoxDetail, ['40000', true]);
    // Max picks 1000, which the server accepts in one go, and the owned count must fall by exactly
    // that.
    tap(find('max', panel));
    tap('onTapUse');
    await opened(AWARD);
    expect(owned(Item.drawings)).toBe(before - 1000);
  });

  it('counts faster while plus is held, up to what is owned', async () => {
    ItemManager.Instance.GetItem(Item.supplies).count = 100;
    const panel = await openPanel(UIe.Prefab.ItemBoxDetail, ['SupplyBox', true]);
    const { x, y } = find('plus', panel).worldPosition;
    input.touchStart(1, x, y);
    // The waits add up while the finger stays down. The count starts at 1, and the press itself
    // makes it 2; after 0.2 seconds it is 3. The next 0.9 seconds add 9, about one per 0.1 second,
    // and the 0.5 seconds after that add 10, one per 0.05 second. Ten more seconds run into the
    // 100 owned.
    const counts = [0, 0.2, 0.9, 0.5, 10].map((seconds) => {
      run(seconds, 0.05);
      return countIn(panel);
    });
    input.touchEnd(1, x, y);
    expect(counts).toEqual([2, 3, 12, 22, 100]);
  });
});

describe('the reward dialog', () => {
  it.each([
    [
      'by its key',
      (reply: object) => UIMgrCmpt.Instance.OpenPrefabByType(UIe.Prefab.rewardPop, [reply, null, null]),
    ],
    ['as a reward box', showRewardBox],
  ])('opened %s shows each of two replies its own gains', async (_, show) => {
    let replies = 0;
    for (const [itemId, customId] of [
      ['DrawingChoice', '40003'],
      ['ScrollChoice', '90004'],
    ]) {
      // Both requests go out without waiting for each other, so two dialogs are asked for in quick
      // succession and neither may swallow or mix up the other's gains.
      NetworkClient.DoGamePostAsync('global_useItem', { itemId, count: 1, customId }, (reply) => {
        show(reply);
        replies++;
      });
    }
    await playUntil(() => replies === 2);
    for (const id of ['40003', '90004']) {
      const dialog = await opened(AWARD);
      expect(listed(dialog)).toEqual(['10', nameOf(id)]);
      tap(find('confirmBtn', dialog));
    }
    await closed(AWARD);
  });

  it('closes at once with nothing to show, and lets the next one open', async () => {
    const onClose = vi.fn();
    // Left-over cached rewards must not leak into a dialog: the empty reply closes at once, and
    // the next one lists the bronze frame alone, without the 5 of item 10002.
    SPlayer.Inst.hItems.cacheRewards = [{ id: '10002', count: 5 }];
    openAwardDialog({}, { onClose });
    openAwardDialog({ frameList: ['2001'] });
    expect(listed(await opened(AWARD))).toEqual(['青铜边框']);
    expect(onClose).toHaveBeenCalledOnce();
  });

  it('shows sixteen rewards without scrolling, and that there are more', async () => {
    for (const [count, scrolls] of [
      [16, false],
      [17, true],
    ] as const) {
      // Equal entries are not merged, so repeating one frame is enough to fill the list.
      openAwardDialog({ frameList: Array<string>(count).fill('2001') });
      const dialog = await opened(AWARD);
      run(4);
      const list = find('ScrollProp', dialog).getComponent(ScrollView)!;
      expect(list.getMaxScrollOffset().y > 0).toBe(scrolls);
      tap(find('confirmBtn', dialog));
      await closed(AWARD);
    }
  });

  it.each([1, 8, 16])(
    'of %i rewards has the toasts of before and after its opening below it',
    async (count) => {
      const notices = () => Core.gui.notify.children.filter(({ name }) => name === 'CommonTips');
      // Toasts of earlier tests would be counted below, so they have to be gone first.
      await playUntil(() => notices().length === 0);
      TipsMgr.show('gmcg');
      openAwardDialog({ frameList: Array<string>(count).fill('2001') });
      const dialog = await opened(AWARD);
      TipsMgr.show('drawsuccess');
      await playUntil(() => notices().length === 2);
      run(0.2);
      const tops = notices().map((notice) => notice.worldBox.top);
      // Height grows upwards: the highest toast must stay under the button, and the top of the
      // lowest above 50.
      expect(Math.max(...tops)).toBeLessThan(find('confirmBtn', dialog).worldBox.bottom);
      expect(Math.min(...tops)).toBeGreaterThan(50);
    },
  );

  // The button names the new level only if all boxes are claimed and the rewards came from a level
  // box. The event follows the claimed state alone, so the second row reads 确定 and still
  // dispatches AllLevelBoxGot.
  it.each([
    { allClaimed: true, isLevelBox: true, button: '前往新关卡' },
    { allClaimed: true, isLevelBox: false, button: '确定' },
    { allClaimed: false, isLevelBox: true, button: '确定' },
  ])('reads $button with all boxes claimed: $allClaimed, from a level box: $isLevelBox', async (test) => {
    const claimed = vi.spyOn(SPlayer.Inst.hPve, 'allLevelBoxHasGot').mockReturnValue(test.allClaimed);
    const events = vi.spyOn(Core.message, 'dispatchEvent');
    openAwardDialog({ frameList: ['2001'] }, test);
    const button = find('confirmBtn', await opened(AWARD));
    expect(textsOn(button)).toEqual([test.button]);
    tap(button);
    expect(events.mock.calls.some(([name]) => name === 'AllLevelBoxGot')).toBe(test.allClaimed);
    claimed.mockRestore();
    events.mockRestore();
  });

  it('of given amounts keeps ids that are not numbers and skips what is no reward', async () => {
    Dialog.openRewardDialog({ items: [{ id: 'wallup', count: 234567 }, 'junk', null] });
    const dialog = await opened('UniversalRewardDialog');
    // 234567 is 23.4567 times 万, ten thousand, and is shown rounded to two decimals.
    expect(listed(dialog)).toEqual(['23.46万', nameOf('wallup')]);
    expect(find('PropsIcon', dialog).active).toBe(true);
  });
});

describe('the reward panel', () => {
  it('leaves out empty entries, fits a short list and calls back from its mask', async () => {
    const done = vi.fn();
    // The two entries with a count of 0 are dropped. What remains is the frame, listed first with
    // a 1, and the 5 of item 10001: two cells, which give the list its width of 487.5.
    const items = [
      { id: '10002', count: 0 },
      { id: 'afmask', count: 0 },
      { id: '10001', count: 5 },
    ];
    const panel = await openPanel(
      UIe.Prefab.rewardPopOld,
      [{ items, frameList: ['2001'] }, done, null],
      'rewardPop',
    );
    const { list1, list } = panel.getComponent(RewardPopCmpt)!;
    expect(textsOn(list1)).toEqual(['1', '5']);
    expect([list1.width, list.node.height]).toEqual([487.5, 150]);
    input.touchStart(1, 20, 20);
    input.touchEnd(1, 20, 20);
    expect(done).toHaveBeenCalledOnce();
  });

  it('ticks the tiers of the Faire up to the first that is not claimed', async () => {
    const tiers = darkmoonTotalConfig.GetArrConfig();
    // Only the third tier is reported as unclaimed. The tiers after it count as claimed but still
    // get no tick, because the ticks stop at the first gap.
    const claims = vi.spyOn(features.darkmoon, 'hasClaimed').mockImplementation((id) => id !== tiers[2]._id);
    // Runs even when an expectation fails, so the replaced hasClaimed does not reach later tests.
    onTestFinished(() => claims.mockRestore());
    const items = tiers.map(({ extractNum }) => ({ id: '10001', count: 1, extractNum }));
    const panel = await openPanel(UIe.Prefab.rewardPopYrj, { items, yrj: true });
    const ticks = panel.getComponentsInChildren(ItemCmpt).map(({ select }) => select!.active);
    expect(ticks).toEqual(tiers.map((_, i) => i < 2));
  });
});

it('a reached tier of a reward track is claimed by a tap', async () => {
  const claim = vi.fn();
  const item = place('Common/PropItem');
  const tier = new Node();
  // Must come before the item moves: once it is a child of tier, its parent is tier itself.
  item.parent!.addChild(tier);
  item.name = 'PropItem01';
  for (const child of [item, new Node('over')]) tier.addChild(child);
  const view = tier.addComponent(OrdinaryRewardsView);
  view.setData(ExcelMPhantomRewards.Inst.getAllData()[0], false);
  view.setClaimHandler(claim);
  // With the tier marked as reached, the tap claims instead of opening the item's description, the
  // over node is hidden and the effect shows.
  view.isGet(true);
  tap(item);
  run(0.3);
  expect(claim).toHaveBeenCalledOnce();
  expect([isOpen('CommonItemInfo'), find('over', tier).active, find('tx_effect4', item).active]).toEqual([
    false,
    false,
    true,
  ]);
});

// Changes in quick succession merge into one effect, from the first old value to the last new one:
// 1000 to 1300 in three steps reads 1300 and +300. If the power returns to where it began, neither
// number appears.
it.each([
  { changes: [1000, 1100, 1250, 1300], shown: ['1300', ' +300'] },
  { changes: [1300, 1200], shown: ['1200', ' -100'] },
  { changes: [1300, 1200, 1300], shown: [] },
])('changes of the power through $changes show as one', async ({ changes, shown }) => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  for (let i = 1; i < changes.length; i++) {
    showPowerChange(changes[i - 1], changes[i]);
    // Every change restarts the delay: after three of them 3000 ms have passed since the first,
    // and nothing is open yet. The 200 ms below complete it, so the delay lies between 1000 and
    // 1200 ms.
    vi.advanceTimersByTime(1000);
  }
  expect(isOpen('AttackUpgradeEffect')).toBe(false);
  vi.advanceTimersByTime(200);
  vi.useRealTimers();
  await playUntil(() => stage.root.find('AttackUpgradeEffect'));
  const effect = find('AttackUpgradeEffect');
  run(0.9);
  expect(textsOn(effect).slice(1)).toEqual(shown);
  run(0.8);
  expect([effect.isValid, Core.gui.system.params]).toEqual([false, []]);
});

describe('confirmations', () => {
  it.each([
    ['sureBtn', ['confirm']],
    ['cancelBtn', ['cancel']],
    ['closeBtn', ['close']],
  ])("a prompt's %s calls only its own callback", async (button, expected) => {
    const calls: string[] = [];
    const note = (name: string) => () => calls.push(name);
    Dialog.openPromptBox({
      confirmCallback: note('confirm'),
      cancelCallback: note('cancel'),
      closeCallback: note('close'),
    });
    const box = await opened('ConfirmationBox');
    expect(textsOn(find('title', box))).toEqual(['提示']);
    tap(find(button, box));
    await closed('ConfirmationBox');
    expect(calls).toEqual(expected);
  });

  it('the cost dialog passes on the skill and the tick, and takes only the first answer', async () => {
    const [confirm, cancel] = [vi.fn(), vi.fn()];
    CommonDoubleDialog.open((dialog) => {
      dialog.showTipOfTheDay();
      dialog.init(101, 'item/item_90001', 500, 3, confirm, cancel);
    });
    const dialog = await opened('CommonDoubleDialog');
    // The tick comes before the answer, so that confirm receives true. Cancel is tapped right
    // after, before the closing is awaited, and must no longer count.
    for (const name of ['TipOfTheDay', 'sureBtn', 'cancelBtn']) tap(find(name, dialog));
    await closed('CommonDoubleDialog');
    expect([confirm.mock.calls, cancel.mock.calls]).toEqual([[[101, true]], []]);
  });

  // The typed count is kept between 1 and the 5 left: 0 becomes 1, 999 becomes 5, and text that is
  // no number becomes 1.
  it.each([
    ['0', 1],
    ['999', 5],
    ['3', 3],
    ['x', 1],
  ])('typing %s with 5 purchases left buys %d', async (typed, count) => {
    const buy = vi.fn();
    const offer = shopConfig.GetConfig(1004)!;
    const panel = await openPanel(UIe.Prefab.CommonCountRestricted, [offer, '', 0, buy]);
    const box = panel.getComponentInChildren(EditBox)!;
    box.string = typed;
    for (const handler of box.ended) handler.call(box);
    expect(textsOn(find('onTapBuy', panel))).toEqual([String(count * offer.price)]);
    tap('onTapBuy');
    expect(buy).toHaveBeenCalledExactlyOnceWith(count);
    // Since buy is a mock, the test itself sends the success event on which the panel closes.
    Core.message.dispatchEvent('OnCommonCountRestrictedBuySucceed');
    await closed('CommonCountRestricted');
  });
});

it('a long text is split only at line breaks, and loses nothing', () => {
  const text = Array.from({ length: 15 }, () => 'x'.repeat(99)).join('\n');
  // Six lines of 99 with their 5 breaks make 599, and the last three with 2 make 299. These add up
  // to 1497; the two breaks at the cuts, which are left out, bring it to the text's 1499.
  expect(paragraphsOf(text).map(({ length }) => length)).toEqual([599, 599, 299]);
  expect(paragraphsOf('x'.repeat(1500))).toHaveLength(1);
});

it('what a piece or a gem can roll includes what it has', () => {
  // Takes a piece with at least one attribute; without any, the loop below would check nothing.
  const piece = [...Morv.hEquipSystem.getAllEquips()!.values()].find(({ attribute }) => attribute.size)!;
  const ranges = attributeRanges(piece);
  for (const { attrType } of piece.attribute.values())
    expect(ranges.get(attrType)?.length).toBeGreaterThan(0);
  // The reward's id holds gem, slot and quality, joined by underscores. The last two select the
  // candidates, and the gem itself must be among them.
  const [id, slot, quality] = itemConfigs.GetConfig('5000000')!.itemReward![0].id.split('_');
  expect(gemsLike({ equipPos: Number(slot), quality: Number(quality) }).has(id)).toBe(true);
});
