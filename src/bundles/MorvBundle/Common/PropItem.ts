/*
 * Builds the cell for an ordinary item, stacking glow, icon, marks and count.
 */
import { CELL, CELL_COUNT, qualityEffects, rareGlow, rareStar, receivedMask } from '#bundles/kit/cellEffects';
import { bare } from '#bundles/kit/Layout';
import { HIDDEN } from '#bundles/kit/places';

/**
 * The glow comes first to stay behind the icon, and receivedMask comes last to cover the rest.
 */
export default bare((ui) =>
  ui.sprite(
    'kit/frame/1',
    CELL,
    rareGlow(ui),
    ui.sprite('', { name: 'PropsIcon', w: 120, h: 120, y: 4 }),
    rareStar(ui),
    ui.sprite('kit/icon/piece', { name: 'piece', w: 46, h: 46, x: -50, y: 50, ...HIDDEN }),
    ...qualityEffects(ui),
    ui.text('', { name: 'PropNum', ...CELL_COUNT }),
    ui.rich('', { name: 'RichText', look: 'light', fontSize: 30, y: -102, ...HIDDEN }),
    receivedMask(ui),
  ),
);
