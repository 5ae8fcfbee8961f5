/*
 * Deals cards turn by turn, collects the player's selection and commits it on confirmation. The
 * view registers itself and its faces first, then `showUI` starts the first turn. Faces report
 * taps through `selected` and `unselected`, and `btnOKClick` applies the cards, stores the
 * remaining turns and calls `nextTurn`. Once no turn or no card is left, the combat system is told
 * that the picks are complete.
 */
import { Combat } from '#game/battle/Combat';
import type { AbyssCardSelectView } from '#game/battle/cards/abyss/AbyssCardSelectView';
import type { CardView, ISelectedCallback } from '#game/battle/cards/abyss/CardView';
import type { CCardCtrl } from '#game/battle/cards/CCardCtrl';
import { dealCard } from '#game/battle/cards/cardLook';
import { endOffer, resumeOffer } from '#game/battle/cards/offers';
import { EmSoundConfig } from '#main/core/audio/EmSoundConfig';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';

const CARDS_A_TURN = 2;
const DEFAULT_TURNS = 5;

/** Runs the picks that open an abyss layer. */
export class AbyssCardSelectCtrl implements ISelectedCallback {
  private _view: AbyssCardSelectView;
  private _cards: CardView[] = [];
  /** In the order of selection. */
  private _selectedCard: CardView[] = [];
  private _totalSelectCount = DEFAULT_TURNS;
  private _selectCount = DEFAULT_TURNS;
  private _showing = false;

  /** The faces that hold a card, from left to right. */
  get offered(): CardView[] {
    return this._cards.filter(({ ctrl }) => ctrl);
  }

  /** How many cards this turn takes: fewer than usual only when the pool is nearly dry. */
  get needed(): number {
    // With four cards offered this is 2. With a single one it is 1, so the player can still
    // confirm the turn.
    return Math.min(CARDS_A_TURN, this.offered.length);
  }

  setView(view: AbyssCardSelectView): void {
    this._view = view;
  }

  setCardView(face: CardView): void {
    this._cards.push(face);
    face.setSelectedCallback(this);
  }

  /**
   * Only stores the numbers. The label follows at the next `viewOnLoad` or `nextTurn`.
   */
  setTotalCardSelectCount(total: number, left: number): void {
    this._totalSelectCount = total;
    this._selectCount = left;
  }

  viewOnLoad(): void {
    this._view.setSelectCount(this._selectCount, this._totalSelectCount);
    this._view.node.active = false;
  }

  showUI(): void {
    this._view.setFloor(Combat.model.getCurrentLevelString());
    // Comes before `nextTurn`, which may report completion at once. A `hideUI` in response would
    // do nothing while `_showing` is false.
    this.setShowing(true);
    this.nextTurn();
  }

  selected(face: CardView): void {
    // A further card is ignored while two are selected; the player has to unselect one first.
    if (!face.ctrl || face.isSelected || this._selectedCard.length >= CARDS_A_TURN) return;
    this._selectedCard.push(face);
    face.beSelected();
    // The combat system hears of a selection at once, and `unselected` reports its withdrawal. The
    // card itself is handed over for good in `btnOKClick`.
    Combat.combatSystem.addAbyssSelectedCard(face.ctrl.model);
    this.showReadiness();
  }

  unselected(face: CardView): void {
    if (!face.ctrl || !face.isSelected) return;
    this._selectedCard = this._selectedCard.filter((each) => each !== face);
    face.beUnSelected();
    Combat.combatSystem.abyssRemoveNewSkill(face.ctrl.model);
    this.showReadiness();
  }

  btnOKClick(): void {
    if (!this._showing) return;
    if (this._selectedCard.length !== this.needed) {
      Core.gui.toast(textByKey('challenge_abyss_card_select_tips'));
      return;
    }
    // Runs before `clearSelection`, which empties this list.
    for (const { ctrl } of this._selectedCard) Combat.combatSystem.addOneSelectedCard(ctrl!.model);
    playEffect(EmSoundConfig.S25);
    this.clearSelection();
    // The decrement comes first, so the stored value is what remains: after the first of five
    // turns it is 4.
    Core.storage.set('CombatCTCSC', --this._selectCount);
    endOffer('CombatAbyssOffer');
    this.nextTurn();
  }

  /** Pass false to keep the panel for the next layer. */
  hideUI(destroy = true): void {
    if (!this._showing) return;
    this.setShowing(false);
    this.clearSelection();
    // Happens even if the panel is kept, so the next layer starts with faces that hold no card.
    for (const face of this._cards) face.removeCtrl();
    if (!destroy) return;
    this._view.hide();
    this._cards = [];
  }

  private nextTurn(): void {
    this._view.setSelectCount(this._selectCount, this._totalSelectCount);
    const cards = this._selectCount > 0 ? resumeOffer('CombatAbyssOffer', draw) : [];
    if (cards.length === 0) {
      Combat.combatSystem.abyssChallengeCardSelectCompleted();
      return;
    }
    // Goes through all faces, not all cards. With three cards, the fourth face gets undefined and
    // `deal` hides it.
    for (const [slot, face] of this._cards.entries()) deal(face, cards[slot], slot);
    playEffect(EmSoundConfig.S23);
    this.showReadiness();
  }

  private clearSelection(): void {
    // `splice(0)` empties the list and returns its faces in one step. Only the faces are reset
    // here; the combat system isn't told.
    for (const face of this._selectedCard.splice(0)) face.beUnSelected();
  }

  private showReadiness(): void {
    this._view.setReady(this._selectedCard.length === this.needed);
  }

  private setShowing(showing: boolean): void {
    this._showing = showing;
    this._view.node.active = showing;
    Combat.bgMask.active = showing;
  }
}

function draw(): CCardCtrl[] {
  // The pool is a snapshot, so it is rebuilt before each draw to reflect the cards taken since.
  Combat.cardSystem.createCardPool();
  return Combat.cardSystem.getFourCardForAbyssChallenge();
}

function deal(face: CardView, card: CCardCtrl | undefined, slot: number): void {
  face.node.active = !!card;
  if (!card) {
    face.removeCtrl();
    return;
  }
  const previous = face.ctrl;
  // Detaches the old card so that it can't draw on this face any more. `removeView` wouldn't do,
  // because it destroys the face, which is reused here.
  previous?.setView(undefined);
  card.setView(face);
  // A face that already holds a card only needs `updateCtrl`. `setCtrl` is for one that is empty,
  // on the first deal or after `removeCtrl`.
  if (!previous) face.setCtrl(card);
  face.updateCtrl(card);
  dealCard(face.node, slot);
}
