import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
// biome-ignore lint/style/noRestrictedImports: this is that older screen's own layout
import { MonthlyCardUI } from '#game/recharge/older/MonthlyCardUI';

export default panel(MonthlyCardUI, (ui) =>
  popup(ui, { title: 'card_title', titleLabel: { node: 'title' }, close: 'onTapClose' }),
);
