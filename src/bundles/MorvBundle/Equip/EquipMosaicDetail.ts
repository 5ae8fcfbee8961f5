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
      { w: 1050, h: 1064, edges: { top: 176 }, with: [guideAnchor('4003', 4)] },
      pieceHeader(ui, 380),
      gemCard(
        ui,
        { x: -310, y: -38, w: 350, h: 580 },
        {
          icon: { x: 0, y: 206 },
          name: { y: 46, w: 320, h: 74 },
          quality: { y: -6, w: 320, h: 38 },
          text: { y: -105, w: 322, h: 156 },
          align: 'center',
        },
        ui.row(
          { name: 'btnNode', y: -230, gapX: 10 },
          ui.button('gem_wash', { name: 'wasingBtn', tone: 'blue', w: 142, h: 92, size: 34 }),
          ui.button('gem_inlay', { name: 'wearBtn', w: 172, h: 92, with: [guideAnchor('4003', 5)] }),
        ),
      ),
      ui.node({ name: 'attrNode', x: 182, y: -38 }, sockets(ui, { w: 606, h: 108 }, false)),
      ui.label('gem_pick_socket', {
        name: 'tips',
        ...fitted(600, 44, 32),
        x: 182,
        y: -352,
        active: false,
      }),
      upgradeCosts(ui, -430, upgradeButton(ui, { name: 'BtnLevelUp', w: 200, h: 84 })),
    ),
  ),
);
