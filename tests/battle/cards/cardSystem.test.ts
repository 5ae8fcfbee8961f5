/*
 * Tests which cards a battle may offer and how the draws pick among them. A test describes a
 * Situation, and systemIn turns it into a CardSystem by replacing parts of the shared Combat,
 * SPlayer.Inst and DebugSwitch with simple answers, replaying the taken ids and building the pool.
 * The checks then look at the pool itself or at drawn ids, which draws collects over many seeds.
 * Because the replaced parts are shared, a system has to be used before the next one is built.
 */
import { afterEach, describe, expect, it } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { seed } from '#engine/random';
import { Combat } from '#game/battle/Combat';
import type { CombatModel } from '#game/battle/CombatModel';
import { CardSystem, GuideDraw } from '#game/battle/cards/CardSystem';
import { CCardModel } from '#game/battle/cards/CCardModel';
import { isSkillCard } from '#game/battle/cards/cardRules';
import { cardsOf } from '#game/castle/book/details/cardTab';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { SPlayer } from '#main/player/SPlayer';
import { skillIds } from '#main/player/skills/skillIds';
import { ValueEx } from '#main/player/ValueEx';
import { initConfig } from '#main/tables/initConfig';
import { ExcelMSkillUnlock } from '#main/tables/skills/ExcelMSkillUnlock';
import { load } from '#tests/tables/load';

load(staticData());
initConfig();

interface Situation {
  taken: number[];
  unlocked?: readonly number[];
  skillLevel?: number;
  upgrades?: number[];
  isPhantom?: boolean;
  isLimited?: boolean;
  wallWasLow?: boolean;
  isGuideBattle?: boolean;
  /** A player level whose skill hasn't been offered yet. */
  newLevel?: number;
  /** Replaces the pool. */
  pool?: number[];
}

/** Returns a card system whose neighbours answer as the situation says. */
function systemIn({ taken, unlocked = skillIds, skillLevel = 0, upgrades = [], ...rest }: Situation) {
  // One model stands for every taken skill, so they share one level, and an upgrade in the list
  // counts for whichever skill is asked.
  const skill = {
    model: { level: skillLevel, checkSkillUpgradeEffect: (id: number) => upgrades.includes(id) },
  };
  Object.assign(Combat, {
    combatSystem: { level: 2 },
    triggerSystem: { cardSelectLimit: () => rest.isLimited },
    skillSystem: {
      getSkillById: (id: number) => (taken.includes(id) ? skill : undefined),
      isSkillUpgradeEffectUnlock: skill.model.checkSkillUpgradeEffect,
    },
  });
  Object.assign(SPlayer.Inst, {
    level: new ValueEx(rest.newLevel ?? 1),
    hGlobal: { max_level: rest.isGuideBattle ? 1 : 9 },
    hSkills: { getAllUnlockedSkill: () => new Map(unlocked.map((id) => [id, skillLevel])) },
  });
  const model = {
    isPhantom: rest.isPhantom,
    newSkill: !!rest.newLevel,
    // Writes the flag back, so that a system which has offered the new skill once finds it cleared
    // at its next draw.
    setNewSkill: (value: boolean) => Object.assign(model, { newSkill: value }),
    isDefensiveWallRemainingHPFlag: () => rest.wallWasLow,
  };
  // Both fields are set each time, so a pool given by one situation doesn't linger in the next.
  Object.assign(DebugSwitch, { isDebugCard: !!rest.pool, debugCards: rest.pool ?? [] });
  const system = new CardSystem(model as unknown as CombatModel);
  system.setUnlockedSkill(unlocked);
  // Replayed before createCardPool, because the pool depends on what is taken: a taken skill or a
  // card at its limit of copies must be missing from it.
  for (const id of taken) {
    if (isSkillCard(id)) system.setActivatedSkill(id);
    else system.addActivatedCard(new CCardModel(id));
  }
  system.createCardPool();
  return system;
}

