/*
 * Follows accounts that the server has never seen from the story over the map into the first
 * battle, and through what can go wrong on the way. `arrive` logs in and stops when the story can
 * be skipped; each test then reads on or skips, and takes its own path to the boss. `hasBegun`
 * tells when a battle is running, and `until` and `eventually` advance the game up to a condition,
 * because loading and animations take a varying time.
 */
import { expect, it, onTestFinished, vi } from 'vitest';
import { bossOf } from '#bundles/excel/world/campaign';
import { monsterName } from '#bundles/excel/world/monsters';
import { input } from '#engine/input';
import { seed } from '#engine/random';
import { Combat } from '#game/battle/Combat';
import { litPoints } from '#game/city/map/MapChapterView';
import { GuideSwitch } from '#game/guide/GuideSwitch';
import { textByKey } from '#main/lang/textByKey';
import { ExcelMMapFormer } from '#main/tables/campaign/ExcelMMapFormer';
import { UIID } from '#main/ui/UIID';
import { leave } from '#tests/battle/core/helpers';
import { Fight } from '#tests/battle/fight';
import { press, shownText } from '#tests/city/helpers';
import { find, shown, tap } from '#tests/engine/headless';
import { said, tapBeside } from '#tests/guide/guided';
import { expectError } from '#tests/log';
import { AutoPlayer } from '#tools/battle/AutoPlayer';
import { HeadlessGame } from '#tools/battle/HeadlessGame';
import { hasBegun } from '#tools/battle/staging';

// One test plays a whole battle, and the others load at least the city, so they need more time
// than usual.
vi.setConfig({ testTimeout: 120_000 });

/**
 * Numbers the accounts, because a name used by an earlier test would no longer be a newcomer's.
 */
let accounts = 0;

/** Logs in with an account that the server has never seen, and waits for the story. */
async function arrive() {
  const game = await HeadlessGame.open();
  const account = `newcomer${++accounts}`;
  const session = new Fight(game, {});
  game.logIn(account);
  // The skip button can exist while the loading screen still covers it, so both conditions are
  // needed before a test may tap.
  await session.eventually(() => shown('BtnSkip') && !shown('Loading'));
  return { game, account, session };
}

