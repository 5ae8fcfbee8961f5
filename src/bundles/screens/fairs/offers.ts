// The rows of the events' shops and gift lists.

import type { Art } from '#bundles/kit/art';
import { redPoint } from '#bundles/kit/itemCell';
import { priceButton } from '#bundles/kit/offerCell';
import { FROM_LEFT, HIDDEN } from '#bundles/kit/places';
import { fitted, oneLine } from '#bundles/kit/texts';
import { Ui } from '#bundles/kit/Ui';
import item from '#bundles/MorvBundle/Base/item';
import { freeFace, tag } from '#bundles/screens/shop/pieces';
import { PACK_ROW } from '#bundles/screens/tasks/pageArt';
import { cellRow } from '#bundles/screens/tasks/rows';
import type { Piece } from '#engine/layout';
import type { EventExchangeCell } from '#game/events/shared/EventExchangeCell';
import type { EventGiftCell } from '#game/events/shared/EventGiftCell';

/**
 * The button and its free face share this size, so that the face covers the button exactly.
 */
const BUTTON = { w: 256, h: 100 } as const;
/**
 * `HIDDEN` is part of the stamp, so in both layouts it starts out of sight.
 */
const STAMP = { w: 230, h: 84, angle: 6, ...HIDDEN } as const;

/** The layout of an `EventGiftCell`, 880 wide. A `badge` of its own binds `adv` and `fbValue`. */
export function eventGiftRow<C extends EventGiftCell>(own: Ui<C>, picture: Art, badge?: Piece): Piece {
  // `own` is typed by the subclass C. Viewing it as a `Ui` of the base cell lets the field names
  // below be checked against `EventGiftCell` while the result still serves C.
  const ui = Ui.sharing<EventGiftCell, C>(own);
  // Shared by the name and the item list, to line up their left edges. With the row's edge at -440
  // this is a margin of 36.
  const left = { x: -404, anchor: FROM_LEFT } as const;
  // The middle of the right-hand column. The red point's x of 286 + 120 = 406 lies just inside the
  // button's right edge at 414.
  const x = 286;
  // Later pieces lie on top, so the stamp comes after the button it crosses. The standard tag is
  // built when no `badge` is passed, which keeps `adv` and `fbValue` bound once.
  return ui.node(
    { ...PACK_ROW, picture },
    ui.text('', { as: 'itemName', ...left, y: 84, ...oneLine(520, 38), align: 'left' }),
    cellRow(ui, { node: 'itemlist', ...left, y: -22, scale: 0.9 }),
    ui.sprite('kit/pill', { node: 'limitNumbg', x, y: -74, w: 256, h: 48 }),
    ui.text('', { as: 'limitNum', x, y: -74, ...oneLine(236, 30) }),
    ui.button(
      '',
      { node: 'btn_Buy', tap: 'onUseItem', x, y: 10, ...BUTTON },
      freeFace(ui, 'freeFace', BUTTON),
      ui.text('', { as: 'buyPrice', y: 4, ...oneLine(228, 42), look: 'title' }),
    ),
    redPoint(ui, { node: 'red', x: x + 120, y: 54 }),
    ui.sprite('', { as: 'soldout', x, ...STAMP }),
    badge ??
      tag(
        ui,
        { node: 'adv', x: 366, y: 88, angle: -8 },
        ui.text('', { as: 'fbValue', y: 2, ...oneLine(116, 34) }),
      ),
  );
}

/** The layout of an `EventExchangeCell`, three to a row. */
export function eventExchangeCard<C extends EventExchangeCell>(own: Ui<C>, picture: Art): Piece {
  const ui = Ui.sharing<EventExchangeCell, C>(own);
  // The price button and the time text share this place, which is why the text starts hidden; the
  // stamp sits 20 higher. The button spans -184 to -96, inside the card's lower edge at -210.
  const y = -140;
  // The glow precedes the item in order to lie behind it.
  return ui.node(
    { w: 280, h: 420, picture },
    ui.text('', { as: 'itemName', y: 160, ...fitted(256, 80, 32), lineHeight: 38 }),
    ui.sprite('kit/glow', { y: 42, w: 250, h: 250, opacity: 110 }),
    ui.use(item, { as: 'item', y: 42 }),
    ui.text('', { as: 'limitNum', y: -68, ...oneLine(250, 30), look: 'gold' }),
    priceButton(
      ui,
      { node: 'btn_Buy', tap: 'onUseItem', y, w: 232, h: 88 },
      { as: 'buyPrice' },
      { as: 'icon' },
    ),
    ui.text('', { as: 'limitTime', y, ...oneLine(232, 36), ...HIDDEN }),
    ui.sprite('', { as: 'soldout', y: y + 20, ...STAMP }),
  );
}
