/*
 * Shows two ways to get stamina, and two lines with the counts of missed purchases and stored
 * supplies. The offers are drawn at once from tables and sales records, while the counts are drawn
 * when the server's reply has updated `ShopManager`. A timer asks for the counts again after a
 * supply falls due, and a new day redraws everything. Replies can outlive the pop-up, so the
 * callbacks check `isValid` before they touch its widgets.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Button } from '#engine/widgets/Button';
import type { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import { demandPayment, diamonds } from '#game/city/items/purse';
import { countColor, diamondOffer, nextSupplyTime } from '#game/recharge/stamina/staminaOffers';
import { adReadyAt, STAMINA_AD, startAdCooldown, viewsLeft } from '#game/shop/adOffers';
import { holdButton } from '#game/shop/holdButton';
import { ShopManager } from '#game/shop/ShopManager';
import { showCooldown } from '#game/shop/showCooldown';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { GameTime } from '#main/core/time/GameTime';
import { MINUTE } from '#main/core/time/seconds';
import { joinWords } from '#main/lang/joinWords';
import { lang } from '#main/lang/Language';
import { adConfig, systemConfigs } from '#main/tables/initConfig';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

/** Offers stamina for an ad or for diamonds, and leads to the missed purchases and the stored supplies. */
export class PhysicalBuyPopCmpt extends UICmpt {
  hint: RichText;
  adStamina: Label;
  adUses: Label;
  adButton: Button;
  adSoldOut: Node;
  adWait: Node;
  adCountdown: Label;
  buyStamina: Label;
  buyUses: Label;
  buyButton: Button;
  buySoldOut: Node;
  price: Label;
  recoveryLine: RichText;
  supplyLine: RichText;
  supplyRed: Node;

  /**
   * The time of the supply that the timer waits for, on the scale of `GameTime.Now`.
   */
  private nextSupply = 0;

  override start(): void {
    this.listen(gameEvents, 'newDay', this.show);
    // This must be set before the timer runs: with the initial 0, the first tick would fetch for
    // nothing.
    this.nextSupply = nextSupplyTime();
    this.schedule(this.followSupply, 1);
    this.show();
  }

  show(): void {
    this.fetchCharges();
    // The table holds seconds and the text wants minutes, so 300 becomes 5.
    this.hint.string = lang.format('stamina_regenerates', {
      val: systemConfigs.Player_Vitality_Recovery_Time / MINUTE,
    });
    this.showAdOffer();
    this.showDiamondOffer();
  }

  onUseAd(): void {
    const release = holdButton(this.adButton);
    ShopManager.Instance.adPickFree(STAMINA_AD, () => {
      // The cooldown starts before the redraw, which reads it to choose between the button and the
      // countdown.
      startAdCooldown(STAMINA_AD);
      release();
      if (this.isValid) this.showAdOffer();
      // This runs even if the pop-up was closed meanwhile, so that the opener still learns of the
      // reward.
      this.announce();
    });
  }

  onUseItem(): void {
    const { id, price } = diamondOffer();
    // A player who can't pay stops here, before the button is held and a request goes out.
    if (!demandPayment(diamonds(price))) return;
    const release = holdButton(this.buyButton);
    ShopManager.Instance.BuyItem(id, 1, () => {
      release();
      if (!this.isValid) return;
      this.showDiamondOffer();
      this.announce();
    });
  }

  onGoTo1(): void {
    // The pop-up changes the same shared counts, so redrawing them on its callback needs no
    // further request.
    openPanel(UIe.Prefab.physicalPop1, null, { onDone: this.showCharges, owner: this });
  }

  onGoTo2(): void {
    openPanel(UIe.Prefab.physicalPop2, null, { onDone: this.showCharges, owner: this });
  }

  /** This clock may be a second ahead of the server's. */
  private followSupply(): void {
    // For a supply due at 43200, the tick at 43200 still waits and the one at 43201 fetches.
    if (GameTime.Now <= this.nextSupply) return;
    // Moving on to the next supply first limits this to one fetch per supply, not one per second.
    this.nextSupply = nextSupplyTime();
    this.fetchCharges();
  }

  private fetchCharges(): void {
    ShopManager.Instance.global_getStaminaSupply(() => this.showCharges());
  }

  private showCharges(): void {
    if (!this.isValid) return;
    const { recoveryCount, amassCount } = ShopManager.Instance.StaminaSupply;
    this.recoveryLine.string = chargeLine(
      lang.format('sycs'),
      recoveryCount,
      systemConfigs.Stamina_Recovery_max,
    );
    this.supplyLine.string = chargeLine(lang.format('cccs'), amassCount, systemConfigs.Stamina_Supply_max);
    this.supplyRed.active = amassCount > 0;
  }

  /** Repeats every second while the ad cools down. */
  private showAdOffer(): void {
    const ad = adConfig.GetConfig(STAMINA_AD);
    const left = viewsLeft(STAMINA_AD);
    // Without views left there is nothing to wait for, so 0 stands in for the ready time.
    const readyAt = left > 0 ? adReadyAt(STAMINA_AD) : 0;
    const isWaiting = showCooldown(this.adCountdown, readyAt, this, this.showAdOffer);
    this.adStamina.string = String(ad?.Reward?.[0]?.count ?? 0);
    this.adUses.string = `${left}/${ad?.limit ?? 0}`;
    this.adSoldOut.active = left <= 0;
    // While views are left, either the button or the waiting sign shows, but not both.
    this.adButton.node.active = left > 0 && !isWaiting;
    this.adWait.active = isWaiting;
  }

  private showDiamondOffer(): void {
    const { id, price, times, stamina } = diamondOffer();
    // A missing sales record means that nothing was bought. With 5 allowed and 2 bought, the label
    // reads 3/5.
    const left = times - (ShopManager.Instance.GetItemsaleById(id)?.count ?? 0);
    this.buyStamina.string = String(stamina);
    this.price.string = String(price);
    this.buyUses.string = `${left}/${times}`;
    this.buySoldOut.active = left <= 0;
    this.buyButton.node.active = left > 0;
  }

  /**
   * Tells the opener through its callback, and other listeners through the event.
   */
  private announce(): void {
    this.fun?.call(this.target);
    Dispatcher.dispatch(EventNames.SHOP_MODIFIED);
  }
}

/**
 * Only the count takes the colour, green from 1 up and red at 0. The slash and the maximum keep
 * the text's own.
 */
const chargeLine = (caption: string, count: number, most: number): string =>
  `<outline color=black width=3>${joinWords(caption, `<color=${countColor(count)}>${count}</color>/${most}`)}</outline>`;
