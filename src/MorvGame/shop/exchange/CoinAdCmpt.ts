/*
 * Shows an amount of coins and pays it out once the player has watched an ad. The stored
 * `AdStageCoin.coin` doubles as the sign of payment: claiming sets it to 0, and a new day closes
 * the panel if it finds no amount there.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { cardHelpsWithAds } from '#game/shop/ads';
import { ShopManager } from '#game/shop/ShopManager';
import { COIN_AD } from '#main/net/contracts/shop';
import { SPlayer } from '#main/player/SPlayer';
import { UICmpt } from '#main/ui/UICmpt';

/** Offers coins for an ad. Its parameter is the amount. */
export class CoinAdCmpt extends UICmpt {
  declare _params: number | null;
  coinNum: Label;
  adIcon: Sprite;
  /** Advertises the special card. */
  tipNode: Node;

  override start(): void {
    const shop = ShopManager.Instance;
    this.listen(gameEvents, 'newDay', this.closeIfPaid);
    // A null, zero or negative parameter falls back to the shop's own amount.
    this.coinNum.string = String(Number(this._params) > 0 ? this._params : shop.getStageAdCoinAmount());
    this.tipNode.active = cardHelpsWithAds();
  }

  onTap(): void {
    ShopManager.Instance.adPickFree(COIN_AD, () => {
      // Zero marks the offer as paid for `closeIfPaid`, and makes `coinsAtLevel` pass over this
      // record to the level tables.
      SPlayer.Inst.hGlobal.AdStageCoin.coin = 0;
      this.doClose();
    });
  }

  onTapCard(): void {
    ShopManager.Instance.showMonthcardSpecial();
  }

  /** The reply that paid the coins may have been lost. */
  private closeIfPaid(): void {
    if (!SPlayer.Inst.hGlobal.AdStageCoin.coin) this.doClose();
  }
}
