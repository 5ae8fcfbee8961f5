/*
 * Main screen of the workshop: a scrolling street of buildings under a castle wall that stays put,
 * with a button to collect everything and a pointing hand. The building list starts empty, and the
 * component receives the factoryItem panel to fill it with.
 */
import { panel } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';
import { ribbon } from '#bundles/kit/popup';
import { part } from '#bundles/kit/Ui';
import factoryItem from '#bundles/MorvBundle/Castle/factory/factoryItem';
import { shown } from '#bundles/scenes/staging';
import { castleWall, GARDEN_HEIGHT, garden, WALL_HEIGHT } from '#bundles/screens/workshop/lane';
import { pointingHand } from '#bundles/screens/workshop/pieces';
import { FadeInTurn } from '#game/castle/FadeInTurn';
import { FactoryMainCmpt } from '#game/castle/workshop/FactoryMainCmpt';

/**
 * The scroll area begins 4 above the wall's lower edge and the wall comes after it, so no gap
 * opens between them. The garden hangs from the top of a node just 20 high, so it adds 20 to the
 * scroll length instead of its full height.
 */
export default panel(
  FactoryMainCmpt,
  (ui) =>
    ui.node(
      WHOLE,
      ui.sprite('kit/shade', { ...WHOLE, color: '#4f9f56' }),
      ui.scroll(
        { as: 'sorBox', w: 1080, h: 1460, edges: { top: WALL_HEIGHT - 4, bottom: 0 }, flow: { gapY: 0 } },
        ui.column({ name: 'buildings', node: 'list', w: 1080, gapY: 0 }),
        ui.node(
          { w: 1080, h: 20 },
          ui.node({ y: 10 - GARDEN_HEIGHT / 2, with: [part(FadeInTurn)] }, shown(garden)),
        ),
      ),
      ui.node(
        { w: 1080, h: WALL_HEIGHT, edges: { top: 0 } },
        shown(castleWall),
        ribbon(ui, 'workshop_title', { y: -104, scale: 0.86, picture: 'kit/panel/title-red' }),
        ui.button('workshop_collectAll', {
          node: 'onekeyBtn',
          x: 400,
          y: -108,
          w: 240,
          h: 88,
          tap: 'onOneKey',
        }),
      ),
      pointingHand(ui, { as: 'shoushi', x: 440, edges: { top: WALL_HEIGHT + 200 } }),
    ),
  () => ({ FactoryItemPrefab: factoryItem }),
);
