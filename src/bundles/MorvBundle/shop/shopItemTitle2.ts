import { panel } from '#bundles/kit/Layout';
import { ribbon } from '#bundles/kit/popup';
// biome-ignore lint/style/noRestrictedImports: this is that older screen's own layout
import { ShopItemTitleCmpt } from '#game/shop/older/ShopItemTitleCmpt';

export default panel(ShopItemTitleCmpt, (ui) => ribbon(ui, '', {}, { as: 'title' }));
