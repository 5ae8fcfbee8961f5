/*
 * Plays two alternating fairs through the game's own screens: taps go to scene nodes, and results
 * are read from the components, the toasts and the player's item counts. `visit` builds on
 * `atFair`, which enters the game and uses `skipTo` to reach the next run, so a test begins with
 * the fair's screen already open. The server behind the client is reached through
 * `player.game.world`, whose clock and dice the tests set to make draws and day changes
 * predictable. The last group opens no fair screen and calls the activity manager's requests
 * directly, comparing what the callbacks and the local record hold afterwards.
 */
import { afterEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { Button } from '#engine/widgets/Button';
import { SpecialActivityMgr } from '#game/activity/SpecialActivityMgr';
import { LevelBoxAwardCtrl } from '#game/city/rewards/LevelBoxAwardCtrl';
import { YrjActivityMgr } from '#game/events/darkmoon/YrjActivityMgr';
import { YrjMainCmpt } from '#game/events/darkmoon/YrjMainCmpt';
import { YrjTaskItemCmpt } from '#game/events/darkmoon/YrjTaskItemCmpt';
import { LabourDayActivityItemCmpt } from '#game/events/treasure/LabourDayActivityItemCmpt';
import { LabourDayActivityMgr } from '#game/events/treasure/LabourDayActivityMgr';
import { LabourDayGuaranteedRewardItem } from '#game/events/treasure/LabourDayGuaranteedRewardItem';
import { LabourDayItemCmpt } from '#game/events/treasure/LabourDayItemCmpt';
import { LabourDayMainCmpt } from '#game/events/treasure/LabourDayMainCmpt';
import { ShopLabourDayItemCmpt } from '#game/events/treasure/ShopLabourDayItemCmpt';
import { ShopLabourDayItemNewCmpt } from '#game/events/treasure/ShopLabourDayItemNewCmpt';
import { GameTime } from '#main/core/time/GameTime';
import { DAY, HOUR } from '#main/core/time/seconds';
import { lang } from '#main/lang/Language';
import { Item } from '#main/player/items/Item';
import { SPlayer } from '#main/player/SPlayer';
import { itemBoxConfigs, shopNewConfig } from '#main/tables/initConfig';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';
import { nextRun } from '#server/events/schedule';
import { find, isOpen, shown, tap } from '#tests/engine/headless';
import { expectError } from '#tests/log';
import { Buyer } from '#tests/recharge/Buyer';

vi.setConfig({ testTimeout: 120_000 });
// Undoes the spies on shared objects such as `LevelBoxAwardCtrl` and `UIMgrCmpt.Instance`, which
// would otherwise reach into the next test. It does not undo plain assignments, so a test that
// edits a table row has to put it back itself. `void` keeps the hook from returning a value.
afterEach(() => void vi.restoreAllMocks());

/** Agrees to pay with diamonds. */
const OK = 'Tips4/bg/footer/btn2';

/**
 * The keys are the names that `nextRun` takes, the values are the entry nodes in the city. Their
 * order fixes the order of the pairs that `entriesShown` returns: treasure first, then darkmoon.
 */
const entries = { treasure: 'entry_labourDay', darkmoon: 'entry_yrj' } as const;

/** Moves the clock, and waits until the client has noticed the new day. */
async function skipTo(player: Buyer, moment: number): Promise<void> {
  // `skip` takes a duration, so the target moment is turned into a difference from the server's
  // clock.
  player.skip(moment - player.game.world.clock.now);
  await player.wait(6);
}

/** A player in the city on the first day of a fair. */
async function atFair(fair: keyof typeof entries, items: Record<string, number> = {}): Promise<Buyer> {
  // Diamonds start at zero unless the test names an amount, because many checks compare exact
  // diamond counts. The spread comes last so that a test's own number wins.
  const player = await Buyer.enter({ level: 14, items: { [Item.diamonds]: 0, ...items } });
  await skipTo(player, nextRun(fair, player.game.world).start + HOUR);
  return player;
}

async function visit(fair: keyof typeof entries, items?: Record<string, number>): Promise<Buyer> {
  const player = await atFair(fair, items);
  await player.tap(entries[fair]);
  return player;
}

/** Makes the server's dice fall at this share of their range. */
const loadDice = ({ game }: Buyer, share: number) =>
  Object.assign(game.world, { chance: (n: number) => Math.floor(n * share) });

/**
 * Looks the screen up again at each call, so it has to be open by then.
 */
const treasure = () => find('labourDayMain').getComponent(LabourDayMainCmpt)!;
const darkmoon = () => find('yrjMain').getComponent(YrjMainCmpt)!;
const faceUp = () => darkmoon().list.filter(({ item }) => item.active).length;

/**
 * Records the replies that are turned into reward lists, while the real `listOf` still runs. Call
 * it before the first reward of interest; the returned function then gives the items of each reply
 * so far, in order.
 */
function watchRewards() {
  const listed = vi.spyOn(LevelBoxAwardCtrl, 'listOf');
  return () => listed.mock.calls.map(([reply]) => reply!.items);
}

it('the fairs relieve each other, and a screen that is open at the end closes', async () => {
  const player = await visit('treasure');
  const entriesShown = () => Object.values(entries).map((name) => find(name).active);
  expect(entriesShown()).toEqual([true, false]);
  // The end has to be read now, because `getData` returns undefined once the fair is over.
  const { finish } = LabourDayActivityMgr.Instance.getData()!;
  // Opens the shop on top of the main screen, so the end has two screens to close.
  await player.tap('store');
  await skipTo(player, finish);
  expect([isOpen('labourDayMain'), isOpen('labourDayItembuy')]).toEqual([false, false]);
  expect(player.toasts).toContain(lang.format('Eventover'));
  expect(entriesShown()).toEqual([false, true]);
  await player.tap(entries.darkmoon);
  expect(isOpen('yrjMain')).toBe(true);
  // The Faire starts where the treasure ends and lasts seven days, after which the treasure's
  // entry is back.
  await skipTo(player, finish + 7 * DAY);
  expect([isOpen('yrjMain'), ...entriesShown()]).toEqual([false, true, false]);
});

describe('the lucky treasure', () => {
  it('runs the light one lap and on to the prize, and only then shows it', async () => {
    // Four keys cover a single draw but not five, so one button is priced at 1 key and the other
    // at 280 diamonds.
    const player = await visit('treasure', { [Item.treasureKeys]: 4, [Item.diamonds]: 300 });
    const screen = treasure();
    expect([screen.buyPrice1.string, screen.buyPrice5.string]).toEqual([
      lang.format('wyhd1s', { val: 1 }),
      lang.format('wyhd5s', { val: 280 }),
    ]);
    const lit: number[] = [];
    // Replaces the highlight of each cell with a note of its index, so `lit` holds the path of the
    // light in order.
    for (const [i, cell] of screen.list.entries())
      vi.spyOn(cell, 'showfg').mockImplementation(() => void lit.push(i));
    loadDice(player, 0.2);
    // The second tap lands while the first draw is still running and must not start another: the
    // keys go from 4 to 3, not to 2.
    await player.tap('draw1', 'draw1');
    expect(player.showsRewards).toBe(false);
    await player.wait(1.5);
    // One full lap over the cells, then 0, 1, 2: the dice at 0.2 of their range pick the prize at
    // index 2.
    expect(lit).toEqual([...screen.list.keys(), 0, 1, 2]);
    expect([player.showsRewards, player.count(Item.treasureKeys), screen.item1Num.string]).toEqual([
      true,
      3,
      '3',
    ]);
  });

  it('shows drawn diamonds once, whatever paid, and sends nothing that cannot be paid', async () => {
    // The key pays for the first draw, and its prize lifts the diamonds from 30 to 60, enough for
    // the second after the question is confirmed. What is left plus another 30 does not reach the
    // price of a third.
    const player = await visit('treasure', { [Item.treasureKeys]: 1, [Item.diamonds]: 30 });
    const rewards = watchRewards();
    loadDice(player, 0.6);
    await player.tap('skipBtn');
    for (const taps of [['draw1'], ['draw1', OK]]) {
      await player.tap(...taps);
      await player.dismissRewards();
    }
    // Both lists show the full 30, so the price paid in diamonds for the second draw is not
    // subtracted from its prize.
    expect(rewards()).toEqual([[{ id: Item.diamonds, count: 30 }], [{ id: Item.diamonds, count: 30 }]]);
    const sent = player.game.line.sent('task_drawLabourDay');
    await player.tap('draw1');
    // An unchanged number of sent commands shows that the client stopped the draw itself, and
    // `isDraw` being false shows that the screen is not left locked.
    expect([player.game.line.sent('task_drawLabourDay'), treasure().isDraw]).toEqual([sent, false]);
    expect(LabourDayActivityMgr.Instance.getData()).toMatchObject({ drawNum: 2, sign: { isPaid: false } });
  });

  it('gives the crystal at 200 luck, and fills its bars and boxes on the way', async () => {
    const player = await visit('treasure', { [Item.treasureKeys]: 200 });
    const screen = treasure();
    loadDice(player, 0.1);
    await player.tap('skipBtn');
    // Draws in fives until the total is reached, so totals that are multiples of five are hit
    // exactly. It returns both bars, rounded to two decimals to be free of floating-point noise.
    const drawUpTo = async (total: number) => {
      while (LabourDayActivityMgr.Instance.getData()!.drawNum < total) {
        await player.tap('draw5');
        await player.dismissRewards();
      }
      return [screen.progress.progress, screen.ProgressBar.progress].map((share) => Number(share.toFixed(2)));
    };
    // The second bar is the share of 200 luck: 30 / 200 = 0.15, 50 / 200 = 0.25, 80 / 200 = 0.4.
    // The first bar follows the boxes and does not grow in proportion to the draws.
    expect([await drawUpTo(30), await drawUpTo(50), await drawUpTo(80)]).toEqual([
      [0.4, 0.15],
      [0.65, 0.25],
      [0.8, 0.4],
    ]);
    await player.tap(find('claim', screen.arList.children[0]));
    await player.dismissRewards();
    const [first, second] = screen.arList.getComponentsInChildren(LabourDayGuaranteedRewardItem);
    // The 100 diamonds come from the first box, as the player started with none. Claiming it moves
    // its mark from `effect` to `overbox`, while the second box still waits.
    expect([
      player.count(Item.diamonds),
      first.overbox.active,
      first.effect.active,
      second.effect.active,
    ]).toEqual([100, true, false, true]);
    await drawUpTo(150);
    expect(screen.boxListScrollView.getScrollOffset().x).toBeCloseTo(254);
    await drawUpTo(195);
    // The second box is still unclaimed here, yet `red5` is off: it comes on with the crystal. At
    // 200 the luck counter also goes back to 0.
    expect([player.count(Item.crystals), screen.red5.active]).toEqual([0, false]);
    await drawUpTo(200);
    expect([player.count(Item.crystals), screen.red5.active, screen.progressLabel.string]).toEqual([
      1,
      true,
      '0',
    ]);
  });

  it('follows midnight on the sign-in page, and never charges for a button that was free', async () => {
    const player = await visit('treasure', { [Item.diamonds]: 500 });
    const days = treasure().panel2List.getComponentsInChildren(LabourDayItemCmpt);
    // Names the one state node that is active on each of the first four days: `soldout` is signed,
    // `btn` is a missed day that costs diamonds, `qdBtn` is today's free sign-in and `notOpen`
    // lies ahead.
    const states = () =>
      days
        .slice(0, 4)
        .map((day) => (['soldout', 'btn', 'qdBtn', 'notOpen'] as const).find((name) => day[name].active));
    await player.tap('tab2', days[0].qdBtn);
    await player.dismissRewards();
    expect(treasure().red2.active).toBe(false);
    const midnight = player.game.world.clock.today + DAY;
    await skipTo(player, midnight);
    expect([states(), treasure().red2.active]).toEqual([['soldout', 'qdBtn', 'notOpen', 'notOpen'], true]);
    // The tap follows the skip with no wait between, so the client still offers day 2 for free
    // while the server already counts it as missed. The sign-in must fail and the page refresh:
    // day 2 turns into `btn`, and the 500 diamonds stay.
    player.skip(DAY);
    tap(days[1].qdBtn);
    await player.wait(6);
    expect([states(), player.count(Item.diamonds)]).toEqual([['soldout', 'btn', 'qdBtn', 'notOpen'], 500]);

    await player.tap('btnBuy');
    await player.pay();
    // Signing day 1 gave one key, and buying the advanced lane adds the three it holds for that
    // day, which makes four.
    expect([player.count(Item.treasureKeys), days[0].duig1.active, treasure().btnBuy.active]).toEqual([
      4,
      true,
      false,
    ]);
    const rewards = watchRewards();
    await player.buy(days[1].btn);
    // The list must show all 200 diamonds of the reward, although signing a missed day also costs
    // diamonds.
    expect(rewards()[0]).toContainEqual({ id: Item.diamonds, count: 200 });
  });

  it('finishes a draw that the end interrupts before it closes', async () => {
    const player = await visit('treasure', { [Item.treasureKeys]: 2 });
    const { finish } = LabourDayActivityMgr.Instance.getData()!;
    await skipTo(player, finish - HOUR);
    // A high share sends the light far round, so the draw is still running when the fair ends.
    loadDice(player, 0.99);
    await player.tap('draw1');
    player.skip(HOUR);
    // Runs the private day check at once. Waiting for the client to notice by itself could let the
    // light finish first, and then nothing would be interrupted.
    Reflect.get(UIMgrCmpt.Instance, 'newDay').check();
    await player.wait(1);
    // The record is already gone, but the screen has to stay until the light arrives. Two seconds
    // later the prize is shown, the screen is closed and one of the two keys has been spent.
    expect([LabourDayActivityMgr.Instance.getData(), isOpen('labourDayMain')]).toEqual([undefined, true]);
    expect(treasure().timeLabels.map(({ string }) => string)).toEqual(
      Array(4).fill(lang.format('EventoverZhanShi')),
    );
    await player.wait(2);
    expect([player.showsRewards, isOpen('labourDayMain'), player.count(Item.treasureKeys)]).toEqual([
      true,
      false,
      1,
    ]);
  });

  it('counts a gift once, free or paid, and lists a finished task first', async () => {
    const player = await visit('treasure', { [Item.diamonds]: 1200 });
    const screen = treasure();
    const [free, paid] = screen.panel3List.getComponentsInChildren(ShopLabourDayItemNewCmpt);
    await player.tap('tab3', free.btn_Buy);
    await player.dismissRewards();
    expect([free.soldout.node.active, free.btn_Buy.active, screen.red3.active]).toEqual([true, false, false]);
    await player.tap(paid.btn_Buy);
    await player.pay();
    expect(paid.limitNum.string).toBe(lang.format('limityjActivity', { val: 2 }));
    // The free gift goes through an exchange and the paid one through an order, yet both end in
    // this record. A purchase counted by the reply and again by the client would show as 2.
    expect(Object.values(SPlayer.Inst.hGlobal.shopNewExchange).map(({ count }) => count)).toEqual([1, 1]);

    await player.tap('tab1', 'skipBtn');
    // The gifts gave six keys, so the first five draws cost five of them. The other four rounds
    // cost 4 × 280 = 1120 of the 1200 diamonds, which finishes a task.
    for (let i = 0; i < 5; i++) {
      await player.tap('draw5');
      // The gifts' keys pay for the first draws.
      if (isOpen('Tips4')) await player.tap(OK);
      await player.dismissRewards();
    }
    // The components are fetched once and keep their places, while the tasks are dealt to them
    // anew. That is why the claimed task leaves `tasks[0]` and turns up in the last one.
    const tasks = screen.panel4List.getComponentsInChildren(LabourDayActivityItemCmpt);
    await player.tap('tab4');
    expect([
      screen.red4.active,
      ...tasks.slice(0, 2).map((task) => task.btn.getComponent(Button)!.interactable),
    ]).toEqual([true, true, false]);
    await player.tap(tasks[0].btn);
    // One key was left after the draws, and the task pays five.
    expect([player.count(Item.treasureKeys), screen.red4.active, tasks.at(-1)!.soldout.active]).toEqual([
      6,
      false,
      true,
    ]);
  });

  it("sells for crystals, waits out a ware's pause, and sends the choice out of a box", async () => {
    const player = await visit('treasure', { [Item.crystals]: 2 });
    await player.tap('store');
    const [dear, cheap] = find('labourDayItembuy').getComponentsInChildren(ShopLabourDayItemCmpt);
    await player.tap(cheap.btn_Buy);
    await player.dismissRewards();
    expect(cheap.limitNum.string).toBe(lang.format('xgcs2', { val: '9/10' }));
    // One crystal is left after the cheap ware, too little for this one, so the toast appears and
    // the crystal stays.
    await player.tap(dear.btn_Buy);
    expect([player.toasts.at(-1), player.count(Item.crystals)]).toEqual([lang.format('NoItem'), 1]);

    // Sets the pause in the client's record by hand: 5400 seconds read as 01:30:00. `show` is
    // needed to draw it, and later the ware's own timer has to bring the button back.
    SPlayer.Inst.hGlobal.shopNewExchange[cheap.data._id].cdTime = GameTime.Now + 5400;
    cheap.show();
    expect([cheap.btn_Buy.active, cheap.limitTime.string]).toEqual([false, '01:30:00']);
    player.skip(5400);
    await player.wait(1.1);
    expect([cheap.btn_Buy.active, cheap.limitTime.string]).toEqual([true, '']);

    const { tables } = player.game.world;
    // Client and server look the ware up in their own tables, so both rows get the same reward.
    // The rows outlive this test, and `restoreAllMocks` would not reset them, hence
    // `onTestFinished`.
    const rows = [shopNewConfig.GetConfig(cheap.data._id)!, tables.row('ShopNew', cheap.data._id)!];
    const { payReward } = rows[0];
    for (const row of rows) Object.assign(row, { payReward: [{ id: 'SkinBox2', count: 2 }] });
    onTestFinished(() => rows.forEach((row) => void Object.assign(row, { payReward })));
    // Bound before the spy is installed, so that the mock calls the real lookup and not itself.
    const rowOf = tables.row.bind(tables);
    vi.spyOn(tables, 'row').mockImplementation((name, id) =>
      rowOf(name, id === 'SkinBox2' ? 'DrawingChoice' : id),
    );
    // The argument is evaluated while the spy still passes calls through, so it is the real row of
    // `DrawingChoice`. From then on that row is returned for whatever id is asked.
    vi.spyOn(itemBoxConfigs, 'GetConfig').mockReturnValue(itemBoxConfigs.GetConfig('DrawingChoice'));
    const before = player.count('40002');
    await player.tap(cheap.btn_Buy);
    // Tapping buy only opens the choice; the crystal is spent after `btn_sure`. Two boxes with the
    // same choice then give two of the chosen item.
    expect(player.count(Item.crystals)).toBe(1);
    await player.tap('40002/lb_name', 'btn_sure');
    expect([player.count(Item.crystals), player.count('40002') - before]).toEqual([0, 2]);
  });
});

describe('the Darkmoon Faire', () => {
  it('turns cards, shrinks the five pranks to those left, and covers a finished pool again', async () => {
    const player = await visit('darkmoon', { [Item.masks]: 21 });
    const screen = darkmoon();
    const ticks = () => screen.bigRewards.map(({ select }) => select!.active);
    await player.tap('draw1');
    await player.wait(0.5);
    expect([faceUp(), ticks()]).toEqual([1, [true, false, false, false]]);
    expect(player.toasts).toContain('恭喜获得：随机传说宝石×1');
    await player.tap('draw1', 'draw5', 'draw5', 'draw5');
    // 1 + 1 + 5 + 5 + 5 = 17 cards are turned, so the big button offers and prices the remaining 3
    // of 20.
    expect([screen.zgyc5.string, screen.costNum5.string]).toEqual([lang.format('zgyc5', { val: 3 }), '×3']);
    await player.tap('draw5');
    expect(faceUp()).toBe(20);
    // With all 20 cards face up, this tap only covers them again. It costs nothing: 21 masks less
    // 20 cards leaves 1.
    await player.tap('draw1');
    await player.wait(0.5);
    expect([faceUp(), ticks(), player.count(Item.masks)]).toEqual([0, [false, false, false, false], 1]);

    await player.reopenPage();
    await player.wait(1);
    // After a reload the new pool is shown covered from the start, so the first tap turns a card
    // at once.
    await player.tap(entries.darkmoon, 'draw1');
    await player.wait(2);
    expect(faceUp()).toBe(1);
  });

  // A single card costs 50 diamonds. With 49 not even the question opens; with 50 it does, and
  // nothing is turned or charged until it is confirmed.
  it.each([
    [49, 0],
    [50, 1],
  ])('with %d diamonds and no mask turns %d card', async (diamonds, cards) => {
    const player = await visit('darkmoon', { [Item.diamonds]: diamonds });
    await player.tap('draw1');
    expect([faceUp(), isOpen('Tips4')]).toEqual([0, cards > 0]);
    if (cards) await player.tap(OK);
    expect([faceUp(), player.count(Item.diamonds)]).toEqual([cards, diamonds - 50 * cards]);
  });

  it('can prank again if the record went stale while the question was open', async () => {
    const player = await visit('darkmoon', { [Item.diamonds]: 50 });
    await player.tap('draw1');
    // Makes the record look outdated at the moment the question is answered. That prank must be
    // dropped without a charge and without leaving the screen busy, or the second attempt could
    // not turn a card with the same 50 diamonds.
    const stale = vi.spyOn(UIMgrCmpt.Instance, 'isRecordStale', 'get').mockReturnValue(true);
    await player.tap(OK);
    stale.mockRestore();
    await player.tap('draw1', OK);
    expect([faceUp(), player.count(Item.diamonds)]).toEqual([1, 0]);
  });

  it('charges once for a prank whose reply is lost, and shows its card afterwards', async () => {
    const player = await visit('darkmoon', { [Item.masks]: 3 });
    expectError(/task_drowDarkmoon network error/);
    // The server carries out the prank and takes the mask, but the client never hears of it.
    player.game.line.lose('task_drowDarkmoon', 'reply');
    tap('draw1');
    await player.game.eventually(() => !darkmoon().isDraw, 30);
    tap('draw1');
    await player.wait(6);
    // The second tap delivers the card already paid for: one card for one mask, 3 - 1 = 2. The tap
    // after that is a new prank again.
    expect([faceUp(), player.count(Item.masks)]).toEqual([1, 2]);
    await player.tap('draw1');
    expect(faceUp()).toBe(2);
  });

  it('pays its boxes and its chains of tasks, and sells for wands', async () => {
    const player = await visit('darkmoon', { [Item.diamonds]: 480 });
    const screen = darkmoon();
    loadDice(player, 0.99);
    await player.tap('draw5', OK, 'draw5', OK);
    // Two rounds of five cost 240 diamonds each, all 480. The label stays at the first box, 5/5,
    // although ten cards are turned, and moves on to 10/15 once that box is claimed.
    expect([screen.progressLabel.string, screen.red5.active, screen.red2.active]).toEqual([
      '5/5',
      true,
      true,
    ]);
    await player.tap('klq');
    await player.dismissRewards();
    expect([screen.progressLabel.string, screen.red5.active, player.count(Item.wands)]).toEqual([
      '10/15',
      false,
      20,
    ]);

    const [chain] = screen.panel2List.getComponentsInChildren(YrjTaskItemCmpt);
    await player.tap('tab2', chain.btn);
    await player.dismissRewards();
    expect([player.count(Item.masks), screen.red2.active]).toEqual([1, false]);
    // The next task of the chain keeps the diamonds spent before it was reached, so it starts at
    // 480 and not at 0.
    expect(chain.progressLabel.string).toBe('480/1000');

    await player.tap('tab3', find('btn_Buy', screen.panel3List.children[5]));
    await player.dismissRewards();
    await player.tap('tab4', find('btn_Buy', screen.panel4List.children[0]));
    expect([screen.item1Num.string, screen.item2Num.string, screen.red4.active]).toEqual(['2', '10', false]);
    expect(shown('entry_yrj/icon/RedPoint')).toBeUndefined();
  });

  it('says that it is over to a prank that comes too late', async () => {
    const player = await visit('darkmoon', { [Item.masks]: 1 });
    const { clock } = player.game.world;
    // Moves the server's clock straight to the end and gives the client no time to notice, so the
    // tap still goes out and the refusal has to come from the server.
    clock.set(YrjActivityMgr.Instance.getData()!.finish);
    tap('draw1');
    await player.game.eventually(() => !darkmoon().isDraw);
    expect([player.toasts.at(-1), player.count(Item.masks), faceUp()]).toEqual([
      lang.format('Eventover'),
      1,
      0,
    ]);
  });
});

describe("the special activity manager's requests", () => {
  /** Sends a request, and returns what its callback gets. */
  async function ask<Values extends unknown[]>(
    player: Buyer,
    send: (done: (...values: Values) => void) => void,
  ) {
    // The mock serves as the callback: its first recorded call marks the arrival of the reply and
    // carries the values that `ask` returns.
    const done = vi.fn<(...values: Values) => void>();
    send(done);
    await player.game.eventually(() => done.mock.calls.length > 0);
    return done.mock.calls[0];
  }

  it('play the treasure by its key', async () => {
    const player = await atFair('treasure', { [Item.diamonds]: 1120 });
    const special = SpecialActivityMgr.Instance;
    const key = special.luckyType!;
    // 1120 diamonds pay for exactly four rounds of 280. The 100 counted at the end therefore come
    // from the first box.
    for (let i = 0; i < 4; i++) await ask(player, (done) => special.drawLabourDay(key, 5, false, done));
    const [taskId] = Object.entries(special.getLuckyByType()!.taskList).find(([, { isFinish }]) => isFinish)!;
    await ask(player, (done) => special.pickTaskLuckyTreasure(key, taskId, done));
    await ask(player, (done) => special.sendGetLabourDayBox(key, 1, done));
    await ask(player, (done) => special.sendGetLabourDayShop(key, 6021001, done));
    await ask(player, (done) => special.task_getSignInTask(`${key}Sign`, done));
    expect(special.signRed()).toBe(true);
    await ask(player, (done) => special.task_signIn(`${key}Sign`, 1, done));
    await ask(player, (done) => special.sendGetLabourDayTask(key, done));
    expect([
      special.signRed(),
      special.taskRed(),
      player.count(Item.treasureKeys),
      player.count(Item.diamonds),
    ]).toEqual([false, false, 7, 100]);
    // The requests change the manager's own copy of the record as they go, and it must end up
    // equal to the server's.
    expect(special.getLuckyByType()).toEqual(player.game.record.character.tasks.CustomActivity[key]);
  });

  it('play the Faire by its key, and see its pool start over', async () => {
    const player = await atFair('darkmoon', { [Item.diamonds]: 960 });
    const special = SpecialActivityMgr.Instance;
    const key = special.darkmoonType!;
    await ask(player, (done) => special.getDarkInfo(key, done));
    const refreshes: unknown[] = [];
    for (let i = 0; i < 4; i++)
      refreshes.push((await ask<unknown[]>(player, (done) => special.drawDark(key, 5, done)))[2]);
    // 960 diamonds buy four rounds of five, the whole pool of 20. The callback's third value
    // reports the new pool, so it is true for the last round alone.
    expect(refreshes).toEqual([false, false, false, true]);
    await ask(player, (done) => special.sendGetDarkBox(key, 1, done));
    // The running fair's own task of spending diamonds, and its own coins.
    const edition = special.getDarkmoonByType(key)!.activityId - 603001;
    // The ids shift with the edition: for 1 they are task 101001 and ware 6032106.
    const [task, coins] = [100_000 * edition + 1001, 6032006 + 100 * edition];
    await ask(player, (done) => special.sendGetDarkTask(key, task, done));
    await ask(player, (done) => special.sendGetDarkShop(key, coins, done));
    const { Guaranteed, taskList, exchangeList, drawCount } = special.getDarkmoonByType(key)!;
    expect([
      Object.keys(Guaranteed),
      taskList[task + 1].count,
      exchangeList?.[coins].count,
      drawCount,
    ]).toEqual([['1'], 960, 1, 20]);
    // The box adds 20 wands to the 70 from the cards, and the ware costs 10.
    expect([player.count(Item.wands), player.count(Item.masks)]).toEqual([70 + 20 - 10, 1]);
  });
});
