/*
 * Lays out the frame of the castle screen: a content area above a sideways strip of tab buttons.
 * Both keep clear of a band at the bottom of the screen. `BtnCell` is an inactive pattern for the
 * strip's buttons.
 */
import { redPoint } from '#bundles/kit/itemCell';
import { bare } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';

/**
 * Height left free at the bottom; the strip starts right above it.
 */
const BOTTOM_BAR = 230;
/**
 * Added to the bar for the content's lower inset: 230 + 130 = 360.
 */
const STRIP = 130;
const TAB = { w: 252, h: 100 };

/**
 * The badge's `children` are written after the spread, so the number takes the place of whatever
 * children `redPoint` set.
 */
export default bare((ui) =>
  ui.node(
    WHOLE,
    ui.sprite('kit/shade', { ...WHOLE, color: '#1b1730' }),
    ui.node({
      name: 'content',
      w: 1080,
      h: 1800,
      edges: { left: 0, right: 0, top: 0, bottom: BOTTOM_BAR + STRIP },
    }),
    ui.scroll({
      name: 'btnScroll',
      picture: 'MorvBundle/Castle/strip',
      w: 1080,
      h: STRIP,
      horizontal: true,
      edges: { bottom: BOTTOM_BAR },
      flow: { gapX: 14, grows: false, fromStart: false },
    }),
    ui.tappable(
      { name: 'BtnCell', picture: 'MorvBundle/Castle/tabPlate', ...TAB, active: false },
      ui.sprite('kit/button/gold', { name: 'choose', ...TAB, active: false }),
      ui.sprite('', { name: 'icon', w: 68, h: 68, x: -86, y: 4 }),
      ui.text('', { name: 'title', look: 'light', fontSize: 34, w: 168, h: 84, x: 36, y: 4 }),
      {
        ...redPoint(ui, { x: 112, y: 38 }),
        children: [ui.text('', { name: 'Number', look: 'light', fontSize: 30 })],
      },
    ),
  ),
);
