import { ModuleBase } from '#main/core/ModuleBase';

/** Holds the player's purchases, month cards, draw counters and ad claims. */
export class ShopManager extends ModuleBase {
  static get Instance(): ShopManager {
    return ModuleBase.instanceOf(ShopManager);
  }
}
