/*
 * Shows one piece of equipment's gem in detail over a dimmed blocker: the name, a card with the
 * gem, its texts and a lock, then a row per socket and the button for inlaying. The gem shares its
 * coordinates with the cushion and comes after it, so it lies on top; move both together.
 */
import { PALE } from '#bundles/kit/colors';
import { bare } from '#bundles/kit/Layout';
import { FROM_LEFT, WHOLE } from '#bundles/kit/places';
import { fitted } from '#bundles/kit/texts';
import gemstoneItem from '#bundles/MorvBundle/Common/GemstoneItem';
import { dimmed } from '#bundles/screens/equip/pieces';
import { lockButton } from '#bundles/screens/gems/cellMarks';
import { casket, onCushion, socket } from '#bundles/screens/gems/inlay';
import { GEM_SOCKETS } from '#main/player/equipment/EquipConst';

/**
 * Rows are 126 + 10 = 136 apart, counted from row 3 as the middle: row 1 sits at y 272 and row 3
 * at 0, relative to `attrNode`.
 */
const SOCKET = { w: 970, h: 126 };
const LEFT = { anchor: FROM_LEFT, align: 'left', x: -190 } as const;

export default bare((ui) =>
  ui.node(
    WHOLE,
    ui.blocker(dimmed),
    casket(
      ui,
      { w: 1050, h: 1260 },
      ui.text('', { name: 'equipName', ...fitted(700, 70, 52), look: 'gold', y: 560 }),
      ui.sprite(
        'ui/Equip/GemstonrPopup12',
        { name: 'topBg', y: 390, w: 970, h: 250 },
        ...onCushion(ui, -350, 20),
        ui.use(gemstoneItem, { name: 'GemstoneItem', x: -350, y: 20 }),
        ui.text('', { name: 'lab1', ...fitted(560, 50, 36), ...LEFT, color: PALE, y: 70 }),
        ui.text('', { name: 'lab3', ...fitted(620, 110, 36), ...LEFT, y: -30 }),
        lockButton(ui, { x: 420, y: 70, active: true, scale: 1.3 }),
      ),
      ui.node(
        { name: 'attrNode', y: -90 },
        ...GEM_SOCKETS.map((n) =>
          socket(ui, { name: `attrCell_${n}`, y: (3 - n) * (SOCKET.h + 10), ...SOCKET }),
        ),
      ),
      ui.node({ name: 'buttonNode', y: -525 }, ui.button('gem_inlay', { name: 'BtnMosaic', w: 400, h: 120 })),
    ),
  ),
);
