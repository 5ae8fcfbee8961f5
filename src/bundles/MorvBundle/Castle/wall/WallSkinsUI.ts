/*
 * Builds the list popup for wall skins and supplies `WallSkinRow` to the component as `rowPrefab`.
 */
import { panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import rowPrefab from '#bundles/MorvBundle/Castle/wall/WallSkinRow';
import { WallSkinsCmpt } from '#game/castle/wall/skins/WallSkinsCmpt';

export default panel(
  WallSkinsCmpt,
  (ui) => listPopup(ui, { title: 'wall_skins', close: 'doClose', h: 1600, list: 'list' }),
  () => ({ rowPrefab }),
);
