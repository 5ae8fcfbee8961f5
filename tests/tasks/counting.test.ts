/*
 * Checks on the server alone that deeds are counted for the right tasks. Two maps tie each kind of
 * task to a Doer deed, one for daily and weekly kinds and one for main tasks. The tests walk the
 * real tables and look up the deed for each row, so a kind in the table without a deed fails here.
 * The later tests swap in two main tasks of their own, to see what a deed done before its task
 * began is worth.
 */
import { expect, it } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { DAY } from '#main/core/time/seconds';
import { MainTask, type MainTaskType } from '#main/net/contracts/tasks';
import { StaticTables } from '#server/StaticTables';
import { Doer } from '#tests/tasks/Doer';

type Deeds = Record<string, () => Promise<unknown>>;

/**
 * Used to list kinds and tasks; each Doer runs on a server with tables of its own.
 */
const tables = new StaticTables(staticData());
const SLOW = { timeout: 120_000 };

/**
 * Keys are the ids of DailyTaskType. Several kinds share a deed, since one command can advance
 * more than one of them.
 */
const taskDeeds = (ann: Doer): Deeds => ({
  1: ann.openShopChests,
  2: ann.replayLevel,
  3: ann.mergeGems,
  4: ann.replayLevel,
  5: ann.raiseGear,
  6: ann.enterAbyss,
  7: ann.dismantleGear,
  8: ann.washGear,
  9: ann.collectPatrol,
  10: ann.buy('1002'),
  11: ann.sendQuickPatrol,
  12: ann.buy('5002'),
  14: ann.fightPhantom,
  15: ann.raid,
  17: ann.buy('1001'),
  702: ann.winNextLevel,
  705: ann.claimDailyTask,
  706: ann.rise,
  709: ann.sweep,
  710: ann.openShopChests,
  712: ann.openShopChests,
  714: ann.enterAbyss,
  715: ann.raiseGear,
  716: ann.raiseSkill,
  717: ann.replayLevel,
  719: ann.inlayGem,
});

/**
 * Deeds run only while a task is unfinished, so getting here means that the levels passed so far
 * didn't finish the unlock task by themselves.
 */
const tooEarly = () => expect.fail('The levels that were asked for have not unlocked the skill');

const mainTaskDeeds = (ann: Doer): Deeds => ({
  [MainTask.passLevel]: ann.winNextLevel,
  [MainTask.levelChests]: ann.openLevelChests,
  [MainTask.unlockPulsedLaser]: tooEarly,
  [MainTask.unlockFocusingLaser]: tooEarly,
  [MainTask.spellLevels]: ann.raiseSkill,
  [MainTask.cardRefreshes]: ann.redrawCards,
  [MainTask.cardsOfOneSpell]: ann.stackCards,
  [MainTask.gearLevels]: ann.raiseGear,
  [MainTask.coinPurchases]: ann.buy('2004'),
  [MainTask.sweptScrolls]: ann.sweep,
  [MainTask.gearDraws]: ann.openShopChests,
  [MainTask.gearMerges]: ann.mergeGear,
  [MainTask.openAlchemyLab]: ann.openWorkshop(1),
  [MainTask.openScriptorium]: ann.openWorkshop(2),
  [MainTask.openDraftingRoom]: ann.openWorkshop(4),
  [MainTask.openGemCutter]: ann.openWorkshop(3),
  [MainTask.patrolRewards]: ann.collectPatrol,
  [MainTask.collectAlchemyLab]: ann.collectWorkshop(1),
  [MainTask.inlaidGems]: ann.inlayGem,
  [MainTask.gemDraws]: ann.openShopChests,
  [MainTask.gemMerges]: ann.mergeGems,
  [MainTask.dismantledGear]: ann.dismantleGear,
  [MainTask.gearWashes]: ann.washGear,
  [MainTask.circleUpgrades]: ann.raiseCircle,
  [MainTask.abyssRuns]: ann.enterAbyss,
  [MainTask.abyssLayer]: ann.enterAbyss,
  [MainTask.raids]: ann.raid,
  [MainTask.phantomFights]: ann.fightPhantom,
  [MainTask.wallLevels]: ann.raiseWall,
  [MainTask.viewMonster]: ann.lookUpMonster,
});

