import { type ColumnsOf, table } from '#bundles/excel/table';
import { MainTask, type MainTaskType } from '#main/net/contracts/tasks';

type Task = readonly [tasktype: MainTaskType, number: number];

/**
 * The levels that the chain asks to clear, each followed by tasks in the features that are open by then. What
 * takes an hour's wait (the patrol) or luck (gear from a chest) comes after the first visit to each mode.
 */
const afterLevel: Readonly<Record<number, readonly Task[]>> = {
  1: [
    [MainTask.levelChests, 1],
    [MainTask.viewMonster, 1],
  ],
  2: [[MainTask.spellLevels, 1]],
  3: [
    [MainTask.gearLevels, 1],
    [MainTask.coinPurchases, 1],
  ],
  4: [
    [MainTask.spellLevels, 4],
    [MainTask.cardsOfOneSpell, 3],
  ],
  5: [
    [MainTask.gemDraws, 1],
    [MainTask.inlaidGems, 1],
    [MainTask.sweptScrolls, 2],
  ],
  6: [
    [MainTask.unlockPulsedLaser, 1],
    [MainTask.openAlchemyLab, 1],
    [MainTask.gearLevels, 6],
  ],
  7: [
    [MainTask.wallLevels, 1],
    [MainTask.collectAlchemyLab, 1],
  ],
  8: [
    [MainTask.circleUpgrades, 1],
    [MainTask.levelChests, 14],
  ],
  9: [[MainTask.openScriptorium, 1]],
  10: [
    [MainTask.raids, 1],
    [MainTask.cardRefreshes, 1],
  ],
  12: [
    [MainTask.abyssRuns, 1],
    [MainTask.openDraftingRoom, 1],
  ],
  13: [
    [MainTask.phantomFights, 1],
    [MainTask.abyssLayer, 3],
  ],
  14: [
    [MainTask.dismantledGear, 1],
    [MainTask.gearMerges, 1],
    [MainTask.patrolRewards, 1],
  ],
  16: [
    [MainTask.openGemCutter, 1],
    [MainTask.gemMerges, 1],
    [MainTask.gearDraws, 1],
  ],
  18: [
    [MainTask.wallLevels, 8],
    [MainTask.gearLevels, 30],
  ],
  20: [
    [MainTask.unlockFocusingLaser, 1],
    [MainTask.gearWashes, 1],
    [MainTask.spellLevels, 20],
  ],
  22: [[MainTask.abyssLayer, 8]],
  25: [
    [MainTask.inlaidGems, 5],
    [MainTask.circleUpgrades, 15],
  ],
  30: [
    [MainTask.raids, 3],
    [MainTask.gearLevels, 90],
  ],
  35: [
    [MainTask.spellLevels, 50],
    [MainTask.abyssLayer, 15],
  ],
  40: [[MainTask.wallLevels, 25]],
  50: [[MainTask.abyssLayer, 25]],
  60: [],
  70: [],
};

const chain = Object.entries(afterLevel).flatMap(([level, tasks]): Task[] => [
  [MainTask.passLevel, Number(level)],
  ...tasks,
]);

const maintaskTable = table(
  'Maintask',
  chain.map(([tasktype, number], i) => ({ _id: 101 + i, tasktype, number })),
);

export default maintaskTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    Maintask: ColumnsOf<typeof maintaskTable>;
  }
}
