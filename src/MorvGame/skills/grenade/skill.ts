/*
 * Ties the Grenade group to its model and controller, and exports the result as the default.
 */
import { defineSkill } from '#game/skills/defineSkill';
import { CSGrenadeCtrl } from '#game/skills/grenade/CSGrenadeCtrl';
import { CSGrenadeModel } from '#game/skills/grenade/CSGrenadeModel';
import { EmSkillGroup } from '#game/skills/SkillConst';

export default defineSkill(EmSkillGroup.Grenade, CSGrenadeModel, CSGrenadeCtrl);
