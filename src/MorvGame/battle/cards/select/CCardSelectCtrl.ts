/*
 * Deals up to three cards, lets the player swap them for others, and closes the screen after one
 * is picked. The view calls in when it has loaded, when the refresh button is tapped and when a
 * card is selected. Cards and faces are kept in two arrays that are filled together, so an index
 * means the same card in both. The flags decide which of these calls still count: a pick ends
 * everything else, and a hand is replaced at most once per screen.
 */
import { tween } from '#engine/motion/Tween';
import { Combat } from '#game/battle/Combat';
import { markBestPick } from '#game/battle/cards/bestPick';
import { GuideDraw } from '#game/battle/cards/CardSystem';
import type { CCardCtrl } from '#game/battle/cards/CCardCtrl';
import type { CCardModel } from '#game/battle/cards/CCardModel';
import { CCardView } from '#game/battle/cards/CCardView';
import { payWithAd } from '#game/battle/cards/cardAd';
import { dealCard } from '#game/battle/cards/cardLook';
import { keepOffer, resumeOffer } from '#game/battle/cards/offers';
import type { CCardSelectView } from '#game/battle/cards/select/CCardSelectView';
import { isFirstBattle, isGuideBattle } from '#game/battle/cards/tutorial';
import { notePickMade } from '#game/battle/owedPicks';
import { EmSoundConfig } from '#main/core/audio/EmSoundConfig';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { textByKey } from '#main/lang/textByKey';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { UIID } from '#main/ui/UIID';

declare module '#main/core/features' {
  interface Features {
    /** The card collection book, which counts the player's picks. */
    cardAtlas: { setSyntheticAtlasCount(cardId: number): void };
  }
}

const REFRESH_AD = '12';
const REFRESH_TASK = 7;

/** Runs the pick of one card out of three. */
export class CCardSelectCtrl {
  private _cards: CCardCtrl[] = [];
  private faces: CCardView[] = [];
  private isPicked = false;
  /**
   * Never reset, so a second refresh needs a new screen.
   */
  private isRefreshed = false;
  /** While an ad is being paid, the cards wait for it, or it would be lost. */
  private isPaying = false;

  constructor(private readonly view: CCardSelectView) {}

  /** The cards on offer, from left to right. */
  get cards(): readonly CCardCtrl[] {
    return this._cards;
  }

  viewOnLoaded(): void {
    const guide = guideDraw();
    // This comes before drawing and dealing, so that both run with the recommendations for this
    // pick.
    recommendCards(guide);
    const cards = resumeOffer('CombatPickOffer', () => Combat.cardSystem.getThreeCards(guide));
    // An empty offer counts as a pick made, and the battle goes on; otherwise the player would
    // face a screen without anything to tap.
    if (cards.length === 0) {
      this.skip();
      return;
    }
    if (guide === GuideDraw.NextLesson) for (const [i, card] of cards.entries()) card.index = i;
    this.deal(cards);
    // The guide starts only now that the slots hold their cards.
    Core.guide.cardSelectShow();
  }

  onSelectOneCardEvent(_event: string, model: CCardModel): void {
    if (this.isPicked) return;
    // The comparison is by object, not by id, so a message about a card that isn't in this hand is
    // ignored.
    const picked = this._cards.findIndex((card) => card.model === model);
    if (picked < 0) return;
    this.isPicked = true;
    notePickMade();
    // The battle runs again at once, while the cards play out their tweens above it.
    this.view.resumeBattle();
    this.view.celebrate(picked);
    playEffect(EmSoundConfig.S25);
    for (const [i, face] of this.faces.entries()) {
      face.lock();
      if (i === picked) this.doTween01(face);
      else this.doTween02(face);
    }
    features.cardAtlas.setSyntheticAtlasCount(model.id);
  }

  /** A battle has `free` refreshes, then one for an ad. */
  btnRefreshClick(free: number): void {
    if (this.isPicked || this.isPaying) return;
    const used = Combat.adWatchCount;
    // With two free refreshes, counts 0 and 1 are free, count 2 asks for an ad, and count 3 ends
    // in the toast.
    if (used > free) {
      Core.gui.toast(textByKey('combat_card_ad_watch_max'));
      return;
    }
    Combat.model.combatData.AddTaskStat(REFRESH_TASK);
    if (used < free) this.showAdFinish();
    else this.payForRefresh();
  }

