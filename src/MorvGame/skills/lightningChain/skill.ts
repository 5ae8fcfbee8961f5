/*
 * Ties the LightningChain skill group to its model and its controller through defineSkill, and
 * exports the result as the default.
 */
import { defineSkill } from '#game/skills/defineSkill';
import { CSLightningChainCtrl } from '#game/skills/lightningChain/CSLightningChainCtrl';
import { CSLightningChainModel } from '#game/skills/lightningChain/CSLightningChainModel';
import { EmSkillGroup } from '#game/skills/SkillConst';

export default defineSkill(EmSkillGroup.LightningChain, CSLightningChainModel, CSLightningChainCtrl);
