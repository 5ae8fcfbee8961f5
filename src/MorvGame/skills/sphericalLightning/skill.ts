/*
 * Ties the lightning ball's group id to its model and its controller through defineSkill, and
 * exports the result as the default.
 */
import { defineSkill } from '#game/skills/defineSkill';
import { EmSkillGroup } from '#game/skills/SkillConst';
import { CSSphericalLightningCtrl } from '#game/skills/sphericalLightning/CSSphericalLightningCtrl';
import { CSSphericalLightningModel } from '#game/skills/sphericalLightning/CSSphericalLightningModel';

export default defineSkill(
  EmSkillGroup.SphericalLightning,
  CSSphericalLightningModel,
  CSSphericalLightningCtrl,
);
