/*
 * Ties the ice cone's skill group to the model and the controller that serve it.
 */
import { defineSkill } from '#game/skills/defineSkill';
import { CSConeOfColdCtrl } from '#game/skills/iceCone/CSConeOfColdCtrl';
import { CSConeOfColdModel } from '#game/skills/iceCone/CSConeOfColdModel';
import { EmSkillGroup } from '#game/skills/SkillConst';

export default defineSkill(EmSkillGroup.IceConeTechnique, CSConeOfColdModel, CSConeOfColdCtrl);
