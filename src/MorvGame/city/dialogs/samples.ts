/*
 * Supplies example content for opening each of these dialogs on its own. Entries either open a
 * screen through its usual entry point or provide the parameters for it, and the double dialog has
 * one sample for costs and one for text.
 */
import { CommonDoubleDialog } from '#game/city/dialogs/CommonDoubleDialog';
import { Dialog } from '#game/city/dialogs/Dialog';
import { lang } from '#main/lang/Language';
import { Item } from '#main/player/items/Item';
import { shopConfig, shopNewConfig } from '#main/tables/initConfig';
import type { ScreenSamples } from '#main/ui/ScreenSample';

/**
 * A function, so the text is looked up when a sample opens and not while this module loads.
 */
const question = () => lang.format('error409');
const owned = () => lang.format('alreadyhad', { val: 3 });
const buy = () => {};
/**
 * Shifting by three more bits each time gives counts of very different lengths: 23456, 2932, 366,
 * 45 and 5. The sixth shift gives 0, which `||` turns into 1.
 */
const items = [Item.coins, Item.exp, '40001', '90002', Item.wallStones, Item.gems].map((id, i) => ({
  id,
  count: 23456 >> (3 * i) || 1,
}));

function askForUpgrade(dialog: CommonDoubleDialog): void {
  dialog.showTipOfTheDay();
  dialog.init(101, 'item/item_90001', 4800, 12);
}

export const samples: ScreenSamples = {
  ConfirmationBox: { open: () => Dialog.openPromptBox({ content: question() }) },
  UniversalRewardDialog: { open: () => Dialog.openRewardDialog({ items }) },
  Dialog: {
    params: () => ({
      langFront: 'CostUpgradtionFront',
      langAfter: 'CostUpgradtionAfter',
      count: 60,
      countColor: '#8dff6a',
    }),
  },
  CommonDoubleDialog: [
    { open: () => CommonDoubleDialog.open(askForUpgrade) },
    { open: () => CommonDoubleDialog.open((dialog) => dialog.initLabel(question())) },
  ],
  CommonCountRestricted: [
    { params: () => [shopConfig.GetConfig(1004), owned(), 0, buy] },
    { params: () => [shopNewConfig.GetConfig(201005), owned(), 1, buy] },
  ],
};
