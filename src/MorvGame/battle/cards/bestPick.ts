import type { CCardCtrl } from '#game/battle/cards/CCardCtrl';
import { type Worth, worthOf } from '#game/battle/cards/cardLook';
import { LogicFormula } from '#main/player/formulas/LogicFormula';

/** From best to least. Another skill fills the pauses of those that the hero has. */
const PREFERENCE: readonly Worth[] = ['skill', 'ultimate', 'harmony', 'promote', 'basic'];
/** The card that the first battle's guide points at. */
const MIDDLE = 1;
/** Parameters below this are numbers of shots, targets and the like. */
const SMALLEST_SHARE = 20;

/**
 * Marks one recommended card of a hand: of equal ones, the one that adds most, or else that the player's build favours
 * most. No card is marked beside one of more worth that isn't recommended.
 */
export function markBestPick(cards: readonly CCardCtrl[]): void {
  const candidates = cards.filter(({ index = MIDDLE }) => index === MIDDLE);
  const [best] = candidates
    .filter(({ model }) => model.isRecommend())
    .sort((a, b) => preferenceOf(a) - preferenceOf(b) || gainOf(b) - gainOf(a) || adviceOf(a) - adviceOf(b));
  const outshines = (card: CCardCtrl) => preferenceOf(card) < preferenceOf(best);
  for (const card of cards) card.isBestPick = card === best && !candidates.some(outshines);
}

const preferenceOf = ({ model }: CCardCtrl): number =>
  model.cardInfo ? PREFERENCE.indexOf(worthOf(model.cardInfo)) : PREFERENCE.length;

/** Returns the share in thousandths that a card adds. A new effect, or one more shot, counts for more. */
function gainOf({ model }: CCardCtrl): number {
  const gain = Math.abs(model.getAttrValue(1));
  return gain < SMALLEST_SHARE ? Number.POSITIVE_INFINITY : gain;
}

const adviceOf = ({ id }: CCardCtrl): number => LogicFormula.skillRecommendArr.indexOf(id);
