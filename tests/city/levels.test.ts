/*
 * Drives the city's level list headlessly. Each test logs in with a number of passed levels and
 * some stored results, then compares the shown nodes with the tables, the player's record on the
 * server or the requests sent over `city.line`. `press` runs 0.8 seconds of game time after its
 * tap while `tap` runs none, so `tap` is used where a second tap has to land before the reply.
 * Shared objects such as `features` or a table row outlive a test, so the tests that change them
 * put them back with `onTestFinished`.
 */
import { expect, it, onTestFinished, vi } from 'vitest';
import { Label } from '#engine/widgets/Label';
import { VirtualList } from '#engine/widgets/VirtualList';
import { estimatedPasses } from '#game/city/levels/LevelDetailCtrl';
import { MainCityCtrl } from '#game/city/MainCityCtrl';
import { PlayerGuide } from '#game/guide/PlayerGuide';
import { Core } from '#main/core/Core';
import { GameConfig } from '#main/core/config/GameConfig';
import { features } from '#main/core/features';
import { Item } from '#main/player/items/Item';
import { ExcelMLevel } from '#main/tables/campaign/ExcelMLevel';
import { ExcelMLevelBox } from '#main/tables/campaign/ExcelMLevelBox';
import { UIID } from '#main/ui/UIID';
import { cityOf, press, resultOf, shownText } from '#tests/city/helpers';
import { drag, find, shown, tap } from '#tests/engine/headless';
import { expectError } from '#tests/log';

/**
 * The keys are child nodes of a box and the values say what their being shown means: not earned,
 * earned but unopened, or already opened.
 */
const STATES = { level_box: 'closed', level_box_unopen: 'ready', level_box_open: 'empty' };

/**
 * Gives the states of boxes 1 to 3 from left to right, with `undefined` for a box that shows none
 * of the three icons.
 */
const boxes = () =>
  [1, 2, 3].map((box) => Object.entries(STATES).find(([name]) => shown(`LevelBox${box}/${name}`))?.[1]);

const opened = { pickReward1: true, pickReward2: true, pickReward3: true };
/**
 * A lost level earns no box because no health is left. Its time of 205 seconds shows up below as
 * 03:25, which is 3 × 60 + 25.
 */
const lost = (levelId: number) => resultOf(levelId, { hpRate: 0, pipeCount: 3, passCount: 0, time: 205 });

// The columns after the name are levels passed, results, pages and the level shown. Pages come in
// fives: four wins still give 5, the fifth gives 10, and the end is at 70. The list opens on the
// level after the last win, unless that win has boxes waiting; boxes of an older level, such as 3
// here, don't hold it back.
it.each([
  ['no level played', 0, [], 5, 1],
  ['level 1 lost', 0, [lost(1)], 5, 1],
  ['level 1 won and its box waiting', 1, [resultOf(1)], 5, 1],
  ['level 1 won and its boxes opened', 1, [resultOf(1, opened)], 5, 2],
  ['four levels won', 4, [resultOf(4, opened)], 5, 5],
  ['five levels won', 5, [resultOf(5, opened)], 10, 6],
  ['boxes of an old level waiting', 5, [resultOf(3), resultOf(5, opened)], 10, 6],
  ['the whole campaign won', 70, [resultOf(70, opened)], 70, 70],
])('with %s the list opens on a level that can be started', async (_, passed, results, pages, level) => {
  await cityOf(passed, results);
  expect(find('LevelList/List').getComponent(VirtualList)!.count).toBe(pages);
  expect(shownText('LevelNum')).toBe(`第${level}关`);
  // While a box is ready the big button opens boxes instead of starting a fight, so it shows no
  // stamina cost.
  const isWaiting = boxes().includes('ready');
  const { psCost, monsters } = ExcelMLevel.Inst.getDataById(level)!;
  expect(shownText('BtnStartGame/Face/CountLabel')).toBe(isWaiting ? undefined : `×${psCost}`);
  // An arrow is missing where there is no page to turn to: on level 5 of 5 pages only the left one
  // is left.
  expect([!!shown('LeftBtn'), !!shown('RightBtn')]).toEqual([level > 1, level < pages]);
  expect(shown('MonsterList')!.children).toHaveLength(monsters.length);
});

