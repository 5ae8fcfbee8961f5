/*
 * Checks which slot HWall offers for a skill, what the wall skills add to the attack, and how the
 * console command places them. `wall` builds a new holder for each check, with the six slots of
 * plan 1 free unless skills are given.
 */
import { expect, it } from 'vitest';
import { HWall } from '#main/player/progress/HWall';
import type { WallPart } from '#main/player/records';
import { initConfig } from '#main/tables/initConfig';
import { load } from '#tests/tables/load';

const attack = { upgrade1: 'basic_atk', upgradevalue1: [10, 20] };
load({
  WallSkill: [
    { _id: 'wallskill1', ...attack, upgrade2: 'wall_01', upgradevalue2: [500, 600] },
    { _id: 'wallskill2', ...attack, upgrade2: 'basic_atk', upgradevalue2: [1] },
  ],
});
initConfig();

const free = () => ({ skillId: 0 as const });
/**
 * Placed skills fill the slots from 1 on, and the rest get 0. They are spread last, so they win
 * over a useSkill in `part`.
 */
const wall = (part: Partial<WallPart>, ...placed: string[]) =>
  new HWall({
    useSkill: { 1: { 1: free(), 2: free(), 3: free(), 4: free(), 5: free(), 6: free() } },
    skillList: {},
    ...part,
    ...(placed.length && {
      useSkill: {
        1: Object.fromEntries([1, 2, 3, 4, 5, 6].map((slot, i) => [slot, { skillId: placed[i] || 0 }])),
      },
    }),
  } as WallPart);

// With slot 1 taken, type 2 gets slot 4 at level 15. Type 3 starts at slot 2, even without a
// level; with 2 and 3 taken it gets slot 5 at level 30, but nothing at 29.
it.each([
  { type: 1, level: 14, placed: ['a'], slot: null },
  { type: 2, level: 15, placed: ['a'], slot: '4' },
  { type: 3, level: 29, placed: ['', 'a', 'b'], slot: null },
  { type: 3, level: 30, placed: ['', 'a', 'b'], slot: '5' },
  { type: 3, level: undefined, placed: ['a'], slot: '2' },
])('a skill of type $type at wall level $level goes to slot $slot', ({ type, level, placed, slot }) => {
  expect(wall({ level }, ...placed).getSlotByType(type)).toBe(slot);
});

it('a placed skill is found in the slots of its type', () => {
  const holder = wall({}, 'a', '', 'b');
  // Given a skill, the method returns the slot that holds it, not the free slot 2. Slot 3 isn't
  // one of type 1, hence null.
  expect([holder.getSlotByType(3, 'b'), holder.getSlotByType(1, 'b')]).toEqual(['3', null]);
});

it('wall skills add to the attack by their level', () => {
  const skillList = {
    wallskill1: { id: 'wallskill1', level: 2 },
    wallskill2: { id: 'wallskill2', level: 1 },
  };
  // Level 2 takes the second value, 20, and level 1 the first values, 10 and 1. The wall_01 bonus
  // isn't attack and stays out. At level 0 a skill adds nothing.
  expect(wall({ skillList }).getAtk()).toBe(20 + 10 + 1);
  skillList.wallskill2.level = 0;
  expect(wall({ skillList }).getAtk()).toBe(20);
});

it('the console places wall skills by number and level', () => {
  const holder = wall({});
  // The arguments are pairs of number and level, which fill the slots in order.
  holder.gm('3', '2', '7', '1');
  expect([1, 2, 3].map((slot) => holder.getSkillBySlot(slot))).toEqual([
    { id: 'wallskill3', level: 2 },
    { id: 'wallskill7', level: 1 },
    undefined,
  ]);
});
