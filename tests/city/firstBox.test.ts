/*
 * Starts with level 1 won but its boxes closed, expects `showing()` to give '2002', claims box 1,
 * closes the award, and expects level 2 on the list and '1001' showing.
 */
import { expect, it } from 'vitest';
import { UIID } from '#main/ui/UIID';
import { cityOf, press, resultOf, shownText } from '#tests/city/helpers';
import { showing, withGuides } from '#tests/guide/guided';

withGuides();

it('a newcomer who comes back before opening the first box is led to it, and on to level 2', async () => {
  const city = await cityOf(1, [resultOf(1)]);
  expect(showing()).toBe('2002');
  press(city, 'LevelBox1');
  city.run(2);
  press(city, 'closeBtn');
  expect([city.screen(UIID.AwardDialog), shownText('LevelNum'), showing()]).toEqual([
    undefined,
    '第2关',
    '1001',
  ]);
}, 60_000);
