import { panel } from '#bundles/kit/Layout';
import { tip } from '#bundles/kit/tip';
// biome-ignore lint/style/noRestrictedImports: this is that older screen's own layout
import { FcmTipsCmpt } from '#game/city/settings/older/FcmTipsCmpt';

export default panel(FcmTipsCmpt, (ui) =>
  tip(ui, {
    title: '',
    titleLabel: { as: 'title' },
    close: 'doClose',
    body: ui.text('', { as: 'info', fontSize: 38 }),
  }),
);
