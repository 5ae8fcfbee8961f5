import { CELL, CELL_COUNT, qualityEffects, receivedMask } from '#bundles/kit/cellEffects';
import { bare } from '#bundles/kit/Layout';

const HIDDEN = { active: false } as const;

export default bare((ui) =>
  ui.sprite(
    'kit/frame/1',
    CELL,
    ui.sprite('kit/rays', { name: 'fx_daojukuang_002', w: 150, h: 150, glow: true, ...HIDDEN }),
    ui.sprite('', { name: 'PropsIcon', w: 120, h: 120, y: 4 }),
    ui.sprite('kit/star', { name: 'fx_daojukuang_001', w: 44, h: 44, x: 62, y: 62, ...HIDDEN }),
    ui.sprite('kit/icon/piece', { name: 'piece', w: 46, h: 46, x: -50, y: 50, ...HIDDEN }),
    ...qualityEffects(ui),
    ui.text('', { name: 'PropNum', ...CELL_COUNT }),
    ui.rich('', { name: 'RichText', look: 'light', fontSize: 30, y: -102, ...HIDDEN }),
    receivedMask(ui),
  ),
);
