/*
 * Chooses the contents of a chest in two stages that share one `chosen` array. `withPrerequisites`
 * can start it with a forced card and what that card requires; `fillChest` then adds to it in
 * place, drawing from the skills that weigh most among the cards taken. Cards already in the array
 * count towards the total and decide which row of a plan comes next.
 */
import { isSkillCard } from '#game/battle/cards/cardRules';
import { MathUtils } from '#main/core/util/MathUtils';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { skillStrengthenConfig } from '#main/tables/skills/SkillStrengthenConfig';

export interface ChestCandidate {
  id: number;
  skill: number | undefined;
  /**
   * Filled from the row's `boxWeight`, not from its weight in ordinary draws.
   */
  strengthenSkillWeight: number;
}

/** For the first, second and later cards: which of the three favourite skills to draw from, by preference. */
const PLANS = [
  {
    weight: 600,
    id: [
      [0, 1, 2],
      [0, 1, 2],
      [0, 1, 2],
    ],
  },
  {
    weight: 300,
    id: [
      [0, 1, 2],
      [0, 1, 2],
      [1, 0, 2],
    ],
  },
  {
    weight: 100,
    id: [
      [0, 1, 2],
      [1, 0, 2],
      [2, 0, 1],
    ],
  },
];

const WEIGHT_OF_CARD = 7;
const MOST_DRAWS = 31;

export function chestCandidate(id: number): ChestCandidate {
  const row = skillStrengthenConfig.GetConfig(String(id));
  const skill = row?.primordialActiveSkill?.[0];
  return {
    id,
    skill: skill ? Number(skill) : undefined,
    strengthenSkillWeight: Math.trunc(Number(row?.boxWeight ?? 0)),
  };
}

/** Returns a forced card with its missing prerequisites. Skills come first. */
export function withPrerequisites(
  forced: number,
  taken: readonly number[],
  excluded: readonly number[],
): number[] {
  if (taken.includes(forced)) return [];
  const chosen = [forced];
  for (const id of LogicFormula.getQianzhi(forced).map(Number)) {
    if (taken.includes(id) || chosen.includes(id)) continue;
    if (isSkillCard(id)) chosen.unshift(id);
    else if (!excluded.includes(id)) chosen[Math.min(chosen.length, 2)] = id;
  }
  return chosen;
}

/** Fills `chosen` with cards of the three skills in which the player has invested most. */
export function fillChest(
  chosen: number[],
  count: number,
  candidates: readonly ChestCandidate[],
  taken: readonly number[],
): void {
  const groups = favouriteSkills(taken).map((skill) => candidates.filter((card) => card.skill === skill));
  const plan = MathUtils.randomWeight(PLANS)!;
  // A repeated card uses up a draw without adding anything, so the limit ends the loop when the
  // groups hold too few different cards.
  for (let draws = 0; chosen.length < count && draws < MOST_DRAWS; draws++) {
    // With one forced card present, the first draw already uses the second row.
    const preference = plan[Math.min(chosen.length, plan.length - 1)];
    // An empty or absent group is passed over: [1, 0, 2] falls back to group 0 when group 1 has no
    // candidates.
    const group = preference.map((rank) => groups[rank]).find((cards) => cards?.length);
    const card = group && MathUtils.getWeightFromArray(group, true);
    if (!card) return;
    if (!chosen.includes(card.id)) chosen.push(card.id);
  }
}

/** The smaller id wins a tie. */
function favouriteSkills(taken: readonly number[]): number[] {
  const weights: Record<number, number> = {};
  for (const id of taken) {
    if (isSkillCard(id)) {
      weights[id] = 1;
      continue;
    }
    // A skill followed in `taken` by two of its cards weighs 1 + 7 + 7 = 15.
    const { skill } = chestCandidate(id);
    if (skill) weights[skill] = (weights[skill] ?? 0) + WEIGHT_OF_CARD;
  }
  LogicFormula.getSkillLeaning(weights);
  return Object.keys(weights)
    .map(Number)
    .sort((a, b) => weights[b] - weights[a] || a - b)
    .slice(0, 3);
}
