import { randomInt } from '#engine/random';
import { isSkillCard } from '#game/battle/cards/cardRules';
import { ExcelMSkillStrengthen } from '#main/tables/skills/ExcelMSkillStrengthen';

export const MOST_SKILLS = 5;

/** After this many refusals, a draw accepts a third skill card. */
const MOST_REFUSALS = 31;

export interface FillRules {
  count: number;
  /** Whether to avoid a third skill card after two. */
  avoidsAllSkills: boolean;
  /** How many more skill cards may be added. */
  skillAllowance: number;
}

/** Fills `chosen` up by rejection sampling. Stops short if no candidate can be accepted any more. */
export function fillUp(chosen: number[], candidates: readonly number[], rules: FillRules): void {
  const mayRepeat = candidates.length < rules.count;
  let { skillAllowance } = rules;
  let refusals = 0;
  const isAllowed = (id: number) =>
    (mayRepeat || !chosen.includes(id)) && weightOf(id) >= 0 && (skillAllowance > 0 || !isSkillCard(id));
  const isThirdSkill = (id: number) => isSkillCard(id) && isSkillCard(chosen[0]) && isSkillCard(chosen[1]);

  while (chosen.length < rules.count && candidates.some(isAllowed)) {
    const id = candidates[randomInt(0, candidates.length)];
    if (rules.avoidsAllSkills && isThirdSkill(id) && ++refusals <= MOST_REFUSALS) continue;
    if (!isAllowed(id)) continue;
    const weight = weightOf(id);
    if (weight < 100 && randomInt(0, 100) > weight) continue;
    if (isSkillCard(id)) skillAllowance--;
    chosen.push(id);
  }
}

/** Returns the strengthen cards that a three-card draw is sure to offer. */
export function guaranteedCards(strengthenCards: readonly number[], takenSkills: number): number[] {
  const left = [...strengthenCards];
  const takeOne = () => left.splice(randomInt(0, left.length), 1)[0];
  if (takenSkills >= MOST_SKILLS || left.length === 0) return [];
  if (takenSkills >= 2 || left.length === 1) return [takeOne()];
  return takenSkills === 0 ? [takeOne(), takeOne()] : [];
}

/** Mixes the cards in place, with a bias towards their present order. */
export function mix(ids: number[]): number[] {
  // An insertion sort, because the built-in sort would consume random numbers differently in each browser.
  for (let next = 1; next < ids.length; next++) {
    for (let at = next; at > 0 && ids[at] !== ids[at - 1] && randomInt(0, 100) < 30; at--) {
      [ids[at - 1], ids[at]] = [ids[at], ids[at - 1]];
    }
  }
  return ids;
}

function weightOf(id: number): number {
  return ExcelMSkillStrengthen.Inst.getDataById(id)?.strengthenSkillWeight ?? -1;
}