const idsOf = (cards: readonly { id: number }[]) => cards.map(({ id }) => id);

/** Returns the ids of one draw for each of many seeds. */
function draws(situation: Situation, draw: (system: CardSystem) => readonly { id: number }[], count = 100) {
  return Array.from({ length: count }, (_, i) => {
    // Seeds before the system is built, and builds a new one for every seed, so each draw can be
    // repeated alone and none inherits the state of another.
    seed(i);
    return idsOf(draw(systemIn(situation)));
  });
}

/**
 * These leave one of five slots free: in the table below 121 is offered on top of them, but no
 * longer with 127 as the fifth.
 */
const FOUR_SKILLS = [101, 105, 110, 115];

afterEach(() => {
  DebugSwitch.isDebugCard = false;
});

// Several rows form pairs that differ in one condition, which shows what that condition does. Card
// 104, for example, is missing at skill level 4 and offered at 5; with upgrade 651 it is 274 that
// is offered and not 273; and a second copy of 202 is offered, but not a third.
it.each<[string, number, boolean, Situation]>([
  ['a skill while a slot is free', 121, true, { taken: FOUR_SKILLS }],
  ['a taken skill', 105, false, { taken: FOUR_SKILLS }],
  ['a locked skill', 121, false, { taken: [101], unlocked: [101, 105] }],
  ['a sixth skill', 121, false, { taken: [...FOUR_SKILLS, 127] }],
  ['a fifth skill under a limiting trigger', 121, false, { taken: FOUR_SKILLS, isLimited: true }],
  ['a fourth skill against a phantom', 121, false, { taken: [101, 105, 110], isPhantom: true }],
  ['mending an unharmed wall', 169, false, { taken: [101] }],
  ['mending a wall that was low', 169, true, { taken: [101], wallWasLow: true }],
  ['mending twice', 169, false, { taken: [101, 169], wallWasLow: true }],
  ['the second of two copies', 202, true, { taken: [101, 202] }],
  ['a third of two copies', 202, false, { taken: [101, 202, 202] }],
  ['a second 298', 298, false, { taken: [141, 115, 298], skillLevel: 9 }],
  ['a second 298 with its upgrade', 298, true, { taken: [141, 115, 298], skillLevel: 9, upgrades: [637] }],
  ['205 without its upgrade', 205, false, { taken: [101] }],
  ['205 with its upgrade', 205, true, { taken: [101], upgrades: [603] }],
  ['a second 205', 205, false, { taken: [101, 205], upgrades: [603] }],
  ['a card without its prerequisite', 203, false, { taken: [101] }],
  ['106 with its prerequisites waived', 106, true, { taken: [105, 218], skillLevel: 9, upgrades: [609] }],
  ['106 without its skill', 106, false, { taken: [101], skillLevel: 9, upgrades: [609] }],
  ['an excluded card', 218, false, { taken: [105, 106] }],
  ['106 early and excluded in the tutorial', 106, true, { taken: [105, 214, 218], isGuideBattle: true }],
  ['a card above the level of its skill', 104, false, { taken: [101, 103], skillLevel: 4 }],
  ['a card at the level of its skill', 104, true, { taken: [101, 103], skillLevel: 5 }],
  ['a levelled card of a locked skill', 104, false, { taken: [101, 103], skillLevel: 5, unlocked: [] }],
  ['273', 273, false, { taken: [152], upgrades: [651] }],
  ['274 in its place', 274, true, { taken: [152], upgrades: [651] }],
  ['274 without the upgrade', 274, false, { taken: [152] }],
])('the pool and %s (card %i offered: %s)', (_, id, isOffered, situation) => {
  expect(systemIn(situation).cardPool.includes(id)).toBe(isOffered);
});

it("a battle doesn't add a spell to the castle's list of its cards", () => {
  systemIn({ taken: [101] });
  expect(cardsOf({ id: 101, level: 1 }).some(({ id }) => isSkillCard(id))).toBe(false);
});

