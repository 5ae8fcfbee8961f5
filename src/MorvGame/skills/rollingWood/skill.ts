/*
 * Binds the rolling wood group to its model and controller; wall tanks and skin skills create
 * their instances from this definition.
 */
import { defineSkill } from '#game/skills/defineSkill';
import { CSRollingWoodCtrl } from '#game/skills/rollingWood/CSRollingWoodCtrl';
import { CSRollingWoodModel } from '#game/skills/rollingWood/CSRollingWoodModel';
import { EmSkillGroup } from '#game/skills/SkillConst';

export default defineSkill(EmSkillGroup.RollingWood, CSRollingWoodModel, CSRollingWoodCtrl);
