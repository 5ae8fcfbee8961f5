/*
 * Runs the launched game against a local server and checks the main screen around the city: how
 * its bars move for a battle and how its centre pages are created and shown again. The tests share
 * one game, so each has to leave the bars in place for the next.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { cityPages } from '#game/city/cityPages';
import { Core } from '#main/core/Core';
import { Morv } from '#main/player/Morv';
import { EUIName } from '#main/ui/UIConst';
import { find, isShown, run } from '#tests/engine/headless';
import { enterCity, launch, playUntil } from '#tests/launch/game';
import { startServer } from '#tests/server/play';

beforeAll(async () => {
  const server = await startServer({ tables: staticData() });
  await launch(server.url);
  await enterCity('advanced');
});

it('the bars leave the screen before a battle and come back after it', () => {
  const hidden = vi.fn();
  Core.message.on('MainUIHasBeenHidden', hidden);
  // Rounding removes the fractions that an animation may leave in a position.
  const places = () => ['UITop', 'UIBottom'].map((name) => Math.round(find(name).y));
  const [top, bottom] = places();
  Morv.mainUICtrl.doReadyToBattle();
  run(1.1);
  expect(places()).toEqual([top + 256, bottom - 256]);
  expect(hidden).toHaveBeenCalledOnce();
  Morv.mainUICtrl.hideWithFight();
  expect(isShown(find('UIBottom'))).toBe(false);

  Morv.mainUICtrl.showWithLeavingBattle();
  Morv.mainUICtrl.doReadyToMain();
  run(1.1);
  expect(places()).toEqual([top, bottom]);
});

it('a page is made once, and tapping its tab again changes nothing', async () => {
  const onShow = vi.fn();
  cityPages[EUIName.Castle] = { prefab: 'Widget/Toast', music: 'BGM11', onShow };
  Morv.mainUICtrl.showCenterNode(EUIName.Castle);
  // The second call comes before the prefab has loaded, and must not create a second node.
  Morv.mainUICtrl.showCenterNode(EUIName.Castle);
  const pages = () => find('UICenterNode').children.filter(({ name }) => name === 'Toast');
  await playUntil(() => pages().length);
  Morv.mainUICtrl.showCenterNode(EUIName.Castle);
  // onShow stays silent for the page's creation and for repeated taps. It is called only on the
  // return from another page, as checked below.
  expect([pages().length, onShow.mock.calls.length]).toEqual([1, 0]);
  Morv.mainUICtrl.showCenterNode(EUIName.MainCity);
  expect(pages()[0].active).toBe(false);
  Morv.mainUICtrl.showCenterNode(EUIName.Castle);
  expect([pages()[0].active, onShow.mock.calls.length]).toEqual([true, 1]);
});
