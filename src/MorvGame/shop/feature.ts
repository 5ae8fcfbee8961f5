/*
 * Plugs the shop into the rest of the game by writing to shared registries: manager starts, city
 * pages, activity buttons and badge rules. It all happens as a side effect of importing this
 * module, which exports nothing. The stored functions run later, so they read the player's state
 * at that time.
 */
import { AvyBtnConfigs, popUp } from '#game/activity/entries/AvyBtnConfigs';
import { AvyType } from '#game/activity/entries/AvyType';
import { cityPages } from '#game/city/cityPages';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { hasFreeCoins, hasFreeGift, hasGiftMilestone, shopTabWaits } from '#game/shop/badges';
import { ShopManager } from '#game/shop/ShopManager';
import { weaponPurchase } from '#game/shop/side/weaponGift';
import { Caption, captionKey } from '#main/lang/codeTexts/Caption';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { systemConfigs } from '#main/tables/initConfig';
import { managerStarts } from '#main/ui/managerStarts';
import { EUIName } from '#main/ui/UIConst';

managerStarts['ShopManager.Init'] = () => ShopManager.Instance.Init();

cityPages[EUIName.Shop] = { prefab: 'shop/shopUI', music: 'BGM9' };

AvyBtnConfigs[AvyType.th] = {
  button: { name: captionKey(Caption.weaponSpecial), icon: 'th', redId: Badge.WeaponOffer, sortIndex: 8 },
  panel: popUp('shop/teHuiShop'),
  // Once the level is reached, the button stays until the pack is both bought and picked. A
  // missing purchase, or one still waiting to be picked, keeps it visible.
  isShown() {
    const pack = weaponPurchase();
    return hasPassed(systemConfigs.WeaponGiftpack_unlock) && !(pack?.isBuy && pack.isPicked);
  },
};

redPoint.addRule(Badge.Shop, shopTabWaits);
redPoint.addRule(
  Badge.ValuePacks,
  () => hasFreeGift(systemConfigs.ValuePack_Unlocking) || hasGiftMilestone(),
);
// Lights only between buying the pack and picking it.
redPoint.addRule(Badge.WeaponOffer, () => {
  const purchase = weaponPurchase();
  return !!purchase?.isBuy && !purchase.isPicked;
});
redPoint.addRule(Badge.FreeCoins, hasFreeCoins);
// The narrower half of the `ValuePacks` rule: a gift milestone alone doesn't light this one.
redPoint.addRule(Badge.FreePack, () => hasFreeGift(systemConfigs.ValuePack_Unlocking));
