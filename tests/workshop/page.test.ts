/*
 * Plays the workshop tab against a simulated server and compares what the page shows with the
 * player's record and the requests sent. openWorkshop writes the buildings into the record before
 * the page opens; taps and waits then drive the game. Time is moved with skip, which only sets the
 * clock, so a wait or a heartbeat has to follow before the page reacts.
 */
import { afterEach, expect, it, vi } from 'vitest';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { Sprite } from '#engine/widgets/Sprite';
import { FactoryItemCmpt } from '#game/castle/workshop/FactoryItemCmpt';
import { FactoryPropsCmpt, SlotState } from '#game/castle/workshop/FactoryPropsCmpt';
import { FactoryUpCmpt, UpState } from '#game/castle/workshop/FactoryUpCmpt';
import { ItemSourceHelper } from '#game/city/items/ItemSourceHelper';
import { ShopManager } from '#game/shop/ShopManager';
import { lang } from '#main/lang/Language';
import { Heartbeat } from '#main/net/http/Heartbeat';
import { Item } from '#main/player/items/Item';
import type { StudioTableRecord } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { UIID } from '#main/ui/UIID';
import { CastlePage, type Setup } from '#tests/castle/castlePage';
import { find, isShown, tap, textOf } from '#tests/engine/headless';
import { expectError } from '#tests/log';
import { owned } from '#tests/player/owned';

const { isLock, isReward, isUnreward } = SlotState;

afterEach(() => vi.restoreAllMocks());

/** Opens the workshop tab. The buildings' times count from now. */
async function openWorkshop(buildings: StudioTableRecord[], setup: Setup = {}): Promise<CastlePage> {
  // The setup is spread over the defaults, so its items replace both amounts and are not merged
  // with them.
  const page = await CastlePage.open({
    level: 11,
    items: { [Item.diamonds]: 500, [Item.coins]: 0 },
    ...setup,
    build(player, world) {
      for (const building of buildings) {
        // Copied, because the times are changed below and a test may open two pages from one list.
        const record = { ...building };
        // Tests give seconds from now: 290 becomes the moment 290 seconds ahead. A missing or zero
        // time stays as it is.
        for (const key of ['rewardTime', 'upgradeTime'] as const)
          if (record[key]) record[key] += world.clock.now;
        player.character.studio.studioTables[record.id] = record;
      }
      // The build above replaces the one in setup, so that one is called here, after the buildings
      // are in place.
      setup.build?.(player, world);
    },
  });
  await page.tap('btn_workshop');
  return page;
}

/**
 * These helpers look the nodes up on every call, so they stay right when the page rebuilds its
 * cells.
 */
const cells = () => find('buildings').children.map((node) => node.getComponent(FactoryItemCmpt)!);
const cell = () => cells()[0];
const slots = () => cell().list.children.map((node) => node.getComponent(FactoryPropsCmpt)!);
const panel = () => stage.root.getComponentInChildren(FactoryUpCmpt);
const hasTabBadge = () => isShown(find('btn_workshop/RedPoint'));
const skip = (seconds: number) => vi.setSystemTime(Date.now() + seconds * 1000);

/**
 * The first tap is not awaited, so the second comes before any reply to the first.
 */
async function doubleTap(page: CastlePage, target: Node | string): Promise<void> {
  tap(target);
  await page.tap(target);
}

it('a newcomer unlocks the first building, comes back to a full store and collects it once', async () => {
  const page = await openWorkshop([], { level: 7 });
  expect([cells().length, cell().caption.string, hasTabBadge()]).toEqual([1, lang.format('unlock'), true]);
  expect(page.game.record.character.studio.lastPatalTime).toBeDefined();
  await page.tap(cell().unLockBtn, 'unlockButton');
  // Unlocking costs 50 of the 500 diamonds and opens no panel.
  expect([owned(Item.diamonds), panel(), hasTabBadge()]).toEqual([450, null, false]);
  await page.tap(cell().collectBtn);
  expect(page.toasts).toEqual([lang.format('myjl')]);

  // Two hours are more than enough to fill the store, which holds three units at this stage; the
  // other five slots stay locked.
  skip(2 * 3600);
  await page.wait(1);
  expect(slots().map(({ state }) => state)).toEqual([...Array(3).fill(isReward), ...Array(5).fill(isLock)]);
  expect([isShown(cell().house.fullSign), hasTabBadge()]).toEqual([true, true]);
  // With the store full there is nothing to wait for, so five more seconds must not bring another
  // request.
  const asked = page.game.line.sent('studio_get_studio').length;
  await page.wait(5);
  expect(page.game.line.sent('studio_get_studio')).toHaveLength(asked);

  await doubleTap(page, slots()[1].collectArea);
  // Three units of 500 coins each, paid once in spite of the double tap.
  expect([owned(Item.coins), hasTabBadge(), isShown(cell().house.fullSign)]).toEqual([1500, false, false]);
  expect(page.game.line.sent('studio_reward_studio')).toHaveLength(1);
  expect(page.game.screen(UIID.AwardDialog)).toBeDefined();
});

