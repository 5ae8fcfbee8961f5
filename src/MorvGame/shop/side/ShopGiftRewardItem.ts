/*
 * Shows one milestone and lets the player claim it. The state is computed on demand from the
 * shop's day count and its list of claimed rewards, so `show` can run at any time to catch up.
 * After a claim it redraws itself and sends `SHOP_MODIFIED` for the other views.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { CellStyle } from '#game/shop/rewardCell';
import { ShopManager } from '#game/shop/ShopManager';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { lang } from '#main/lang/Language';
import { rechargeRewardGiftEventConfig } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

/** A reward of the resource mall for a number of days with a purchase. */
export class ShopGiftRewardItem extends UICmpt {
  /** Its row of "rechargeRewardGiftEvent". */
  declare _params: string | number;
  /** The days needed. */
  num: Label;
  itemlist: Node;
  /** Glows, and takes the tap, while the reward can be claimed. */
  effect: Node;
  /** The claimed stamp. */
  overbox: Node;

  override start(): void {
    this.show();
  }

  show(): void {
    const { days } = this;
    this.num.string =
      lang.currentLanguage === 'en' ? String(days) : lang.format('ResidueTimeLang', { num: days });
    // For a milestone of 3 days, 2 days show neither mark, 3 days show the glow, and a claim
    // replaces the glow with the stamp.
    this.effect.active = this.isReached && !this.isClaimed;
    this.overbox.active = this.isReached && this.isClaimed;
    this.showItem();
  }

  showItem(): void {
    // Only the row's first item is shown, and a missing row leaves the list empty.
    const reward = this.row?.item[0];
    this.itemlist.destroyAllChildren();
    if (reward) ShopManager.Instance.showAllItem(this.itemlist, reward, null, CellStyle.NoParticles);
  }

  onTap(): void {
    // The tap is checked again here, so an unreached or claimed reward sends no request.
    if (!this.isReached || this.isClaimed) return;
    ShopManager.Instance.global_pick_gift_event_amass(this._params, () => {
      gameEvents.emit('updateRed');
      // The page may have closed before the answer, but the red dots and other views still have to
      // be told.
      if (this.isValid) this.show();
      Dispatcher.dispatch(EventNames.SHOP_MODIFIED);
    });
  }

  private get row() {
    return rechargeRewardGiftEventConfig.GetConfig(this._params);
  }

  private get days(): number {
    // A missing row counts as needing one day.
    return this.row?.num ?? 1;
  }

  private get isReached(): boolean {
    return ShopManager.Instance.gifteventAmassDay >= this.days;
  }

  private get isClaimed(): boolean {
    return !!ShopManager.Instance.gifteventAmassPickList[this._params];
  }
}
