import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { GiftInShopSelectCmpt } from '#game/shop/side/earlier/GiftInShopSelectCmpt';

export default panel(GiftInShopSelectCmpt, (ui) =>
  popup(ui, {
    title: 'olderChoose',
    close: 'doClose',
    body: ui.grid({ node: 'list', columns: 5, spread: true, gapY: 20 }),
  }),
);
