import { panel } from '#bundles/kit/Layout';
import { sign } from '#bundles/screens/shop/pieces';
import { ShopItemTitleCmpt } from '#game/shop/page/ShopItemTitleCmpt';

export default panel(ShopItemTitleCmpt, (ui) => sign(ui, '', { as: 'title' }));
