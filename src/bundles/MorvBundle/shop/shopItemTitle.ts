import { panel } from '#bundles/kit/Layout';
import { sign } from '#bundles/screens/shop/pieces';
// biome-ignore lint/style/noRestrictedImports: this is that older screen's own layout
import { ShopItemTitleCmpt } from '#game/shop/older/ShopItemTitleCmpt';

export default panel(ShopItemTitleCmpt, (ui) => sign(ui, '', { as: 'title' }));
