/*
 * Plays the chest screens in a running game: the pop of a chest, the result pop with its finds,
 * the redeeming of wishes and the cell in the shop. A test seeds the record through withItems,
 * opens a panel, presses nodes, and then compares the labels with what the record holds. Game time
 * has to pass between a press and its check, as the wait inside the helpers does. Results are read
 * from the record and the nodes, so a label and its count cannot part unnoticed.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { gameEvents } from '#engine/EventBus';
import { lightSteps } from '#game/shop/boxes/BoxOpening';
import { BoxRewardPopCmpt } from '#game/shop/boxes/BoxRewardPopCmpt';
import { RewardBoxCmpt } from '#game/shop/boxes/RewardBoxCmpt';
import { ShopItem2BoxCmpt } from '#game/shop/boxes/ShopItem2BoxCmpt';
import { ShopWishItemCmpt } from '#game/shop/boxes/ShopWishItemCmpt';
import { ShopManager } from '#game/shop/ShopManager';
import { lang } from '#main/lang/Language';
import { SPlayer } from '#main/player/SPlayer';
import { boxPriceConfig } from '#main/tables/initConfig';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import type { Fight } from '#tests/battle/fight';
import { open, press, wait, withItems } from '#tests/boxes/shopping';
import { find, isOpen, shows, tap, textsOn } from '#tests/engine/headless';
import { tapAt } from '#tests/guide/guided';
import { expectError } from '#tests/log';
import { watchToasts } from '#tests/ui/toasts';

afterEach(() => vi.restoreAllMocks());

/** Agrees that diamonds pay in place of keys. */
const PAY_DIAMONDS = 'Tips4/bg/footer/btn2';

const chest = (id = 'box1') => boxPriceConfig.GetConfig(id)!;
const openChest = (game: Fight, id = 'box1') => open(game, UIe.Prefab.rewardBox, RewardBoxCmpt, chest(id));
const rewardPop = () => find('boxRewardPop').getComponent(BoxRewardPopCmpt)!;
/**
 * A record without an entry for box1 counts as 0 draws.
 */
const drawn = (game: Fight) => game.record.character.global.open_shop_box.box1?.count ?? 0;
const drawnToday = (count: number) => ({ box1: { id: 'box1', count } });
/**
 * The tap goes to a fixed point on the screen and not to a named node.
 */
const skip = async (game: Fight) => {
  tapAt(540, 100);
  await wait(game);
};

