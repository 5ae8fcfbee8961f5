/*
 * Checks the rules by which tapped cards enter and leave a Morv deck. One login with skills at
 * level 7 serves nearly every test, and the shared SkillSelectMgr is emptied before each, so no
 * deck leaks into the next. Taps go through take, after which the tests read the card list, the
 * queue, the card states or the toasts. The last test logs in anew and holds random decks against
 * deckFault, the server's own judgement.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { dice } from '#bundles/scenes/backdrop';
import { CardState, isSkillLocked, unlockLevelOf } from '#game/modes/morv/deck/cardStatus';
import { SkillSelectMgr } from '#game/modes/morv/SkillSelectMgr';
import { lang } from '#main/lang/Language';
import { SPlayer } from '#main/player/SPlayer';
import { cardOf } from '#main/player/skills/morvDeck';
import { skillConfig, skillStrengthenConfig } from '#main/tables/initConfig';
import { deckFault } from '#server/morv/deckFault';
import type { Fight } from '#tests/battle/fight';
import { watchToasts } from '#tests/ui/toasts';
import { fillDeck } from '#tools/battle/enterMorv';
import { enterAs } from './morv';

const ELECTRIC_NET = '152';
const decks = SkillSelectMgr.Instance;
/**
 * Each tap toggles: a card that is held is dropped, together with what depends on it. A refusal
 * shows only as a toast, so take never reports it.
 */
const take = (...cards: string[]) => {
  for (const card of cards) decks.onAddSkill(card);
};
const nameOf = (id: number) => `[${skillStrengthenConfig.GetConfig(id)?.skillName}]`;

let fight: Fight;
let toasts: string[];

beforeAll(async () => {
  fight = await enterAs({}, 7);
});
beforeEach(() => {
  decks.clear();
  toasts = watchToasts();
});
afterEach(() => void vi.restoreAllMocks());

it('takes what a card depends on with it, and drops what depends on a dropped card, under any skill', () => {
  take('215_2', '136_1');
  expect(decks.cards).toEqual(['105_0', '214_1', '106_1', '215_2', '133_0', '101_0', '136_1']);
  // 214_3 comes in before 214_1 goes, so 215_2 still has a copy of 214 to rest on. Once 214_3 goes
  // too, 215_2 and 106_1 fall with it, and 101_0 takes 136_1 along.
  take('214_3', '214_1');
  expect(decks.cards).toContain('215_2');
  take('214_3', '101_0');
  expect(decks.cards).toEqual(['105_0', '133_0']);
});

it('adds the first copy that the deck lacks when a card needs two', () => {
  const row = skillStrengthenConfig.GetConfig(108)!;
  const { preSkill } = row;
  // A repeated id asks for that many copies. With 217_1 held, only 217_2 is still missing. The row
  // belongs to the shared table, so it is put back before the expectation, which could throw.
  row.preSkill = ['105', '217', '217'];
  take('217_1', '108_1');
  row.preSkill = preSkill;
  expect(decks.cards).toEqual(['105_0', '217_1', '217_2', '108_1']);
});

const FIVE_SKILLS = ['101_0', '105_0', '110_0', '115_0', '121_0'];

// The texts are functions because the table is built while tests are collected, before beforeAll
// has logged anyone in.
it.each([
  ['a sixth skill', FIVE_SKILLS, '127_0', () => lang.format('fsyiman')],
  ['a card of a sixth skill', FIVE_SKILLS, '240_1', () => lang.format('fsyiman')],
  ['a card of a locked sixth skill', FIVE_SKILLS, '270_1', () => lang.format('fsyiman')],
  ['an excluded card', ['107_1', '218_1'], '106_1', () => lang.format('fshuchi', nameOf(107) + nameOf(218))],
  ['a card that needs an excluded one', ['107_1'], '215_1', () => lang.format('fsqianzhihuchi', nameOf(107))],
  ['a card of a locked skill', [], '270_1', () => lang.format('playerunlock', 18)],
  ['a card above the skill level', [], '174_1', () => lang.format('spellbook2') + lang.format('unlockat', 8)],
])('refuses %s', (_, held, card, text) => {
  take(...held);
  const before = [...decks.cards];
  take(card);
  expect([decks.cards, toasts]).toEqual([before, [text()]]);
});

it('opens a skill as soon as a level gained since the login unlocks it', () => {
  const { level } = SPlayer.Inst;
  const before = level.value;
  expect(isSkillLocked(ELECTRIC_NET)).toBe(true);
  level.setNewData(unlockLevelOf(ELECTRIC_NET));
  expect(isSkillLocked(ELECTRIC_NET)).toBe(false);
  level.setNewData(before);
});

it('counts prerequisites against the room that is left', () => {
  fillDeck();
  // One place is free, but 240_1 would need two, for itself and for 127_0. When 127_0 takes that
  // place, 240_1 has no room left.
  decks.cards.pop();
  take('240_1');
  expect(toasts).toEqual([lang.format('fsqianzhi', 1)]);
  take('127_0');
  expect(decks.cards).toHaveLength(20);
  expect(decks.getSkillState('240_1').state).toBe(CardState.NoRoom);
});

it('queues skills first, and a card after those that it depends on', () => {
  // 106_1 brings 105_0 and 214_1. The last tap drops 214_1, and 106_1 stays because 214_2 replaces
  // it; the queue must then put 214_2 ahead of it.
  take('106_1', '101_0', '214_2', '214_1');
  expect(decks.getQueue()).toEqual(['105_0', '101_0', '214_2', '106_1']);
});

it('builds only decks that the server accepts, whatever is tapped', async () => {
  fight = await enterAs({ player: 'advanced' });
  const cards = [
    ...Object.keys(fight.record.character.skills.list)
      .filter((id) => skillConfig.GetConfig(id) && Number(id) < 149)
      .map((id) => cardOf(id, 0)),
    ...skillStrengthenConfig
      .GetArrConfig()
      .filter(({ group }) => group)
      .flatMap(({ _id, skillOptionsCount: length }) => Array.from({ length }, (_, i) => cardOf(_id, i + 1))),
  ];
  const roll = dice(1);
  const anyOf = (list: readonly string[]) => list[Math.floor(roll(0, list.length))];
  for (let taps = 0; taps < 1500; taps++) {
    // Every ninth tap hits a held card, so that the deck also shrinks and does not just fill up
    // and refuse.
    const card = anyOf(taps % 9 === 8 && decks.cards.length ? decks.cards : cards);
    const wasHeld = decks.cards.includes(card);
    take(card);
    // Only dropping is certain; a card that was not held may rightly be refused.
    if (wasHeld) expect(decks.cards).not.toContain(card);
    expect(deckFault(decks.getQueue(), decks.maxNum, fight.record, fight.world.tables)).toBeUndefined();
  }
});
