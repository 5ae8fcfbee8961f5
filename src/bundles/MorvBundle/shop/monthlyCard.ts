import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { MonthlyCardUI } from '#game/recharge/cards/MonthlyCardUI';

export default panel(MonthlyCardUI, (ui) =>
  popup(ui, { title: 'card_title', titleLabel: { node: 'title' }, close: 'onTapClose' }),
);
