import { panel } from '#bundles/kit/Layout';
import { tip } from '#bundles/kit/tip';
import { FcmTipsCmpt } from '#game/city/settings/FcmTipsCmpt';

export default panel(FcmTipsCmpt, (ui) =>
  tip(ui, {
    title: '',
    titleLabel: { as: 'title' },
    close: 'doClose',
    body: ui.text('', { as: 'info', fontSize: 38 }),
  }),
);