it('arrows and swipes turn the pages, and each shows its own result and badges', async () => {
  const city = await cityOf(3, [
    resultOf(2, { hpRate: 80 }),
    resultOf(3, { hpRate: 30, pickReward1: true }),
    lost(4),
  ]);
  // Keeps the order of this list, so the expected arrays below must name the paths in the same
  // order.
  const marks = () =>
    ['BtnStartGame', 'LeftBtn/RedPoint', 'RightBtn/RedPoint', 'RightBtn/newImg'].filter((path) =>
      shown(path),
    );
  expect([shownText('Level_time_show'), boxes()]).toEqual([
    '坚守时长：03:25',
    ['closed', 'closed', 'closed'],
  ]);
  // Level 3 has nothing left to claim at 30% health, so the red point comes from level 2, two
  // pages back.
  expect(marks()).toEqual(['BtnStartGame', 'LeftBtn/RedPoint']);

  press(city, 'RightBtn');
  // With three levels passed, level 5 can't be started yet. Its page shows neither the button nor
  // a badge, not even for the boxes of level 2.
  expect([shownText('LevelNum'), shownText('Level_time_show'), marks()]).toEqual(['第5关', undefined, []]);

  for (let i = 0; i < 2; i++) press(city, 'LeftBtn');
  expect(boxes()).toEqual(['empty', 'closed', 'closed']);
  // Dragging to the right goes back a page, here from level 3 to level 2.
  drag(shown('LevelBkg')!, 500, 0);
  city.run(1);
  // 80% health earns the first two boxes but not the third, whereas 30% on level 3 earned only the
  // first.
  expect([shownText('Level_time_show'), boxes()]).toEqual(['城墙剩余：80%', ['ready', 'ready', 'closed']]);
  expect(marks()).toEqual(['BtnStartGame', 'RightBtn/newImg']);

  press(city, 'LeftBtn');
  expect(marks()).toEqual(['BtnStartGame', 'RightBtn/RedPoint', 'RightBtn/newImg']);
});

it('the start button starts the level that the list is turning to', async () => {
  const city = await cityOf(40);
  // The list opens on level 41 and is still moving after two frames. The request must name the
  // target page, not the one being left.
  MainCityCtrl.Inst.levelList!.showLevelWidget(2);
  city.frames(2);
  press(city, 'BtnStartGame');
  expect(city.line.sent('pve_game_start')).toEqual([{ levelId: 2 }]);
});

it('the big button opens the boxes of a level just won, and then leads on to the next fight', async () => {
  const city = await cityOf(5, [resultOf(2), resultOf(5)]);
  const place = () => [shownText('LevelNum'), shownText('BtnStartGame/Face/Label')];
  expect(place()).toEqual(['第5关', '打开宝箱']);
  press(city, 'BtnStartGame');
  // The first press only claims the boxes; a start request here would spend the fight that the
  // player didn't ask for.
  expect(city.line.sent('pve_game_start')).toEqual([]);
  city.run(2);
  press(city, 'closeBtn');
  city.run(1);
  // The list moves on to level 6 although the boxes of level 2 are still waiting, since only the
  // level just won holds it back.
  expect([boxes(), place()]).toEqual([Array(3).fill('closed'), ['第6关', '进入游戏']]);
});

it('one request opens all earned boxes, however often they are tapped', async () => {
  const setMainTaskDate = vi.fn();
  const { mainTasks } = features;
  // The replacement is a copy with one method swapped, so the original object stays untouched and
  // can simply be assigned back.
  Object.assign(features, { mainTasks: { ...mainTasks, setMainTaskDate } });
  onTestFinished(() => void Object.assign(features, { mainTasks }));
  const city = await cityOf(1, [resultOf(1, { hpRate: 80 })]);
  const coins = () => city.record.character.items[Item.coins].count;
  const before = coins();
  // No game time passes after this tap, so the next one arrives while the claim is still under way
  // and must not send another.
  tap(shown('LevelBox2')!);
  press(city, 'LevelBox1');
  expect(city.line.sent('global_quickPicked')).toEqual([{ type: 1, levelId: 1 }]);
  // Box 2 is opened by the same request, yet the gain equals the first stack of box 1 alone: box 2
  // adds no coins here.
  expect(coins() - before).toBe(ExcelMLevelBox.Inst.getDataById(1)!.box1[0].num);
  expect(city.record.character.pve[1]).toMatchObject({
    pickReward1: true,
    pickReward2: true,
    pickReward3: false,
  });
  expect(boxes()).toEqual(['empty', 'empty', 'closed']);
  expect(setMainTaskDate).toHaveBeenCalledTimes(2);
  expect(city.screen(UIID.AwardDialog)).toBeDefined();
});

// A lost request never reaches the server, so the box can still be claimed. A lost reply means
// that the server has already paid out, and the box must end up empty.
it.each([
  ['request', 'ready'],
  ['reply', 'empty'],
] as const)('after a claim whose %s is lost, the box is %s, as on the server', async (loss, state) => {
  const city = await cityOf(1, [resultOf(1, { hpRate: 10 })]);
  expectError('network error');
  city.line.lose('global_quickPicked', loss);
  press(city, 'LevelBox1');
  // Gives the lost call time to fail and the box time to settle before its state is read.
  city.run(12);
  expect(boxes()[0]).toBe(state);
});

