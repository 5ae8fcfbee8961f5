/*
 * Shows a card about a player's head frame: the frame's picture beside its name and description,
 * all three left empty for PlayerHeadKInfoCmpt to fill.
 */
import { panel } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';
import { HEAD } from '#bundles/screens/items/headMarks';
import { tipCard } from '#bundles/screens/items/pieces';
import { PlayerHeadKInfoCmpt } from '#game/city/cells/PlayerHeadKInfoCmpt';
import { FRAME_INFO_WIDTH } from '#game/city/cells/PlayerHeadMCmpt';

/**
 * The card lies inside a tappable that covers the whole screen, so doClose needs no button of its
 * own.
 */
export default panel(PlayerHeadKInfoCmpt, (ui) =>
  ui.tappable(
    { ...WHOLE, transition: 'color', tap: 'doClose' },
    tipCard(
      ui,
      { node: 'card', w: FRAME_INFO_WIDTH },
      ui.row(
        { gapX: 44, padding: 12 },
        ui.sprite('', { as: 'frame', ...HEAD }),
        ui.column(
          { align: 'start', gapY: 8 },
          ui.text('', { as: 'frameName', look: 'gold', fontSize: 44 }),
          ui.text('', { as: 'desc', look: 'light', fontSize: 32, wrap: true }),
        ),
      ),
    ),
  ),
);
