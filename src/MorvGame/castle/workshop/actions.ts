/** What several of the workshop's screens do in the same way. */

import type { Component } from '#engine/Component';
import type { Color } from '#engine/color';
import { gameEvents } from '#engine/EventBus';
import type { FrameAnimation } from '#engine/motion/FrameAnimation';
import { FactoryMgr } from '#game/castle/workshop/FactoryMgr';
import type { StudioTable } from '#game/castle/workshop/StudioTable';
import type { DialogParams } from '#game/city/dialogs/DialogCmpt';
import { canPay, demandPayment, diamonds } from '#game/city/items/purse';
import { adReadyAt, viewsLeft } from '#game/shop/adOffers';
import { ShopManager } from '#game/shop/ShopManager';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { joinWords } from '#main/lang/joinWords';
import { lang } from '#main/lang/Language';
import { highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { LayerType } from '#main/ui/layers/LayerType';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

export interface PriceColors {
  enough: Color;
  short: Color;
}

const PRICE_COLORS: PriceColors = { enough: '#00FF00', short: '#FF0000' };

export function openUpgradePanel(table: StudioTable): void {
  openPanel(UIe.Prefab.factoryup, table, LayerType.UI);
}

/** Asks whether to finish a running upgrade with diamonds. It may end while the question is open. */
export function offerSpeedUp(table: StudioTable, onDone?: () => void, colors = PRICE_COLORS): void {
  if (!table.upgradeTime) return;
  const workshop = FactoryMgr.Instance;
  const count = Math.max(0, table.getUpSpeedCost());
  const question: DialogParams = {
    title: lang.format('hint'),
    langFront: 'CostUpgradtionFront',
    langAfter: 'CostUpgradtionAfter',
    count,
    countColor: canPay(diamonds(count)) ? colors.enough : colors.short,
    sureFun() {
      const cost = workshop.getStudioTable(table.id)!.getUpSpeedCost();
      if (cost > 0 && demandPayment(diamonds(cost))) workshop.sendUpgradeSpeedUp(table.id, onDone);
    },
  };
  openPanel(UIe.Prefab.Dialog, question);
}

/** Returns the seconds until a deadline. Past it, requests the server's state and returns nothing. */
export function countDown(deadline: number): number | undefined {
  const left = deadline - GameTime.Now;
  if (left >= 0) return left;
  FactoryMgr.Instance.sendGetStudio();
  return undefined;
}

/** Returns a text such as "Stage 30 can unlock (25/30)". */
export function stageNeeded(key: 'tgjs' | 'tgsj', table: StudioTable): string {
  const needed = table.getUpNeedLevel();
  return joinWords(lang.format(key, { val: needed }), `(${highestPassedLevel()}/${needed})`);
}

/** Claims the reward of an ad, or tells the player why there is none now. */
export function claimAd(adId: string, onClaimed?: () => void): void {
  if (adReadyAt(adId) > GameTime.Now) Core.gui.toast(lang.format('cooldownExpired'));
  else if (viewsLeft(adId) <= 0) Core.gui.toast(lang.format('todayTimeNotEnough'));
  else ShopManager.Instance.adPickFree(adId, onClaimed);
}

/** Shows a screen's pointing hand on request, until the screen is touched. Call it from `onEnable`. */
export function listenForHand(screen: Component, hand: FrameAnimation): void {
  const hide = () => {
    hand.stop();
    hand.node.active = false;
  };
  screen.listen(gameEvents, 'factoryShowShoushi', () => {
    hand.node.active = true;
    hand.play();
  });
  screen.listen(gameEvents, 'MainTaskHideShouShi', hide);
  screen.listen(screen.node, 'touch-start', hide);
}
