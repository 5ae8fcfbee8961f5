/*
 * Ties the pulsed laser's skill group to its model and controller classes, and exports the
 * resulting skill definition.
 */
import { defineSkill } from '#game/skills/defineSkill';
import { CSPulsedLaserCtrl } from '#game/skills/pulsedLaser/CSPulsedLaserCtrl';
import { CSPulsedLaserModel } from '#game/skills/pulsedLaser/CSPulsedLaserModel';
import { EmSkillGroup } from '#game/skills/SkillConst';

export default defineSkill(EmSkillGroup.PulsedLaser, CSPulsedLaserModel, CSPulsedLaserCtrl);