it('only the unit in production counts down, and the lifetime card and the ad show in the cell', async () => {
  // Replaces the ad by its result: the view is counted and the callback runs at once.
  const adPickFree = (id: string | number, done?: (() => void) | null) => {
    SPlayer.Inst.hGlobal.adList.updateADCount(Number(id), 1);
    done?.();
  };
  // Two units are finished and the third has 290 seconds left. Of the eight slots two can be
  // collected, three are to be produced and three are locked.
  const page = await openWorkshop([{ id: '1', upId: '104', rewardCount: 2, rewardTime: 290 }]);
  expect([isShown(cell().playBtn), textOf(find('PropNum', slots()[0].node))]).toEqual([true, '500']);
  expect(slots().map(({ state }) => state)).toEqual([
    ...[isReward, isReward],
    ...[isUnreward, isUnreward, isUnreward],
    ...[isLock, isLock, isLock],
  ]);
  const times = slots().map(({ lab_time }) => `${lab_time.string} ${lab_time.color}`);
  // The 290 seconds are 4:50, and some may have passed since, so only the minutes are compared.
  // The next slot shows its full 17:00, as it does not run yet.
  expect(times[2]).toMatch(/^4:.. #9CFF00/i);
  expect(times[3]).toMatch(/^17:00 #FCFCFC/i);

  ShopManager.Instance.is_zscard = true;
  vi.spyOn(ShopManager.Instance, 'adPickFree').mockImplementation(adPickFree);
  // Leaving the tab and coming back redraws the slots with the card, which raises 500 to 750.
  await page.tap('btn_magic', 'btn_workshop');
  expect(textOf(find('PropNum', slots()[0].node))).toBe('750');
  for (let view = 0; view < 3; view++) await page.tap(cell().playBtn);
  expect(isShown(cell().playBtn)).toBe(false);
});

it('an ad that cools down is not watched again', async () => {
  const page = await openWorkshop([{ id: '1', upId: '104' }]);
  await page.tap(cell().playBtn, cell().adWait);
  expect(page.game.line.sent('global_watch_ad')).toHaveLength(1);
  expect(page.toasts).toContain(lang.format('cooldownExpired'));
  // The countdown begins at ten minutes; the pattern leaves ten seconds for the time the test
  // itself takes.
  expect([isShown(cell().playBtn), cell().adCountdown.string]).toEqual([
    false,
    expect.stringMatching(/^(10:00|09:5)/),
  ]);
  skip(600);
  await page.wait(1);
  expect([cell().playBtn, cell().adWait].map(isShown)).toEqual([true, false]);
});

it('an upgrade ends under the open panel, which then shows the next gate and stops asking', async () => {
  const page = await openWorkshop([{ id: '1', upId: '101' }]);
  await page.tap(cell().unLockBtn);
  expect([panel()!.oldTime, panel()!.newTime, panel()!.upgradeTime].map(({ string }) => string)).toEqual([
    '20',
    '19',
    '10:00',
  ]);
  await page.tap(find('upgradeButton', panel()!.node));
  // The upgrade takes 30 of the 500 diamonds. Ending its ten minutes early would cost 10.
  expect([owned(Item.diamonds), isShown(cell().house.scaffold), cell().upSpeedCostLabel.string]).toEqual([
    470,
    true,
    '×10',
  ]);

  await page.tap('building');
  expect(panel()!.state).toBe(UpState.Upgrading);
  // Two seconds more than the ten minutes of the upgrade.
  skip(602);
  await page.wait(5);
  expect([panel()!.state, panel()!.oldLevel.string]).toEqual([UpState.Normol, 'Lv.2']);
  // The next gate asks for 14, and the panel counts 10 for a player set up with level 11.
  expect(panel()!.unlockDesc.string).toBe(`${lang.format('tgjs', { val: 14 })}(10/14)`);
  expect([isShown(cell().house.wings.node), cell().caption.string]).toEqual([true, lang.format('upgrade')]);
  // The single request covers the whole test, including the seconds waited after the upgrade
  // ended.
  expect(page.game.line.sent('studio_get_studio')).toHaveLength(1);
});

it('a speed-up is priced when it is confirmed, and is free of charge once the upgrade has ended', async () => {
  const lack = vi.spyOn(ItemSourceHelper, 'showItemLack').mockImplementation(() => {});
  const upgrading = [
    { id: '1', upId: '101', upgradeTime: 400 },
    { id: '2', upId: '201', upgradeTime: 900 },
  ];
  const page = await openWorkshop(upgrading, { items: { [Item.diamonds]: 5 } });
  // The 400 seconds left are nearly seven minutes. At a diamond for each minute begun, that is 7,
  // more than the 5 at hand.
  await page.tap(cell().upgradeSpeedUpBtn, 'sure');
  expect(lack.mock.calls.map(([id]) => id)).toEqual([Item.diamonds]);

  await page.tap(cell().upgradeSpeedUpBtn);
  // Time passes between opening the question and confirming it: 220 seconds are left, which cost
  // 4, so 1 of the 5 diamonds remains.
  skip(180);
  await page.tap('sure');
  expect([owned(Item.diamonds), cell().data.upId]).toEqual([1, '102']);

  await page.tap(cells()[1].upgradeSpeedUpBtn);
  // The second upgrade ends while its question is open, so confirming costs nothing and sends no
  // second speed-up request.
  skip(900);
  await page.tap('sure');
  expect([owned(Item.diamonds), cells()[1].data.upId]).toEqual([1, '202']);
  expect(page.game.line.sent('studio_upgrade_speed_up')).toHaveLength(1);
});

it('a device clock that is put forward gains nothing, and does not flood the server', async () => {
  const page = await openWorkshop([{ id: '1', upId: '101', rewardTime: 900, upgradeTime: 900 }]);
  skip(3600);
  // The server's clock moves along with skip, so it is set back here; only the device is an hour
  // ahead.
  page.game.world.clock.advance(-3600);
  await page.wait(6);
  // By the device's clock both times of 900 seconds are over, but the server's state counts.
  expect(cell().data).toMatchObject({ upId: '101', rewardCount: 0 });
  // The page may ask again, since its own clock says that something is finished, but not at every
  // tick of the six seconds.
  expect(page.game.line.sent('studio_get_studio').length).toBeLessThanOrEqual(4);
  // Puts both clocks back in step.
  skip(-3600);
  page.game.world.clock.advance(3600);
});

it('after a lost reply the page catches up with what the server did', async () => {
  const page = await openWorkshop([{ id: '1', upId: '101' }]);
  expectError('studio_start_upgrade');
  // Only the reply is lost: the server has started the upgrade and taken the 30 diamonds, which
  // the page has to find out by itself.
  page.game.line.lose('studio_start_upgrade', 'reply');
  await page.tap(cell().unLockBtn);
  await page.tap(find('upgradeButton', panel()!.node));
  await page.game.eventually(() => isShown(cell().upgradeSpeedUpBtn), 60);
  expect(owned(Item.diamonds)).toBe(470);
});

it('a title opens the one-tap claim of all stores', async () => {
  const stocked = ['1', '2', '3', '4'].map((id) => ({ id, upId: `${id}01`, rewardCount: 3 }));
  await openWorkshop(stocked);
  expect(isShown(find('onekeyBtn'))).toBe(false);

  const page = await openWorkshop(stocked, {
    build: ({ character }) => void (character.global.PlayerTitle = 4),
  });
  // Adds up all kinds of gems, as the test does not depend on which ones the store yields.
  const gems = () => Object.values(page.game.record.gems).reduce((sum, { count }) => sum + count, 0);
  const gemsBefore = gems();
  await page.tap('onekeyBtn');
  await page.wait(2);
  expect([owned(Item.coins), hasTabBadge()]).toEqual([1590, false]);
  expect(gems() - gemsBefore).toBe(3);
  // Emptied stores must also have nothing left to update, or the badge could come back.
  expect(cells().map(({ data }) => [data.rewardCount, data.checkUpdate()])).toEqual(
    Array(4).fill([0, false]),
  );
  await page.closeRewards();
  expect(find('onekeyBtn').getComponent(Sprite)!.grayscale).toBe(true);
  // The grey button still answers a tap, but only with the message that there is nothing to
  // collect.
  await page.tap('onekeyBtn');
  expect(page.toasts).toEqual([lang.format('myjl')]);
});

it('the castle button lights up when a unit is finished while the player is in the city', async () => {
  const page = await openWorkshop([{ id: '1', upId: '101', rewardTime: 100 }], { level: 7 });
  await page.tap('ToggleFight');
  const isLit = () => isShown(find('ToggleCastle/RedPoint'));
  expect(isLit()).toBe(false);
  skip(101);
  // The workshop is no longer open, so a heartbeat step, called by hand, has to notice that the
  // 100 seconds are over.
  Heartbeat.Inst.onStep();
  await page.wait(1);
  expect(isLit()).toBe(true);
});
