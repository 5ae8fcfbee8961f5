/*
 * Opens the stamina pop-ups with made-up counts, written into the shared `ShopManager` before the
 * screen reads them.
 */
import { ShopManager } from '#game/shop/ShopManager';
import type { ScreenSamples } from '#main/ui/ScreenSample';

/**
 * The null is the screen's argument.
 */
function withCharges(recoveryCount: number, amassCount: number): null {
  ShopManager.Instance.StaminaSupply = { recoveryCount, amassCount, recoveryTime: 0 };
  return null;
}

export const samples: ScreenSamples = {
  physicalBuyPop: {},
  physicalPop1: [{ params: () => withCharges(7, 0) }, { params: () => withCharges(0, 0) }],
  physicalPop2: { params: () => withCharges(0, 4) },
};
