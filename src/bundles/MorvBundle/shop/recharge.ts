import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
// biome-ignore lint/style/noRestrictedImports: this is that older screen's own layout
import { RechargeUI } from '#game/recharge/older/RechargeUI';

export default panel(RechargeUI, (ui) =>
  popup(ui, { title: 'recharge_title', titleLabel: { node: 'title' }, close: 'onTapClose' }),
);
