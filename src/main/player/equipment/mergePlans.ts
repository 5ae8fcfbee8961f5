import type { MergePlan } from '#main/net/sharedFields';
import { EQUIP_SLOTS } from '#main/player/equipment/EquipConst';
import { Constants } from '#main/tables/settings/Constants';

/** Copies of one stack consumed by a merge. */
interface MergeEntry {
  id: string;
  count: number;
}

/** A stack of identical pieces or gems. */
interface Stack {
  readonly uid: string;
  readonly equipPos: number;
  readonly quality: number;
  /** Total copies owned. */
  readonly realCount: number;
  /** Copies excluding the one used by the current plan. */
  readonly count: number;
  readonly isLock: unknown;
}

export interface EquipmentStack extends Stack {
  /** Where it is equipped. */
  readonly planList?: object;
}

export interface GemStack extends Stack {
  isInlayOther(withCurrent: boolean): boolean;
}

interface Group {
  slot: number;
  quality: number;
  copies: number;
  entries: MergeEntry[];
}

/** Merge plans with at least this many copies are truncated. */
const LARGE = 50;

const isWorn = ({ planList }: EquipmentStack) => Object.keys(planList ?? {}).length > 0;
const isInlaid = (gem: GemStack) => gem.isInlayOther(true);

export function equipmentMergePlan(pieces: Iterable<EquipmentStack>): MergePlan {
  const groups = mergeGroups(pieces, isWorn, Constants.MaxEquipQuality);
  return toPlan(copiesOf(groups) >= LARGE ? groups.slice(0, 1) : groups);
}

export function gemMergePlan(gems: Iterable<GemStack>): MergePlan {
  const groups = mergeGroups(gems, isInlaid, Constants.MaxGemstoneQuality);
  if (copiesOf(groups) < LARGE) return toPlan(groups);
  const [first] = groups;
  return toPlan(first.copies >= LARGE ? [first] : groups.filter(({ slot }) => slot === first.slot));
}

export const hasEquipmentMerge = (pieces: Iterable<EquipmentStack>): boolean =>
  hasMerge(pieces, isWorn, Constants.MaxEquipQuality);

export const hasGemMerge = (gems: Iterable<GemStack>): boolean =>
  hasMerge(gems, isInlaid, Constants.MaxGemstoneQuality);

/** Returns how many pieces or gems of each quality a merge makes, lowest quality first. */
export function productsOf(plan: MergePlan): Map<number, number> {
  const left = new Map<string, number>();
  for (const [group, entries] of Object.entries(plan)) {
    const [slot, quality] = group.split('_').map(Number);
    const copies = (left.get(group) ?? 0) + sumOf(entries);
    const merges = Math.floor(copies / Constants.MinMergerNumber);
    left.set(group, copies - merges * Constants.MinMergerNumber);
    left.set(`${slot}_${quality + 1}`, merges);
  }
  const products = new Map<number, number>();
  for (const [group, count] of left) {
    const quality = Number(group.split('_')[1]);
    if (count) products.set(quality, (products.get(quality) ?? 0) + count);
  }
  return new Map([...products].sort(([a], [b]) => a - b));
}

/** Returns the gems that have a copy to spare, of every slot and quality that can be merged. */
export function mergeableGems<G extends GemStack>(gems: readonly G[]): G[] {
  const groups = mergeGroups(gems, isInlaid, Constants.MaxGemstoneQuality).map(groupKey);
  return gems.filter((gem) => {
    const spare = spareOf(gem, isInlaid);
    return spare && groups.includes(groupKey(spare));
  });
}

/** Whether `mergeGroups` would find a group. Stops at the first one, so a fuller bag costs no more. */
function hasMerge<S extends Stack>(
  stacks: Iterable<S>,
  isUsed: (stack: S) => boolean,
  highest: number,
): boolean {
  const totals = new Map<string, number>();
  for (const stack of stacks) {
    const spare = stack.quality < highest && spareOf(stack, isUsed);
    if (!spare) continue;
    const group = groupKey(spare);
    const total = (totals.get(group) ?? 0) + spare.count;
    if (total >= Constants.MinMergerNumber) return true;
    totals.set(group, total);
  }
  return false;
}

/** Walks each slot's qualities in ascending order; the output of one quality feeds into the next. */
function mergeGroups<S extends Stack>(
  stacks: Iterable<S>,
  isUsed: (stack: S) => boolean,
  highest: number,
): Group[] {
  const spares = Array.from(stacks)
    .flatMap((stack) => spareOf(stack, isUsed) ?? [])
    .sort((a, b) => b.free - a.free);
  const needed = Constants.MinMergerNumber;
  const groups: Group[] = [];
  for (const slot of EQUIP_SLOTS) {
    const ofSlot = spares.filter((spare) => spare.slot === slot);
    let products = 0;
    for (let quality = 1; quality < highest; quality++) {
      const entries = ofSlot.filter((spare) => spare.quality === quality);
      const merges = Math.floor((products + sumOf(entries)) / needed);
      if (merges > 0) {
        const copies = Math.max(0, merges * needed - products);
        groups.push({ slot, quality, copies, entries: take(entries, copies) });
      }
      products = merges;
    }
  }
  return groups;
}

interface Spare extends MergeEntry {
  slot: number;
  quality: number;
  /** Copies not used by the current plan. */
  free: number;
}

/** Reserves one copy of any stack that is locked or used in a plan. */
function spareOf<S extends Stack>(stack: S, isUsed: (stack: S) => boolean): Spare | undefined {
  const { uid: id, equipPos: slot, quality, count: free, isLock } = stack;
  if (free <= 0 || (isLock && free === 1)) return undefined;
  const count = isUsed(stack) ? Math.max(0, stack.realCount - 1) : free - (isLock ? 1 : 0);
  return { id, slot, quality, free, count };
}

function take(spares: readonly MergeEntry[], copies: number): MergeEntry[] {
  const entries: MergeEntry[] = [];
  let missing = copies;
  for (const { id, count } of spares) {
    const taken = Math.min(count, missing);
    if (taken > 0) entries.push({ id, count: taken });
    missing -= taken;
  }
  return entries;
}

/** A group with no entries uses only the output of lower-quality merges. */
function toPlan(groups: readonly Group[]): MergePlan {
  return Object.fromEntries(groups.map((group) => [groupKey(group), group.entries]));
}

const groupKey = ({ slot, quality }: Group | Spare) => `${slot}_${quality}`;
const sumOf = (entries: readonly MergeEntry[]) => entries.reduce((sum, { count }) => sum + count, 0);
const copiesOf = (groups: readonly Group[]) => groups.reduce((sum, { copies }) => sum + copies, 0);
