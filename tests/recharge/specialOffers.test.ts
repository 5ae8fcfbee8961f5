/*
 * Plays through the cards, the pass and the funds of the special offers by taps, payments and
 * claims, and compares what the screens show with what the player then holds. A test shapes the
 * player's record through the setup, for the pass with passAt, and so starts at the level that it
 * needs. It then opens a page, buys or claims, dismisses the reward pop-up, which would otherwise
 * lie over the page, and reads counts, badges and toasts. Some tests change table rows in place
 * and put them back at the end, as the rows outlive the test.
 */
import { afterEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { stage } from '#engine/Stage';
import { ProgressBar } from '#engine/widgets/ProgressBar';
import { ScrollView } from '#engine/widgets/ScrollView';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { LevelBoxAwardCtrl } from '#game/city/rewards/LevelBoxAwardCtrl';
import { FundItemNewCmpt } from '#game/recharge/funds/FundItemNewCmpt';
import { FundMgr } from '#game/recharge/funds/FundMgr';
import { OfferPage } from '#game/recharge/pass/offerPages';
import { PassPanel } from '#game/recharge/pass/PassPanel';
import { recharge } from '#game/recharge/RechargeManager';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { GameMgr } from '#game/social/GameMgr';
import { Core } from '#main/core/Core';
import { DAY } from '#main/core/time/seconds';
import { Caption } from '#main/lang/codeTexts/Caption';
import { lang } from '#main/lang/Language';
import { textByIndex } from '#main/lang/textByKey';
import type { BattlePassRecord } from '#main/net/contracts/battlePass';
import { ProductType } from '#main/net/contracts/orders';
import { Item } from '#main/player/items/Item';
import { SPlayer } from '#main/player/SPlayer';
import { firstGiftConfig } from '#main/tables/initConfig';
import { UIe } from '#main/ui/RES';
import { setCount } from '#server/player/items';
import { startFight } from '#tests/battle/fight';
import { eachShows, find, isOpen, shown, tap, textOf, textsOn } from '#tests/engine/headless';
import { expectError } from '#tests/log';
import { Buyer, type Setup } from '#tests/recharge/Buyer';

const GEM = '6001';

afterEach(() => vi.restoreAllMocks());

async function openOffers(tab: number, setup: Setup = {}): Promise<Buyer> {
  const buyer = await Buyer.enter(setup);
  await buyer.tap('entry_Mcard', `specialOfferUI/bar/tabs/tab${tab}`);
  await buyer.wait(1);
  return buyer;
}

/** Every level up to `level` is reached and unclaimed. */
const passAt =
  (level: number, more: Partial<BattlePassRecord> = {}): Setup['build'] =>
  (player) => {
    // An empty entry for a level means that none of its rewards is taken. Experience follows at 50
    // a level, so level 2 has 50 and level 50 has 2450, unless the second argument, which is
    // spread last, overrides it.
    const pickList = Object.fromEntries(Array.from({ length: level }, (_, i) => [i + 1, {}]));
    Object.assign(player.battlePass, { level, exp: 50 * (level - 1), pickList, ...more });
  };

/**
 * Texts are compared whole, so Lv.1 does not find the row of Lv.12. The exclamation mark checks
 * nothing at run time: a level without an active row gives undefined.
 */
const passRow = (level: number) =>
  find('passRows/view/content').children.find((row) => row.active && textsOn(row).includes(`Lv.${level}`))!;

const itemsIn = (list: string) =>
  find(list).children.flatMap((node) => {
    // Hidden cells and nodes without an ItemCmpt drop out, such as the slot that holds a gem; each
    // shown item gives its id and its count.
    const cell = node.getComponent(ItemCmpt);
    return cell && node.active ? [[cell.itemId, cell.getNum]] : [];
  });

describe('the pass page', () => {
  it('claims a reward, sells a track from its lock, and then claims all', async () => {
    const buyer = await openOffers(2, { items: { [Item.diamonds]: 0 }, build: passAt(2) });
    // Nothing waits after the first tap, so the second comes while the claim is still on its way,
    // and just one request may go out.
    tap(find('lane0/cover', passRow(2)));
    await buyer.tap(find('lane0/cover', passRow(2)));
    await buyer.dismissRewards();
    expect(buyer.game.line.sent('task_pick_battle_pass')).toHaveLength(1);
    expect(!!shown('lane0/claimedMark', passRow(2))).toBe(true);

    await buyer.tap(find('lane2/cover', passRow(3)));
    expect([textOf('trackName'), itemsIn('atOnceList')]).toEqual([
      '豪华战令',
      [
        [Item.diamonds, 360],
        [Item.purpleGems, 2],
        [Item.orangeGems, 1],
        ['FZSP1', 180],
        [Item.fineGemKeys, 2],
        ['EqptShard', 40],
      ],
    ]);
    await buyer.tap('passbuy/bg/footer/onTap');
    await buyer.pay();
    await buyer.wait(1);
    expect([isOpen('passbuy'), textOf('passLevel'), buyer.count(Item.vouchers)]).toEqual([false, '12', 132]);
    expect(eachShows('onTapPassBuy1', 'onTapPassBuy2')).toEqual([true, false]);
    // The track brought ten levels, from 2 to 12, and the list scrolls until the row of level 12
    // is on top: eleven rows of 208 lie above it.
    expect(find('passRows').getComponent(ScrollView)!.getScrollOffset().y).toBeCloseTo(208 * 11);

    await buyer.tap('onTapOneKey');
    await buyer.dismissRewards();
    // The track gave 360 diamonds at once, and the claims gave the other 100.
    expect([
      buyer.count(Item.diamonds),
      redPoint.check(Badge.SpecialOffers, OfferPage.pass),
      !!shown('onTapOneKey'),
    ]).toEqual([460, false, false]);
  });

  it('puts its badge out although the answer to the claim was lost and the page is closed', async () => {
    expectError('network error');
    const buyer = await openOffers(2, { build: passAt(2) });
    const isLit = () => redPoint.check(Badge.SpecialOffers, OfferPage.pass);
    // The server gets the claim and only its answer is lost. The badge is still lit after the page
    // has closed, so putting it out within the ten seconds cannot depend on the page.
    buyer.game.line.lose('task_pick_battle_pass', 'reply');
    tap('onTapOneKey');
    await buyer.wait(0.1);
    await buyer.tap('specialOfferUI/bar/BtnClose');
    expect(isLit()).toBe(true);
    await buyer.wait(10);
    expect(isLit()).toBe(false);
  });

  it('books a track that is confirmed while no pass record is held', async () => {
    const buyer = await Buyer.enter();
    // The callback reads the record at the moment it is called. A single result of true means that
    // it ran once, with a record that already held the track.
    const onBought = vi.fn(() => GameMgr.Instance.battlePass?.isBuyMs1);
    GameMgr.Instance.battlePass = undefined;
    recharge.CreateOrder('1001', ProductType.BattlePass, onBought);
    await buyer.wait(1);
    await buyer.pay();
    expect(onBought.mock.results).toEqual([{ type: 'return', value: true }]);
  });

  it.each([
    ['onTapPassBuy1', '18'],
    ['onTapPassBuy2', '28'],
  ])('promises a late buyer the level that the server then gives: %s', async (button, level) => {
    const buyer = await Buyer.enter({ build: passAt(3) });
    buyer.skip(14 * DAY);
    await buyer.wait(6);
    Core.message.dispatchEvent('CLOSEPREFAB');
    await buyer.open(UIe.Prefab.monthCardPop, 2);
    await buyer.tap(button);
    // 750 extra experience at 50 a level makes 15 levels, so the first track leads from 3 to 18.
    // The second adds its ten levels on top and ends at 28.
    expect(['levelNow', 'levelAfter', 'extraExp'].map(textOf)).toEqual(['Lv.3', `Lv.${level}`, '750']);
    await buyer.tap('passbuy/bg/footer/onTap');
    await buyer.pay();
    expect(textOf('passLevel')).toBe(level);
  });

  it('sells levels for diamonds, up to the top', async () => {
    const buyer = await openOffers(2, { items: { [Item.diamonds]: 250 }, build: passAt(47) });
    const buy = 'passLevelbuy/bg/footer/onTap';
    await buyer.tap('onTapLevelUp', 'onEnterDD', buy);
    // From level 47 the top is three levels away, which cost 300 at 100 each, more than the 250
    // held. One level fewer costs 200, leads to 49 and leaves 50.
    expect([textOf(find('price', find('passLevelbuy'))), buyer.toasts]).toEqual([
      '300',
      [lang.format('NoItem')],
    ]);
    await buyer.tap('onEnterDown', buy);
    expect([textOf('passLevel'), buyer.count(Item.diamonds)]).toEqual(['49', 50]);

    await buyer.tap('onTapOneKey');
    await buyer.dismissRewards();
    await buyer.tap('onTapLevelUp');
    // A single level is left, so there is no amount to choose. The 50 diamonds would not pay for
    // it; the claims just made supply the rest.
    expect(eachShows('onEnterDown', 'onEnterUp', 'onEnterDD')).toEqual([false, false, false]);
    await buyer.tap(buy, 'onTapLevelUp');
    expect([isOpen('passLevelbuy'), buyer.toasts.at(-1)]).toEqual([false, textByIndex(Caption.highestLevel)]);
  });

  it('leads to the reset, which waits for the experience and for every claim', async () => {
    // By the count in passAt level 50 begins at 2450, and the reset asks for 1000 more: 3449 is
    // one short, 3450 is enough.
    let buyer = await openOffers(2, { build: passAt(50, { exp: 3449 }) });
    const reset = () => find('onTapReset', find('password'));
    await buyer.tap('resetButton');
    await buyer.tap(reset());
    expect(buyer.toasts).toEqual([lang.format('Accumulated')]);

    buyer = await openOffers(2, { build: passAt(50, { exp: 3450 }) });
    await buyer.tap('resetButton');
    // The experience suffices now, but unclaimed rewards still stop the first tap with a toast,
    // until the claim of all that follows it.
    await buyer.tap(reset(), find('onTapOneKey', find('password')));
    await buyer.dismissRewards();
    expect(buyer.toasts).toEqual([lang.format('dqyjl')]);
    // The page and the reset screen above it each hold a PassPanel. After the reset one of them is
    // at the top, and the page beneath must be there too by the time the upper screen has closed.
    const scrolled = () =>
      stage.root.getComponentsInChildren(PassPanel).map(({ passRows }) => passRows.getScrollOffset().y);
    expect(Math.min(...scrolled())).toBeGreaterThan(0);
    await buyer.tap(reset());
    tap('zltips/bg/footer/reset');
    await buyer.wait(0.3);
    expect(scrolled()).toContain(0);
    tap('password/bar/BtnClose');
    await buyer.wait(0.3);
    expect(scrolled()).toEqual([0]);
    expect([textOf('passLevel'), !!shown('resetButton')]).toEqual(['1', false]);
  });
});

describe('the funds', () => {
  it('sell a tier, and pay its reached rows singly or all at once', async () => {
    const buyer = await openOffers(3, { level: 12, items: { [Item.diamonds]: 0 } });
    const rows = () => find('fundRows/view/content').children;
    const upper = rows().map((row) => find('upper', row).getComponent(ProgressBar)!.progress);
    expect(upper.slice(1, 6)).toEqual([1, 1, 0.25, 0, 0]);
    expect(find('fundRows').getComponent(ScrollView)!.getScrollOffset().y).toBeCloseTo(208 * 2);

    await buyer.tap(find('lane1/cover', rows()[4]));
    expect([itemsIn('atOnceList'), itemsIn('totalList')]).toEqual([
      [[Item.diamonds, 390]],
      [[Item.diamonds, 2730]],
    ]);
    await buyer.tap('fundBuy/bg/footer/onTap');
    await buyer.pay();
    await buyer.tap(find('lane1/cover', rows()[2]));
    await buyer.dismissRewards();
    // A reached row pays 130 on this track, and three rows are reached, which makes the 390
    // promised at once. One is claimed here, and the claim of all below adds the other 260.
    expect([buyer.count(Item.diamonds), !!shown('onClickCost1')]).toEqual([130, false]);

    await buyer.tap('onOneClickClaim');
    await buyer.dismissRewards();
    await buyer.tap('onOneClickClaimGrey');
    expect([
      buyer.count(Item.diamonds),
      redPoint.check(Badge.SpecialOffers, OfferPage.guardFund),
      buyer.toasts.at(-1),
    ]).toEqual([390, false, lang.format('zwklq')]);
    const funds = FundMgr.Instance;
    // Asked about 99, the manager answers rather than fails: such a fund counts as received in
    // full, and such a reward as not to be claimed.
    expect([funds.isReceiveAll('1'), funds.isReceiveAll('99'), funds.isCanReward('1', '99')]).toEqual([
      false,
      true,
      false,
    ]);
  });

  it('show a piece of equipment or a gem in place of an item, and nothing for an empty list', async () => {
    const buyer = await Buyer.enter();
    const piece = firstGiftConfig.GetConfig('1001')!.items1.find((entry) => 'att1' in entry);
    const gem = { id: GEM, type: 2, quality: 3 };
    const [row] = FundMgr.Instance.rowsOf('1');
    // The row is changed in place, so this copy is what restores it for later tests.
    const original = { ...row };
    onTestFinished(() => void Object.assign(row, original));
    Object.assign(row, { freeRewards: [], Rewards1: [piece], Rewards2: [gem] });
    await buyer.open(UIe.Prefab.monthCardPop, 3);
    await buyer.wait(1);
    const slots = find('fundRows/view/content').children[0].getComponent(FundItemNewCmpt)!.cells;
    expect(
      slots.map(({ item, equipHolder, gemHolder }) => [
        item.node.active,
        equipHolder.children.length,
        gemHolder.children.length,
      ]),
    ).toEqual([
      [false, 0, 0],
      [false, 1, 0],
      [false, 0, 1],
    ]);
    await buyer.tap('onClickCost2');
    expect([itemsIn('atOnceList'), find('atOnceList/slot').children.length]).toEqual([
      [[Item.diamonds, 600]],
      1,
    ]);
  });

  it.each([
    ['singly', ['lane0/cover', 'lane1/cover']],
    ['at once', ['onOneClickClaim']],
  ])('pay a gem and a piece with its listed attributes %s', async (_how, buttons) => {
    const buyer = await Buyer.enter({
      level: 7,
      build: ({ character }) => (character.global.fundBuy.fund1_1 = true),
    });
    const piece = { id: '302054', att1: '23', att2: '2' };
    // The client shows rewards from its own table and the server pays from another, so both rows
    // need the same change; otherwise the display and the gain would differ.
    for (const row of [
      FundMgr.Instance.rowsOf('1')[0],
      buyer.game.world.tables.rows('GuardFoundation1')[0],
    ]) {
      const original = { ...row };
      onTestFinished(() => void Object.assign(row, original));
      Object.assign(row, { freeRewards: [{ id: GEM, type: 2, quality: 3 }], Rewards1: [piece] });
    }
    const listed = vi.spyOn(LevelBoxAwardCtrl, 'listOf');
    await buyer.open(UIe.Prefab.monthCardPop, 3);
    await buyer.wait(1);
    // The gains of an earlier reply must not show again.
    SPlayer.Inst.hItems!.cacheRewards.push({ id: Item.diamonds, count: 5 });
    for (const button of buttons) {
      await buyer.tap(button);
      await buyer.dismissRewards();
    }

    const { gems, equipments } = buyer.game.record;
    const staff = Object.values(equipments).find(({ id }) => String(id) === piece.id)!;
    // The key of a gem joins its id, type and quality: 6001_2_3.
    expect(gems[`${GEM}_2_3`].count).toBe(1);
    expect(Object.keys(staff.attributes).slice(0, 2)).toEqual(['1_23', '2_2']);
    const rewards = listed.mock.calls
      .flatMap(([reply]) => Object.values(reply as Record<string, object>))
      .flatMap((list) => Object.keys(list));
    // Claimed singly or at once, the gem and the staff must be listed in this order and nothing
    // else. The old diamonds pushed above would show up here as a further entry.
    expect(rewards).toEqual([`${GEM}_2_3`, staff.uid]);
  });

  it('have a tab each on their own screen once they are offered', async () => {
    const buyer = await Buyer.enter({
      level: 33,
      build(player, { tables }) {
        player.character.level = 8;
        // The experience is raised to the sum for level 8, so that it agrees with the level set
        // above.
        setCount(player, Item.exp, tables.number('PlayerLevel', '8', 'expSum'));
        player.character.global.fundBuy.fund2_1 = true;
      },
    });
    await buyer.open(UIe.Prefab.fundMain);
    const tabs = find('tabScroll/view/content').children;
    await buyer.tap(tabs.find((tab) => textsOn(tab).includes('法师基金'))!);
    expect(tabs.filter((tab) => shown('Checkmark', tab))).toHaveLength(1);
    expect(textsOn(find('onClickCost1'))).toEqual([lang.format('Purchased')]);
    await buyer.tap('onOneClickClaim');
    // The claim marks -1 and the bought track in row 1 of fund 2; a track that was not bought gets
    // no mark.
    expect(buyer.global.fundData).toEqual({ 2: { 1: { '-1': true, fund2_1: true } } });
  });
});

it("opens on the cards from a battle's speed button, and resumes the battle when it closes", async () => {
  const fight = await startFight({ level: 8, waves: false });
  const buyer = new Buyer(fight);
  const messages = vi.spyOn(Core.message, 'dispatchEvent');
  // The number of taps that lead to the offers is left open, up to three. Tapping stops once the
  // screen is open.
  for (let taps = 0; taps < 3 && !isOpen('specialOfferUI'); taps++) await buyer.tap('FastForward');
  await buyer.wait(1);
  expect(eachShows('shopCardItem1', 'shopCardItem2', 'tab1', 'tab2', 'tab3')).toEqual([
    true,
    true,
    true,
    false,
    true,
  ]);
  await buyer.tap('specialOfferUI/bar/BtnClose');
  // The spy notes the messages and still lets them through, so the battle really pauses. One pause
  // and then one resume show that closing the screen releases it.
  const pauses = messages.mock.calls
    .map(([name]) => name)
    .filter((name) => /^Game(Pause|Resume)$/.test(name));
  expect([pauses, isOpen('specialOfferUI')]).toEqual([['GamePause', 'GameResume'], false]);
});
