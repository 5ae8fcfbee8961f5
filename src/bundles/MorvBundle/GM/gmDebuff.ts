/*
 * Lays out a tool panel for trying debuffs: a scrolling list, a button that creates another entry
 * and one that clears them. The entries use `gmDebuffItem`, passed to the component as
 * `itemPrefab`.
 */
import { panel } from '#bundles/kit/Layout';
import item from '#bundles/MorvBundle/GM/gmDebuffItem';
import { buttonGrid, toolButton, toolPanel } from '#bundles/MorvBundle/GM/pieces';
import { GmDebuffCmpt } from '#game/gm/GmDebuffCmpt';

export default panel(
  GmDebuffCmpt,
  (ui) =>
    toolPanel(
      ui,
      { title: 'gm_debuffs', close: 'doClose', h: 760 },
      ui.scroll({ list: 'list' }),
      buttonGrid(
        ui,
        toolButton(ui, 'gm_newDebuff', { w: 320, tap: 'createDebuffNode' }),
        toolButton(ui, 'gm_clearDebuffs', { w: 320, tone: 'red', tap: 'onTapClear' }),
      ),
    ),
  () => ({ itemPrefab: item }),
);
