/*
 * Builds the cell for a gem, with its icon, badge, family sign and marks stacked in the frame.
 */
import { CELL, qualityEffects } from '#bundles/kit/cellEffects';
import { bare } from '#bundles/kit/Layout';
import { cellCount, cellMarks, lockButton, slotBadge } from '#bundles/screens/gems/cellMarks';

/**
 * Order matters here: the mask darkens what comes before it, while cellMarks and lockButton follow
 * and stay bright. Its colour ends in 99, an opacity of 153 / 255 or 60 percent.
 */
export default bare((ui) =>
  ui.sprite(
    'kit/frame/1',
    CELL,
    // The gem has the colour of its frame, so it sits on a dark cushion.
    ui.sprite('kit/glow', { name: 'cushion', w: 140, h: 140, color: '#1b1730b0' }),
    ui.sprite('', { name: 'icon', w: 108, h: 108, y: 2 }),
    slotBadge(ui, 52),
    ui.sprite('', { name: 'family', x: -42, y: -40, w: 66, h: 66 }),
    ...qualityEffects(ui),
    ...cellCount(ui),
    ui.sprite('ui/Equip/Locked', { name: 'lock', x: 54, y: 54, w: 44, h: 44, active: false }),
    ui.sprite('kit/frame/1', { name: 'mask', ...CELL, color: '#1b173099', active: false }),
    ...cellMarks(ui),
    lockButton(ui, { x: 58, y: 58 }),
  ),
);
