/*
 * Ties the HurricaneTechnique group to its model and controller, and exports the result as the
 * default, like the other skills' definitions.
 */
import { defineSkill } from '#game/skills/defineSkill';
import { CSHurricaneTechniqueCtrl } from '#game/skills/hurricaneTechnique/CSHurricaneTechniqueCtrl';
import { CSHurricaneTechniqueModel } from '#game/skills/hurricaneTechnique/CSHurricaneTechniqueModel';
import { EmSkillGroup } from '#game/skills/SkillConst';

export default defineSkill(
  EmSkillGroup.HurricaneTechnique,
  CSHurricaneTechniqueModel,
  CSHurricaneTechniqueCtrl,
);
