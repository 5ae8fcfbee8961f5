/*
 * Presents the stones gained by a merge: a cauldron and title above a band that holds a list five
 * cells wide, with a confirm button below.
 */
import { PALE } from '#bundles/kit/colors';
import { bare } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';
import { fitted } from '#bundles/kit/texts';
import { turningRays } from '#bundles/kit/turningRays';
import { dimmed, goldTitle } from '#bundles/screens/equip/pieces';

/**
 * The band reaches from -320 to 280, and the title at 290 and the close button at 280 straddle its
 * upper edge. They are positioned separately, so resizing the band means moving them too.
 */
export default bare((ui) =>
  ui.node(
    WHOLE,
    ui.tappable({ name: 'SpriteSplash', ...dimmed }),
    ui.node(
      { name: 'bg', w: 1080, h: 1300 },
      ui.node(
        { name: 'AwardDialog' },
        turningRays(ui, 1300, { y: 300, speed: 10 }),
        ui.sprite('MorvBundle/Gems/cauldron', { y: 440, w: 345, h: 245 }),
        ui.node({ name: 'band', picture: 'kit/band', y: -20, w: 1080, h: 600 }),
        goldTitle(ui, 'merge_done', 290),
        ui.list({ name: 'ScrollProp', y: -16, w: 1000, h: 470, columns: 5, gapX: 36, gapY: 26, margin: 24 }),
        ui.label('merge_look', { ...fitted(900, 44, 30), y: -278, color: PALE }),
        ui.tappable({ name: 'closeBtn', picture: 'kit/close', x: 470, y: 280, w: 92, h: 92 }),
        ui.button('gem_confirm', { name: 'confirmBtn', y: -430, w: 340, h: 120 }),
      ),
    ),
  ),
);
