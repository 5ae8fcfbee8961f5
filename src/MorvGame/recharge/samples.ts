/*
 * Holds the arguments with which screens open as samples. Where a screen reads its state from a
 * shared manager or from storage and not from its argument, the sample's function first writes
 * that state and then returns null as the argument. Those writes stay in place afterwards, so they
 * replace what the current player had there.
 */
import { SmartGiftPushType } from '#game/recharge/push/giftTiers';
import { SmartGiftPushMgr } from '#game/recharge/push/SmartGiftPushMgr';
import { ShopManager } from '#game/shop/ShopManager';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { DAY, HOUR } from '#main/core/time/seconds';
import { ProductType } from '#main/net/contracts/orders';
import { Item } from '#main/player/items/Item';
import { Card } from '#main/player/progress/monthCards';
import { SPlayer } from '#main/player/SPlayer';
import { benefitCardConfig, shopNewConfig } from '#main/tables/initConfig';
import type { ScreenSamples } from '#main/ui/ScreenSample';

/**
 * One card runs 12 more days and the special one 30, both counted from the start of today.
 */
function ownCards(): null {
  const today = GameTime.TodayZeroSec;
  Object.assign(ShopManager.Instance, {
    monthcard: today + 12 * DAY,
    monthcardpick: today,
    monthcard_special: today + 30 * DAY,
  });
  return null;
}

/** The first tier's first day is claimed, and the last tier waits for its choice. */
function ownFirstGifts(ids: readonly string[]): null {
  // With '1001' and '1002', day 1 is true for the first and false for the second.
  const buyTime = GameTime.TodayZeroSec;
  for (const id of ids)
    ShopManager.Instance.setFirstGiftSales({ id, buyTime, pickList: { 1: id === '1001' } });
  return null;
}

/**
 * Tables and player data are read inside functions, so loading this module doesn't need them yet.
 */
export const samples: ScreenSamples = {
  useCard: { params: () => ({ type: ProductType.Card, id: Card.value }) },
  monthCardPop1: [{}, { params: () => 2 }, { params: ownCards }],
  shopCardTips: [Card.value, Card.privilege, Card.lifetime].map((id) => ({
    params: () => benefitCardConfig.GetConfig(id),
  })),
  firstGiftNew: [
    {},
    { params: () => ownFirstGifts(['1001', '1002']) },
    { params: () => ownFirstGifts(['1001', '1002', '1003']) },
  ],
  firstGiftSelect: { params: () => Item.drawingChoices },
  giftInShop: {},
  tslb: { params: () => shopNewConfig.GetConfig('204002') },
  tslbUI: { params: pushPacks },
  'shop/recharge': { alone: true },
  'shop/monthlyCard': { alone: true },
};

function pushPacks(): null {
  const { Skill, Equip, Gem } = SmartGiftPushType;
  for (const type of [Skill, Equip, Gem]) {
    // The copy keeps the counter's other fields and moves only the end, to two hours from now.
    const counter = { ...SmartGiftPushMgr.Instance.getCounter(type), activeEnd: GameTime.Now + 2 * HOUR };
    Core.storage.set(`SmartGiftPush_${SPlayer.Inst.id}_${type}`, counter);
  }
  return null;
}
