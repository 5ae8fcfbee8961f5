import { CCardCtrl } from '#game/battle/cards/CCardCtrl';
import { CCardModel } from '#game/battle/cards/CCardModel';
import { Core } from '#main/core/Core';

/** Where the cards of a screen are stored until the player has chosen. */
type OfferKey = 'CombatPickOffer' | 'CombatChestOffer' | 'CombatAbyssOffer' | 'CombatWheelOffer';

/** Returns the cards that a closed page left on offer, or else draws new ones: a reload must not deal better cards. */
export function resumeOffer(key: OfferKey, draw: () => CCardCtrl[]): CCardCtrl[] {
  const left = Core.storage.getJson<number[]>(key, []).map((id) => new CCardCtrl(new CCardModel(id)));
  return left.length ? left : keepOffer(key, draw());
}

export function keepOffer(key: OfferKey, cards: CCardCtrl[]): CCardCtrl[] {
  Core.storage.setSoon(
    key,
    cards.map(({ id }) => id),
  );
  return cards;
}

export function endOffer(key: OfferKey): void {
  Core.storage.remove(key);
}