it('counts the skills and cards of a series', () => {
  const system = systemIn({ taken: [101, 127, 105, 201, 201, 217, 169] });
  // The four counts add up to 6 for seven taken ids, so one of these isn't counted in any series
  // asked for. activatedSkillSeries1Count is narrower, with 2 where series 1 has 4.
  expect([1, 2, 3, 7].map((series) => system.getSkillNumBySeries(series))).toEqual([4, 2, 0, 0]);
  expect(system.activatedSkillSeries1Count).toBe(2);
});

describe('the common draw', () => {
  it('offers a strengthen card from the second skill on', () => {
    const offers = draws({ taken: [101, 105] }, (system) => system.getThreeCards());
    expect(offers.some((ids) => ids.every(isSkillCard))).toBe(false);
  });

  it.each<[string, Situation, GuideDraw]>([
    ['a later battle', { taken: [101, 105] }, GuideDraw.None],
    ['the first battle', { taken: [101, 105] }, GuideDraw.NextLesson],
    ['the draws after card 102', { taken: [101, 105, 102] }, GuideDraw.None],
  ])('offers three different cards in %s', (_, situation, guide) => {
    const offers = draws(situation, (system) => system.getThreeCards(guide), 200);
    expect(offers.filter((ids) => ids.length !== 3 || new Set(ids).size !== 3)).toEqual([]);
  });

  it('offers three skills in the first pick only', () => {
    const first = draws({ taken: [101] }, (system) => system.getThreeCards());
    // A draw is an array and so truthy, which makes && run the first draw and return the second.
    const second = draws({ taken: [101] }, (system) => system.getThreeCards() && system.getThreeCards());
    expect(first.some((ids) => ids.every(isSkillCard))).toBe(true);
    expect(second.some((ids) => ids.every(isSkillCard))).toBe(false);
  });

  it('offers a newly unlocked skill for sure, once', () => {
    const { level, unlockSkills } = ExcelMSkillUnlock.Inst.getAllData().at(-1)!;
    const situation = { taken: [101], newLevel: level };
    const offers = (ids: number[]) => ids.includes(unlockSkills);
    expect(draws(situation, (system) => system.getThreeCards()).every(offers)).toBe(true);
    expect(draws(situation, (system) => system.getThreeCards() && system.getThreeCards()).every(offers)).toBe(
      false,
    );
  });

  it('follows card 102 with card 203 for two draws, even outside the pool', () => {
    const system = systemIn({ taken: [101, 102], pool: [201, 202, 206] });
    expect([1, 2, 3].map(() => idsOf(system.getThreeCards()).includes(203))).toEqual([true, true, false]);
  });

  it('fills the wheel with repeats, and never with skills or mending', () => {
    const situation = { taken: [101], pool: [105, 169, 201, 202, 206] };
    for (const ids of draws(situation, (system) => system.getEightCardForCardWheel(), 20)) {
      expect(ids.filter((id) => [201, 202, 206].includes(id))).toHaveLength(8);
    }
  });

  it('offers the abyss no more skills than there are free slots', () => {
    const counts = draws({ taken: FOUR_SKILLS }, (system) => system.getFourCardForAbyssChallenge()).map(
      (ids) => ids.filter(isSkillCard).length,
    );
    // Four of five slots are taken. Exactly 1 shows both that no draw exceeds the free slot and
    // that some draw uses it.
    expect(Math.max(...counts)).toBe(1);
  });

  it('ends when no candidate can be accepted any more', () => {
    // Once one of these five skills is accepted, no slot is left for another, so the draw has to
    // end with one card instead of searching on.
    const onlySkills = systemIn({ taken: FOUR_SKILLS, pool: [121, 127, 133, 137, 141] });
    expect(onlySkills.getFourCardForAbyssChallenge()).toHaveLength(1);
    expect(systemIn({ taken: [101], pool: [9998, 9999] }).getThreeCards()).toEqual([]);
  });

  it("puts the tutorial's cards in the middle, skipping one for a chest", () => {
    seed(1);
    const system = systemIn({ taken: [101] });
    const middle = () => system.getThreeCards(GuideDraw.NextLesson)[1].id;
    expect([middle(), middle(), middle()]).toEqual([201, 202, 102]);
    system.boxSelectCards();
    // The chest uses up one lesson after 102, and the lessons go on with 205. The pool wouldn't
    // offer 205 without its upgrade, as the table above shows, so lessons aren't bound to the
    // pool.
    expect([middle(), middle(), middle()]).toEqual([205, 105, 103]);
    expect(system.getThreeCards(GuideDraw.FireBall)[1].id).toBe(105);
    expect(idsOf(systemIn({ taken: [101, 105] }).getThreeCards(GuideDraw.FireBall))).not.toContain(105);
    const early = systemIn({ taken: [101, 105] });
    expect(early.guideForceArr.flatMap(() => idsOf(early.getThreeCards(GuideDraw.NextLesson)))).not.toContain(
      105,
    );
  });
});

