/*
 * Lets the player choose how many missed purchases to buy at once, at the price of the ordinary
 * diamond offer. The buttons change `chosen` and then call `show`, which brings it back into range
 * and redraws everything from it. The number available is read afresh from `ShopManager`, so a new
 * day or a purchase can lower it under the current choice.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { canPay, diamonds } from '#game/city/items/purse';
import { diamondOffer } from '#game/recharge/stamina/staminaOffers';
import type { TwoFormButton } from '#game/recharge/TwoFormButton';
import { ShopManager } from '#game/shop/ShopManager';
import { lang } from '#main/lang/Language';
import { systemConfigs } from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { UICmpt } from '#main/ui/UICmpt';

/** Sells the daily stamina purchases that the player missed. */
export class PhysicalPop1Cmpt extends UICmpt {
  hint: Label;
  stamina: Label;
  count: Label;
  price: Label;
  minus: TwoFormButton;
  plus: TwoFormButton;
  buyButton: Node;
  soldOut: Node;

  private chosen = 1;

  private get available(): number {
    return ShopManager.Instance.StaminaSupply.recoveryCount;
  }

  override start(): void {
    this.listen(gameEvents, 'newDay', this.refetch);
    this.show();
  }

  show(): void {
    const { available } = this;
    const { price, stamina } = diamondOffer();
    // The upper limit is applied last, so with none available the choice becomes 0. Once some are
    // available again, the lower limit lifts it back to 1.
    this.chosen = Math.min(Math.max(this.chosen, 1), available);
    // The totals follow the clamped choice: 3 purchases at 50 diamonds show 150.
    this.price.string = String(this.chosen * price);
    this.stamina.string = String(this.chosen * stamina);
    this.count.string = `${this.chosen}/${available}`;
    this.hint.string = lang.format('xtzdcc', { val: systemConfigs.Stamina_Recovery_max });
    this.minus.setUsable(this.chosen > 1);
    this.plus.setUsable(this.chosen < available);
    this.soldOut.active = available <= 0;
    this.buyButton.active = available > 0;
  }

  /**
   * No check is needed here, because `show` corrects a step beyond either end.
   */
  onEnterDown(): void {
    this.chosen--;
    this.show();
  }

  onEnterUp(): void {
    this.chosen++;
    this.show();
  }

  onTap(): void {
    const { chosen } = this;
    // The choice is 0 when sold out, and it can exceed the number available if that fell since the
    // last redraw.
    if (chosen <= 0 || chosen > this.available) TipsMgr.show('wfgm2');
    else if (!canPay(diamonds(chosen * diamondOffer().price))) TipsMgr.show('NoItem');
    else ShopManager.Instance.global_recoveryStaminaSupply(chosen, () => this.onBought());
  }

  private refetch(): void {
    ShopManager.Instance.global_getStaminaSupply(() => this.isValid && this.show());
  }

  private onBought(): void {
    // The opener is told first, even if this pop-up has closed while the request ran.
    this.fun?.call(this.target);
    this.chosen = 1;
    if (this.isValid) this.show();
  }
}
