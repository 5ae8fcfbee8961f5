/*
 * Lays out one skill toggle with no component of its own, so its parts carry plain names for other
 * code to find them by.
 */
import { bare } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';

/**
 * The lock's tint ends in c0, about three quarters opaque, so the icon still shows faintly beneath
 * it.
 */
export default bare((ui) =>
  ui.toggle(
    '',
    { picture: undefined, ...square(112) },
    ui.sprite('kit/select', { name: 'Checkmark', ...square(126) }),
    ui.node(
      { name: 'mask' },
      ui.sprite('', { name: 'icon', ...square(108) }),
      ui.sprite(
        'kit/frame/1',
        { name: 'lock', ...square(108), color: '#1b1730c0' },
        ui.sprite('kit/icon/lock', square(60)),
      ),
    ),
    ui.sprite(
      'kit/tag',
      { name: 'count', w: 52, h: 48, x: 34, y: -36 },
      ui.text('', { name: 'Label', look: 'light', fontSize: 30, w: 46, h: 40, y: 3, wrap: false }),
    ),
  ),
);