  showAdFinish(): void {
    // Checked again because an ad may finish after the screen has closed or a card has been
    // picked.
    if (!this.view.isValid || this.isPicked || this.isRefreshed) return;
    Combat.adWatchCount++;
    const hand = this._cards.map(({ id }) => id);
    const cards = keepOffer('CombatPickOffer', Combat.cardSystem.getOtherThreeCards(hand));
    // Stored along with the new offer, so that the saved hand and the saved count of refreshes
    // match.
    Core.storage.set('CombatAdWatchCount', Combat.adWatchCount);
    if (cards.length === 0) return;
    this.isRefreshed = true;
    this.deal(cards);
    this.refreshFaces();
    this.view.hideRefreshBtn();
  }

  hide(): void {
    this.close();
    Combat.uiRootCtrl.showCardSelectUI2();
  }

  private payForRefresh(): void {
    this.isPaying = true;
    // Locked faces take no pick while the ad is running; both outcomes go through awaitPick, which
    // binds them to their cards again.
    for (const face of this.faces) face.lock();
    payWithAd(
      REFRESH_AD,
      () => {
        // The wait ends before the new hand is dealt, so the faces are usable even if no other
        // cards are found.
        this.awaitPick();
        this.showAdFinish();
      },
      () => this.awaitPick(),
    );
  }

  private awaitPick(): void {
    this.isPaying = false;
    if (this.view.isValid) for (const [i, face] of this.faces.entries()) face.setCtrl(this._cards[i]);
  }

  /** There is nothing left to pick. */
  private skip(): void {
    notePickMade();
    this.view.resumeBattle();
    this.hide();
  }

  private refreshFaces(): void {
    for (const card of this._cards) card.refreshView();
  }

  private deal(cards: readonly CCardCtrl[]): void {
    this.removeCards();
    markBestPick(cards);
    for (const [i, card] of cards.entries()) {
      const slot = this.view.getCardNodeByIndex(i);
      // A card without a slot is left out of both arrays. Later the index of a card also serves as
      // its slot number, which holds as long as slots are missing only at the end.
      if (!slot) continue;
      this._cards.push(card);
      this.faces.push(CCardView.show(slot, card, true));
      dealCard(slot, i);
    }
    playEffect(EmSoundConfig.S23);
  }

  private doTween01(face: CCardView): void {
    // The picked card stays for 0.3 + 0.16 = 0.46 seconds before the screen closes, just longer
    // than the 0.45 seconds in which the others shrink.
    tween(face.node)
      .to(0.3, { scaleX: 1.05, scaleY: 1.05 }, { easing: 'backOut' })
      .call(() => face.tweenUIOpacity())
      .delay(0.16)
      .call(() => this.hide())
      .start();
  }

  private doTween02(face: CCardView): void {
    face.tweenUIOpacity();
    tween(face.node).to(0.45, { scaleX: 0.8, scaleY: 0.8 }).start();
  }

  private removeCards(): void {
    for (const card of this._cards) card.removeView();
    this._cards = [];
    this.faces = [];
  }

  private close(): void {
    this.removeCards();
    this.view.doDestroy();
    Core.gui.remove(UIID.CombatCardSelect);
  }
}

function guideDraw(): GuideDraw {
  // The first battle is tested first, so its lesson takes precedence over the fireball.
  if (isFirstBattle()) return GuideDraw.NextLesson;
  return isGuideBattle() ? GuideDraw.FireBall : GuideDraw.None;
}

function recommendCards(guide: GuideDraw): void {
  // The list is shared by all picks, so what an earlier one put there is cleared first.
  LogicFormula.skillRecommendArr = [];
  if (guide === GuideDraw.NextLesson) LogicFormula.getSkillRecommend(1, [202, 203, 206]);
  else if (guide === GuideDraw.FireBall) LogicFormula.getSkillRecommend(1, [106, 109]);
  else LogicFormula.getSkillRecommend(3, 2);
}
