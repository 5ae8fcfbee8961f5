/*
 * Runs the course of a treasure chest, from offering its cards to handing control back to the
 * battle. `viewOnLoaded` obtains the offer and gives it to the view, or closes at once if it is
 * empty. An ad or a key leads to `showAdFinish`, which takes every card and then calls `hide`;
 * skipping calls `hide` alone. `isPaying` keeps the buttons from overlapping, and the view's
 * validity stops late callbacks from closing the chest twice.
 */
import { Combat } from '#game/battle/Combat';
import type { CCardCtrl } from '#game/battle/cards/CCardCtrl';
import { payWithAd } from '#game/battle/cards/cardAd';
import type { CCardBoxView } from '#game/battle/cards/chest/CCardBoxView';
import { resumeOffer } from '#game/battle/cards/offers';
import { isFirstBattle, isGuideBattle } from '#game/battle/cards/tutorial';
import { noteChestDone } from '#game/battle/owedPicks';
import { Payment } from '#game/battle/Payment';
import { owned } from '#game/city/items/purse';
import { EmSkillCard } from '#game/skills/SkillConst';
import { EmSoundConfig } from '#main/core/audio/EmSoundConfig';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import { textByKey } from '#main/lang/textByKey';
import { MsgNames } from '#main/net/MsgNames';
import { NetworkClient } from '#main/net/NetworkClient';
import { isAwaiting } from '#main/net/spendGuard';
import { Item } from '#main/player/items/Item';
import { UIID } from '#main/ui/UIID';

export const CHEST_AD = '104';
const NO_KEY = 1;

const keys = () => owned(Item.chestKeys);

/**
 * Shared by all controllers, so `wasTaken` can outlast the chest that sent the request. The key
 * count is negated to make spending raise the reading: from 2 keys to 1, it goes from -2 to -1.
 */
const keyPayment = new Payment(
  Item.chestKeys,
  () => -keys(),
  (onPaid, onFailure) => {
    // Without a key the payment fails here and no request is sent.
    if (keys() < 1) {
      onFailure(NO_KEY);
      return;
    }
    NetworkClient.DoGamePostAsync(MsgNames.global_useItem, { itemId: Item.chestKeys, count: 1 }, (reply) => {
      if (reply.r === 0) onPaid(reply);
      else onFailure(reply.r);
    });
  },
);

/** Runs a treasure chest, whose cards are taken all at once or not at all. */
export class CCardBoxCtrl {
  private _cards: CCardCtrl[] = [];
  /** While an ad or a key is being paid, the other buttons wait, or the payment would be lost. */
  private isPaying = false;

  constructor(private readonly view: CCardBoxView) {}

  get cards(): readonly CCardCtrl[] {
    return this._cards;
  }

  /** A key that was taken unheard still opens the chest. */
  get keyCount(): number {
    // With no keys left but one already taken, this gives 0 + 1 = 1, so the view shows 1/1.
    return keys() + Number(keyPayment.wasTaken);
  }

  /** A tap takes effect after its press animation, by when the chest may be closed. */
  private get isBusy(): boolean {
    return this.isPaying || !this.view.isValid;
  }

  viewOnLoaded(): void {
    this._cards = resumeOffer('CombatChestOffer', () =>
      Combat.cardSystem.boxSelectCards(3, [], forcedCard()),
    );
    if (this._cards.length === 0) {
      this.hide();
      return;
    }
    this.view.showCards(this._cards);
    Core.guide.cardSelectShow();
    playEffect(EmSoundConfig.S23);
  }

  btnRefreshClick(): void {
    if (!this.isBusy) this.showAdFinish();
  }

  btnAdClick(): void {
    if (this.isBusy) return;
    this.isPaying = true;
    payWithAd(
      CHEST_AD,
      () => this.showAdFinish(),
      () => {
        // Only a failure releases the buttons. After a success the flag stays set, because the
        // chest closes.
        this.isPaying = false;
        // The key and skip buttons may have been hidden in favour of a free ad, so a failed one
        // must bring them back.
        if (this.view.isValid) this.view.showOtherWays(true);
      },
    );
  }

  btnKeyClick(): void {
    if (this.isBusy || isAwaiting(MsgNames.global_useItem)) return;
    this.isPaying = true;
    keyPayment.send(
      () => this.showAdFinish(),
      () => {
        this.isPaying = false;
        // A remaining key means that the request failed; otherwise the toast is the one for having
        // none.
        Core.gui.toast(keys() > 0 ? lang.format('cardKeyFailed') : textByKey('morv_common_tips_20'));
      },
    );
  }

  btnSkipClick(): void {
    if (!this.isBusy) this.hide();
  }

  /** Takes all cards. */
  showAdFinish(): void {
    if (!this.view.isValid) return;
    // Must come before `hide`, which empties `_cards`.
    for (const card of this._cards) card.beSelected();
    playEffect(EmSoundConfig.S25);
    this.hide();
  }

  hide(): void {
    // Makes a second call harmless: the chest is noted as done and the battle resumed only once.
    if (!this.view.isValid) return;
    noteChestDone();
    this.view.resumeBattle();
    // `splice(0)` empties the field and returns the old cards, so `cards` is already empty while
    // their views are removed.
    for (const card of this._cards.splice(0)) card.removeView();
    this.view.doDestroy();
    Core.gui.remove(UIID.CombatCardBox);
    Combat.uiRootCtrl.showCardSelectUI2();
  }
}

function forcedCard(): number | undefined {
  // The first battle is tested first, so its card wins if both tests hold.
  if (isFirstBattle()) return EmSkillCard.Card203;
  return isGuideBattle() ? EmSkillCard.Card106 : undefined;
}
