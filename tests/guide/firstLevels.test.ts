/*
 * Follows the guide's hand through the city after victories and a defeat, and compares the guides
 * it passes with the expected order. win finishes a running battle and returns to the city;
 * followHand then obeys the hand until it rests and lists one guide id per step. Progress is kept
 * in the player's record, so the tests reload in the middle of a lesson to see what is repeated.
 */
import { expect, it } from 'vitest';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { afterVictory } from '#game/battle_ui/end/afterBattle';
import { UnlockCheck } from '#game/city/gates/UnlockCheck';
import { Core } from '#main/core/Core';
import { MainTask } from '#main/net/contracts/tasks';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';
import { UIID } from '#main/ui/UIID';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';
import { leave } from '#tests/battle/core/helpers';
import { enterCity, type Fight, startFight } from '#tests/battle/fight';
import { press } from '#tests/city/helpers';
import { shown } from '#tests/engine/headless';
import { seen, showing, tapBeside, tapOn, withGuides } from '#tests/guide/guided';
import { hasBegun } from '#tools/battle/staging';

withGuides();

const QUIET_SECONDS = 8;

/** Wins the running battle and returns to the city, with the double reward if it is offered. Guides are tapped away. */
async function win(game: Fight): Promise<void> {
  await game.eventually(hasBegun);
  game.until(() => {
    // A guide can hold the battle, so it is tapped away at each look or the end dialog might never
    // come.
    if (showing()) tapBeside();
    return game.screen(UIID.CombatEndDialog);
  }, 600);
  game.run(3);
  if (shown('BtnDoubleFree')) press(game, 'BtnDoubleFree');
  leave(game);
  await game.eventually(() => game.isInCity);
}

/** Taps wherever the hand points, and texts away, until the hand rests. Returns the guide of each step. */
async function followHand(game: Fight, most = Number.POSITIVE_INFINITY): Promise<string[]> {
  const steps: string[] = [];
  for (let quiet = 0; quiet < QUIET_SECONDS && steps.length < most; quiet++) {
    // The game's frames run without a pause, so pending promises get their turn only here.
    await new Promise(setImmediate);
    game.run(1);
    const hand = seen('Gesture');
    if (!hand && !seen('TextPrompt')) continue;
    steps.push(showing()!);
    if (hand) tapOn(hand);
    else tapBeside();
    // The loop's increment makes this 1, so seven quiet seconds after the last step end the loop,
    // against eight if no hand ever comes.
    quiet = 0;
  }
  return steps;
}

it('after each of the first victories the hand leads to what has just opened', {
  timeout: 120_000,
}, async () => {
  const game = await startFight({ level: 1, auto: true });
  await win(game);
  expect(await followHand(game)).toEqual(['2002']);
  press(game, 'closeBtn');
  expect(await followHand(game)).toEqual(['1001']);

  // The hand of 1001 has led into the next battle, so win only has to wait for it to begin.
  await win(game);
  expect(await followHand(game)).toEqual(['2004', '1005', '1005']);
  expect(game.record.character.skills.list[101].level).toBe(1);

  await game.reload();
  expect(await followHand(game)).toEqual([]);
  // The equipment page is open by now, but nothing can be upgraded there yet.
  press(game, 'ToggleEquip');
  expect(await followHand(game)).toEqual([]);
  // No hand leads to a battle this time, so the event starts level 3.
  Core.message.dispatchEvent('PrepareToBattle', { level: 3 });
  await win(game);
  expect(await followHand(game)).toEqual(['2005', '1004', '1004']);
  expect(Core.gui.popup.find('equipUpgrade')?.isLive).toBe(true);
});

it.each([
  ['GemBox_Unlocking', { 40021: 1, 4002: 5, 4003: 5 }],
  ['TeamRaid_unlock', { 5003: 1, 5004: 1 }],
] as const)('at %s the hand leads through every screen on the way', async (setting, guides) => {
  // Level 5 pays a key.
  const game = await enterCity({ level: systemConfigs[setting] + 1, items: { Gbox1: 1 } });
  game.run(0.5);
  afterVictory();
  // Turns the counts into a list: 5003 and 5004 with 1 each give ['5003', '5004'].
  const steps = Object.entries(guides).flatMap(([guide, count]) => Array<string>(count).fill(guide));
  // Both sides are sorted because number-like keys come out in ascending order, 4002 before 40021,
  // which isn't the order of the lesson.
  expect((await followHand(game)).sort()).toEqual(steps.sort());
});

