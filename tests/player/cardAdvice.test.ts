/*
 * Checks how gems and skills turn into leanings, and how the three modes of `getSkillRecommend`
 * turn leanings, cards and the state of a battle into recommendations. The formulas keep their
 * leaning and their result in static fields, so each test starts from a reset leaning and
 * `recommended` sets the list before each call. Six small cards in three series stand in for the
 * real table.
 */
import { beforeEach, expect, it } from 'vitest';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { noLeaning, skillLeaning } from '#main/player/skills/skillLeaning';
import { initConfig } from '#main/tables/initConfig';
import { stubFeatures } from '#tests/stubFeatures';
import { load } from '#tests/tables/load';

const card = (_id: number, series: number, skill: string[], needs: string[] = [], not: string[] = []) => ({
  _id,
  series,
  primordialActiveSkill: skill,
  preSkill: needs,
  skillsMutuallyExclusive: not,
});

load({
  Gem: [
    { _id: '6044', type8: 3 },
    { _id: '6045', type8: 5 },
  ],
  SkillStrengthen: [
    card(201, 1, ['110']),
    card(202, 1, ['110'], ['201']),
    card(203, 1, ['110'], ['202', '201']),
    card(204, 2, ['137'], [], ['201']),
    card(205, 2, ['137']),
    card(206, 3, ['141']),
  ],
});
initConfig();

const leaning = (weights: Record<number, number>) => ({ ...noLeaning(), ...weights });

/**
 * The stub reads this variable at each call, so a test can simply assign a new battle.
 */
let battle: { taken: number[]; skills: number[] };

function recommended(mode: number, argument: number | (number | string)[], before: number[] = []) {
  // Copies the list, so that a call can't change the array that a test passed in.
  LogicFormula.skillRecommendArr = [...before];
  LogicFormula.getSkillRecommend(mode, argument);
  return LogicFormula.skillRecommendArr;
}

beforeEach(() => {
  battle = { taken: [], skills: [110] };
  stubFeatures({ battle: { cards: () => battle } });
  LogicFormula.skillLeaning = noLeaning();
});

it.each([
  ['6202', 2, { 110: 4 }],
  ['6203', 6, { 105: 12 }],
  ['6044', 4, { 115: 4, 152: 4, 164: 4 }],
  ['6045', 4, {}],
  ['unknown', 4, {}],
])('gem %s of quality %i leans to %j', (id, quality, weights) => {
  expect(skillLeaning([], [{ id, quality }])).toEqual(leaning(weights));
});

it('skills lean to themselves by their level, and the leaning adds to counts of cards', () => {
  LogicFormula.skillLeaning = skillLeaning([{ id: 110, level: 7 }], [{ id: '6202', quality: 1 }]);
  const counts = { 110: 8, 137: 1 };
  LogicFormula.getSkillLeaning(counts);
  // 8 cards counted, 7 for the skill's level and 4 from the gem make 19. Skill 137 has no leaning
  // and stays at 1.
  expect(counts).toEqual({ 110: 8 + 7 + 4, 137: 1 });
});

it('needed cards come deepest first, as often as they are needed', () => {
  // Card 203 needs 202 and 201, and 202 needs 201 itself. So 201 comes before 202 and then once
  // more for 203.
  expect(LogicFormula.getQianzhi(203)).toEqual(['201', '202', '201']);
  expect(LogicFormula.getQianzhi(201, [5])).toEqual([5]);
  expect(LogicFormula.getQianzhi('unknown')).toEqual([]);
});

it('a card is recommended with what it needs, unless that was taken', () => {
  // 999 is in no table and adds nothing.
  expect(recommended(1, [202, 999])).toEqual([201, 202]);
  battle.taken = [201];
  expect(recommended(1, ['202'])).toEqual([202]);
});

it('a card that is excluded, or recommended already, stands for its series', () => {
  battle = { taken: [201], skills: [137] };
  // 201 was taken and excludes 204, so all of series 2 is listed.
  expect(recommended(1, [204])).toEqual([204, 205]);
  battle = { taken: [], skills: [110] };
  expect(recommended(1, [201], [201])).toEqual([201, 202, 203]);
});

it('a series without a skill that the player can have gives way to the favoured skill', () => {
  LogicFormula.skillLeaning = leaning({ 141: 1 });
  // The player has only skill 110, while series 2 needs 137. The favoured 141 comes instead,
  // followed by its card.
  expect(recommended(2, 2)).toEqual([141, 206]);
  // With something recommended already, nothing is added.
  expect(recommended(2, 2, [7])).toEqual([7]);
});

it('the most favoured skills bring their cards; the lowest wins a tie', () => {
  expect(recommended(3, 2)).toEqual([]);
  LogicFormula.skillLeaning = leaning({ 137: 9, 110: 9, 141: 3 });
  // 110 and 137 tie at 9, so the lower one comes first. The argument says how many skills to
  // bring, each followed by the cards of its series.
  expect(recommended(3, 1)).toEqual([110, 201, 202, 203]);
  expect(recommended(3, 2)).toEqual([110, 201, 202, 203, 137, 204, 205]);
});
