/*
 * Plays the screens for tasks, activities and newcomers in a headless city that talks to a test
 * server, and compares what is shown with what the server has recorded. cityOf takes the stage
 * reached, battle results and a function that edits the stored player before the city opens. A
 * test then presses or taps, lets the city run so that replies and animations arrive, and reads
 * texts, badges and item counts. Days pass through skipTo, or by moving the server's clock apart
 * from the client's where the two must disagree.
 */
import { describe, expect, it, onTestFinished, vi } from 'vitest';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { Toggle } from '#engine/widgets/Toggle';
import { FourteenSignItem } from '#game/activity/signIn/FourteenSignItem';
import { SevenDays2SignItemCmpt } from '#game/activity/signIn/SevenDays2SignItemCmpt';
import { ActivityItemCmpt } from '#game/activity/tasks/ActivityItemCmpt';
import { SevenDaysTaskItem } from '#game/activity/tasks/SevenDaysTaskItem';
import { TaskInfoCmpt } from '#game/activity/tasks/TaskInfoCmpt';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { ActivityBmGiftItemCmpt } from '#game/activity/welfare/ActivityBmGiftItemCmpt';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { EChooseCellType } from '#game/equip/EChooseCellType';
import { UIEquipBottomView } from '#game/equip/page/UIEquipBottomView';
import { giftCards } from '#game/recharge/prices';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { DAY } from '#main/core/time/seconds';
import { lang } from '#main/lang/Language';
import { MainTask } from '#main/net/contracts/tasks';
import { HttpFunction } from '#main/net/http/HttpFunction';
import { Item } from '#main/player/items/Item';
import { SPlayer } from '#main/player/SPlayer';
import { NativeMgr } from '#main/sdk/NativeMgr';
import { mainTaskConfig } from '#main/tables/initConfig';
import { UIID } from '#main/ui/UIID';
import { countOf, setCount } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import type { Fight } from '#tests/battle/fight';
import { cityOf, press, resultOf, shownText } from '#tests/city/helpers';
import { find, isOpen, shown, tap, textOf, textsOn } from '#tests/engine/headless';
import { seen, showing, withGuides } from '#tests/guide/guided';
import { expectError } from '#tests/log';
import { watchToasts } from '#tests/ui/toasts';

/**
 * A task that is complete but not yet claimed, which is what lights a badge.
 */
const finished = (count: number) => ({ count, isFinish: true, isPicked: false });

/**
 * Reads the children afresh on each call. Claims reorder the rows, so an index is only good until
 * the next claim.
 */
const rowsOf = (page: string): readonly Node[] => find(`${page}/ScrollView/view/content`).children;
/** The title, and the count in the bar of a task. */
const titleOf = (row: Node) => {
  const task = row.getComponent(ActivityItemCmpt);
  // Rows of the seven-day challenge carry another component, and only their name is read.
  if (!task) return row.getComponent(SevenDaysTaskItem)!.itemName1.plainText;
  const { itemName, progressLabel } = task;
  // A hidden label yields false and is dropped, so the title stands alone; otherwise the two join
  // as in '升级技能3次 3/3'.
  return [itemName.string, progressLabel?.node.active && progressLabel.string].filter(Boolean).join(' ');
};
/**
 * Either stamp will do: "claimed" on tasks and cards, "sold out" on packs. The whole text must
 * match, so a title that contains the words doesn't count.
 */
const isStamped = (row: Node) => textsOn(row).some((text) => ['已领取', '售罄'].includes(text));
const stripText = () => find('taskInfo').getComponent(TaskInfoCmpt)!.info.plainText;
const points = (page: string) => textOf(`${page}/track/points`);
/**
 * The tier reward that is ready to be taken on the daily track, or undefined when none is.
 */
const waitingBox = () => shown('claim', find('Node5/track'));
const cellsOf = (node: Node) =>
  node.getComponentsInChildren(ItemCmpt).map(({ itemId, getNum }) => `${itemId} x${getNum}`);

