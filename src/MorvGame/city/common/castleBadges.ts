import { hasSkinToUnlock } from '#game/castle/wall/skins/skinRules';
import { canPayLevel, levelRow, wallLevel } from '#game/castle/wall/wallRules';
import { FactoryMgr } from '#game/castle/workshop/FactoryMgr';
import { isUnseen } from '#game/city/common/seenFlags';
import { isFeatureOpen } from '#game/city/gates/isFeatureOpen';
import { SkillSelectMgr } from '#game/modes/morv/SkillSelectMgr';
import { RedPointName } from '#game/redpoint/RedPointConst';
import { Core } from '#main/core/Core';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import type { SkillModel } from '#main/player/skills/SkillModel';
import { isAtTopLevel, upgradeCost } from '#main/player/skills/skillGrowth';

/** The badge of the castle tab. */
export function castleTabWaits(): boolean {
  return isUnseen(RedPointName.MiYan) || castleWaits();
}

/** Whether the castle has something to claim or to raise. */
export function castleWaits(): boolean {
  return bookWaits() || FactoryMgr.Instance.showRED() || wallWaits();
}

/** Whether a skill's upgrade or a reward of the atlas waits in the magic book. */
export function bookWaits(): boolean {
  return (
    [...Morv.skillSystem.getAllSkillData().keys()].some(skillWaits) ||
    SkillSelectMgr.Instance.hasAtlasReward()
  );
}

/** Whether the skill has a next level that the player can pay for. */
export function canUpgradeSkill(skill: SkillModel | undefined): boolean {
  if (!skill?.excelSkillUpgradeConsumption || isAtTopLevel(skill.id, skill.level)) return false;
  const { curNum, needNum, curCoin, needCoin } = upgradeCost(skill);
  return curNum >= needNum && curCoin >= needCoin;
}

/** The badge of a skill's book: an upgrade is affordable, and the player hasn't looked at it yet. */
export function skillWaits(skillId: number | string): boolean {
  const skill = Morv.skillSystem.getSkillDataById(skillId);
  return (
    !!skill && canUpgradeSkill(skill) && !Morv.skillSystem.skillRedPointData.get(skill.id)?.[skill.level]
  );
}

export function markBookOpened(skillId: number | string, level: number): void {
  Morv.skillSystem.updateSkillRedPointData(skillId, level);
  Core.message.dispatchEvent('clickBookNode');
}

export function wallWaits(): boolean {
  return isFeatureOpen(RedPointName.Wall) && (wallUpgradeWaits() || hasSkinToUnlock());
}

/** Whether the wall's next level is affordable, until its button is tapped in this session. */
export function wallUpgradeWaits(): boolean {
  const next = levelRow(wallLevel() + 1);
  return !!next && !SPlayer.Inst.memoryRedpointData.WallUpgrade && canPayLevel(next);
}
