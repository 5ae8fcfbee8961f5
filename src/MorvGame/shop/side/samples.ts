/*
 * Maps screens to sample parameters; the first gift's id is read only when `params` is called.
 */
import { giftInShopConfig } from '#main/tables/initConfig';
import type { ScreenSamples } from '#main/ui/ScreenSample';

export const samples: ScreenSamples = {
  'shop/teHuiShop': {},
  'shop/firstGift': {},
  'shop/giftInShop': {},
  giftInShopSelect: { params: () => giftInShopConfig.GetArrConfig()[0]._id },
};