function tapIn(city: Fight, row: Node, name: string): void {
  tap(shown(name, row)!);
  // Long enough for the reply, yet short enough that flyingGains still finds the reward on its
  // way; two seconds later it is gone.
  city.run(0.8);
}

/** Closes the reward dialog and returns its texts. */
function takeRewards(city: Fight): string[] {
  // Gives the reply and the dialog time to arrive before its texts are read.
  city.run(2);
  const texts = textsOn(city.screen(UIID.AwardDialog)!);
  // The texts have to be collected before this, since the dialog leaves the screen here.
  Core.gui.remove(UIID.AwardDialog);
  city.run(0.5);
  return texts;
}

/** The counts of the rewards that are on their way to the player's purse. */
const flyingGains = () => Core.gui.notify.children.filter(({ name }) => name === 'Gain').flatMap(textsOn);

/** Lets the time pass, and the game notice the new day. */
function skipTo(city: Fight, moment: number): void {
  // The moment is absolute, in seconds, and is turned into the time to spend hidden. The seven
  // seconds after it mean that checks see a clock slightly past the moment, such as 23:59:5x left
  // until the next midnight.
  city.hide(moment - GameTime.Now);
  city.run(7);
}

it("the Quest Board's badge lights for a task that is finished in the city", async () => {
  const city = await cityOf(11, [], (player) => {
    // One short of the five upgrades that this task asks for, so that the single upgrade below
    // finishes it.
    player.character.tasks.dailyTask[4].count = 4;
    for (const id of [Item.coins, '40001']) setCount(player, id, 9000);
  });
  // Clears the badge and recomputes it, so that the check after the upgrade sees a change and not
  // a light that was on before.
  redPoint.markOpened(Badge.Tasks);
  TaskMgr.Instance.updateActivityRed();
  city.run(3);
  expect(shown('activityBtn/RedPoint')).toBeUndefined();
  // Sent directly, without opening the gear screen: the badge has to react to the reply alone.
  HttpFunction.reqUpgradeEquip(1);
  city.run(3);
  expect(shown('activityBtn/RedPoint')).toBeDefined();
});

