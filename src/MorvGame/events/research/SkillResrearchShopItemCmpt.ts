/*
 * Adapts the shared gift cell to this event's packs by overriding its texts, stock and purchase
 * steps. The base class drives the flow; this one adds the free or paid look and refuses use once
 * the event is over.
 */
import type { SpriteFrame } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import { Sprite } from '#engine/widgets/Sprite';
import { researchDeal } from '#game/events/research/researchRules';
import { announceChange, SkillResearchActivityMgr } from '#game/events/research/SkillResearchActivityMgr';
import { EventGiftCell } from '#game/events/shared/EventGiftCell';
import { isFree, stockText, takeOffer } from '#game/events/shared/eventOffers';
import { ProductType } from '#main/net/contracts/orders';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

/** A free or paid pack of the research's shop. */
export class SkillResrearchShopItemCmpt extends EventGiftCell {
  /** For a free pack and for a paid one. */
  btnFrames: SpriteFrame[];

  protected readonly productType = ProductType.SkillResearchShop;

  /** A pack that shows no limit never sells out. */
  protected override get left(): number {
    // Infinity passes the test for remaining stock in show, so a free pack without a limit keeps
    // its red dot.
    return this.showsLimit ? super.left : Infinity;
  }

  protected override get title(): string {
    return this.data.name ?? '';
  }

  protected override get rebate(): string {
    return researchDeal(this.data);
  }

  override show(): void {
    // The base class draws first, then the button frame and the dot are set on top.
    super.show();
    this.btn_Buy.getComponent(Sprite)!.frame = this.btnFrames[isFree(this.data) ? 0 : 1];
    this.red.active = isFree(this.data) && this.left > 0;
  }

  override onUseItem(): void {
    // Tested at the tap, since the shop can stay open past the event's end.
    if (SkillResearchActivityMgr.Instance.isOpen()) super.onUseItem();
    else TipsMgr.show('Eventover');
  }

  protected take(done: () => void): void {
    takeOffer(this.data._id, () => {
      // The cell finishes its own update before the change is announced to the rest of the event.
      done();
      announceChange();
    });
  }

  protected override announcePayment(): void {
    gameEvents.emit('updateGift');
  }

  protected override limitText(): string {
    return stockText(this.data);
  }
}
