import { CircleMgr } from '#game/hero/circle/CircleMgr';
import { LineupMgr } from '#game/hero/glyphs/LineupMgr';
import type { PortraitRecord } from '#main/net/contracts/friend';
import { HEquipments } from '#main/player/equipment/HEquipments';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { HGemstones } from '#main/player/gems/HGemstones';
import { HSkin } from '#main/player/hero/HSkin';
import { Morv } from '#main/player/Morv';
import { HWall } from '#main/player/progress/HWall';
import { RaidPlan } from '#main/player/progress/RaidPlan';
import type { GlobalPart } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { HSkills } from '#main/player/skills/HSkills';

/** What a battle needs of the second hero's player. */
export type PartnerData = Partial<
  Pick<
    PortraitRecord,
    'global' | 'level' | 'equipment' | 'gem' | 'skills' | 'circle' | 'lineup' | 'skin' | 'wall'
  >
>;

/** The plans that a player has chosen for raids, by `RaidPlan`. */
export type ChosenPlans = Partial<GlobalPart['TeamRaid']> | undefined;

/** Fills the "other" holders, from which a battle builds its second hero. */
export function holdPartner(data: PartnerData, plans: ChosenPlans): void {
  const { level, equipment, gem, skills, circle, lineup, skin, wall } = data;
  const player = SPlayer.Inst;
  if (level) player.levelOther.setNewData(level);
  if (equipment) {
    const selectPlan = plans?.[RaidPlan.Equipment]?.planId || equipment.selectPlan;
    player.hEquipmentsOther = new HEquipments({ ...equipment, selectPlan });
    Morv.hEquipSystem.initOther();
    LogicFormula.calculateTotalAttackOther();
  }
  if (gem) {
    player.hGemstonesOther = new HGemstones(gem);
    Morv.gemSystem.initOther();
  }
  if (skills) player.hSkillsOther = new HSkills(skills);
  if (circle) CircleMgr.Instance.circleOther = circle;
  if (lineup) {
    player.lineupOther = lineup;
    LineupMgr.Instance.init2(lineup, plans?.[RaidPlan.Lineup]?.planId);
  }
  if (skin) player.hSkinOther = new HSkin(skin);
  if (wall) player.hWallOther = new HWall(wall);
}

const STAND_IN_ATTACK = 60;

/**
 * Without a partner the second hero is a feeble double of the player. The holders would otherwise keep an
 * earlier partner, or whoever was viewed last.
 */
export function holdStandIn(): void {
  const { playerInfo } = SPlayer.Inst;
  holdPartner(playerInfo, playerInfo.global.TeamRaid);
  LogicFormula.totalAttackOther = STAND_IN_ATTACK;
}
