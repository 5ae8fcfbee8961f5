import type { CCardCtrl } from '#game/battle/cards/CCardCtrl';
import { type Worth, worthOf } from '#game/battle/cards/cardLook';
import { LogicFormula } from '#main/player/formulas/LogicFormula';

/** From best to least. Another skill fills the pauses of those that the hero has. */
const PREFERENCE: readonly Worth[] = ['skill', 'ultimate', 'harmony', 'promote', 'basic'];
/** The card that the first battle's guide points at. */
const MIDDLE = 1;

/** Marks one recommended card of a hand: of equal ones, the one that the player's build favours most. */
export function markBestPick(cards: readonly CCardCtrl[]): void {
  const advised = cards.filter(({ model, index = MIDDLE }) => model.isRecommend() && index === MIDDLE);
  const [best] = advised.sort((a, b) => preferenceOf(a) - preferenceOf(b) || adviceOf(a) - adviceOf(b));
  for (const card of cards) card.isBestPick = card === best;
}

const preferenceOf = ({ model }: CCardCtrl): number =>
  model.cardInfo ? PREFERENCE.indexOf(worthOf(model.cardInfo)) : PREFERENCE.length;

const adviceOf = ({ id }: CCardCtrl): number => LogicFormula.skillRecommendArr.indexOf(id);
