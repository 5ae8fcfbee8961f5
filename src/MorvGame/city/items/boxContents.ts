import { equipmentReward, gemReward, itemReward, type Reward } from '#game/city/rewards/rewardCells';
import { packageConfigs } from '#main/tables/initConfig';

export interface BoxEntry {
  id: string;
  count: number;
  rtype?: number;
}

/** Values of `rtype`. Any other is an item. */
const EQUIPMENT = 1;
const GEM = 2;
const PACKAGE = 4;

/** Returns a box's entries with its packages unpacked. */
export function unpack(entries: readonly BoxEntry[] = []): BoxEntry[] {
  return entries
    .filter(({ count }) => count > 0)
    .flatMap((entry) =>
      entry.rtype === PACKAGE ? unpack(packageConfigs.GetConfig(entry.id)?.reward) : entry,
    );
}

export function isItem({ rtype }: BoxEntry): boolean {
  return rtype !== EQUIPMENT && rtype !== GEM;
}

/** A gem's entry has the id "gem_slot_quality". */
export function rewardOf({ id, count, rtype }: BoxEntry): Reward {
  if (rtype === EQUIPMENT) return equipmentReward({ id, count });
  if (rtype !== GEM) return itemReward({ id, count });
  const [gemId, type, quality] = id.split('_');
  return gemReward({ id: gemId, type: Number(type), quality: Number(quality), count });
}
