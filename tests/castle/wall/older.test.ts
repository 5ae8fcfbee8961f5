/*
 * Checks the level pop-up, the skill level screen and the older wall page against the server's
 * wall record. The screens are opened by calling their entry functions, not by tapping a button,
 * so a fixed wait of half a second follows before labels are read. The upgrades themselves are
 * real taps, and their results are read from the labels, the toasts or the record.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { openLevelPopup, openOlderPage } from '#game/castle/wall/older/samples';
import { WallNewCtrl } from '#game/castle/wall/WallNewCtrl';
import { SPlayer } from '#main/player/SPlayer';
import { cell, openWall, serverWall } from '#tests/castle/wall/wallPage';
import { find, isOpen, isShown, textOf } from '#tests/engine/headless';

afterEach(() => vi.restoreAllMocks());

it('the level pop-up starts from nothing at level 0', async () => {
  const page = await openWall({ wall: { level: 0 }, items: { wallup: 5 } });
  openLevelPopup();
  await page.wait(0.5);
  expect(['oldLabel', 'curLabel', 'oldContent', 'money'].map(textOf)).toEqual([
    '0级',
    '1级',
    '城墙血量：0\n受到伤害：0%',
    '5/9',
  ]);
});

it('the level pop-up follows upgrades and closes at the highest level', async () => {
  // Two steps below the top: the first upgrade reaches 79 and previews 80, the second reaches 80
  // and has nothing left to preview, so the pop-up closes.
  const page = await openWall({ wall: { level: 78 }, items: { wallup: 999 } });
  openLevelPopup();
  await page.wait(0.5);
  await page.tap('BtnStarUp');
  expect(textOf('curLabel')).toBe('80级');
  await page.tap('BtnStarUp');
  expect([serverWall(page).level, isOpen('WallUpgradeLevelUI')]).toEqual([80, false]);
});

it('the skill level screen pays runes, tells the page, and closes at level 5', async () => {
  const page = await openWall({ skills: { 1302: 4 }, items: { wallskillup: 1000 } });
  new WallNewCtrl()._upgradeWallSkill('0', 'wallskill1302');
  await page.wait(0.5);
  expect(['oldLabel', 'curLabel', 'oldContent'].map(textOf)).toEqual([
    '4星',
    '5星',
    '埋下炸药，地面敌人踩中后造成8倍攻击的伤害，并留下5秒火海。',
  ]);
  await page.tap('BtnStarUp');
  expect([serverWall(page).skillList.wallskill1302.level, page.toasts]).toEqual([5, ['城墙技能升到5级']]);
  // The cell belongs to the wall page behind the screen, so it must have been redrawn by the
  // upgrade.
  expect([textOf(find('lvLabel', cell(1302))), isOpen('WallUpgradeLevelUI')]).toEqual(['Lv.5', false]);
});

it('the older page adds the skill of a reached level, and buys levels too', async () => {
  // The empty skillList replaces the one with the starting skill, so finding wallskill1302 at
  // level 1 later shows that opening the older page added it.
  const page = await openWall({ wall: { level: 2, skillList: {} }, items: { wallup: 15 } });
  void openOlderPage();
  await page.wait(0.5);
  const older = find('OlderWallUI');
  expect(SPlayer.Inst.hWall.getSkill('wallskill1302')?.level).toBe(1);
  expect(isShown(find('upgradeBtn', find('scroll', older)))).toBe(true);
  expect(textOf('Label_1')).toBe('城墙血量：3150   +150');
  await page.tap(find('upgradeNode/upgradeBtn', older));
  expect(textOf(find('buildNode/levelBg/level', older))).toBe('3级');
});
