/*
 * Fills the shared list popup for an older purchase screen. The second function supplies the
 * layout of the list's items, apart from the popup itself.
 */
import { panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import shopGiftItem from '#bundles/MorvBundle/shop/shopGiftItem';
// biome-ignore lint/style/noRestrictedImports: this is that older screen's own layout
import { YrjItembuyCmpt } from '#game/events/darkmoon/older/YrjItembuyCmpt';

export default panel(
  YrjItembuyCmpt,
  (ui) =>
    listPopup(ui, {
      title: 'khyrj2',
      titleLabel: { as: 'title' },
      close: 'doClose',
      h: 980,
      list: 'list',
    }),
  () => ({ itemPrefab: shopGiftItem }),
);