// The levels are functions so that systemConfigs is read when a test runs, not while the table is
// put together.
it.each<[string, () => number]>([
  ['2004', () => 2],
  ['40021', () => systemConfigs.GemBox_Unlocking],
  ['5003', () => systemConfigs.TeamRaid_unlock],
])('the lesson %s comes also if the page was closed on the victory screen', async (guide, passed) => {
  const game = await enterCity({ level: passed() + 1, items: { Gbox1: 1 } });
  expect((await followHand(game))[0]).toBe(guide);
});

it('the hand stays out of sight while a new spell is yet to be celebrated', async () => {
  const game = await enterCity({ level: 3 });
  await game.eventually(() => !!seen('Gesture'));
  const { lastLevel } = SPlayer.Inst;
  // Level 0 stands for a spell still to be celebrated and hides the hand; the real value brings it
  // back.
  const isSeen = [0, lastLevel].map((level) => {
    SPlayer.Inst.lastLevel = level;
    game.run(0.1);
    return !!seen('Gesture');
  });
  expect(isSeen).toEqual([false, true]);
});

it("the hand comes back when a new spell's celebration and the banner of its power have closed", async () => {
  const game = await enterCity({ level: 3 });
  await game.eventually(() => !!seen('Gesture'));
  SPlayer.Inst.lastLevel = 0;
  UnlockCheck.checkLevelUp();
  await game.eventually(() => game.screen(UIID.NewUnlockUI));
  game.frames();
  for (const screen of [UIID.NewUnlockUI, UIID.CommonAttackUpgrade]) {
    await game.eventually(() => game.screen(screen));
    // The expectation runs at every look while the screen is open, so the hand may not flash up
    // even for a moment before it closes.
    game.until(() => {
      expect(seen('Gesture')).toBeUndefined();
      return !game.screen(screen);
    });
  }
  game.run(0.1);
  expect(seen('Gesture')).toBeDefined();
});

it('the gem lesson goes on where a closed page cut it off', async () => {
  const game = await enterCity({ level: systemConfigs.GemBox_Unlocking + 1, items: { Gbox1: 1 } });
  // Eleven steps: index 0 is 40021, 1 to 5 are 4002, and 6 to 10 are 4003.
  const lesson = ['40021', ...Array(5).fill('4002'), ...Array(5).fill('4003')];
  expect(await followHand(game, 3)).toEqual(lesson.slice(0, 3));
  await game.reload();
  expect(await followHand(game, 8)).toEqual(lesson.slice(0, 8));
  // Only a real reload forgets which cell was pointed at.
  UIMgrCmpt.Instance.instGuide.length = 0;
  await game.reload();
  // The eight steps before ended two into 4003. After the reload 4003 starts again from its first
  // step, index 6, while the finished 4002 isn't repeated.
  expect(await followHand(game)).toEqual(lesson.slice(6));
  await game.reload();
  expect(await followHand(game)).toEqual([]);
});

it("the hand of the task to look up a monster leads to its stage's monsters", async () => {
  const game = await enterCity({
    level: 2,
    build: ({ character }) => Object.assign(character.tasks.mainTask, { taskId: '103', count: 0 }),
  });
  // Makes sure that task 103 is the one about viewing a monster, without which the hand would lead
  // elsewhere.
  expect(TaskMgr.Instance.getMainTaskType()).toBe(MainTask.viewMonster);
  TaskMgr.Instance.taskGoTo();
  expect(await followHand(game)).toEqual(['5005']);
  expect(game.screen(UIID.LevelDetail)).toBeTruthy();
});

it('after a first defeat the hand leads to the equipment', async () => {
  const game = await startFight({ level: systemConfigs.Equipment_Icon_Unlock + 1, waves: false });
  Core.message.dispatchEvent('GameFailed');
  await game.eventually(() => showing() === '5002');
  // This hand is on the defeat's screen, and the tap on it returns to the city.
  tapOn(seen('Gesture')!);
  game.until(() => game.isInCity);
  game.run(1);
  // The checkmark shows that the equipment tab is the chosen one, with no further tap.
  expect(shown('ToggleEquip/Checkmark')).toBeDefined();
});
