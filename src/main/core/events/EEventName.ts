import { ownNames } from '#main/core/util/ownNames';

/** Events of skills, gems, equipment and the wall on `Core.message`. */
export const EEventName = ownNames(
  'event_skill_level_up',
  'event_begin_gemstone',
  'event_unBegin_gemstone',
  'event_update_gemstoneRate',
  'equip_changepanel',
  'wall_upgrade',
  'wall_skill_upgrade',
  'wall_unlock_wall_skin',
  'wall_change_wall_skin',
  'wall_remove_wall_skin',
  'wall_upgrade_wall_skin',

  // Nothing uses the names below

  'event_mosaic_gemstone',
  'wall_use_wall_skin_skill',
  'wall_remove_wall_skin_skill',
  'wall_plan_wall_skin',
);
