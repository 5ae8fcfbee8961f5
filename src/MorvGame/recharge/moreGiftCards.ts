/*
 * Builds the hint on where more gift cards come from: waiting mail first, then the welcome gifts,
 * and the tasks when neither brings them.
 */
import { features } from '#main/core/features';
import { Caption } from '#main/lang/codeTexts/Caption';
import { lang } from '#main/lang/Language';
import type { ReadyText } from '#main/lang/TextKey';
import { textByIndex } from '#main/lang/textByKey';
import { Item } from '#main/player/items/Item';
import { SPlayer } from '#main/player/SPlayer';

/** Tells where the player gets more gift cards at present. */
export function moreGiftCards(): string {
  if (SPlayer.Inst.hMails.brings(Item.vouchers)) return lang.format('card_moreInMail');
  const hasGifts = features.mainTasks.welcomeGiftsBring(Item.vouchers);
  return lang.format(hasGifts ? 'card_moreFromGifts' : 'card_moreFromTasks');
}

/**
 * The text is built at each call, so it follows the player's present state.
 */
export const tooFewGiftCards = (): ReadyText => textByIndex(Caption.notEnoughGiftCards, moreGiftCards());
