/*
 * Shows skills or cards in a scrolling tool panel, with `gmCardListItem` handed to the component
 * as the `itemPrefab` for its rows.
 */
import { panel } from '#bundles/kit/Layout';
import { scrollList } from '#bundles/kit/listPopup';
import item from '#bundles/MorvBundle/GM/gmCardListItem';
import { toolPanel } from '#bundles/MorvBundle/GM/pieces';
import { GmCardListCmpt } from '#game/gm/skills/GmCardListCmpt';

export default panel(
  GmCardListCmpt,
  (ui) =>
    toolPanel(
      ui,
      { title: 'gmskill_cardList', close: 'doClose', h: 1200 },
      scrollList(ui, { list: 'list', gap: 8 }),
    ),
  () => ({ itemPrefab: item }),
);
