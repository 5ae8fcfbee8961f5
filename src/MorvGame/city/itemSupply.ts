import { passesPageGate } from '#game/city/pageGates';
import { type ShopEvent, ShopSection } from '#game/city/shopSections';
import { Core } from '#main/core/Core';
import { Item } from '#main/player/items/Item';
import { Morv } from '#main/player/Morv';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { EUIName } from '#main/ui/UIConst';

/** The shop's section for each currency, and the message that scrolls to it. */
const SHELVES: Readonly<Record<string, [ShopSection, ShopEvent]>> = {
  [Item.diamonds]: [ShopSection.Diamonds, 'shop_update_postion1'],
  [Item.coins]: [ShopSection.Coins, 'shop_update_postion2'],
};

export const isSoldInShop = (itemId: string): boolean => itemId in SHELVES;

/** Whether there is a place that sells the item. */
export const canBeBought = (itemId: string): boolean => itemId === Item.stamina || isSoldInShop(itemId);

/** Opens the place that sells the item. Returns false if there is none, or if the shop is still locked. */
export function openSupplyOf(itemId: string): boolean {
  if (!canBeBought(itemId) || (isSoldInShop(itemId) && !passesPageGate(EUIName.Shop))) return false;
  if (isSoldInShop(itemId)) openShelf(itemId);
  else openPanel(UIe.Prefab.physicalBuyPop);
  return true;
}

function openShelf(itemId: string): void {
  const [section, message] = SHELVES[itemId];
  Morv.mainUICtrl.onBtnShopClick(section);
  Core.message.dispatchEvent(message);
}
