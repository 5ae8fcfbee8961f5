import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { RechargeUI } from '#game/recharge/screen/RechargeUI';

export default panel(RechargeUI, (ui) =>
  popup(ui, { title: 'recharge_title', titleLabel: { node: 'title' }, close: 'onTapClose' }),
);
