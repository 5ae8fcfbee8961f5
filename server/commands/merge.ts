import type { MergeGroup } from '#main/net/sharedFields';
import type { World } from '#server/commands/command';
import { demand, ReplyCode } from '#server/Refusal';

/** How many copies merge into one of the next quality. */
const copiesNeeded = ({ tables }: World): number => {
  const cell = tables.settingValue('Gem_Synthetic_Num');
  return Array.isArray(cell) ? Number(cell[1]) || 5 : 5;
};

interface Merging {
  /** Removes copies and returns their slot and quality. */
  take(uid: string, count: number): { type: number; quality: number };
  /** Creates one merge result. */
  make(type: number, quality: number): void;
}

/**
 * Executes a merge plan and returns the number of merges. Results of one quality feed into the next if the
 * plan lists that too, so a group may consist of such results alone.
 */
export function merge(groups: readonly MergeGroup[], world: World, { take, make }: Merging): number {
  const need = copiesNeeded(world);
  const made = new Map<string, number>();
  let merges = 0;
  for (const { type, quality, taken } of groups) {
    let copies = 0;
    for (const { id: uid, count } of taken) {
      const stack = take(uid, count);
      demand(
        stack.type === type && stack.quality === quality,
        ReplyCode.NotPossible,
        `${uid} is in the wrong group`,
      );
      copies += count;
    }
    const products = made.get(`${type}_${quality}`) ?? 0;
    const times = Math.floor((products + copies) / need);
    const left = products + copies - times * need;
    demand(times > 0 && left <= products, ReplyCode.NotEnough, `${need} copies make one`);
    made.set(`${type}_${quality}`, left);
    made.set(`${type}_${quality + 1}`, (made.get(`${type}_${quality + 1}`) ?? 0) + times);
    merges += times;
  }
  demand(merges > 0, ReplyCode.NotEnough, 'There is nothing to merge');
  for (const [key, count] of made) {
    const [type, quality] = key.split('_').map(Number);
    for (let copy = 0; copy < count; copy++) make(type, quality);
  }
  return merges;
}

/** Combines additions with the same uid into one record each. */
export function joinByUid<T extends { uid: string; count: number }>(
  additions: readonly T[],
): Record<string, T> {
  const joined: Record<string, T> = {};
  for (const addition of additions) {
    const before = joined[addition.uid];
    if (before) before.count += addition.count;
    else joined[addition.uid] = { ...addition };
  }
  return joined;
}