it('the tutorial never teaches a card that a chest has given already', () => {
  const lessons = (taken: number[]) => {
    const system = systemIn({ taken });
    return system.guideForceArr.map(() => system.getThreeCards(GuideDraw.NextLesson)[1]?.id);
  };
  expect(lessons([101, 102, 203, 103])).not.toContain(103);
  // The third lesson is 102 for a player who has only 101. Here 102 is taken, and 204 comes in its
  // place.
  expect(lessons([101, 102, 203, 103]).slice(0, 4)).toEqual([201, 202, 204, 204]);
  expect(lessons([101, 105])).not.toContain(204);
});

it('a refresh brings other cards, as long as there are any', () => {
  const refreshed = (pool: number[]) =>
    draws({ taken: [101, 102], pool }, (system) => system.getOtherThreeCards([201, 202, 203]), 30);
  // Three others are left here, so none of the refused cards is needed. 203 is the one to watch,
  // since 102 would otherwise force it.
  expect(refreshed([201, 202, 203, 206, 207, 212]).flat()).not.toContain(203);
  // With only two others, both must come, and the third place may go to a refused card.
  for (const ids of refreshed([201, 202, 203, 206, 207]))
    expect(ids).toEqual(expect.arrayContaining([206, 207]));
});

describe('the chest draw', () => {
  it('favours the skill with the most cards', () => {
    const ids = draws({ taken: [101, 105, 110, 115, 217] }, (system) => system.boxSelectCards(), 400).flat();
    const share = (skill: number) =>
      ids.filter((id) => new CCardModel(id).group === skill).length / ids.length;
    // One digit of precision means within 0.05, so shares from 0.78 to 0.88 pass. 105 leads
    // because it has a card, 217, besides the skill itself.
    expect(share(105)).toBeCloseTo(0.83, 1);
    expect(share(101)).toBeCloseTo(0.13, 1);
    expect(share(110)).toBeGreaterThan(0);
    expect(share(115)).toBe(0);
  });

  it('falls back to the next skill, and returns fewer cards rather than repeats', () => {
    const system = systemIn({ taken: [101, 105, 217], pool: [110, 217, 217, 201] });
    // 217 is in the pool twice but comes once, and the skill 110 isn't given, so only two cards
    // are left to return.
    expect(idsOf(system.boxSelectCards()).sort()).toEqual([201, 217]);
  });

  it('puts the missing skill of a forced card first', () => {
    for (const ids of draws({ taken: [101] }, (system) => system.boxSelectCards(3, [], 106), 10)) {
      // 106 needs the skill 105, which this player lacks, so 105 has to come before it, whatever
      // the seed.
      expect(ids).toEqual([105, 106, 214]);
    }
  });
});
