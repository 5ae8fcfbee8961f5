/*
 * Ties the beam skill's group to the model with its numbers and the controller that casts it.
 */
import { defineSkill } from '#game/skills/defineSkill';
import { CSFocusingLaserCtrl } from '#game/skills/focusingLaser/CSFocusingLaserCtrl';
import { CSFocusingLaserModel } from '#game/skills/focusingLaser/CSFocusingLaserModel';
import { EmSkillGroup } from '#game/skills/SkillConst';

export default defineSkill(EmSkillGroup.FocusingLaser, CSFocusingLaserModel, CSFocusingLaserCtrl);
