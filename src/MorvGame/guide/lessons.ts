import { isGuideDone } from '#game/guide/GuideData';
import { GuideId } from '#game/guide/GuideId';
import { Morv } from '#main/player/Morv';
import { highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';

const STARTER_SKILLS = [101, 105];

/** Starts the lesson on what the last victory unlocked, at the place that the player has reached in it. */
export function startLesson(): void {
  const lesson = dueLesson(highestPassedLevel());
  if (lesson) Morv.mainUICtrl.openGuideNode(lesson, true);
}

/** Whether the player hasn't learned yet what the last victory unlocked. */
export const isLessonDue = (): boolean => !!dueLesson(highestPassedLevel());

function dueLesson(level: number): string | undefined {
  if (level === 2) return hasUpgradedSkill() ? undefined : GuideId.upgradeSkill;
  if (level === systemConfigs.GemBox_Unlocking) return gemLesson();
  const opensRaid = level === systemConfigs.TeamRaid_unlock;
  return opensRaid && !isGuideDone(GuideId.enterRaid) ? GuideId.goToRaids : undefined;
}

export function hasUpgradedSkill(): boolean {
  return STARTER_SKILLS.some((id) => SPlayer.Inst.hSkills.skills.get(id)?.level.value);
}

function gemLesson(): string | undefined {
  const gems = Morv.gemSystem.gemstoneList;
  if (isGuideDone(GuideId.setGem) || gems.some((gem) => gem.isInlayOther(true))) return undefined;
  return gems.length > 0 ? GuideId.setGem : GuideId.goToGems;
}
