import { check, id, isRecord, listOf, record, text, whole, wrong } from '#main/net/shape';

/** The fields that every battle result carries. */
export const sealedFields = { sData: text(100_000), sTime: whole(), sDE: id, verify: id };

/** One of the player's plans for equipment, runes and the like. */
export const planId = whole(1, 3);

/** One of the hero's equipment slots. */
export const slotType = whole(1, 6);

/** The inputs of a merge: ids and counts of the pieces or gems, keyed by slot and quality ("3_2"). */
export type MergePlan = Readonly<Record<string, readonly { id: string; count: number }[]>>;

export interface MergeGroup {
  type: number;
  quality: number;
  taken: { id: string; count: number }[];
}

/** How many stacks one merge or dismantling may name: far more than a full bag. */
export const MOST_STACKS = 20_000;

const taken = listOf(record({ id, count: whole(1) }), MOST_STACKS);

/** Returns the groups of a merge plan, lowest quality first. */
export const mergePlan = check<MergeGroup[], MergePlan>(
  { '1_1': [{ id: 'e1', count: 5 }] },
  (value, name) => {
    if (!isRecord(value) || Object.keys(value).length > 100) wrong(name, 'a merge plan');
    return Object.entries(value)
      .map(([key, list]) => {
        const [, type, quality] =
          /^([1-6])_(\d+)$/.exec(key) ?? wrong(`${name}.${key}`, 'a slot and a quality');
        return { type: Number(type), quality: Number(quality), taken: taken(list, `${name}.${key}`) };
      })
      .sort((a, b) => a.type - b.type || a.quality - b.quality);
  },
);
