/*
 * Lets the player pick a card several times on one screen, drawing a new hand after each pick
 * until the count is used up. The options arrive first, and the view's next update deals the first
 * hand. Each selection message lowers the count and either deals again or closes the screen and
 * tells the caller. If the very first draw is empty, the series completes at once.
 */
import { Combat } from '#game/battle/Combat';
import type { CCardCtrl } from '#game/battle/cards/CCardCtrl';
import { CCardView } from '#game/battle/cards/CCardView';
import { dealCard } from '#game/battle/cards/cardLook';
import type { PhantomCardSelectView } from '#game/battle/cards/series/PhantomCardSelectView';
import { EmSoundConfig } from '#main/core/audio/EmSoundConfig';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { Core } from '#main/core/Core';
import { UIID } from '#main/ui/UIID';

export interface PickOptions {
  maxSelectCount: number;
  /** Called after the last pick. */
  selectComplete?(): void;
}

/** Runs a series of picks. */
export class PhantomCardSelectCtrl {
  private _cards: CCardCtrl[] = [];
  private _options: PickOptions;
  private _remainingCount = 0;
  private isBuildDue = false;

  constructor(private readonly _view: PhantomCardSelectView) {}

  /** The cards on offer, from left to right. */
  get cards(): readonly CCardCtrl[] {
    return this._cards;
  }

  /** The first cards are drawn on the next frame. */
  setOptions(options: PickOptions): void {
    this._options = options;
    this._remainingCount = options.maxSelectCount;
    this.isBuildDue = true;
  }

  viewUpdate(): void {
    if (!this.isBuildDue) return;
    this.isBuildDue = false;
    this.buildSelf();
  }

  buildSelf(): void {
    this.doNextSelect();
    // Only the first draw can leave the hand empty, as later empty draws keep the cards that are
    // there.
    if (this._cards.length === 0) this.complete();
  }

  onSelectOneCardEvent(): void {
    playEffect(EmSoundConfig.S25);
    // Starting from 3, the picks leave 2 and 1 and deal again, and the third leaves 0 and
    // completes.
    if (--this._remainingCount <= 0) this.complete();
    else this.doNextSelect();
  }

  /** When the pool has run dry, the cards on offer stay. */
  doNextSelect(): void {
    this._view.setRemainingCount(this._remainingCount, this._options.maxSelectCount);
    const cards = Combat.cardSystem.getThreeCards();
    // Leaving before removeCards is what keeps the old hand in place.
    if (cards.length === 0) return;
    this.removeCards();
    for (const [i, card] of cards.entries()) {
      const slot = this._view.getCardNodeByIndex(i);
      if (!slot) continue;
      slot.active = true;
      CCardView.show(slot, card, true);
      card.refreshView();
      dealCard(slot, i);
      this._cards.push(card);
    }
    playEffect(EmSoundConfig.S23);
  }

  hide(): void {
    this.removeCards();
    this._view.doDestroy();
    Core.gui.remove(UIID.CombatPhantomCardSelect);
  }

  private complete(): void {
    // The screen is gone before the callback runs, so the caller can resume the battle or open
    // something else from it.
    this.hide();
    this._options.selectComplete?.();
  }

  private removeCards(): void {
    for (const card of this._cards.splice(0)) {
      // The slot is looked up while the card still has its view. Switching it off keeps an empty
      // slot from showing when the next hand is smaller.
      const slot = card.view?.getNode();
      card.removeView();
      if (slot) slot.active = false;
    }
  }

  // Nothing calls the members below

  get options(): PickOptions {
    return this._options;
  }
}
