/*
 * Groups main task types by place for guideToMainTask, which takes the first way whose types
 * include the task's. A type that stands in two ways therefore gets the earlier one: passLevel is
 * in the battle group but also has its own entry before it, which brings the level into view
 * first. A type that no way includes starts no guide.
 */
import { MainTask, type MainTaskType } from '#main/net/contracts/tasks';

/**
 * Spread into the castle group and also exported by itself, so a type added here gets the castle's
 * guide too.
 */
const workshop = [
  MainTask.openAlchemyLab,
  MainTask.upgradeAlchemyLab,
  MainTask.collectAlchemyLab,
  MainTask.openScriptorium,
  MainTask.collectScriptorium,
  MainTask.openDraftingRoom,
  MainTask.collectDraftingRoom,
  MainTask.openGemCutter,
  MainTask.collectGemCutter,
] as const;

/** The main tasks that are done in the same place, so that one guide leads there. */
export const tasksOf = {
  battle: [MainTask.passLevel, MainTask.cardRefreshes, MainTask.cardsOfOneSpell, MainTask.levelFights],
  castle: [
    MainTask.unlockRollingWood,
    MainTask.unlockPulsedLaser,
    MainTask.unlockFocusingLaser,
    MainTask.unlockLightningStroke,
    MainTask.spellLevels,
    MainTask.spellLevelsRaised,
    MainTask.wallLevels,
    ...workshop,
  ],
  workshop,
  equipment: [
    MainTask.gearLevels,
    MainTask.gearLevelsInAll,
    MainTask.gearLevelsRaised,
    MainTask.gearMerges,
    MainTask.dismantledGear,
    MainTask.gearWashes,
    MainTask.inlaidGems,
    MainTask.gemMerges,
    MainTask.circleUpgrades,
    MainTask.circleLevels,
  ],
  shop: [MainTask.coinPurchases, MainTask.gearDraws, MainTask.gemDraws],
  modes: [
    MainTask.abyssRuns,
    MainTask.abyssLayer,
    MainTask.raids,
    MainTask.raidsOfDifficulty2,
    MainTask.raidsOfDifficulty5,
    MainTask.raidsOfDifficulty10,
    MainTask.phantomFights,
  ],
  sweeps: [
    MainTask.sweptScrolls,
    MainTask.sweptDrawings,
    MainTask.sweptCoins,
    MainTask.sweptGear,
    MainTask.sweptGems,
  ],
} as const satisfies Record<string, readonly MainTaskType[]>;