it('leads from the story over the map, the first battle and its boxes to the second level', async () => {
  const { session } = await arrive();
  const story = ExcelMMapFormer.Inst.getAllContent();
  const read = new Set<string | undefined>();
  session.until(() => {
    // Collects the text at each step. The set drops repeats but keeps the order of first
    // appearance, so the lines can be compared with the table in sequence.
    read.add(shownText('Plot/Content'));
    return !session.screen(UIID.PlotUI);
  });
  // Drops whatever isn't a whole line of the story, such as `undefined` while no text is shown.
  expect([...read].filter((text) => story.includes(text ?? ''))).toEqual(story);

  session.run(0.5);
  expect([shownText('Chapter01/Title'), shownText('Chapter02/Title')]).toEqual(['海岸前哨', undefined]);
  // Neither the bottom bar nor a close button is there, so the newcomer can't leave the map for
  // the city before the first battle.
  expect([shown('UIBottom'), shown('Map/BtnClose'), shown('Container/BtnClose')]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
  expect(shownText('BossShow/Container/Title')).toBe(monsterName(bossOf(1)).cn);
  // Fixes the random numbers before the battle starts, so that the automatic player meets the same
  // fight in every run.
  seed(1);
  tap('BtnChallenge');
  session.frames(2);
  expect(shown('Map')).toBeUndefined();
  expect(find('UIBottom').worldPosition.y).toBeLessThan(0);
  await session.eventually(hasBegun);
  expect(Combat.model.level).toBe(1);

  session.autoPlayer = new AutoPlayer();
  session.until(() => session.screen(UIID.CombatEndDialog), 600);
  leave(session);
  // The celebration must come and go within three seconds each, without a tap.
  session.until(() => session.screen(UIID.NewUnlockUI), 3);
  session.until(() => !session.screen(UIID.NewUnlockUI), 3);
  // Half its height above the bottom edge is where the bar rests once it has slid in; during the
  // start it was below zero.
  expect(find('UIBottom').worldPosition.y).toBe(find('UIBottom').height / 2);
  // Level 1 is still shown because its boxes wait; the list goes on to level 2 only after they are
  // opened.
  expect(shownText('LevelNum')).toBe('第1关');

  press(session, 'LevelBox1');
  session.run(2);
  press(session, 'closeBtn');
  expect(shownText('LevelNum')).toBe('第2关');
  tap('BtnStartGame');
  await session.eventually(hasBegun);
  expect(Combat.model.level).toBe(2);
});

it('the map goes on with the story, and then lets the newcomer challenge the boss', async () => {
  // The switch is global, so it is turned on before the login and off again for the tests that
  // follow.
  GuideSwitch.guidesEnabled = true;
  onTestFinished(() => {
    GuideSwitch.guidesEnabled = false;
  });
  const { session } = await arrive();
  press(session, 'BtnSkip');
  for (const key of ['guide_dialog_3001_1', 'guide_dialog_3001_2'] as const)
    session.until(() => said('TextPrompt2') === textByKey(key), 5);
  session.run(0.5);
  // The two prompts follow each other without a tap; this one dismisses the second, after which
  // the boss can be challenged.
  tapBeside();
  session.run(0.2);
  tap('BtnChallenge');
  await session.eventually(hasBegun);
});

it('a newcomer who dismisses the boss can bring it back from the map', async () => {
  const { session } = await arrive();
  press(session, 'BtnSkip');
  // A raw touch at a point of the screen, not at a node, since the test is about tapping beside
  // the boss.
  input.touchStart(1, 40, 2000);
  input.touchEnd(1, 40, 2000);
  session.run(0.5);
  expect(shown('BtnChallenge')).toBeUndefined();
  press(session, 'Chapter01/Bkg');
  expect(shown('BtnChallenge')).toBeDefined();
  // Bringing the boss back must not leave a second figure beside the first.
  expect(find('Boss/Boss').children).toHaveLength(1);
});

it('a first battle that does not start leaves the newcomer in a usable city', async () => {
  const { session } = await arrive();
  press(session, 'BtnSkip');
  expectError('network error');
  // Has to be set before the tap that sends the request. The second start below goes through.
  session.line.lose('pve_game_start', 'request');
  tap('BtnChallenge');
  session.until(() => shown('BtnStartGame'));
  session.run(1.2);
  expect(find('UIBottom').worldPosition.y).toBeGreaterThan(0);
  tap('BtnStartGame');
  await session.eventually(hasBegun);
});

it('a reload right after the first battle has begun resumes it without the story', async () => {
  const { game, account, session } = await arrive();
  press(session, 'BtnSkip');
  tap('BtnChallenge');
  await session.eventually(hasBegun);
  // Logging in again with the same account, while the battle runs, stands for the reload.
  game.logIn(account);
  await session.eventually(hasBegun);
  expect(session.screen(UIID.PlotUI)).toBeUndefined();
});

// Chapter 1 has a point on before any win. Chapter 2 has none with 11 levels passed and two with
// 12, and stays at ten however far the player gets.
it.each([
  [1, 0, 1],
  [2, 11, 0],
  [2, 12, 2],
  [2, 20, 10],
  [2, 40, 10],
])('chapter %d, with %d levels passed, has %d of its ten points on', (chapter, passed, lit) => {
  // The ten levels of the chapter: chapter 2 gives 2 × 10 - 9 = 11 up to 20.
  const levels = Array.from({ length: 10 }, (_, i) => chapter * 10 - 9 + i);
  expect(litPoints(chapter, levels, passed, 10)).toBe(lit);
});
