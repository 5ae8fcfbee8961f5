import { panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import shopGiftItem from '#bundles/MorvBundle/shop/shopGiftItem';
import { YrjItembuyCmpt } from '#game/events/darkmoon/YrjItembuyCmpt';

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
