/*
 * Frames the level gifts in a teal popup with a showcase and terms. The node centent is an empty
 * host, and giftInShopNewCmpt gets giftInShopBox as itemPrefab.
 */
import { panel } from '#bundles/kit/Layout';
import { oneLine } from '#bundles/kit/texts';
import giftInShopBox from '#bundles/MorvBundle/shop/giftInShopBox';
import { GIFT_PAGE } from '#bundles/MorvBundle/shop/giftInShopItem';
import { showcase, showpiece, velvetPopup } from '#bundles/screens/recharge/pieces';
import { giftInShopNewCmpt } from '#game/recharge/gifts/giftInShopNewCmpt';

/**
 * Centred at -80 and 680 high, the host ends at -420, just above the terms at -450.
 */
export default panel(
  giftInShopNewCmpt,
  (ui) =>
    velvetPopup(
      ui,
      'teal',
      { close: 'doClose', w: 960, h: 1040, y: -70 },
      showcase(ui, 500, showpiece(ui, 'levelGift')),
      ui.node({ node: 'centent', ...GIFT_PAGE, y: -80 }),
      ui.label('levelGift_terms', { ...oneLine(860, 32), y: -450 }),
    ),
  () => ({ itemPrefab: giftInShopBox }),
);
