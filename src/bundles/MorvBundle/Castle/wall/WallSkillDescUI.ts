/*
 * Builds the popup listing the levels of a wall skill, with the skill's picture and name above the
 * list. The last argument of `panel` hands `WallSkillDescItem` to the component as the row prefab.
 */
import { panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import item from '#bundles/MorvBundle/Castle/wall/WallSkillDescItem';
import { skillPicture } from '#bundles/screens/wall/pieces';
import { WallSkillDescCmpt } from '#game/castle/wall/skills/WallSkillDescCmpt';

export default panel(
  WallSkillDescCmpt,
  (ui) =>
    listPopup(ui, {
      title: 'wall_levels',
      close: 'doClose',
      h: 1620,
      header: ui.row(
        { gapX: 28 },
        skillPicture(ui, 140),
        ui.text('', { as: 'skillName', fontSize: 54, overflow: 'none' }),
      ),
      list: 'list',
      gap: 12,
    }),
  () => ({ item }),
);
