/*
 * Covers the smaller events around the city: the entry buttons and their badges, the newcomer's
 * offers, the hundred event, surveys, the wish tree, the carnival, the preview and the check-ins.
 * Most tests start a player at a given level through playerAt, optionally with a prepared server
 * record, then tap through the screens and compare nodes, badges and item counts. Others call the
 * client's managers directly, and these are shared instances that keep their state between steps.
 * Time passes by waiting or by hiding the game, and mocks are undone after each test.
 */
import { afterEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { unlocks } from '#bundles/excel/tables/settings/Config';
import { screen } from '#engine/screen';
import { system } from '#engine/system';
import { ScrollView } from '#engine/widgets/ScrollView';
import { ActivityMgr } from '#game/activity/ActivityMgr';
import { SpecialActivityMgr } from '#game/activity/SpecialActivityMgr';
import { SurveyMgr } from '#game/activity/survey/SurveyMgr';
import { ActivityUICmpt } from '#game/activity/welfare/ActivityUICmpt';
import { HundredeventItemNew, HundredeventItemType } from '#game/events/small/HundredeventItemNew';
import { WishtreeCmpt } from '#game/events/small/WishtreeCmpt';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { ShopManager } from '#game/shop/ShopManager';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { GameConfig } from '#main/core/config/GameConfig';
import { GameTime } from '#main/core/time/GameTime';
import { DAY } from '#main/core/time/seconds';
import { lang } from '#main/lang/Language';
import type { EventRecord } from '#main/net/contracts/calendar';
import { Item } from '#main/player/items/Item';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { FWKMsg } from '#main/ui/router/FWKMsg';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';
import carnival from '#server/commands/events/carnival';
import { setCount } from '#server/player/items';
import { StaticTables } from '#server/StaticTables';
import type { FightOptions } from '#tests/battle/fight';
import { cityOf } from '#tests/city/helpers';
import { find, isOpen, shown, tap, textOf } from '#tests/engine/headless';
import { expectError } from '#tests/log';
import { TappingPlayer } from '#tests/ui/TappingPlayer';
import { watchToasts } from '#tests/ui/toasts';

afterEach(() => void vi.restoreAllMocks());

/**
 * The optional build step changes the server's record before the player comes in. The fresh fields
 * are copied onto the shared survey manager, so code that already holds the instance sees them
 * too.
 */
async function playerAt(passed: number, build?: FightOptions['build']): Promise<TappingPlayer> {
  Object.assign(SurveyMgr.Instance, new SurveyMgr()); // A real page forgets the last player.
  const player = new TappingPlayer(await cityOf(passed, [], build));
  await player.wait(1);
  return player;
}

/**
 * Lists the active buttons from first to last without their prefix, so a comparison checks both
 * which ones show and their order.
 */
const entriesOf = (strip: string): string[] =>
  find(`${strip}/view/content`)
    .children.filter(({ active }) => active)
    .map(({ name }) => name.replace('entry_', ''));

/**
 * Raises the level on the client and sends the message that normally follows a fight, which makes
 * the city look at its entries again. No fight is played.
 */
async function passNextLevel(player: TappingPlayer): Promise<void> {
  SPlayer.Inst.hGlobal.max_level++;
  Core.message.dispatchEvent('HttpCombatOverResponse2');
  await player.wait(0.5);
}

describe('the running events', () => {
  const event = (activityType: number, typ = `t${activityType}`) => ({ activityType, typ }) as EventRecord;

  it('are filed by family, with the attachments that follow their parent', async () => {
    await playerAt(3);
    const manager = ActivityMgr.Instance;
    // Both attachments name a parent, but the first stands before its parent in the answer and the
    // second after it. Only the second ends up on its parent, as sign.
    const [early, late] = [{ parentActivity: 'darkmoon' }, { parentActivity: 'treasure' }];
    // The types sit on the edges of the families: 99 and 599 count as time-limited, while 100,
    // 600, 604 and 1100 must not appear there.
    const others = Object.fromEntries(
      [99, 100, 599, 600, 604, 1100, 1201].map((type) => [type, event(type)]),
    );
    manager.getData({ early, darkmoon: event(603), treasure: event(602), late, ...others });
    const { TimeLimitedData, SkillResearch, LabourDayData, YrjData } = manager;
    expect([TimeLimitedData, SkillResearch].map(Object.keys)).toEqual([['99', '599'], ['1201']]);
    expect([YrjData, LabourDayData]).toEqual([
      { 603: [event(603)] },
      { 602: [{ ...event(602), sign: late }] },
    ]);
    // An empty answer has to clear what an earlier one filed, or ended events would stay listed.
    manager.getData({});
    expect(manager.YrjData).toEqual({});
  });
});

it("the exchange shop's badge lights when a free row that was taken before is back", async () => {
  const player = await playerAt(12);
  const isLit = () => ActivityMgr.Instance.getShowNewExchangeRed();
  // A free row that was never taken doesn't light the badge. It has to be taken once and then come
  // back, which happens here at the start of the next week.
  expect(isLit()).toBe(false);
  ShopManager.Instance.newRequestAdPickFree('201001', 1);
  await player.closeRewards();
  expect(isLit()).toBe(false);
  player.game.hide(GameTime.getNextMondayTimestamp() - GameTime.Now);
  await player.wait(7);
  expect(isLit()).toBe(true);

  openPanel(UIe.Prefab.activityUI);
  await player.wait(1);
  const dot = () => find('activityUI').getComponent(ActivityUICmpt)!.exchangeRed.active;
  expect(dot()).toBe(true);
  // Taking the row with the panel open must put out its dot without the panel being opened again.
  ShopManager.Instance.newRequestAdPickFree('201001', 1);
  await player.closeRewards();
  expect(dot()).toBe(false);
});

describe('the entry buttons', () => {
  it('appear level by level in their order, also while hidden', async () => {
    const player = await playerAt(unlocks.NewPlayerDiscounts_open - 1);
    expect(entriesOf('Entries')).toEqual(expect.not.arrayContaining(['xsth', 'th', 'Survey', 'Wishtree']));
    const before = entriesOf('Entries');
    await passNextLevel(player);
    // The new button goes in second place, right behind Activity, and the others keep their order.
    expect(entriesOf('Entries')).toEqual(['Activity', 'xsth', ...before.slice(1)]);
    expect(entriesOf('TopBtns').slice(0, 3)).toEqual(['FourteenSign', 'Seven', 'fg']);
    // The offers have no end time yet at this point, so the button has to appear without one.
    expect(SpecialActivityMgr.Instance.NewPlayerDiscounts?.endTime).toBeUndefined();
  });

  it('lead to the game circle on the platforms that can do its tasks', async () => {
    const player = await playerAt(12);
    expect(entriesOf('Entries')).not.toContain('GameCircle');
    // The platform is read through a getter on the prototype, so the mock reaches the existing
    // config. The entries only change when the next level makes the city check them again.
    vi.spyOn(GameConfig.prototype, 'operationPlatform', 'get').mockReturnValue('wechat');
    await passNextLevel(player);
    expect(entriesOf('Entries').at(-1)).toBe('GameCircle');
  });

  it('carry a dot until they are first opened', async () => {
    const player = await playerAt(unlocks.WeaponGiftpack_unlock);
    expect(shown('entry_th/icon/RedPoint')).toBeDefined();
    await player.tap('entry_th');
    expect([isOpen('teHuiShop'), shown('entry_th/icon/RedPoint')]).toEqual([true, undefined]);
  });

  it('count those that the left column has no room for, and scroll to them', async () => {
    const player = await playerAt(12);
    expect(shown('MoreBtn')).toBeUndefined();
    const column = find('Entries/view/content');
    // Switching every entry on makes the count independent of the player's level. Five fit, so a
    // column of 12 would announce 7 more.
    for (const entry of column.children) entry.active = true;
    await player.wait(0.1);
    expect(textOf('MoreBtn/count')).toBe(`还有${column.children.length - 5}个`);
    // The last entry can be tapped only if the button before it has scrolled the column far
    // enough.
    await player.tap('MoreBtn', 'entry_Invite');
    expect(isOpen('wxInvite')).toBe(true);
  });

  it('have more room in the left column as soon as the window is taller', async () => {
    const player = await playerAt(12);
    const column = find('Entries/view/content');
    for (const entry of column.children) entry.active = true;
    await player.wait(0.1);
    const { width, height, policy } = screen;
    // The screen is shared by the tests, so its old size is restored even when an expectation
    // fails.
    onTestFinished(() => screen.setDesign(width, height, policy));
    // The extra 288 units make room for two more entries, seven instead of five. There is no wait
    // before the check, so the label must follow the resize at once.
    screen.setDesign(width, height + 288, policy);
    expect(textOf('MoreBtn/count')).toBe(`还有${column.children.length - 7}个`);
  });

  it('count those that the top strip has no room for, and scroll to them and back', async () => {
    const player = await playerAt(12);
    expect(shown('TopMoreBtn')).toBeUndefined();
    const strip = find('TopBtns/view/content');
    for (const entry of strip.children) entry.active = true;
    await player.wait(0.1);
    expect(textOf('TopMoreBtn/count')).toBe(`还有${strip.children.length - 5}个`);
    const x = () => find('TopBtns').getComponent(ScrollView)!.getScrollOffset().x;
    await player.tap('TopMoreBtn');
    // Each button takes 150 units and five are visible, so the far end lies 150 times the number
    // of hidden ones along. A second tap returns to the start.
    expect(x()).toBe(150 * (strip.children.length - 5));
    await player.tap('TopMoreBtn');
    expect(x()).toBe(0);
  });

  it('fold away and come back', async () => {
    const player = await playerAt(12);
    await player.tap('OpenBtn');
    expect(shown('entry_xsth')).toBeUndefined();
    await player.tap('OpenBtn', 'entry_xsth');
    expect(isOpen('xsth')).toBe(true);
  });

  it("keep the challenge's entry for the hundred event until that has ended too", async () => {
    const player = await playerAt(2);
    expect([!!shown('entry_Seven'), redPoint.check(Badge.HundredEvent)]).toEqual([true, true]);
    // The end is moved one second into the past, and the running city has to notice it without a
    // message or a new login.
    SpecialActivityMgr.Instance.hundredevent!.endTime = GameTime.Now - 1;
    await player.wait(1);
    expect([!!shown('entry_Seven'), redPoint.check(Badge.HundredEvent)]).toEqual([false, false]);
  });
});

it("the newcomer's offers leave the city in the second after their end", async () => {
  const player = await playerAt(12);
  // Two seconds are left: after one the entry must still be there, and after four it must be gone.
  SpecialActivityMgr.Instance.NewPlayerDiscounts = { endTime: GameTime.Now + 2, pickedList: {} };
  await player.wait(1);
  expect(shown('entry_xsth')).toBeDefined();
  await player.wait(3);
  expect(shown('entry_xsth')).toBeUndefined();
});

it("the newcomer's offers unlock one another, and a paid one is bought with vouchers", async () => {
  const player = await playerAt(12, (record) => setCount(record, Item.vouchers, 10));
  // The third offer is tapped before the ones ahead of it are taken, so it only answers with a
  // toast.
  await player.tap('entry_xsth', 'offer3/buyBtn');
  expect(shown('entry_xsth/icon/RedPoint')).toBeDefined();
  expect([player.toasts, redPoint.check(Badge.FreeNewcomerOffer)]).toEqual([[lang.format('xsth')], true]);
  // Two taps without a wait in between must send a single request.
  tap('offer1/buyBtn');
  tap('offer1/buyBtn');
  await player.closeRewards();
  expect([
    player.game.line.sent('global_checkAndPick').length,
    redPoint.check(Badge.FreeNewcomerOffer),
  ]).toEqual([1, false]);
  expect(shown('entry_xsth/icon/RedPoint')).toBeUndefined();

  await player.tap('offer2/buyBtn', 'useCard/bg/footer/confirm');
  await player.closeRewards();
  // The second offer cost one voucher, 10 down to 9, and taking it unlocks the third, which now
  // carries a dot of its own.
  expect([1, 2, 3].map((i) => !!shown(`offer${i}/solveBtn`))).toEqual([true, true, false]);
  expect([player.count(Item.vouchers), !!shown('offer3/buyBtn/redNode')]).toEqual([9, true]);
});

it("the newcomer's offers leave the city once their time is seen to be up", async () => {
  const player = await playerAt(systemConfigs.NewPlayerDiscounts_end);
  await player.tap('entry_xsth');
  // Read after the page has been opened, because the offers can be in the city without an end time
  // before that.
  const { endTime = 0 } = SpecialActivityMgr.Instance.NewPlayerDiscounts!;
  // Stays away until one second before the end, so that the end passes while the city is on
  // screen.
  player.game.hide(endTime - GameTime.Now - 1);
  await player.wait(3);
  expect(shown('entry_xsth')).toBeUndefined();
});

it('a row of the hundred event claims every reached stage, and the others lead back to the city', async () => {
  const player = await playerAt(3);
  await player.tap('entry_Seven');
  const rows = () => Core.gui.ui.getComponentsInChildren(HundredeventItemNew);
  // The rows don't all exist as soon as the page opens, so the test polls until some are found.
  await player.game.eventually(() => rows().length > 0);
  // Three passed levels reach the stages at 2 and 3 but not the one at 4, so two rows can be
  // claimed.
  expect(
    rows()
      .slice(0, 3)
      .map(({ progressLabel, state }) => [progressLabel!.string, state]),
  ).toEqual([
    ['3/2', HundredeventItemType.CGet],
    ['3/3', HundredeventItemType.CGet],
    ['3/4', HundredeventItemType.NGet],
  ]);
  await player.tap(rows()[0].btn);
  await player.closeRewards();
  expect([player.count(Item.gemKeys), redPoint.check(Badge.HundredEvent)]).toEqual([20, false]);
  // One tap claimed both reached stages. Claimed rows move to the end, so the last unclaimed one
  // stands third from last.
  expect(
    rows()
      .map(({ soldout }) => soldout.active)
      .lastIndexOf(false),
  ).toBe(rows().length - 3);
  // The first row is now an unreached stage. Its button closes the page, which is why no rows are
  // left to find.
  await player.tap(rows()[0].btn);
  expect(rows()).toEqual([]);
});

describe('a survey', () => {
  it('leads to its site, pays once although the submission was lost, and makes way for the second', async () => {
    const player = await playerAt(30);
    // Replaced so that the test opens no real page and can check the address that was asked for.
    const openUrl = vi.spyOn(system, 'openUrl').mockImplementation(() => {});
    expect([!!shown('entry_Survey/icon/RedPoint'), shown('entry_Survey2')]).toEqual([true, undefined]);
    await player.tap('entry_Survey');
    expect(shown('entry_Survey/icon/RedPoint')).toBeUndefined();

    expectError('network error');
    // Losing the request means that the server never hears of the submission, although the button
    // already offers the reward.
    player.game.line.lose('global_survey_submit', 'request');
    tap('survey/bg/footer/button');
    expect([openUrl.mock.calls, textOf('survey/bg/footer/button/Label')]).toEqual([
      [[systemConfigs.Survey_Url]],
      '领取奖励',
    ]);
    await player.wait(12);
    // The first claim pays nothing and leaves the page open. The test then goes on to claim again.
    await player.tap('survey/bg/footer/button');
    expect([player.count(Item.gemKeys), isOpen('survey')]).toEqual([0, true]);

    // A double tap, which must still pay the 10 keys only once. The two pick commands are counted
    // over the whole test.
    tap('survey/bg/footer/button');
    tap('survey/bg/footer/button');
    await player.closeRewards();
    expect([player.count(Item.gemKeys), player.game.line.sent('global_survey_pick').length]).toEqual([10, 2]);
    expect([isOpen('survey'), !!shown('entry_Survey'), !!shown('entry_Survey2')]).toEqual([
      false,
      false,
      true,
    ]);
  });

  it('counts down to its end, and then makes way for the second', async () => {
    // The first survey gets ten minutes by the server's clock, and the game is then hidden until
    // four seconds of them remain.
    const player = await playerAt(30, ({ surveys }, { clock }) => {
      surveys[1] = { startTime: clock.now, endTime: clock.now + 600, submitted: false, picked: false };
    });
    player.game.hide(SurveyMgr.Instance.getRemainSec('1') - 4);
    await player.wait(1.1);
    // Several values are accepted because the time spent coming back decides which second the
    // label shows.
    expect(textOf('entry_Survey/nameLabel')).toMatch(/^00:0[234]$/);
    await player.wait(4);
    expect([!!shown('entry_Survey'), !!shown('entry_Survey2')]).toEqual([false, true]);
  });

  it('that has ended never shows, even on a device that has not heard of it', async () => {
    // The spy keeps the real method and records its answers. That catches an entry that opens for
    // a moment and closes again, which a look at the final screen would miss.
    const isEntryOpen = vi.spyOn(SurveyMgr.prototype, 'isEntryOpen');
    await playerAt(30, ({ surveys }, { clock }) => {
      const ended = {
        startTime: clock.now - 2 * DAY,
        endTime: clock.now - DAY,
        submitted: false,
        picked: false,
      };
      // Each survey gets its own copy, so that a change to one can't show up in the other.
      Object.assign(surveys, { 1: { ...ended }, 2: { ...ended } });
    });
    expect(isEntryOpen).toHaveBeenCalled();
    expect(isEntryOpen).not.toHaveReturnedWith(true);
  });

  it('that fails to load says so, and opens at the next tap', async () => {
    const player = await playerAt(30);
    const toasts = watchToasts();
    const fail: typeof PoolSystem.Inst.getPrefab = (_bundle, _path, done) => done?.(new Error('offline'));
    // Fails a single load. The tap further down gets the real loader again and can open the page.
    vi.spyOn(PoolSystem.Inst, 'getPrefab').mockImplementationOnce(fail);
    expectError('[SurveyMgr] openSurveyUI fail');
    SurveyMgr.Instance.openSurveyUI('1');
    expect([toasts, isOpen('survey')]).toEqual([['界面加载失败'], false]);
    await player.tap('entry_Survey');
    expect(isOpen('survey')).toBe(true);
  });

  // Code 409 and the bare "func error" get wordings of their own, any other message is passed on
  // as it is, and a missing reply falls back to a general text.
  it.each([
    [{ r: 409 }, '请求繁忙，请稍后重试'],
    [{ r: 1, msg: 'func error' }, '问卷暂未开放，请稍后再来'],
    [{ r: 1, msg: 'No' }, 'No'],
    [undefined, '操作失败'],
  ])('words the refusal %j', (reply, text) => {
    expect(SurveyMgr.Instance.formatApiError(reply)).toBe(text);
  });
});

describe('the wish tree', () => {
  // The tree's entry is made visible by the debug switch, which must be on before the message
  // makes the left column update.
  async function underTheTree(tickets: number) {
    const player = await playerAt(20, (record) => setCount(record, Item.wishTickets, tickets));
    vi.spyOn(DebugSwitch, 'isShowGM', 'get').mockReturnValue(true);
    Core.message.dispatchEvent('MainUILeftUpdateBtnShow');
    await player.wait(0.2);
    await player.tap('entry_Wishtree');
    return { player, tree: find('wishtree').getComponent(WishtreeCmpt)! };
  }

  // Gives the numbers from 1 to 10 of the slots on which the named part is showing.
  const slots = (part: string): number[] =>
    Array.from({ length: 10 }, (_, i) => i + 1).filter((slot) => shown(`slot${slot}/${part}`));

  it('runs its light past the slots already won, and stays open meanwhile', async () => {
    const { player, tree } = await underTheTree(2);
    // With a fixed chance the first wish wins slot 2. The second gets the same number but lands on
    // 3, because 2 is already taken.
    player.game.world.chance = () => 5;
    tap('wish');
    await player.game.eventually(() => tree.isChou);
    // Closing and wishing again while the light runs must do nothing, so only one of the two
    // tickets is gone afterwards.
    tap('BtnClose');
    tap('wish');
    await player.game.eventually(() => !tree.isChou);
    expect([slots('item'), player.count(Item.wishTickets)]).toEqual([[2], 1]);

    const lit = new Set<number>();
    tap('wish');
    // Waits until the mark of the first win has gone out, since the samples taken next would
    // otherwise include slot 2 from the start.
    await player.game.eventually(() => tree.isChou && !shown('slot2/New Node/picked'));
    // Adding to a set returns the set, which counts as true, so each poll first notes the slot
    // that is lit and then asks whether the run has ended.
    await player.game.eventually(() => lit.add(slots('New Node/picked')[0]) && !tree.isChou);
    expect([lit.has(2), slots('item'), slots('New Node/picked')]).toEqual([false, [2, 3], [3]]);
    await player.tap('wish');
    expect(player.toasts).toEqual([lang.format('NoItem')]);
  });

  it("shows a stage's reward, covers the board again and opens the first box", async () => {
    const { player, tree } = await underTheTree(0);
    await player.tap('tickets', 'buy_wt01');
    expect(shown('buy_wt01')).toBeUndefined();
    await player.tap('wishitembuy/bg/BtnClose', 'skipBtn', 'wish');
    // The first wish reaches a stage, so the won slot is shown while the reset is pending. Two
    // seconds later the board is covered again.
    expect([slots('item'), tree.isReset, tree.drawTimes.string]).toEqual([[1], true, '1']);
    await player.wait(2);
    expect([slots('item'), slots('New Node/picked'), tree.isReset]).toEqual([[], [], false]);

    await player.tap('onTapBox2');
    // One wish out of three isn't enough for the second box, so a tap on it shows the progress
    // instead of opening it.
    expect(tree.qpLabel.string).toBe('1/3');
    await player.tap('qpNode', 'onTapBox1');
    await player.closeRewards();
    expect([player.count(Item.gemKeys), !!shown('onTapBox1/ylq'), redPoint.check(Badge.WishTree)]).toEqual([
      5,
      true,
      false,
    ]);

    // Changing the record by hand redraws nothing. A message for another badge must leave the
    // boxes alone, and the one for the tree's own badge must refresh them.
    SpecialActivityMgr.Instance.WorldTree!.pickList = { 2: true };
    new FWKMsg('UpdateRedPoint', Badge.Welfare).send();
    expect(shown('onTapBox2/ylq')).toBeUndefined();
    new FWKMsg('UpdateRedPoint', Badge.WishTree).send();
    expect(shown('onTapBox2/ylq')).toBeDefined();
  });
});

it("the carnival's sign-in, tasks and tiers leave the client with the server's record", async () => {
  const player = await playerAt(20, (record, world) => {
    record.calendar.showcaseSince = world.clock.today - DAY;
    record.character.tasks.SevenCarnival = undefined;
    // The old record is removed first so that the server builds a new one for a showcase that
    // began yesterday, which makes today its second day.
    carnival.newDay!(record, world);
    // Object.assign returns the record it changed, so the same statement can go on to mark task
    // 101 as finished.
    Object.assign(record.character.tasks.SevenCarnival!, { activityNum: 40 }).taskList[101].isFinish = true;
    setCount(record, Item.diamonds, 50);
  });
  const special = SpecialActivityMgr.Instance;
  const waiting = () => [special.sevenShowRedAll(2), special.sevenShowRed(1), special.sevenShowRedAll(1)];
  const after = async (request: () => void) => {
    request();
    await player.closeRewards();
    return waiting();
  };
  // The client's copy is dropped and fetched again, and the sign-in record is asked for only once
  // that answer has arrived.
  special.SevenCarnival = undefined;
  special.sendSevenCarnival(() => special.sendGetCarnivalSign('HeroCarnivalSign'));
  await player.wait(1);
  expect([special.getActivityday().current, ...waiting()]).toEqual([2, true, true, true]);

  const [{ _id: tier }] = special.carnivalTotalConfig.GetArrConfig();
  // The requests run in this order and the three lights go out one by one. The sign-in for day 1
  // leaves all of them on, the one for day 2 clears the first, the task the second and the tier
  // the third.
  expect([
    await after(() => special.sendCarnivalSign('HeroCarnivalSign', 1, 50)),
    await after(() => special.sendCarnivalSign('HeroCarnivalSign', 2)),
    await after(() => special.sendPickSevenCarnival(101)),
    await after(() => special.sendPickSevenCarnivalActivity(tier)),
  ]).toEqual([
    [true, true, true],
    [false, true, true],
    [false, false, true],
    [false, false, false],
  ]);
  // The client updates its own copy after each request, and it must match the server's record. For
  // the claimed tier only the kind of value is compared.
  expect(special.SevenCarnival).toEqual({
    ...player.game.record.character.tasks.SevenCarnival,
    activityList: { [tier]: expect.any(Number) },
  });
});

it("the preview pays a reached feature's reward and moves its row to the end", async () => {
  const player = await playerAt(2);
  const diamonds = player.count(Item.diamonds);
  await player.open(UIe.Prefab.SysOpenUI);
  // Reduces each row to the index of the first button it shows: 0 to claim, 1 for the rule, 2 for
  // already claimed. The claimed row therefore moves from the front as 0 to the end as 2.
  const states = () =>
    find('sysOpen')
      .find('content')!
      .children.map((row) => ['getBtn', 'ruleBtn', 'ylqBtn'].findIndex((name) => shown(name, row)));
  expect([states().join(''), redPoint.check(Badge.FeaturePreview)]).toEqual(['011111111', true]);
  await player.tap('getBtn');
  await player.closeRewards();
  expect([states().join(''), redPoint.check(Badge.FeaturePreview), player.count(Item.diamonds)]).toEqual([
    '111111112',
    false,
    diamonds + 20,
  ]);
});

it('the check-in pays for an ad until the day is used up, and can be silenced for the day', async () => {
  const player = await playerAt(5);
  const channels = systemConfigs.TikTok_Newplayer_CheckIn_Channel;
  // The config object is shared with other tests and isn't a mock, so it has to be put back by
  // hand.
  onTestFinished(() => void (systemConfigs.TikTok_Newplayer_CheckIn_Channel = channels));
  systemConfigs.TikTok_Newplayer_CheckIn_Channel = ['all'];
  const { settingValue } = StaticTables.prototype;
  // The server reads the channels from its own tables, so both sides must be opened. Other
  // settings go to the original method, called with the tables as this, which an arrow function
  // couldn't pass on.
  vi.spyOn(StaticTables.prototype, 'settingValue').mockImplementation(function (this: StaticTables, name) {
    return name === 'TikTok_Newplayer_CheckIn_Channel' ? ['all'] : settingValue.call(this, name);
  });
  await passNextLevel(player);
  const diamonds = player.count(Item.diamonds);
  // Two claims pay 60 diamonds each. The third is refused with a toast, and the total stays at
  // 120.
  for (let i = 0; i < 2; i++) {
    await player.tap('entry_xrhl', 'xrhl/bg/claim');
  }
  await player.tap('entry_xrhl', 'xrhl/bg/claim');
  expect([player.count(Item.diamonds), textOf('xrhl/bg/claim/btnLabel')]).toEqual([
    diamonds + 120,
    lang.format('firstMRZL'),
  ]);
  expect(player.toasts.at(-1)).toBe(lang.format('cooldownExpired'));
  await player.tap('xrhl/bg/toggle', 'xrhl/bg/BtnClose');
  // Clears the flag so that only the ticked box can be what keeps the reminder away.
  UIMgrCmpt.Instance.isXrhlTip = false;
  expect(UIMgrCmpt.Instance.needTipXrhl).toBe(false);
});

// A sign-in is due at once when there was none before, and otherwise after a full day: one second
// less is too early. After seven sign-ins nothing is due, however long ago the last one was.
it.each([
  [{ signCount: 0, ago: 0 }, true],
  [{ signCount: 2, ago: DAY - 1 }, false],
  [{ signCount: 2, ago: DAY }, true],
  [{ signCount: 7, ago: 9 * DAY }, false],
])('a holiday sign-in of %j is due: %s', ({ signCount, ago }, isDue) => {
  const special = new SpecialActivityMgr();
  special.special_activity = { nafu: { signCount, signTime: GameTime.Now - ago } };
  expect(special.nafuSignRed()).toBe(isDue);
});
