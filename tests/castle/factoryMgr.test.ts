/*
 * Tests the workshop's manager in a running game: its level gates, the price of finishing early,
 * its refreshes and the main tasks it advances. Tests write a studio straight into the player's
 * data and call `Init`, or hold back the posts and answer them by hand, which decides when a reply
 * arrives and what it says.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { FactoryMgr } from '#game/castle/workshop/FactoryMgr';
import { GameTime } from '#main/core/time/GameTime';
import { MainTask } from '#main/net/contracts/tasks';
import { NetworkClient } from '#main/net/NetworkClient';
import type { StudioTableRecord } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/settings/SystemConfigs';
import { enterCity, type Fight } from '#tests/battle/fight';
import { stubFeatures } from '#tests/stubFeatures';

let game: Fight;
const workshop = () => FactoryMgr.Instance;
const studioWith = (table: StudioTableRecord) => ({
  studioTables: { [table.id]: table },
  todayQuickRewardPatralTime: 0,
});

function own(table: StudioTableRecord): void {
  SPlayer.Inst.playerInfo.studio = studioWith(table);
  workshop().Init();
}

/** Takes the place of the server: returns the callbacks of the posts, to be answered by hand. */
function holdPosts(): ((reply: object) => void)[] {
  const posts: ((reply: object) => void)[] = [];
  // The mock only stores the callback, so a request stays open until the test calls it.
  vi.spyOn(NetworkClient, 'DoGamePostAsync').mockImplementation((_cmd, _data, callback) => {
    posts.push(callback as (reply: object) => void);
  });
  return posts;
}

beforeEach(async () => {
  game = await enterCity();
});
afterEach(() => vi.restoreAllMocks());

it('a gate opens at exactly its level, and a missing level never opens one', () => {
  const at = (level: unknown) => {
    Object.assign(SPlayer.Inst.hGlobal, { max_level: level });
    return workshop();
  };
  // "12" is read as a number, while a missing or unreadable level becomes 0.
  expect(['12', undefined, 'x'].map((level) => at(level).getMaxLevel())).toEqual([12, 0, 0]);
  const { DailyTask_open, WeeklyTask_open } = systemConfigs;
  const first = Math.min(DailyTask_open, WeeklyTask_open);
  // The result turns true at the lower of the two opening levels: with 8 and 10, level 7 gives
  // false and 8 gives true.
  expect([first - 1, first].map((level) => at(level).isDailyTaskLocking())).toEqual([false, true]);
  Object.assign(systemConfigs, { DailyTask_open: undefined, WeeklyTask_open: undefined });
  expect(at(99).isDailyTaskLocking()).toBe(false);
  // `systemConfigs` is shared, and restoring the mocks doesn't undo a plain assignment.
  Object.assign(systemConfigs, { DailyTask_open, WeeklyTask_open });

  // At level 5 even two waiting rewards don't count. At 6, a table without `upId` does, and one
  // with `upId` and nothing to collect doesn't.
  own({ id: '2', upId: '201', rewardCount: 2 });
  expect(at(5).showRED()).toBe(false);
  own({ id: '2' });
  expect(at(6).showRED()).toBe(true);
  own({ id: '1', upId: '101' });
  expect(at(6).showRED()).toBe(false);
});

// Every minute begun is charged in full: 61 s cost two, 60 s exactly one, and a single second also
// one.
it.each([
  [61, 2],
  [60, 1],
  [1, 1],
])('finishing an upgrade with %d s left costs %d minutes', (seconds, minutes) => {
  own({ id: '1', upId: '101', upgradeTime: GameTime.Now + seconds });
  expect(workshop().getStudioTable(1)!.getUpSpeedCost()).toBe(minutes * systemConfigs.Studio_Accelerate_Cost);
});

it('asking on every frame sends one refresh at a time, and pauses after one that moved nothing', () => {
  const posts = holdPosts();
  // Returns the total of posts so far, not those added by this call.
  const askFor = (seconds: number) => {
    for (let frame = 0; frame < seconds * 60; frame++) {
      workshop().sendGetStudio();
      game.frames();
    }
    return posts.length;
  };
  const due = (seconds: number) => ({
    r: 0,
    studio: studioWith({ id: '1', upId: '101', rewardTime: GameTime.Now + seconds }),
  });
  expect(askFor(1)).toBe(1);
  posts[0]({ r: -1 });
  // After the failed reply, a second of asking sends nothing, and the next post follows within
  // another 1.5 s.
  expect([askFor(1), askFor(1.5)]).toEqual([1, 2]);
  // The reply succeeds, but its reward is already 5 s overdue, so the same pause applies.
  posts[1](due(-5));
  expect([askFor(1), askFor(1.5)]).toEqual([2, 3]);
  posts[2](due(60));
  // A reward time in the future shows progress, so the next request goes out without a pause.
  expect([workshop().checkUpdate(), askFor(0.1)]).toEqual([false, 4]);
  posts[3](due(60));
});

it('unlocking and collecting advance the main task of their building', () => {
  const setMainTaskDate = vi.fn();
  const restore = stubFeatures({ mainTasks: { setMainTaskDate } });
  const posts = holdPosts();
  for (const id of ['3', '4']) {
    workshop().sendUnlock(id);
    posts.pop()!({ r: 0, studioTable: { id, upId: `${id}01`, rewardCount: 2, rewardTime: 5 } });
    workshop().sendRewardStudio(id);
    posts.pop()!({ r: 0, studioTable: { id, rewardCount: 0 } });
    // The reply to collecting has neither `upId` nor `rewardTime`: the first is kept from the
    // unlocking, the second is cleared.
    expect(workshop().getStudioTable(id)).toMatchObject({
      upId: `${id}01`,
      rewardCount: 0,
      rewardTime: undefined,
    });
  }
  // Needs no post: loading a studio whose first table is at 102 makes the fifth call. The stub
  // must still be in place for it.
  own({ id: '1', upId: '102' });
  restore();
  expect(setMainTaskDate.mock.calls.map(([type]) => type)).toEqual([
    MainTask.openGemCutter,
    MainTask.collectGemCutter,
    MainTask.openDraftingRoom,
    MainTask.collectDraftingRoom,
    MainTask.upgradeAlchemyLab,
  ]);
});