describe('the task screen', () => {
  async function open(level = 11): Promise<Fight> {
    const city = await cityOf(level, [], ({ character: { tasks } }) => {
      // Two daily tasks wait to be claimed and a weekly one is part done. The tests below rely on
      // these numbers.
      Object.assign(tasks.dailyTask, { 3: finished(3), 4: finished(5) });
      tasks.weeklyTask[2].count = 7;
    });
    press(city, 'activityBtn');
    return city;
  }

  it('claims tasks and then their tier, and its badges go out with the last reward', async () => {
    const city = await open();
    // Finished tasks come before unfinished ones.
    expect(rowsOf('Node5').map(titleOf).slice(0, 3)).toEqual([
      '升级技能3次 3/3',
      '强化装备5次 5/5',
      '挑战主线关卡3次 0/3',
    ]);
    expect(cellsOf(rowsOf('Node5')[0])).toEqual(['90000 x3', 'DailyActivity x10']);

    for (const reward of ['+3', '+3']) {
      // Index 0 both times: a claimed row sinks to the end, and the next finished one moves up.
      tapIn(city, rowsOf('Node5')[0], 'btn');
      expect(flyingGains()).toContain(reward);
    }
    city.run(2);
    expect(flyingGains()).toEqual([]);
    expect(
      rowsOf('Node5')
        .slice(-3)
        .map((row) => isStamped(row)),
    ).toEqual([false, true, true]);
    // Two claims of 10 points each make 20. The badge stays lit because the tier reached with them
    // still waits.
    expect([points('Node5'), !!shown('activityBtn/RedPoint')]).toEqual(['20', true]);

    const coins = countOf(city.record, Item.coins);
    tapIn(city, find('Node5/track'), 'claim');
    takeRewards(city);
    expect(countOf(city.record, Item.coins) - coins).toBe(2000);
    // Each of the three is undefined once nothing is left to claim, so the filtered list is empty.
    expect([waitingBox(), shown('btn5_1/RedPoint'), shown('activityBtn/RedPoint')].filter(Boolean)).toEqual(
      [],
    );
  });

  it.each([
    [11, false],
    [12, true],
  ])('after stage %i it asks for the Abyss: %s', async (level, asks) => {
    press(await cityOf(level), 'activityBtn');
    expect(rowsOf('Node5').some((row) => titleOf(row).includes('深渊'))).toBe(asks);
  });

  it('opens on the daily tasks, and its main tab leads back to them', async () => {
    const city = await cityOf(11, [], ({ character }) =>
      Object.assign(character.tasks.weeklyTask, { 2: finished(20) }),
    );
    press(city, 'activityBtn');
    const state = () => ['Node5', 'Node6', 'btn5/RedPoint', 'btn6/RedPoint'].filter((name) => shown(name));
    // Only a weekly task is finished, yet btn5 is lit as well: the main tab's badge also stands
    // for the weekly page and goes out with it.
    expect(state()).toEqual(['Node5', 'btn5/RedPoint', 'btn6/RedPoint']);
    press(city, 'btn5');
    expect(state()).toEqual(['Node5', 'btn5/RedPoint', 'btn6/RedPoint']);
    press(city, 'btn6');
    tapIn(city, rowsOf('Node6')[0], 'btn');
    expect(state()).toEqual(['Node6']);
    press(city, 'btn5');
    expect(state()).toEqual(['Node5']);
  });

  it('a claim whose reply is lost pays once, and the row follows the server', async () => {
    const city = await open();
    expectError('network error');
    // The server receives the claim and pays, but the client never hears of it.
    city.line.lose('task_pick_daily_task', 'reply');
    tapIn(city, rowsOf('Node5')[0], 'btn');
    // Long enough for the request to fail and the page to take over the server's state. The claim
    // must not be sent a second time.
    city.run(12);
    expect(city.line.sent('task_pick_daily_task')).toHaveLength(1);
    expect([titleOf(rowsOf('Node5')[0]), points('Node5')]).toEqual(['强化装备5次 5/5', '10']);
  });

  it("shows fresh tasks at midnight, and fresh weekly ones at the week's end", async () => {
    const city = await open();
    const monday = GameTime.getNextMondayTimestamp();
    // Guards the test itself: if the week ended at the coming midnight, both resets would fall
    // together and the weekly count couldn't be seen to survive the daily one.
    expect(monday).toBeGreaterThan(GameTime.TodayZeroSec + DAY);
    skipTo(city, GameTime.TodayZeroSec + DAY);
    expect(titleOf(rowsOf('Node5')[0])).toBe('挑战主线关卡3次 0/3');
    expect(textOf('banner/clock')).toMatch(/^23:59:\d\d后刷新$/);
    expect(shown('activityBtn/RedPoint')).toBeUndefined();
    press(city, 'tabs/btn6');
    expect(textOf('banner/clock')).toMatch(/^\d天\d+小时后刷新$/);
    // The weekly count of 7 outlives the daily reset and goes back to 0 only on Monday.
    expect(titleOf(rowsOf('Node6')[1])).toContain('7/20');
    skipTo(city, monday);
    // The leading space matters: without it '10/20' or '20/20' would match as well.
    expect(titleOf(rowsOf('Node6')[1])).toContain(' 0/20');
  });

  it('the weekly task of finishing daily ones counts their claims, and leads to them', async () => {
    const city = await open();
    tapIn(city, rowsOf('Node5')[0], 'btn');
    press(city, 'tabs/btn6');
    expect(titleOf(rowsOf('Node6')[0])).toContain('1/40');
    // The task is unfinished at 1 of 40, so its button leads to the daily page instead of
    // claiming.
    tapIn(city, rowsOf('Node6')[0], 'btn');
    expect([!!shown('Node5'), !!shown('Node6')]).toEqual([true, false]);
  });

  it.each([
    ['挑战主线关卡', 'BtnStartGame'],
    ['强化装备', 'ToggleEquip/Checkmark'],
    ['合成宝石', 'ToggleEquip/Checkmark'],
    ['升级技能', 'ToggleCastle/Checkmark'],
    ['开启宝箱', 'ToggleShop/Checkmark'],
    ['挑战深渊', 'ToggleChallenge/Checkmark'],
    ['领取巡逻', 'factoryPatrol'],
    ['扫荡关卡', 'BtnStartGame'],
    ['消耗体力', 'BtnStartGame'],
    ['补充体力', 'physicalBuyPop'],
  ])('"%s" leads to %s', async (task, place) => {
    const city = await cityOf(14);
    press(city, 'activityBtn');
    const row = rowsOf('Node5').find((each) => titleOf(each).startsWith(task))!;
    // Moves the row to the top of the list, where it can be tapped without scrolling. The two
    // frames let the layout follow.
    row.siblingIndex = 0;
    city.frames(2);
    tapIn(city, row, 'btn');
    expect([isOpen('activityTaskUI'), !!shown(place)]).toEqual([false, true]);
    // Upgrading gear and merging gems both end on the equipment tab, so the chosen cell type has
    // to tell them apart.
    if (task === '合成宝石')
      expect(stage.root.getComponentInChildren(UIEquipBottomView)!.ctrl.chooseType).toBe(
        EChooseCellType.Gemstone,
      );
  });
});

