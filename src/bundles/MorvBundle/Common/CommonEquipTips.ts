/*
 * Lays out the equipment tip card: a title, a divider, a main line and two smaller lines, all
 * empty and bound to CommonEquipTips.
 */
import { panel } from '#bundles/kit/Layout';
import { tipCard, tipSheet } from '#bundles/screens/items/pieces';
import { CommonEquipTips } from '#game/city/tips/CommonEquipTips';

/**
 * Shared by des2 and des3 so that both extra lines look alike.
 */
const EXTRA = { color: '#9fd8ff', fontSize: 32 } as const;

export default panel(CommonEquipTips, (ui) =>
  tipSheet(
    ui,
    tipCard(
      ui,
      {},
      ui.text('', { node: 'title', look: 'title', fontSize: 44 }),
      ui.sprite('kit/shade', { w: 488, h: 3, opacity: 40 }),
      ui.text('', { node: 'des1', look: 'light', fontSize: 36 }),
      ui.column(
        { gapY: 0, align: 'start' },
        ui.text('', { node: 'des2', ...EXTRA }),
        ui.text('', { node: 'des3', ...EXTRA }),
      ),
    ),
  ),
);
