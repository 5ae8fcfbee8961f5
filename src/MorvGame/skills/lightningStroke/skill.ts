/*
 * Ties the LightningStroke skill group to its model and its controller through defineSkill, and
 * exports the result as the default.
 */
import { defineSkill } from '#game/skills/defineSkill';
import { CSLightningStrokeCtrl } from '#game/skills/lightningStroke/CSLightningStrokeCtrl';
import { CSLightningStrokeModel } from '#game/skills/lightningStroke/CSLightningStrokeModel';
import { EmSkillGroup } from '#game/skills/SkillConst';

export default defineSkill(EmSkillGroup.LightningStroke, CSLightningStrokeModel, CSLightningStrokeCtrl);
