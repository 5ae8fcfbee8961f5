/*
 * Checks which stacks are merged, for equipment and for gems, from a short notation that stacks
 * turns into objects and written turns back into text. Five pieces of one slot and quality make
 * one of the next quality, and products can feed the next step. The checks for a possible merge
 * must agree with the plan.
 */
import { expect, it } from 'vitest';
import {
  type EquipmentStack,
  equipmentMergePlan,
  gemMergePlan,
  hasEquipmentMerge,
  hasGemMerge,
  productsOf,
} from '#main/player/equipment/mergePlans';

/**
 * "slot_quality xcopies", with flags: W equipped, O equipped in another plan, L locked, T unequipped again.
 */
function stacks(text: string) {
  // For example '1_1 x6WL' gives uid a, slot 1, quality 1, realCount 6, count 5 and a lock.
  return text.split(', ').map((word, i) => {
    const [, slot, quality, copies, marks] = /^(\d)_(\d) x(\d+)(\w*)$/.exec(word)!;
    const realCount = Number(copies);
    const isUsed = /[WO]/.test(marks);
    return {
      uid: 'abcdef'[i],
      equipPos: Number(slot),
      quality: Number(quality),
      realCount,
      count: Math.max(0, realCount - (marks.includes('W') ? 1 : 0)),
      isLock: marks.includes('L'),
      planList: isUsed ? { '1_1': {} } : marks.includes('T') ? {} : undefined,
      // W and O both mark the stack as used, but only W lowers count.
      isInlayOther: () => isUsed,
    } satisfies EquipmentStack & { isInlayOther(): boolean };
  });
}

const written = (plan: ReturnType<typeof gemMergePlan>) =>
  Object.entries(plan)
    .map(([group, entries]) => `${group}:${entries.map(({ id, count }) => id + count).join('+')}`)
    .join(' ');

// A used or locked stack keeps one piece back, and only one even when both apply. Larger stacks
// are drawn on first. With 25 pieces the five products suffice for the next step, so '1_2:' lists
// no held stack; with 20, four products need b1.
it.each([
  ['1_1 x4', ''],
  ['1_1 x3, 1_2 x3, 2_1 x3', ''],
  ['1_1 x3, 1_1 x2', '1_1:a3+b2'],
  ['1_1 x3, 1_1 x4', '1_1:b4+a1'],
  ['1_1 x25', '1_1:a25 1_2:'],
  ['1_1 x20, 1_2 x1', '1_1:a20 1_2:b1'],
  ['2_1 x7, 1_3 x5', '1_3:b5 2_1:a5'],
  ['1_1 x5W', ''],
  ['1_1 x6W', '1_1:a5'],
  ['1_1 x1W, 1_1 x4', ''],
  ['1_1 x5O', ''],
  ['1_1 x1L, 1_1 x4', ''],
  ['1_1 x6L', '1_1:a5'],
  ['1_1 x6WL', '1_1:a5'],
  ['1_1 x5T', '1_1:a5'],
  ['1_7 x9', ''],
])('of the pieces %s the plan is "%s"', (pieces, plan) => {
  // The stacks are built anew for each call, so no call sees what another did to them.
  expect(written(equipmentMergePlan(stacks(pieces)))).toBe(plan);
  expect(hasEquipmentMerge(stacks(pieces))).toBe(plan !== '');
  expect(hasGemMerge(stacks(pieces))).toBe(plan !== '');
});

it('equipment merges up to the highest quality, gems one less', () => {
  expect(written(equipmentMergePlan(stacks('1_6 x5')))).toBe('1_6:a5');
  expect(written(gemMergePlan(stacks('1_6 x5, 1_5 x5')))).toBe('1_5:b5');
  expect(hasEquipmentMerge(stacks('1_6 x5'))).toBe(true);
  expect(hasGemMerge(stacks('1_6 x5'))).toBe(false);
});

it.each([
  ['1_1 x30, 2_1 x15', '1_1:a30 1_2: 2_1:b15', '1_1:a30 1_2: 2_1:b15'],
  ['1_1 x30, 2_1 x25', '1_1:a30', '1_1:a30 1_2:'],
  ['1_1 x25, 1_2 x5, 2_1 x25', '1_1:a25', '1_1:a25 1_2:b5'],
  ['1_1 x50, 1_2 x5', '1_1:a50', '1_1:a50'],
])('from 50 copies on the plan is cut: %s', (held, equipment, gems) => {
  // 45 copies stay whole. With 55, equipment stops after its first group, while gems may still
  // take the step to the next quality, unless the first group alone uses 50.
  expect(written(equipmentMergePlan(stacks(held)))).toBe(equipment);
  expect(written(gemMergePlan(stacks(held)))).toBe(gems);
});

it.each([
  ['1_1 x9', '2:1'],
  ['1_1 x25', '3:1'],
  ['1_1 x30', '2:1 3:1'],
  ['1_1 x20, 1_2 x1, 2_1 x10', '2:2 3:1'],
  ['1_2 x5, 2_4 x10', '3:1 5:2'],
])('merging the pieces %s makes %s', (pieces, products) => {
  // Products used up by a later step are not counted: 30 pieces make six of quality 2, five of
  // which become one of quality 3, leaving '2:1 3:1'. Equal qualities are summed across slots.
  const made = [...productsOf(equipmentMergePlan(stacks(pieces)))];
  expect(made.map(([quality, count]) => `${quality}:${count}`).join(' ')).toBe(products);
});
