import { expect, it } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { DAY } from '#main/core/time/seconds';
import { StaticTables } from '#server/StaticTables';
import { Doer } from '#tests/tasks/Doer';

type Deeds = Record<string, () => Promise<unknown>>;

const tables = new StaticTables(staticData());
const SLOW = { timeout: 120_000 };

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

const tooEarly = () => expect.fail('The levels that were asked for have not unlocked the skill');

const mainTaskDeeds = (ann: Doer): Deeds => ({
  1: ann.winNextLevel,
  2: ann.openLevelChests,
  4: tooEarly,
  5: tooEarly,
  6: ann.raiseSkill,
  7: ann.redrawCards,
  8: ann.stackCards,
  9: ann.raiseGear,
  10: ann.buy('2004'),
  12: ann.sweep,
  14: ann.openShopChests,
  16: ann.mergeGear,
  17: ann.openWorkshop(1),
  18: ann.openWorkshop(2),
  19: ann.openWorkshop(4),
  20: ann.openWorkshop(3),
  21: ann.collectPatrol,
  22: ann.collectWorkshop(1),
  26: ann.inlayGem,
  28: ann.openShopChests,
  30: ann.mergeGems,
  32: ann.dismantleGear,
  33: ann.washGear,
  35: ann.raiseCircle,
  38: ann.enterAbyss,
  39: ann.enterAbyss,
  40: ann.raid,
  41: ann.fightPhantom,
  42: ann.raiseWall,
  45: ann.lookUpMonster,
});

it('the command of each kind of task advances a task of that kind', SLOW, async () => {
  const kinds = tables.rows('DailyTaskType').map(({ _id }) => String(_id));
  const WeeklyTasks = kinds.map((kind) => ({ _id: kind, taskType: Number(kind), taskCondition: 1e9 }));
  const ann = await Doer.start({ ...staticData(), WeeklyTasks });
  for (let level = 1; level <= 14; level++) {
    ann.getRich();
    await ann.winNextLevel();
  }
  const countOf = async (kind: string) => (await ann.tasks()).weeklyTask[kind].count;
  for (const kind of kinds) {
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
      for (let tries = 0; !ann.record.character.tasks.mainTask.isFinish; tries++) {
        expect(tries, `tries for task ${_id} of kind ${tasktype}`).toBeLessThan(Math.max(10, number));
        await mainTaskDeeds(ann)[tasktype]();
      }
      expect(ann.record.character.tasks.mainTask.taskId).toBe(String(_id));
      await ann.player.do('task_pickMainTask');
    }
    expect((await ann.tasks()).mainTask).toMatchObject({ isEnd: true, isPicked: true });
    expect((await ann.player.post('task_pickMainTask')).r).not.toBe(0);
  },
);

it.each<[string, number, (ann: Doer) => Promise<unknown>]>([
  ['opening a workshop', 17, (ann) => ann.openWorkshop(1)()],
  ['a gem from a chest', 28, (ann) => ann.openShopChests()],
  ['an inlaid gem', 26, (ann) => ann.inlayGem()],
  ["the day's free coins", 10, (ann) => ann.buy('2004')()],
  ["one of the day's visits to the abyss", 38, (ann) => ann.enterAbyss()],
])('%s counts although it was done before its task began', async (_, tasktype, act) => {
  const Maintask = [
    { _id: 101, tasktype: '45', number: 1 },
    { _id: 102, tasktype: `${tasktype}`, number: 1 },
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
    { _id: 101, tasktype: '45', number: 1 },
    { _id: 102, tasktype: '10', number: 1 },
  ];
  const ann = await Doer.start({ ...staticData(), Maintask });
  await ann.passLevels(6);
  await ann.buy('2004')();
  await ann.lookUpMonster();
  ann.wait(DAY);
  expect((await ann.player.do('task_pickMainTask')).mainTask).toMatchObject({
    taskId: '102',
    isFinish: false,
  });
});
