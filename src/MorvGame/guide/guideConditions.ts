/*
 * Decides whether a guide may run at this moment. A guide's table row lists conditions as a type
 * and a parameter, and `checkGuideCondition` looks up each type in one map of predicates and needs
 * them all to hold. The predicates combine the `Situation` passed in with live player state,
 * chiefly the highest passed level, so the same guide can get a different answer on the next call.
 * Several take the GM flag as an alternative to the usual progress.
 */
import { tasksOf } from '#game/activity/tasks/tasksOf';
import { Combat } from '#game/battle/Combat';
import { FactoryMgr } from '#game/castle/workshop/FactoryMgr';
import { canUpgradeSkill } from '#game/city/common/castleBadges';
import { canPayEquipmentUpgrade } from '#game/city/common/equipBadges';
import { type GuideData, isGuideDone } from '#game/guide/GuideData';
import { GuideId } from '#game/guide/GuideId';
import { hasUpgradedSkill } from '#game/guide/lessons';
import { features } from '#main/core/features';
import { MainTask, type MainTaskType } from '#main/net/contracts/tasks';
import { Morv } from '#main/player/Morv';
import { hasPassed, highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/** What the battle and the main task have reported to the guide. */
export interface Situation {
  /** The level of the running campaign battle, or -1. */
  combatLevel: number;
  enemyAppear: boolean;
  cardsShown: boolean;
  /**
   * Must be set for any condition that goes through `goesTo`, whichever main task is current.
   */
  isClickGoTo: boolean;
}

type Condition = (now: Situation, value: number, guideId: number) => boolean;

/**
 * Wall reminders end once the highest passed level exceeds this one.
 */
const LAST_REMINDED_LEVEL = 10;
/** Guides above this id introduce a feature. */
const FEATURE_GUIDES = 4000;

const max = highestPassedLevel;
const isGM = () => UIMgrCmpt.Instance.GMGuide;
/**
 * Still holds just after the level's first victory, as long as `combatLevel` stays. For level 3, a
 * highest passed level of 2 or 3 qualifies, while 4 means an old level is being replayed.
 */
const isOnNewLevel = (now: Situation, level: number) => now.combatLevel === level && max() <= level;
/**
 * The level must match exactly, so the chance ends when the next level is passed. The id test
 * keeps lower guides that share the condition type out.
 */
const opensFeature = (level: number, guideId: number) => max() === level && guideId > FEATURE_GUIDES;

function goesTo(now: Situation, ...tasks: MainTaskType[]): boolean {
  return now.isClickGoTo && tasks.includes(features.mainTasks.getMainTaskType());
}

/**
 * Compares with `false` on purpose: if level 1 has no data yet, the call yields undefined and the
 * boxes don't count as waiting.
 */
function firstBoxesWait(): boolean {
  return max() === 1 && SPlayer.Inst.hPve.getLevelDataById(1)?.hasPickAwardAll() === false;
}

const hasUpgradedGear = () =>
  [...SPlayer.Inst.hEquipments.equipments.values()].some(({ level }) => level.value > 0);

const holdsGem = () => Morv.gemSystem.gemstoneList.length > 0;

/**
 * Outside a battle there may be no wall. The count then falls back to 0 and no help is offered.
 */
function wallNeedsHelp(): boolean {
  return (Combat.combatWall?.showWallSkillGuide ?? 0) > 0 && max() <= LAST_REMINDED_LEVEL;
}

/** By condition type. */
const conditions: Readonly<Record<number, Condition>> = {
  2001: () => max() <= 1,
  2002: (now, level) => isOnNewLevel(now, level) && now.enemyAppear,
  2003: (now, level) => isOnNewLevel(now, level) && now.cardsShown,
  // The equipment page opens a level before its upgrade button does.
  2004: (_, slot) =>
    hasPassed(systemConfigs.Equipment_Icon_Unlock) &&
    SPlayer.Inst.hEquipments.equipments.get(slot)?.level.value === 0 &&
    canPayEquipmentUpgrade(slot),
  2005: (_, skillId) => canUpgradeSkill(Morv.skillSystem.getSkillDataById(skillId)),

  3001: (now) => goesTo(now, ...tasksOf.battle),
  3002: (now) => goesTo(now, MainTask.levelChests) || firstBoxesWait(),
  3003: (now) => goesTo(now, ...tasksOf.sweeps),
  // Three independent ways in: a matching main task, level 2 as the highest passed with no starter
  // skill upgraded, or the GM flag.
  3004: (now) =>
    goesTo(now, ...tasksOf.castle, MainTask.patrolRewards, MainTask.viewMonster) ||
    (max() === 2 && !hasUpgradedSkill()) ||
    isGM(),
  3005: (now) => goesTo(now, ...tasksOf.equipment) || (max() === 3 && !hasUpgradedGear()) || isGM(),
  3006: (now) => goesTo(now, ...tasksOf.shop) || isGM(),
  3007: (now) => goesTo(now, ...tasksOf.modes),
  3008: (now) => goesTo(now, MainTask.staminaRefills),
  3009: (now) => goesTo(now, ...tasksOf.sweeps, MainTask.patrolRewards),
  3010: () => max() === 0 && SPlayer.Inst.level.value === 1,
  3011: (_now, _value, id) => opensFeature(FactoryMgr.Instance.getOpenLv(), id) || isGM(),
  3012: (_now, _value, id) => opensFeature(systemConfigs.Gem_System_Unlock, id) || isGM(),
  // While the gem level is the latest one passed, this needs a finished draw guide or a gem
  // already held, and the GM flag has no say. The flag decides at other times.
  3013: (_now, _value, id) =>
    opensFeature(systemConfigs.Gem_System_Unlock, id) ? isGuideDone(GuideId.drawGem) || holdsGem() : isGM(),

  // On the level given by the parameter, progress decides alone. On other levels the GM flag does.
  5001: (now, level) => (now.combatLevel === level ? max() <= level : isGM()),
  // Stricter than `isOnNewLevel`, as it ends with the victory. If the unlock level is 4, the
  // battle must be level 5 and the highest passed level at most 4.
  5002: (now) => isOnNewLevel(now, systemConfigs.Equipment_Icon_Unlock + 1) && max() < now.combatLevel,
  5003: () => max() === systemConfigs.TeamRaid_unlock,
  5004: () => max() === systemConfigs.TeamRaid_unlock,
  5005: (now) => goesTo(now, MainTask.viewMonster),
  5006: wallNeedsHelp,
  5007: wallNeedsHelp,
};

/** A guide without conditions, or with an unknown one, never runs. */
export function checkGuideCondition({ excelData: { id, condition } }: GuideData, now: Situation): boolean {
  // `every` is true for an empty list, hence the length check. An unknown type yields undefined,
  // which counts as a failed condition.
  return (
    condition.length > 0 && condition.every(({ type, param }) => conditions[type]?.(now, param.valueInt, id))
  );
}