describe('the pop of a chest', () => {
  it('stands a fresh record that arrives before its first frame', async () => {
    const game = await withItems({ Gbox1: 12 });
    (await openChest(game)).doClose();
    // The first pop has to be gone from its layer, or the lookups below could find the old one.
    await game.eventually(() => !find('LayerPopUp').find('rewardBox'));
    openPanel(UIe.Prefab.rewardBox, chest());
    // No wait comes before this check: the second opening must stand in the same turn, so that
    // newDay reaches the pop before it has run a frame.
    expect(isOpen('rewardBox')).toBe(true);
    gameEvents.emit('newDay');
    await wait(game);
    expect(find('rewardBox').getComponent(RewardBoxCmpt)!.buyPrice1.string).toBe('12/1');
  });

  it('ten draws cost once for a double tap, hide their finds until the lid is off, and can be repeated', async () => {
    const game = await withItems({ Gbox1: 12, 10001: 600 });
    const pop = await openChest(game);
    expect([pop.itemName.string, pop.buyPrice1.string, pop.buyPrice10.string, pop.wishNum.string]).toEqual([
      '普通宝石宝箱',
      '12/1',
      '12/10',
      '0%',
    ]);
    // Both calls fall in one turn, with no time between them. The second asks for a single draw
    // through the handler itself and must be ignored, so the counter reads 10 and not 11.
    tap('btn10');
    pop.onUseItem1();
    await wait(game);
    const { list1, btnbox, price, opening } = rewardPop();
    expect([
      drawn(game),
      btnbox.active,
      opening.hint.active,
      list1.children.map(({ opacity }) => opacity),
    ]).toEqual([10, false, true, Array(10).fill(0)]);
    await game.eventually(() => btnbox.active);
    await wait(game);
    expect(list1.children.map(({ opacity }) => opacity)).toEqual(Array(10).fill(255));
    expect(opening.hint.active).toBe(false);
    // Ten of the 12 keys are gone, and the next ten are offered at 580, which the 600 diamonds
    // cover. The ten draws have also moved the wish from 0% to 10%.
    expect([price.string, pop.wishNum.string]).toEqual(['580', '10%']);

    await press(game, rewardPop().btn, 1.4);
    // The repeat has only asked for consent so far. The counter stays at 10 until the diamonds are
    // agreed to, and then goes to 20.
    expect(drawn(game)).toBe(10);
    await press(game, PAY_DIAMONDS);
    await skip(game);
    await press(game, 'onGB');
    expect([drawn(game), isOpen('boxRewardPop'), pop.wishNum.string]).toEqual([20, false, '20%']);
    const gems = Object.values(game.record.gems);
    // The gems that the client holds are looked up by the uids of the record, so a gem that is
    // missing or miscounted on the client shows up as a difference.
    expect(gems.map(({ uid }) => SPlayer.Inst.hGemstones.gemList.get(uid)?.count.value)).toEqual(
      gems.map(({ count }) => count),
    );
  });

  it('a draw that was lost can be made again, and none is sent without the means', async () => {
    // Two keys are enough for a single draw but not for ten, and 59 diamonds cannot fill the gap:
    // three draws cost 180 in a test below, which makes 60 for one.
    const game = await withItems({ Gbox1: 2, 10001: 59 });
    const pop = await openChest(game);
    expectError(/network error/);
    game.line.lose('global_open_shop_box', 'request');
    // The long wait gives the lost request time to fail, after which the button must take taps
    // again.
    await press(game, 'btn1', 40);
    expect(pop.btn1.interactable).toBe(true);
    // Read after the lost try, so the differences below count the new draw alone, whatever became
    // of the first.
    const before = drawn(game);
    await press(game, 'btn1');
    expect([drawn(game) - before, rewardPop().list1.width]).toEqual([1, 192]);
    await skip(game);
    await press(game, 'onGB');
    await press(game, 'btn10');
    expect([drawn(game) - before, isOpen('boxRewardPop')]).toEqual([1, false]);
  });

  // The limit is 100 a day. From 80, ten draws lead to 90 and exactly ten more fit; from 81 they
  // lead to 91, and the 9 left allow single draws only; from 90 they reach 100, and the chest is
  // sold out.
  it.each([
    { before: 80, again: true, buttons: [true, true, false] },
    { before: 81, again: false, buttons: [true, false, false] },
    { before: 90, again: false, buttons: [false, false, true] },
  ])(
    'ten draws after $before of 100 leave the buttons that still apply',
    async ({ before, again, buttons }) => {
      const game = await withItems({ Gbox1: 50 }, (global) =>
        Object.assign(global, { open_shop_box: drawnToday(before) }),
      );
      const pop = await openChest(game);
      await press(game, 'btn10');
      expect(rewardPop().btn.active).toBe(again);
      expect([pop.btn1, pop.btn10, pop.soldout].map(({ node }) => node.active)).toEqual(buttons);
    },
  );

  it('the result of an ad draw offers only OK, which closes both pops', async () => {
    const game = await withItems({});
    const items = [10002, 10001, 90001].map((id) => ({ id: String(id), count: 2 }));
    const itemlist = { items: [...items, { id: '20002', count: -1 }] };
    await open(game, UIe.Prefab.rewardBox, RewardBoxCmpt, { data: chest(), itemlist, isFree: true });
    await skip(game);
    // The entry with the count -1 gets no slot: three slots of 192 make 576, the width of one slot
    // being seen in the single draw above.
    expect([rewardPop().list1.width, rewardPop().btn.active]).toEqual([576, false]);
    await press(game, 'onGB');
    expect([isOpen('boxRewardPop'), isOpen('rewardBox')]).toEqual([false, false]);
  });

  it('holds up the best find alone, and a skip puts it in its place', async () => {
    const game = await withItems({ Gbox2: 10 });
    await openChest(game, 'box2');
    await press(game, 'btn10');
    const { opening, list1 } = rewardPop();
    await game.eventually(() => opening.acclaim.active);
    // Comparing with a list of one true checks two things at once: a single slot is visible, and
    // it bears the name that is acclaimed.
    const shown = list1.children.filter(({ opacity }) => opacity > 0);
    expect(shown.map((slot) => textsOn(slot).includes(opening.acclaimedName.string))).toEqual([true]);
    await skip(game);
    // After the skip the prize must rest at the origin of its slot in full size with its name
    // visible, wherever the animation had taken it.
    const { x, y, scaleX } = shown[0].find('prize')!;
    expect([x, y, scaleX, shown[0].find('name')!.opacity, opening.acclaim.active]).toEqual([
      0,
      0,
      1,
      255,
      false,
    ]);
  });

  // In these cases the climb has at least three steps and at most five. Quality 1 repeats itself
  // to fill three, while 7 drops 1 and 2 and starts at 3.
  it.each([
    [1, [1, 1, 1]],
    [3, [1, 2, 3]],
    [4, [1, 2, 3, 4]],
    [7, [3, 4, 5, 6, 7]],
  ])('the light climbs to quality %i and never beyond', (best, steps) => {
    expect(lightSteps(best)).toEqual(steps);
  });

  it('full bottles are redeemed, and too few are refused with the reason', async () => {
    // A redemption takes 10, so a score of 15 shows one full bottle as +1. After it 5 are left,
    // which reads as 50% and is too few for the second try.
    const game = await withItems({}, (global) => Object.assign(global, { box2_wish_score: 15 }));
    const toasts = watchToasts();
    const pop = await openChest(game, 'box2');
    expect([pop.wishNum.string, pop.progress.progress, pop.wishM.active]).toEqual(['+1', 1, false]);
    await press(game, 'onTapWish');
    const redeem = (index: number) =>
      press(game, find('shopWishPop').getComponentsInChildren(ShopWishItemCmpt)[index].btn_Buy.node);
    // The order matters for the toasts: the entry at 1 is refused for its own reason while the
    // score still suffices, the entry at 0 succeeds, and its repeat fails for want of score.
    await redeem(1);
    await redeem(0);
    await press(game, 'closeBtn', 1.5);
    await redeem(0);
    expect(toasts).toEqual([lang.format('xypNoItem'), lang.format('wishNotM')]);
    expect([game.record.character.items.EquipBox5.count, pop.wishNum.string]).toEqual([1, '50%']);
    expect(textsOn(find('shopWishPop'))).toContain('0');
  });
});

