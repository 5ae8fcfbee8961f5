/*
 * Shows a piece's sockets in a casket over a dimmed mask, with wash and upgrade buttons and the
 * upgrade's costs.
 */
import { bare } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';
import { dimmed } from '#bundles/screens/equip/pieces';
import { casket, pieceHeader, sockets, upgradeButton, upgradeCosts } from '#bundles/screens/gems/inlay';

/**
 * The lock text stands in for the upgrade button: wash and lock take 320 + 40 + 560 = 920 of the
 * casket's 1050, while all three would need 1280.
 */
export default bare((ui) =>
  ui.node(
    WHOLE,
    ui.tappable({ name: 'Mask', ...dimmed }),
    casket(
      ui,
      { w: 1050, h: 1290 },
      pieceHeader(ui, 494),
      ui.node(
        { name: 'attrNode' },
        sockets(ui, { y: 26, w: 970, h: 126 }, true),
        ui.row(
          { name: 'Btns', y: -532, gapX: 40 },
          ui.button('gem_wash', { name: 'wasingBtn', tone: 'blue', w: 320, h: 116 }),
          ui.text('', { name: 'upgradeLock', look: 'gold', fontSize: 38, w: 560, h: 116, active: false }),
          upgradeButton(ui, { name: 'upgradeBtn', w: 320, h: 116 }),
        ),
      ),
      upgradeCosts(ui, -392),
    ),
  ),
);