it('the command of each kind of task advances a task of that kind', SLOW, async () => {
  const kinds = tables.rows('DailyTaskType').map(({ _id }) => String(_id));
  // Makes one weekly task per kind, with the kind as its id, so the count of kind 709 is found
  // under '709'. The huge condition keeps each task unfinished throughout.
  const WeeklyTasks = kinds.map((kind) => ({ _id: kind, taskType: Number(kind), taskCondition: 1e9 }));
  const ann = await Doer.start({ ...staticData(), WeeklyTasks });
  // Fourteen levels are won first, since the deeds below use features that open with progress.
  for (let level = 1; level <= 14; level++) {
    ann.getRich();
    await ann.winNextLevel();
  }
  const countOf = async (kind: string) => (await ann.tasks()).weeklyTask[kind].count;
  for (const kind of kinds) {
    // Read right before the deed, because earlier deeds may have raised this count too: 2, 4 and
    // 717 all replay a level.
    const before = await countOf(kind);
    await taskDeeds(ann)[kind]();
    expect(await countOf(kind), `kind ${kind}`).toBeGreaterThan(before);
  }
});

it(
  'a newcomer can follow the main tasks to their end, passing only the levels that they ask for',
  SLOW,
  async () => {
    const ann = await Doer.start();
    for (const { _id, tasktype, number } of tables.rows('Maintask')) {
      ann.getRich();
      // A task that earlier deeds have already finished takes no try at all.
      for (let tries = 0; !ann.record.character.tasks.mainTask.isFinish; tries++) {
        // Allows as many deeds as the task's number, but at least 10: a number of 3 allows 10, a
        // number of 50 allows 50. A deed that doesn't count thus fails with a message instead of
        // looping forever.
        expect(tries, `tries for task ${_id} of kind ${tasktype}`).toBeLessThan(Math.max(10, number));
        await mainTaskDeeds(ann)[tasktype]();
      }
      // The server must stand at this very row before the claim moves it on, or the walk and the
      // player would drift apart.
      expect(ann.record.character.tasks.mainTask.taskId).toBe(String(_id));
      await ann.player.do('task_pickMainTask');
    }
    expect((await ann.tasks()).mainTask).toMatchObject({ isEnd: true, isPicked: true });
    // Posted instead of done, because a refusal is the expected answer once the last task is
    // claimed.
    expect((await ann.player.post('task_pickMainTask')).r).not.toBe(0);
  },
);

it('even barely won levels bring the stones for the wall upgrade that a task asks for', async () => {
  const ann = await Doer.start();
  const rows = tables.rows('Maintask');
  const wallTask = rows.findIndex(({ tasktype }) => tasktype === MainTask.wallLevels);
  // The last level task before the first wall task tells how many levels a player has surely
  // passed by then.
  const passed = rows.slice(0, wallTask).findLast(({ tasktype }) => tasktype === MainTask.passLevel)!.number;
  for (let level = 1; level <= passed; level++) {
    // There is no getRich in this test: the wall must be paid for from what these wins and their
    // chests bring.
    await ann.player.win(level, 1);
    await ann.openLevelChests();
  }
  await ann.raiseWall();
});

it.each<[string, MainTaskType, (ann: Doer) => Promise<unknown>]>([
  ['opening a workshop', MainTask.openAlchemyLab, (ann) => ann.openWorkshop(1)()],
  ['a gem from a chest', MainTask.gemDraws, (ann) => ann.openShopChests()],
  ['an inlaid gem', MainTask.inlaidGems, (ann) => ann.inlayGem()],
  ["the day's free coins", MainTask.coinPurchases, (ann) => ann.buy('2004')()],
  ["one of the day's visits to the abyss", MainTask.abyssRuns, (ann) => ann.enterAbyss()],
])('%s counts although it was done before its task began', async (_, tasktype, act) => {
  // The first task only holds the place, so that the deed happens while the task it belongs to
  // hasn't begun. Looking up a monster then finishes 101, and claiming it starts 102, which must
  // be finished at once.
  const Maintask = [
    { _id: 101, tasktype: MainTask.viewMonster, number: 1 },
    { _id: 102, tasktype, number: 1 },
  ];
  const ann = await Doer.start({ ...staticData(), Maintask });
  ann.getRich();
  await ann.passLevels(12);
  await act(ann);
  await ann.lookUpMonster();
  expect((await ann.player.do('task_pickMainTask')).mainTask).toMatchObject({
    taskId: '102',
    isFinish: true,
  });
});

it("yesterday's free coins don't count for today's task", async () => {
  const Maintask = [
    { _id: 101, tasktype: MainTask.viewMonster, number: 1 },
    { _id: 102, tasktype: MainTask.coinPurchases, number: 1 },
  ];
  const ann = await Doer.start({ ...staticData(), Maintask });
  await ann.passLevels(6);
  await ann.buy('2004')();
  await ann.lookUpMonster();
  // The day changes before task 101 is claimed, so task 102 begins on the day after the purchase.
  // Without this wait it would count, as in the cases above.
  ann.wait(DAY);
  expect((await ann.player.do('task_pickMainTask')).mainTask).toMatchObject({
    taskId: '102',
    isFinish: false,
  });
});
