/*
 * Binds the skill's id to its model and controller, so that `create` can build the pair for a
 * battle.
 */
import { CSArcaneMissilesCtrl } from '#game/skills/arcaneMissiles/CSArcaneMissilesCtrl';
import { CSArcaneMissilesModel } from '#game/skills/arcaneMissiles/CSArcaneMissilesModel';
import { defineSkill } from '#game/skills/defineSkill';
import { EmSkillGroup } from '#game/skills/SkillConst';

export default defineSkill(EmSkillGroup.ArcaneMissiles, CSArcaneMissilesModel, CSArcaneMissilesCtrl);
