/*
 * One slot of a building's store, layered from a lock, an empty holder for the item, a timer mask
 * and a tap area with a twinkling star. FactoryPropsCmpt switches the layers.
 */
import { looping } from '#bundles/battle/wall/motion';
import { panel } from '#bundles/kit/Layout';
import { FactoryPropsCmpt } from '#game/castle/workshop/FactoryPropsCmpt';

/**
 * The store grid in factoryItem is fitted to this size, so a larger slot would overflow it.
 */
const SLOT = { w: 116, h: 116 };

/**
 * The tap area comes last and covers the whole slot, so it lies above the mask.
 */
export default panel(FactoryPropsCmpt, (ui) =>
  ui.node(
    SLOT,
    ui.sprite('kit/icon/lock', { node: 'lock', w: 56, h: 56, color: '#b9a79a', opacity: 150 }),
    ui.node({ node: 'itemNode', scale: 0.75 }),
    ui.node(
      { node: 'timeMask' },
      ui.sprite('kit/frame/1', { ...SLOT, color: '#1b1730', opacity: 90 }),
      ui.sprite('kit/pill', { w: 118, h: 42, y: -40 }),
      ui.text('', { as: 'lab_time', look: 'light', bitmap: true, fontSize: 28, w: 114, h: 40, y: -40 }),
      ui.bar({ as: 'bar', w: 104, h: 24, y: -10 }),
    ),
    ui.tappable(
      { node: 'collectArea', ...SLOT, tap: 'onTap', transition: 'none' },
      ui.sprite('kit/star', {
        w: 30,
        h: 30,
        x: -44,
        y: 44,
        with: [looping(1.4, { scale: [0.7, 1.15, 0.7] })],
      }),
    ),
  ),
);
