/*
 * Checks the loading screen's height and its first notice after a launch in a tall window.
 */
import { expect, it } from 'vitest';
import { stage } from '#engine/Stage';
import { screen } from '#engine/screen';
import { lang } from '#main/lang/Language';
import { find, isShown, textsOn } from '#tests/engine/headless';
import { launch, playUntil } from '#tests/launch/game';

it('the loading screen fits a tall window at once, and gives its advice only in words', async () => {
  screen.setWindow(390, 844);
  await launch('http://127.0.0.1:1');
  await playUntil(() => stage.root.find('Loading'), 30);
  // The width stays at 1080 units and the height follows the window: 1080 * 844 / 390 is about
  // 2337.
  expect(Math.round(screen.height)).toBe(2337);
  await playUntil(() => isShown(find('notice')));
  expect(textsOn(find('notice'))[0]).toBe(lang.format('health_title'));
  expect(lang.hasKey('health_title')).toBe(true);
}, 60_000);
