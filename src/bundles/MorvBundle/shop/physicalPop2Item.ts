/*
 * Draws one supply row for PhysicalPop2ItemCmpt, with the item on the left and either a claim
 * button or a countdown on the right.
 */
import { panel } from '#bundles/kit/Layout';
import { HIDDEN } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import item from '#bundles/MorvBundle/Base/item';
import { countdown } from '#bundles/screens/shop/pieces';
import { PhysicalPop2ItemCmpt } from '#game/recharge/stamina/PhysicalPop2ItemCmpt';

/**
 * The claimButton and wait are both centred at x 246, and wait starts hidden, so they are meant to
 * take turns; showing both overlaps them.
 */
export default panel(PhysicalPop2ItemCmpt, (ui) =>
  ui.node(
    { w: 800, h: 172, picture: 'kit/panel/row' },
    ui.use(item, { as: 'item', x: -306, scale: 0.86 }),
    ui.label('stamina_supply', { w: 300, fontSize: 42, align: 'left', x: -66 }),
    ui.button('draw', { node: 'claimButton', tap: 'onTap', tone: 'green', w: 240, h: 100, x: 246 }),
    ui.node(
      { node: 'wait', x: 246, y: -22, ...HIDDEN },
      ui.sprite('kit/pill', { w: 260, h: 70 }),
      ui.label('stamina_next', { ...oneLine(240, 30), look: 'faint', y: 60 }),
      ...countdown(ui, 260, { name: 'countdown', as: 'countdown' }),
    ),
  ),
);