describe('the main task', () => {
  withGuides();

  // Returns the function that cityOf expects for editing the player, so a test can name its
  // starting task in one line.
  const atTask = (taskId: string, count: number) => (player: PlayerState) =>
    Object.assign(player.character.tasks.mainTask, { taskId, count });

  it('pays at one tap on the button of its strip', async () => {
    const city = await cityOf(21, [resultOf(21)]);
    const diamonds = countOf(city.record, Item.diamonds);
    press(city, 'taskInfo/RedPoint/onClaim');
    // The text that flies to the purse and the change in the server's record must agree; no reward
    // dialog is opened on this path.
    expect([flyingGains(), countOf(city.record, Item.diamonds) - diamonds]).toEqual([['+20'], 20]);
    expect([stripText(), !!shown('taskInfo/RedPoint')]).toEqual(['打开1个关卡宝箱', false]);
  });

  it('is claimed from its panel, and the next one points the way', async () => {
    const city = await cityOf(21, [resultOf(21)]);
    expect([stripText(), !!shown('taskInfo/RedPoint')]).toEqual(['通关主线第1关', true]);
    press(city, 'taskInfo');
    expect(textOf('bg/quest')).toBe('1. 通关主线第1关 (1/1)');
    press(city, 'action');
    // The panel stays open after the claim and turns to the next task, and the same button now
    // reads "Go". That is why the second press on it closes the panel and starts a guide.
    expect([textOf('bg/quest'), textOf('action'), shown('taskInfo/RedPoint')]).toEqual([
      '2. 累计领取1个关卡宝箱 (0/1)',
      '前往',
      undefined,
    ]);
    press(city, 'action');
    city.run(1);
    expect([isOpen('taskMainInfo'), showing()]).toEqual([false, '2002']);
  });

  it('the "Go" of every kind shows a hand on the way there', { timeout: 60_000 }, async () => {
    const city = await cityOf(21, [resultOf(20), resultOf(21)]);
    // Maps the id of each guide to the kinds of task that lead to it.
    const hands = new Map<string, Set<string>>();
    for (const { _id, tasktype } of mainTaskConfig.GetArrConfig()) {
      // One task per kind is enough, so later rows of a kind already seen are skipped.
      if ([...hands.values()].some((kinds) => kinds.has(tasktype))) continue;
      // Changes the client's copy only. The task is set as unfinished so that taskGoTo has
      // somewhere to lead.
      Object.assign(TaskMgr.Instance.mainTask, { taskId: _id, count: 0, isFinish: false });
      TaskMgr.Instance.taskGoTo();
      city.run(1.5);
      // If no hand is seen, the key becomes the text of a false value, which matches none of the
      // expected guides and so shows up in the comparison.
      const guide = String(seen('Gesture') && showing());
      hands.set(guide, (hands.get(guide) ?? new Set()).add(tasktype));
      // Ends this guide before the next task, or its hand could be mistaken for the next one's.
      Core.message.dispatchEvent('CloseGuide');
      city.run(1);
    }
    // Kinds are gathered as text in table order; sorted as numbers they can be compared with the
    // lists below.
    const kindsBy = [...hands].map(([guide, kinds]) => [guide, [...kinds].map(Number).sort((a, b) => a - b)]);
    expect(Object.fromEntries(kindsBy)).toEqual({
      2001: [1, 7, 8],
      2002: [2],
      2004: [4, 5, 6, 17, 18, 19, 20, 22, 42],
      2005: [9, 16, 26, 30, 32, 33, 35],
      2006: [10, 14, 28],
      2007: [38, 39, 40, 41],
      2009: [12, 21],
      5005: [45],
    });
  });

  it("counts its own type at once, and takes the server's count when the city is shown again", async () => {
    const city = await cityOf(21, [], atTask('103', 0));
    // Task 103 is of another type, so this must leave it unfinished.
    TaskMgr.Instance.setMainTaskDate(MainTask.gearLevels, 1);
    expect(shown('taskInfo/RedPoint')).toBeUndefined();
    // Counted in the client only. The server hasn't been told, so its count of 0 returns once the
    // city is left and shown again.
    TaskMgr.Instance.setMainTaskDate(MainTask.viewMonster);
    expect(shown('taskInfo/RedPoint')).toBeDefined();
    press(city, 'ToggleCastle');
    press(city, 'ToggleFight');
    expect(shown('taskInfo/RedPoint')).toBeUndefined();
  });

  it('closes its panel and leaves the city after the last claim', async () => {
    const city = await cityOf(70, [], (player, { tables }) =>
      atTask(String(tables.rows('Maintask').at(-1)!._id), 0)(player),
    );
    const toasts = watchToasts();
    press(city, 'taskInfo');
    press(city, 'action');
    expect([toasts, isOpen('taskMainInfo'), shown('taskInfo')]).toEqual([['主线任务完成'], false, undefined]);
  });
});

