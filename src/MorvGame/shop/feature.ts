import { ShopManager } from '#game/shop/ShopManager';
import { managerStarts } from '#main/ui/managerStarts';

managerStarts['ShopManager.Init'] = () => ShopManager.Instance.Init();
