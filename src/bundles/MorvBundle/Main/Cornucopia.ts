/*
 * Shows a picture on turning rays, with an arrow from it to an item, and a line of tips below. The
 * rays and the picture share a node at x -170, so they move together; the rays come first to stay
 * behind it.
 */
import { bare } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { turningRays } from '#bundles/kit/turningRays';
import item from '#bundles/MorvBundle/Base/item';
import { nextArrow } from '#bundles/screens/equip/pieces';

export default bare((ui) =>
  popup(ui, {
    title: '',
    close: true,
    body: [
      ui.node(
        { name: 'gift', picture: 'ui/Dress/plaque', w: 880, h: 380 },
        ui.node(
          { x: -170 },
          turningRays(ui, 400, { speed: 10 }),
          ui.sprite('PropIcon/player/reward1', { w: 260, h: 260 }),
        ),
        nextArrow(ui, { x: 56, w: 72, h: 72 }),
        ui.use(item, { name: 'item', x: 230, scale: 1.2 }),
      ),
      ui.text('', { name: 'tips', fontSize: 36 }),
    ],
  }),
);
