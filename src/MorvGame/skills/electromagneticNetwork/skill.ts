/*
 * Joins the net's skill group, model and controller into one definition, through which the wall's
 * own net skills are created too.
 */
import { defineSkill } from '#game/skills/defineSkill';
import { CSElectromagneticNetworkCtrl } from '#game/skills/electromagneticNetwork/CSElectromagneticNetworkCtrl';
import { CSElectromagneticNetworkModel } from '#game/skills/electromagneticNetwork/CSElectromagneticNetworkModel';
import { EmSkillGroup } from '#game/skills/SkillConst';

export default defineSkill(
  EmSkillGroup.ElectromagneticNetwork,
  CSElectromagneticNetworkModel,
  CSElectromagneticNetworkCtrl,
);