it('a box that cannot be claimed shows what it holds, above itself', async () => {
  const city = await cityOf(2);
  const { box1, box3 } = ExcelMLevelBox.Inst.getDataById(3)!;
  // The bubble is mirrored for the left box and not for the right one, while its x stays that of
  // the box.
  for (const [box, stacks, mirror] of [
    [1, box1, -1],
    [3, box3, 1],
  ] as const) {
    const { x } = shown(`LevelBox${box}`)!.worldPosition;
    press(city, `LevelBox${box}`);
    const bubble = shown('Root/Sprite')!;
    const counts = shown('Root')!
      .getComponentsInChildren(Label)
      .filter(({ node }) => node.isLive)
      .map(({ string }) => string);
    expect([bubble.worldPosition.x, bubble.scaleX]).toEqual([x, mirror]);
    // Labels without text are dropped, so that only the stack sizes remain to compare.
    expect(counts.filter(Boolean)).toEqual(stacks.map(({ num }) => String(num)));
    // The bubble has to be closed before the next box is pressed.
    press(city, 'RewardList/SpriteSplash');
    expect(city.screen(UIID.StarRewardShow)).toBeUndefined();
  }
  expect(city.line.sent('global_quickPicked')).toEqual([]);
});

it("the main task's go-to turns to a waiting box and points at it", async () => {
  // Level 4 has box 1 taken and boxes 2 and 3 waiting. The pointer must go to box 2, the first
  // that can be claimed, and to no other.
  const city = await cityOf(9, [resultOf(4, { pickReward1: true })]);
  Core.message.dispatchEvent('checkBoxListCanGet');
  city.run(1);
  expect(shownText('LevelNum')).toBe('第4关');
  const isPointedAt = (box: number) => shown(`LevelBox${box}`)!.getComponent(PlayerGuide)!.enabled;
  expect([1, 2, 3].map(isPointedAt)).toEqual([false, true, false]);
});

it("the details show the level's monsters, their strength and the server's count of perfect clears", async () => {
  const city = await cityOf(29, [resultOf(29)]);
  press(city, 'wenhao');
  const { attValue, hpValue, monsters } = ExcelMLevel.Inst.getDataById(29)!;
  // The table holds tenths of a percent, so 1055 would be shown as 105.5%.
  expect([shownText('AtkNum'), shownText('HpNum')]).toEqual([`${attValue / 10}%`, `${hpValue / 10}%`]);
  expect(shownText('LevelInfo')).toBe('完美通关：1人');
  expect(shown('Enemies')!.children).toHaveLength(monsters.length);
  press(city, 'LevelDetail/bg/BtnClose');
  expect(city.screen(UIID.LevelDetail)).toBeUndefined();
});

it.each([
  ['has none', false],
  ["can't be reached", true],
])('the details estimate the count of perfect clears when the server %s', async (_, isLost) => {
  const city = await cityOf(40);
  if (isLost) {
    expectError('network error');
    city.line.lose('pve_perfect_pass_count', 'request');
  }
  press(city, 'wenhao');
  // With 40 levels passed and no boxes waiting, the details are those of level 41.
  const count = estimatedPasses(41);
  expect(count).toBeGreaterThan(1000);
  expect(shownText('LevelInfo')).toBe(`完美通关：${count.toLocaleString('en')}人`);
});

it('the estimate of perfect clears is never below one', () => {
  // Midnight at UTC+8, in milliseconds. The estimate depends on the current time, so the clock is
  // fixed to get exact numbers.
  const newYear2025 = 1_735_660_800_000;
  const clock = vi.spyOn(Date, 'now').mockReturnValue(newYear2025);
  onTestFinished(() => clock.mockRestore());
  expect([1, 200].map(estimatedPasses)).toEqual([310_591, 1]);
});

it('the details show an increase with its fraction', async () => {
  const city = await cityOf(1);
  const row = ExcelMLevel.Inst.getDataById(2)!;
  const { attValue, hpValue } = row;
  onTestFinished(() => void Object.assign(row, { attValue, hpValue }));
  // The row is changed before the details open. An increase of 0 hides its label, which
  // `shownText` reports as `undefined`.
  Object.assign(row, { attValue: 0, hpValue: 1055 });
  press(city, 'wenhao');
  expect([shownText('AtkNum'), shownText('HpNum')]).toEqual([undefined, '105.5%']);
});

it('on TikTok two buttons lead to the platform, and elsewhere they are hidden', async () => {
  const buttons = ['BtnAddZm', 'BtnAddCbl'];
  const mgr = { addToDesktop: vi.fn(), startEntranceMission: vi.fn() };
  vi.stubGlobal('TikTokMiniGameMgr', { Inst: mgr });
  onTestFinished(() => void vi.unstubAllGlobals());
  await cityOf(1);
  expect(buttons.map((name) => !!shown(name))).toEqual([false, false]);

  // The platform is switched before the second login, so that the new city is built with it.
  vi.spyOn(GameConfig.prototype, 'operationPlatform', 'get').mockReturnValue('tiktok');
  const city = await cityOf(1);
  press(city, 'BtnAddZm');
  // The counts go from 1 and 0 to 1 and 1, which proves that each button calls its own method and
  // not the other's.
  expect([mgr.addToDesktop, mgr.startEntranceMission].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
  press(city, 'BtnAddCbl');
  expect([mgr.addToDesktop, mgr.startEntranceMission].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});
