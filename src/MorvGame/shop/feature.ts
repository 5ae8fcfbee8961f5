import { cityPages } from '#game/city/cityPages';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { hasFreeCoins, hasFreeGift, hasGiftMilestone, shopTabWaits } from '#game/shop/badges';
import { ShopManager } from '#game/shop/ShopManager';
import { weaponPurchase } from '#game/shop/side/weaponGift';
import { FREE_GIFT } from '#main/net/contracts/shop';
import { managerStarts } from '#main/ui/managerStarts';
import { EUIName } from '#main/ui/UIConst';

managerStarts['ShopManager.Init'] = () => ShopManager.Instance.Init();

cityPages[EUIName.Shop] = { prefab: 'shop/shopUI', music: 'BGM9' };

redPoint.addRule(6, shopTabWaits);
redPoint.addRule(26, () => hasFreeGift() || hasGiftMilestone());
redPoint.addRule(27, () => {
  const purchase = weaponPurchase();
  return !!purchase?.isBuy && !purchase.isPicked;
});
redPoint.addRule(2004, hasFreeCoins);
redPoint.addRule(FREE_GIFT, hasFreeGift);
