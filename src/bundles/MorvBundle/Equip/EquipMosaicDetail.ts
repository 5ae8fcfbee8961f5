import { guideAnchor } from '#bundles/kit/guideAnchor';
import { bare } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';
import { fitted } from '#bundles/kit/texts';
import {
  casket,
  gemCard,
  pieceHeader,
  sockets,
  upgradeButton,
  upgradeCosts,
} from '#bundles/screens/gems/inlay';

/** It covers the hero and leaves the bag below it usable. */
export default bare((ui) =>
  ui.node(
    WHOLE,
    casket(
      ui,
      { w: 1050, h: 1120, edges: { top: 120 }, with: [guideAnchor('4003', 4)] },
      pieceHeader(ui, 394),
      gemCard(
        ui,
        { x: -310, y: -48, w: 350, h: 620 },
        {
          icon: { x: 0, y: 226 },
          name: { y: 62, w: 320, h: 74 },
          quality: { y: 8, w: 320, h: 38 },
          text: { y: -104, w: 322, h: 176 },
          align: 'center',
        },
        ui.row(
          { name: 'btnNode', y: -246, gapX: 10 },
          ui.button('gem_wash', { name: 'wasingBtn', tone: 'blue', w: 142, h: 92, size: 34 }),
          ui.button('gem_inlay', { name: 'wearBtn', w: 172, h: 92, with: [guideAnchor('4003', 5)] }),
        ),
      ),
      ui.node({ name: 'attrNode', x: 182, y: -48 }, sockets(ui, { w: 606, h: 116 }, false)),
      ui.label('gem_pick_socket', {
        name: 'tips',
        ...fitted(600, 44, 32),
        x: 182,
        y: -384,
        active: false,
      }),
      upgradeCosts(ui, -462, upgradeButton(ui, { name: 'BtnLevelUp', w: 200, h: 84 })),
    ),
  ),
);
