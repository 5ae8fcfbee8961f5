import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
// biome-ignore lint/style/noRestrictedImports: this is that older screen's own layout
import { GiftInShopSelectCmpt } from '#game/shop/older/GiftInShopSelectCmpt';

export default panel(GiftInShopSelectCmpt, (ui) =>
  popup(ui, {
    title: 'olderChoose',
    close: 'doClose',
    body: ui.grid({ node: 'list', columns: 5, spread: true, gapY: 20 }),
  }),
);
