import { giftInShopConfig } from '#main/tables/initConfig';
import type { ScreenSamples } from '#main/ui/ScreenSample';

export const samples: ScreenSamples = {
  giftInShopSelect: { params: () => giftInShopConfig.GetArrConfig()[0]._id },
};
