/*
 * Lays out the chest's cards and passes button taps to its controller, which decides what they do.
 * The two refer to each other: loading wires the buttons and then starts the controller, which
 * calls back into `showCards`, or closes the screen if there is nothing to offer.
 */
import { widgetOf } from '#engine/layout';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { CardScreen } from '#game/battle/cards/CardScreen';
import type { CCardCtrl } from '#game/battle/cards/CCardCtrl';
import { CCardView } from '#game/battle/cards/CCardView';
import { dealCard } from '#game/battle/cards/cardLook';
import { CCardBoxCtrl, CHEST_AD } from '#game/battle/cards/chest/CCardBoxCtrl';
import { viewsLeft } from '#game/shop/adOffers';
import { adRewardsAreFree } from '#game/shop/ads';
import { BtnUtil } from '#main/core/view/BtnUtil';

/** The screen that shows the cards of a treasure chest. */
export class CCardBoxView extends CardScreen {
  readonly ctrl = new CCardBoxCtrl(this);

  override onLoad(): void {
    super.onLoad();
    const { ctrl } = this;
    BtnUtil.btnTween(this.child('Layout/Btn'), () => ctrl.btnRefreshClick());
    BtnUtil.btnTween(this.child('Layout/BtnRefresh'), () => ctrl.btnAdClick());
    BtnUtil.btnTween(this.child('Layout/BtnItem'), () => ctrl.btnKeyClick());
    BtnUtil.btnTween(this.child('skip'), () => ctrl.btnSkipClick());
    widgetOf(this.child('Layout/BtnItem/Count'), Label).string = `${ctrl.keyCount}/1`;
    // The key and skip buttons are hidden only if a view is left and ad rewards are free.
    this.showOtherWays(!(viewsLeft(CHEST_AD) > 0 && adRewardsAreFree()));
    // Comes last because it may close this screen at once.
    ctrl.viewOnLoaded();
  }

  /** Nobody pays a key for cards that are free, or leaves them behind. */
  showOtherWays(shown: boolean): void {
    this.child('Layout/BtnItem').active = this.child('skip').active = shown;
  }

  /** Fewer than three cards are centred. */
  showCards(cards: readonly CCardCtrl[]): void {
    // Needs at least one card; the controller closes an empty chest instead of calling this. With
    // slots at -300, 0 and 300 and two cards, `last` is at 0 and the list moves to 150, which puts
    // the cards at -150 and 150.
    const [list, plusMarks] = [this.child('CardList'), this.child('addList')];
    const slots = list.children;
    const last = slots[Math.min(cards.length, slots.length) - 1];
    list.x = -(slots[0].x + last.x) / 2;
    plusMarks.x = list.x;
    for (const [i, slot] of slots.entries()) {
      slot.active = i < cards.length;
      // Mark `i - 1` stands for the gap before slot `i`, so two cards show one plus.
      if (i > 0) plusMarks.children[i - 1].active = slot.active;
      if (!slot.active) continue;
      CCardView.show(slot, cards[i], false);
      dealCard(slot, i);
    }
  }

  // Nothing calls the members below

  getCardNodeByIndex(index: number): Node | undefined {
    return this.node.getChildByPath(`CardList/CardItem0${index + 1}`) ?? undefined;
  }
}
