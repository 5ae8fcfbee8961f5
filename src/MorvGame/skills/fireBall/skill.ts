/*
 * Joins the fireball's skill group, model and controller into one skill definition.
 */
import { defineSkill } from '#game/skills/defineSkill';
import { CSFireBallCtrl } from '#game/skills/fireBall/CSFireBallCtrl';
import { CSFireBallModel } from '#game/skills/fireBall/CSFireBallModel';
import { EmSkillGroup } from '#game/skills/SkillConst';

export default defineSkill(EmSkillGroup.FireBall, CSFireBallModel, CSFireBallCtrl);
