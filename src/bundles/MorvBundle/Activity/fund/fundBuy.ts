/*
 * Builds the purchase popup for a growth fund: terms on top, two reward trays in the middle and a
 * price button below.
 */
import { panel } from '#bundles/kit/Layout';
import item from '#bundles/MorvBundle/Base/item';
import { rewardTray, shelf } from '#bundles/screens/pass/pieces';
import { moneyButton, velvetPopup } from '#bundles/screens/recharge/pieces';
import { FundBuyCmpt } from '#game/recharge/funds/FundBuyCmpt';

/**
 * Both trays, atOnceList and totalList, depend on itemPrefab for their cells.
 */
export default panel(
  FundBuyCmpt,
  (ui) =>
    velvetPopup(ui, 'blue', {
      title: 'GrowthFund',
      close: 'doClose',
      header: [shelf(ui, 'hoard'), ui.label('fund_terms', { look: 'light', fontSize: 34 })],
      body: [rewardTray(ui, 'zljstip', 'atOnceList', 1), rewardTray(ui, 'zljstiplj', 'totalList', 1)],
      footer: moneyButton(ui, { tap: 'onTap' }, { as: 'price' }),
    }),
  () => ({ itemPrefab: item }),
);