describe('the activity screen', () => {
  async function open(tab: string, build?: (player: PlayerState) => void): Promise<Fight> {
    const city = await cityOf(12, [], (player) => {
      // Set before build runs, so a test can still choose another amount.
      setCount(player, Item.vouchers, 100);
      build?.(player);
    });
    press(city, 'entry_Activity');
    press(city, `bar/tabs/${tab}`);
    return city;
  }

  function pay(city: Fight): void {
    // Expects the voucher dialog to be open. The reward dialog that follows is closed too, so the
    // caller is back on the activity screen.
    press(city, 'useCard/bg/footer/confirm');
    city.run(3);
    takeRewards(city);
  }

  it('opens on the check-in as long as the daily packs are locked', async () => {
    press(await cityOf(2), 'entry_Activity');
    expect([!!shown('Node4'), shown('Node9'), shown('btn9')]).toEqual([true, undefined, undefined]);
  });

  it('sells the daily packs: the free one, then all others at once, and again the next day', async () => {
    const city = await open('btn9');
    const soldOut = () =>
      rowsOf('nodeList9').map((row) => row.getComponent(ActivityBmGiftItemCmpt)!.soldout.node.active);
    expect(textsOn(find('oneKey'))).toEqual(expect.arrayContaining([36, 30].map(giftCards)));
    tapIn(city, rowsOf('nodeList9')[0], 'freebtn');
    takeRewards(city);
    // Taking the free pack puts out the badge although three packs are still for sale.
    expect([soldOut(), shown('btn9/RedPoint')]).toEqual([[true, false, false, false], undefined]);

    // With the free pack already taken, this buys the remaining three in one payment.
    press(city, 'buyBtn');
    pay(city);
    expect(soldOut()).toEqual([true, true, true, true]);
    const toasts = watchToasts();
    press(city, 'buyBtn1');
    // With nothing left to sell, the press gives a message and must not open the payment dialog.
    expect([toasts.length, isOpen('useCard')]).toEqual([1, false]);

    press(city, 'bar/tabs/btn7');
    // The last text of a row is its state. The 30 just spent reach the first two tiers but not the
    // third, which asks for 68.
    expect(
      rowsOf('Node7')
        .slice(0, 3)
        .map((row) => textsOn(row).at(-1)),
    ).toEqual(['领取', '领取', '未完成']);
    expect(titleOf(rowsOf('Node7')[2])).toBe(`累计使用${giftCards(68)} 30/68`);
    press(city, 'bar/tabs/btn9');
    // The packs' tab is open again when the day changes, so the rows are seen to renew themselves
    // in place.
    skipTo(city, GameTime.TodayZeroSec + DAY);
    expect(soldOut()).toEqual([false, false, false, false]);
  });

  it.each([
    [6, ['$0.99 0.99/0.99', '$4.99 0.99/4.99']],
    [29, ['$0.99 4.82/0.99', '$4.99 4.82/4.99']],
    [30, ['$0.99 4.99/0.99', '$4.99 4.99/4.99']],
  ])('shows a top-up of %d yuan in dollars in English', async (yuan, titles) => {
    const city = await open('btn9', ({ character }) => {
      character.global.recharge_gift_total = yuan;
    });
    const channel = vi.spyOn(NativeMgr.Inst, 'isSDK').mockReturnValue(true);
    Object.assign(lang, { currentLanguage: 'en' });
    // Registered before the first check, so the language and the mocked channel, which other tests
    // share, are restored even if a check fails.
    onTestFinished(() => {
      channel.mockRestore();
      Object.assign(lang, { currentLanguage: 'cn' });
    });
    press(city, 'bar/tabs/btn7');
    expect(rowsOf('Node7').slice(0, 2).map(titleOf)).toEqual(
      titles.map((end) => expect.stringContaining(end)),
    );
  });

  it("signs today, makes up for a missed day showing that day's whole reward, and unlocks the paid lane", async () => {
    const city = await open('btn4', (player) => {
      // The sign-in began four days earlier, so today is day 5: day 4 was missed and day 6 is
      // still closed.
      player.character.tasks.SevenDaysSign.reFreshTime -= 4 * DAY;
      setCount(player, Item.diamonds, 20);
    });
    const marks = (day: number) => {
      const row = rowsOf('Node4')[day - 1].getComponent(SevenDays2SignItemCmpt)!;
      // Names the parts of the row that are visible, so one list shows both what is there and what
      // isn't.
      return (['qdBtn', 'btn', 'soldout', 'notOpen', 'duig1'] as const).filter((part) => row[part].active);
    };
    expect([4, 5, 6].map(marks)).toEqual([['btn'], ['qdBtn'], ['notOpen']]);
    tapIn(city, rowsOf('Node4')[3], 'btn');
    press(city, 'Tips4/bg/footer/btn2');
    // The dialog must name the full 50, although the balance only rises from 20 to 50 over both
    // sign-ins.
    expect(takeRewards(city)).toContain('50');
    tapIn(city, rowsOf('Node4')[4], 'qdBtn');
    takeRewards(city);
    expect([shown('btn4/RedPoint'), countOf(city.record, Item.diamonds)]).toEqual([undefined, 50]);

    press(city, 'siginBuyBtn');
    pay(city);
    // Day 4, signed before the purchase, is now complete in both lanes, while day 3 is still a
    // missed day that can be made up.
    expect([3, 4].map(marks)).toEqual([['btn'], ['soldout', 'duig1']]);
    skipTo(city, GameTime.TodayZeroSec + DAY);
    expect([marks(6), !!shown('btn4/RedPoint')]).toEqual([['qdBtn'], true]);
  });

  it("doesn't charge for yesterday's sign button, tapped before the new day is drawn", async () => {
    const city = await open('btn4', (player) => setCount(player, Item.diamonds, 500));
    const row = rowsOf('Node4')[0].getComponent(SevenDays2SignItemCmpt)!;
    city.world.clock.advance(DAY);
    // The client learns the new time, but no frame has run, so the row still shows yesterday's
    // button when it is tapped. The tap must not turn into a paid make-up.
    GameTime.OnSyncHeartBeat(city.world.clock.now);
    tap(row.qdBtn);
    city.run(7);
    expect([countOf(city.record, Item.diamonds), row.btn.active]).toEqual([500, true]);
  });

  it("takes no diamonds for a free sign-in of the day's last second that arrives after midnight", async () => {
    const city = await open('btn4', (player) => setCount(player, Item.diamonds, 500));
    const row = rowsOf('Node4')[0].getComponent(SevenDays2SignItemCmpt)!;
    const toasts = watchToasts();
    city.world.clock.advance(DAY);
    // The order is reversed from the test above: the client still believes it is yesterday, while
    // the server's clock is already past midnight when the request arrives. The player is asked to
    // tap again instead of being charged.
    tap(row.qdBtn);
    GameTime.OnSyncHeartBeat(city.world.clock.now);
    city.run(7);
    // After the refusal the row is redrawn as a missed day, with its make-up button and the
    // balance untouched.
    expect([countOf(city.record, Item.diamonds), row.btn.active, toasts]).toEqual([
      500,
      true,
      ['新的一天开始了，请再点一次'],
    ]);
  });

  it('claims all daily tasks at once, with their points', async () => {
    const city = await open('btn5', ({ character }) =>
      Object.assign(character.tasks.dailyTask, { 1: finished(3), 3: finished(3) }),
    );
    const coins = countOf(city.record, Item.coins);
    expect(shown('btn5/RedPoint')).toBeDefined();
    press(city, 'claimAll');
    takeRewards(city);
    expect([shown('claimAll'), shown('btn5/RedPoint')]).toEqual([undefined, undefined]);
    expect([points('Node5'), SPlayer.Inst.hGlobal.CornucopiaActive]).toEqual(['20', 20]);
    // The one press also takes the tier that 20 points reach, so no box is left waiting.
    expect([waitingBox(), countOf(city.record, Item.coins) - coins]).toEqual([undefined, 3000]);
  });

  it("claims a card's daily reward, and leads to the shop for the card that is missing", async () => {
    const city = await open('btn8', ({ character }) => {
      // The end is set three days after the current task day, which the banner shows as 3 days
      // left.
      character.global.monthcard = character.tasks.dailyTaskTime + 3 * DAY;
    });
    expect(textOf('banner/clock')).toBe('3天');
    const { ProgressBar, progressLabel } =
      find('Node8/cards').children[1].getComponentInChildren(ActivityItemCmpt)!;
    // A card has nothing to count, so its bar is full and its label hidden.
    expect([ProgressBar.progress, progressLabel.node.active]).toEqual([1, false]);
    tapIn(city, find('Node8/cards').children[1], 'btn');
    takeRewards(city);
    expect(isStamped(find('Node8/cards').children[1])).toBe(true);
    // The first card isn't owned, so the same button closes the screen and leads to the shop.
    tapIn(city, find('Node8/cards').children[0], 'btn');
    expect([isOpen('activityUI'), !!shown('ToggleShop/Checkmark')]).toEqual([false, true]);
  });
});

