/*
 * Covers the wall's skins from unlocking and wearing to raising their stars, and the text of their
 * skills. The page shows the worn skin as a sprite, so a change is confirmed both by the frame's
 * name and by the server's record or the buttons of the skin's cell. One test drops a request on
 * purpose to see that the page returns to its former state.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { Sprite } from '#engine/widgets/Sprite';
import { describeSkinSkill } from '#game/castle/wall/skins/skinRules';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelWallSkinSkillData } from '#main/tables/wall/ExcelWallSkinSkillData';
import { onPage, openWall, serverWall } from '#tests/castle/wall/wallPage';
import { find, isOpen, isShown, textOf } from '#tests/engine/headless';
import { expectError } from '#tests/log';

afterEach(() => vi.restoreAllMocks());

const look = () => onPage('topBg/wall').getComponent(Sprite)!.frame!.name;
const owning = (level: number) => ({ skinList: { wallskin1: { id: 'wallskin1', level } } });
const skillButton = (skin: string, name: string) => find(`${skin}/skillCell/${name}`);

it('a skin is unlocked, worn in place of another and taken off', async () => {
  const page = await openWall({ wall: { ...owning(1), useSkinId: 'wallskin1' }, items: { wallskin5: 1 } });
  expect([look(), isShown(find('skinBtn/RedPoint'))]).toEqual(['wallskin1', true]);
  await page.tap('skinBtn');
  expect(isShown(skillButton('wallskin5', 'BtnEquip'))).toBe(false);

  await page.tap('wallskin5/btnUnlock', skillButton('wallskin5', 'BtnEquip'));
  // The single wallskin5 item was spent on unlocking, so the badge on skinBtn has no further skin
  // to announce.
  expect([look(), isShown(find('skinBtn/RedPoint'))]).toEqual(['wallskin5', false]);
  expect(isShown(skillButton('wallskin1', 'BtnEquip'))).toBe(true);

  await page.tap(skillButton('wallskin5', 'unEquipBtn'));
  // With no skin worn, the wall falls back to the frame wallskin0.
  expect([look(), serverWall(page).useSkinId]).toEqual(['wallskin0', '']);
  expect(SPlayer.Inst.hWall.skinList).toEqual(serverWall(page).skinList);
});

it('a button that flipped for a failed request flips back', async () => {
  const page = await openWall({ wall: owning(1) });
  // The request is lost on its way out, so the server never changes the skin. The page has to undo
  // its own flip and keep the old look.
  page.game.line.lose('wall_skin_change', 'request');
  expectError('network error');
  await page.tap('skinBtn');
  await page.tap(skillButton('wallskin1', 'BtnEquip'));
  expect([isShown(skillButton('wallskin1', 'BtnEquip')), look()]).toEqual([true, 'wallskin0']);
});

it('stars cost runes, and the fifth closes the screen', async () => {
  // Exactly enough for both steps: 640 for the fourth star leaves 1000, the price of the fifth.
  const page = await openWall({ wall: owning(3), items: { wallskillup: 1640 } });
  await page.tap('skinBtn', 'wallskin1/btnStar');
  expect(['left/LevelNum', 'right/LevelNum', 'money'].map(textOf)).toEqual(['3星', '4星', '1640/640']);
  await page.tap('BtnStarUp');
  expect([textOf('money'), isShown(find('right/stars/star5/full'))]).toEqual(['1000/1000', true]);
  await page.tap('BtnStarUp');
  expect([serverWall(page).skinList.wallskin1.level, isOpen('WallUpgradeStarUI')]).toEqual([5, false]);
  expect(['stars/star5/full', 'btnStar'].map((path) => isShown(find(`wallskin1/${path}`)))).toEqual([
    true,
    false,
  ]);
});

it('too few runes show their sources, with no screen above them', async () => {
  const page = await openWall({ wall: owning(1), items: { wallskillup: 159 } });
  await page.tap('skinBtn', 'wallskin1/btnStar', 'BtnStarUp');
  // The star screen must close itself here, or it would cover the window with the sources.
  expect([isOpen('CommonItemFrom'), isOpen('WallUpgradeStarUI')]).toEqual([true, false]);
  expect(page.game.line.sent('wall_skin_level_up')).toEqual([]);
});

it.each([
  ['wss1001_2', '1 3 9'],
  ['wss1003_2', '1 9 {c}'],
  ['wss2000_1', ''],
])('describes the skin skill %s', (id, expected) => {
  // The values stay the same and the id alone varies. For wss1001_2, {b} takes val3 and {c} takes
  // cd; for wss1003_2, {b} takes cd, and {c} stays as written for want of a value. The id
  // wss2000_1 yields no text.
  const row = Object.assign(new ExcelWallSkinSkillData(), {
    id,
    desc: '{a1} {b} {c}',
    val1: 1,
    val3: 3,
    cd: 9,
  });
  expect(describeSkinSkill(row)).toBe(expected);
});
