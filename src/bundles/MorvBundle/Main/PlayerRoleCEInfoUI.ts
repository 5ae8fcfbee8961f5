/*
 * Lays out a plaque with two text lines, current and peak, above a tap area that fills the page.
 * Both texts start empty and are found by name.
 */
import { bare } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';

const padding = { paddingLeft: 36, paddingRight: 36, paddingTop: 36, paddingBottom: 36 };

export default bare((ui) =>
  ui.node(
    WHOLE,
    ui.tappable({ name: 'MaskBg', ...WHOLE }),
    ui.column(
      { name: 'bg', picture: 'ui/Dress/plaque', w: 820, gapY: 16, ...padding },
      ui.text('', { name: 'current', look: 'gold', fontSize: 42 }),
      ui.text('', { name: 'peak', look: 'light', fontSize: 34 }),
    ),
  ),
);
