/*
 * Ties the tornado's group id to its model and controller through defineSkill.
 */
import { defineSkill } from '#game/skills/defineSkill';
import { EmSkillGroup } from '#game/skills/SkillConst';
import { CSTornadoCtrl } from '#game/skills/tornado/CSTornadoCtrl';
import { CSTornadoModel } from '#game/skills/tornado/CSTornadoModel';

export default defineSkill(EmSkillGroup.Tornado, CSTornadoModel, CSTornadoCtrl);
