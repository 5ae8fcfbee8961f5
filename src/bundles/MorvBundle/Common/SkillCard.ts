import { cardFace } from '#bundles/battle/cards/pieces';
import { once } from '#bundles/battle/wall/motion';
import { bare } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';
import { turningRays } from '#bundles/kit/turningRays';
import { veil } from '#bundles/screens/castle/pieces';

/** One card on its own. The tap that closes it passes through the card. */
export default bare((ui) =>
  ui.node(
    WHOLE,
    veil(ui, 'BackGround'),
    turningRays(ui, 1300),
    ui.use(cardFace(ui, { name: 'CardItem', scale: 1.4 }), {
      with: [once(0.25, { scale: [0.5, 1.3, 1.48, 1.4] })],
    }),
  ),
);
