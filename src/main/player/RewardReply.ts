import type { ItemGain } from '#main/player/items/HItems';
import type { EquipmentRecord, GemRecord, Keyed } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';

export type Listed<T> = readonly T[] | Keyed<T>;
export type GemReward = Partial<GemRecord>;
export type EquipmentReward = Partial<EquipmentRecord>;

/** A server reply, or a record built like one. */
export interface RewardReply {
  /** Holds totals, so it only signals that items came. */
  items?: unknown;
  /** What the items came to. Without it they are the record's last gains, which the next reply replaces. */
  gains?: readonly ItemGain[];
  gemList?: Listed<GemReward>;
  equipmentList?: Listed<EquipmentReward>;
  frameList?: Listed<string | number>;
  res?: readonly Pick<RewardReply, 'gemList' | 'equipmentList'>[];
}

/** Returns the items that a reply brought. Unless it has its `gains`, call this before the next reply comes. */
export const gainsOf = (
  reply: Pick<RewardReply, 'items' | 'gains'> | null | undefined,
): readonly ItemGain[] => reply?.gains ?? (reply?.items ? SPlayer.Inst.hItems.cacheRewards : []);
