/*
 * Small popup with a title, a description, a button that leads elsewhere and a timer with a
 * speed-up button, the texts being set by the component.
 */
import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
// biome-ignore lint/style/noRestrictedImports: this is that older screen's own layout
import { FactoryUnlockTitleCmpt } from '#game/castle/workshop/older/FactoryUnlockTitleCmpt';

/**
 * The empty title is bound as `title` through titleLabel. Timer and speed-up share speedUpNode, so
 * they hide together.
 */
export default panel(FactoryUnlockTitleCmpt, (ui) =>
  popup(ui, {
    title: '',
    titleLabel: { as: 'title' },
    close: 'doClose',
    body: [
      ui.text('', { as: 'desc', fontSize: 44 }),
      ui.button('goto', { node: 'goBtn', tap: 'onGo' }),
      ui.column(
        { node: 'speedUpNode', gapY: 16 },
        ui.text('', { as: 'upTime', look: 'light', bitmap: true, wrap: false }),
        ui.button('workshop_speedUp', { tone: 'blue', tap: 'onSpeedUp' }),
      ),
    ],
  }),
);
