import { panel } from '#bundles/kit/Layout';
import { ribbon } from '#bundles/kit/popup';
import { ShopItemTitleCmpt } from '#game/shop/page/ShopItemTitleCmpt';

export default panel(ShopItemTitleCmpt, (ui) => ribbon(ui, '', {}, { as: 'title' }));
