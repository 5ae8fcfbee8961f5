/*
 * Ties the FrostNova group to its model and controller, and exports the result as the default.
 */
import { defineSkill } from '#game/skills/defineSkill';
import { CSFrostNovaCtrl } from '#game/skills/frostNova/CSFrostNovaCtrl';
import { CSFrostNovaModel } from '#game/skills/frostNova/CSFrostNovaModel';
import { EmSkillGroup } from '#game/skills/SkillConst';

export default defineSkill(EmSkillGroup.FrostNova, CSFrostNovaModel, CSFrostNovaCtrl);
