/*
 * Blocks touches over the whole screen and dims it around a rounded hole, whose four corners carry
 * pulsing marks. The skip button starts inactive and has to be switched on from outside this
 * layout.
 */
import { looping } from '#bundles/battle/wall/motion';
import { bare } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';
import { part } from '#bundles/kit/Ui';
import { HoleMask } from '#engine/widgets/HoleMask';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';

/**
 * Negative, so the marks sit 6 units outside the hole's edges.
 */
const OUT = -6;
/**
 * One picture serves all four corners: unturned it is the top left, and each further 90 degrees
 * moves on counterclockwise, so 90 is bottom left.
 */
const CORNERS = [
  { angle: 0, edges: { left: OUT, top: OUT } },
  { angle: 90, edges: { left: OUT, bottom: OUT } },
  { angle: 180, edges: { right: OUT, bottom: OUT } },
  { angle: 270, edges: { right: OUT, top: OUT } },
];

export default bare((ui) =>
  ui.node(
    { ...WHOLE, with: [part(TouchBlocker)] },
    ui.widget(
      HoleMask,
      { name: 'Hole', w: 150, h: 150, radius: 36, color: '#0d0820a8' },
      CORNERS.map((corner) =>
        ui.sprite('MorvBundle/guide/art/corner', {
          ...corner,
          w: 60,
          h: 60,
          with: [looping(1.2, { opacity: [255, 130, 255] })],
        }),
      ),
    ),
    ui.button('guide_skip', {
      name: 'Skip',
      tone: 'blue',
      w: 190,
      h: 84,
      edges: { right: 15, top: 38 },
      active: false,
    }),
  ),
);
