import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { FactoryUnlockTitleCmpt } from '#game/castle/workshop/FactoryUnlockTitleCmpt';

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