describe("a chest's cell", () => {
  // The fields in more are spread last, so they win over those of the chest's row.
  const openCell = (game: Fight, more = {}) =>
    open(game, UIe.Prefab.shopItem2Box, ShopItem2BoxCmpt, { ...chest(), ...more });
  // Takes the number that stands right before a closing color tag in the text, or undefined if
  // there is none.
  const promise = ({ des1 }: ShopItem2BoxCmpt) => /(\d+)<\/color>/.exec(des1.string)?.[1];

  it('gives its free draw, then counts down to the next one', async () => {
    const game = await withItems({});
    const cell = await openCell(game);
    await press(game, 'btn_free');
    expect(Object.keys(game.record.gems)).toHaveLength(1);
    expect([shows('btn_free'), cell.btnDjs.active, promise(cell)]).toEqual([false, true, '10']);
    expect(cell.djsLabel.string).toMatch(/^\d\d(:\d\d)+$/);
  });

  it('shrinks a large draw to what is left today, and then is sold out', async () => {
    // With 97 of 100 drawn, a draw of ten shrinks to 3. They cost 180 of the 200 diamonds and
    // leave 20, and the guarantee falls from 10 to 7.
    const game = await withItems({ 10001: 200 }, (global) =>
      Object.assign(global, { open_shop_box: drawnToday(97) }),
    );
    const cell = await openCell(game);
    cell.onUseItem10();
    await wait(game);
    expect([drawn(game), textsOn(find('Tips4')).join()]).toEqual([97, expect.stringContaining('钻石×180')]);
    await press(game, PAY_DIAMONDS);
    expect([drawn(game), game.record.character.items[10001].count, promise(cell)]).toEqual([100, 20, '7']);
    expect([cell.soldout.node.active, cell.btn_Buy.active, cell.wishNum.string]).toEqual([true, false, '0%']);
  });

  // The ad-paid draw does not move the guarantee on: a counter of 8 still leaves 10 - 8 = 2
  // afterwards, where a counted draw would leave 1. A counter of 10 shows a full 10 again.
  it.each([
    [8, '2'],
    [9, '1'],
    [10, '10'],
  ])('an ad-paid draw at the counter %i leaves %s draws to the guarantee', async (counter, left) => {
    const game = await withItems({}, (global) => Object.assign(global, { common_box_count: counter }));
    const cell = await openCell(game, { IsAd_z: 1 });
    await press(game, 'btn_Buy');
    expect(promise(cell)).toBe(left);
  });

  it('where ads are off, a row for the privilege card says so and does nothing without the card', async () => {
    const game = await withItems({});
    ShopManager.Instance.advOpen = false;
    const cell = await openCell(game, { IsAd_z: 1, IsAd_z_is_tq: 1 });
    await press(game, 'btn_Buy');
    // Put back before the checks, since a failing expect ends the test at once and restoreAllMocks
    // does not undo a plain assignment.
    ShopManager.Instance.advOpen = true;
    expect([cell.buyPrice.string, shows('btn_free'), game.record.gems]).toEqual([
      lang.format('tq_draw'),
      false,
      {},
    ]);
  });
});