describe("the newcomer's screens", () => {
  it('the challenge opens a day at each midnight, and gives way when it ends', async () => {
    const city = await cityOf(9);
    press(city, 'entry_Seven');
    // Counts the days that still show a lock: 6 of the 7 on the first day, one fewer after each
    // midnight.
    const locked = () => find('days').children.filter((toggle) => shown('lock', toggle)).length;
    expect([locked(), !!shown('toggle1/RedPoint'), shown('toggle2/RedPoint')]).toEqual([6, true, undefined]);
    const tasks = () => rowsOf('challenge');
    tapIn(city, tasks()[0], 'btn');
    expect(takeRewards(city)).toContain('30');
    // The claimed row has sunk to index 3, and with it the last reward of this tab is gone.
    expect([isStamped(tasks()[3]), points('challenge'), shown('tab1/RedPoint')]).toEqual([
      true,
      '10',
      undefined,
    ]);

    skipTo(city, GameTime.TodayZeroSec + DAY);
    expect([locked(), titleOf(tasks()[0]), !!shown('toggle2/RedPoint')]).toEqual([5, '通关主线第9关', true]);
    skipTo(city, TaskMgr.Instance.endTime7);
    expect(shown('challenge')).toBeUndefined();
  });

  it("the challenge opens with today's tab selected", async () => {
    const city = await cityOf(9);
    // The day passes before the screen is opened, so the selection comes from opening it and not
    // from a change of day.
    skipTo(city, GameTime.TodayZeroSec + DAY);
    press(city, 'entry_Seven');
    const selected = find('days').children.filter((day) => day.getComponent(Toggle)!.isChecked);
    expect(selected.map(({ name }) => name)).toEqual(['toggle2']);
  });

  it('below its level the screen shows only the rewards for levels', async () => {
    const city = await cityOf(3);
    press(city, 'entry_Seven');
    expect(['bar/tabs/tab1', 'challenge', 'levels'].filter((path) => shown(path))).toEqual(['levels']);
  });

  it('opens on its page also when the first reply is lost', async () => {
    const city = await cityOf(11);
    // With this at 0 the press asks the server anew, so there is a reply to lose. The page must
    // still appear after the failure.
    TaskMgr.Instance.sevenDayCD = 0;
    expectError('network error');
    city.line.lose('task_seven_day_task', 'reply');
    press(city, 'entry_Seven');
    city.run(12);
    expect(shown('challenge')).toBeTruthy();
  });

  it('says that it is over if its last event ends under the finger', async () => {
    const city = await cityOf(3);
    const toasts = watchToasts();
    // skipTo runs seven seconds beyond its moment, so about three remain before the end. Hiding
    // for five then passes it while the entry is still there to be pressed.
    skipTo(city, city.record.character.tasks.hundredevent!.endTime - 10);
    city.hide(5);
    press(city, 'entry_Seven');
    expect(toasts).toContain(lang.format('Eventover'));
    expect([isOpen('sevenDaysTask'), shown('entry_Seven')]).toEqual([false, undefined]);
  });

  it.each([
    ['FourteenSign', '新人签到'],
    ['Seven', '七日挑战'],
  ])('the question mark of %s explains %s', async (entry, title) => {
    const city = await cityOf(9);
    press(city, `entry_${entry}`);
    press(city, 'help');
    expect(textsOn(find('rule'))).toContain(title);
  });

  it('the fourteen days sign once a day, also over midnight', async () => {
    const city = await cityOf(3);
    press(city, 'entry_FourteenSign');
    // Lists the days, of the first three, on which the given mark is visible.
    const marked = (part: 'red' | 'gotNode') =>
      [1, 2, 3].filter((day) => find(`fourteenSingItem${day}`).getComponent(FourteenSignItem)![part].active);
    expect(marked('red')).toEqual([1]);
    press(city, 'signBtn');
    expect(takeRewards(city)).toContain('100');
    expect([marked('gotNode'), shown('signBtn'), shown('entry_FourteenSign/RedPoint')]).toEqual([
      [1],
      undefined,
      undefined,
    ]);
    // The screen stays open over midnight: the button returns by itself, and the mark moves on to
    // day 2.
    skipTo(city, GameTime.TodayZeroSec + DAY);
    expect([marked('red'), shownText('signBtn')]).toEqual([[2], '签到']);
  });
});
