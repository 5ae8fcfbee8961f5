/*
 * Ties the Meteor skill group to its model and controller through defineSkill, as the default
 * export.
 */
import { defineSkill } from '#game/skills/defineSkill';
import { CSMeteorCtrl } from '#game/skills/meteor/CSMeteorCtrl';
import { CSMeteorModel } from '#game/skills/meteor/CSMeteorModel';
import { EmSkillGroup } from '#game/skills/SkillConst';

export default defineSkill(EmSkillGroup.Meteor, CSMeteorModel, CSMeteorCtrl);
