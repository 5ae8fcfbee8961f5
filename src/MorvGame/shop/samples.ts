/*
 * Describes how to open the shop's screens as samples, each with its parameters or its own steps
 * to open and close. The shop page appears once per listed tab, built by `shopAt`.
 */
import { stage } from '#engine/Stage';
import { playUntil } from '#game/battle/sampleBattle';
import { ShopUICmpt } from '#game/shop/page/ShopUICmpt';
import { ShopCtrl } from '#game/shop/ShopCtrl';
import { ShopManager } from '#game/shop/ShopManager';
import { lang } from '#main/lang/Language';
import { Morv } from '#main/player/Morv';
import type { ScreenSample, ScreenSamples } from '#main/ui/ScreenSample';
import { EUIName } from '#main/ui/UIConst';

/** The page at one of its tabs, during a rank event's sale. */
const shopAt = (tab: number): ScreenSample => ({
  async open() {
    // The sale's state is set before the page opens, so that the page finds it when it is first
    // drawn.
    ShopManager.Instance.shopNew202AmassNum = 29;
    ShopManager.Instance.shopNew202Amass = { 1: true };
    Morv.mainUICtrl.showCenterNode(EUIName.Shop);
    // The page's node and component are read below, so it has to be live first.
    await playUntil(() => stage.root.find('shopFreeCent')?.isLive);
    const page = ShopCtrl.Inst.node!.getComponent(ShopUICmpt)!;
    page.calculateTitle();
    // Tab 1 is the top. A title at -500 gives an offset of 500 - 80 = 420.
    page.sorBox.scrollToOffset({ y: tab === 1 ? 0 : -page.titleMap.get(tab)! - 80 });
    page.scrollStop();
  },

  close() {
    Morv.mainUICtrl.showCenterNode(EUIName.MainCity);
  },
});

const title: ScreenSample = { params: () => lang.format('shop_chests') };

export const samples: ScreenSamples = {
  'shop/shopUI': [1, 2, 3, 4, 5, 7, 8].map(shopAt),
  shopItemTitle: title,
  shopItemTitle2: title,
  shopHeroHead: { params: () => ({ uid: '', id: '71101', type: 1, quality: '5', heroSpecial: 1 }) },
  exchangeShopUI: {},
  coinAd: { params: () => 2400 },
};
