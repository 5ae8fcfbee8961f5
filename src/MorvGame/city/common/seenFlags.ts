import { storage } from '#engine/system';
import { isFeatureOpen } from '#game/city/gates/isFeatureOpen';
import { EmRPCondition, RedPointName } from '#game/redpoint/RedPointConst';
import { Core } from '#main/core/Core';
import { SPlayer } from '#main/player/SPlayer';

const keyOf = (name: RedPointName) => `${name}_${SPlayer.Inst.id}`;

/** What one player has seen in the bag, so that not every cell reads the storage. */
let cache: { key: string; uids: Set<string> } | undefined;

/** Stores that the player has seen a feature, which also puts out its badge in the tree. With 0 it is new again. */
export function markSeen(name: RedPointName, value: string | number = '1'): void {
  storage.setItem(keyOf(name), String(value));
  if (Number(value) !== 0) Core.redPoint.triggerConditionCheck(EmRPCondition.UpdateLocalStorage, name);
}

/** Whether a feature is unlocked and the player hasn't seen it yet. */
export function isUnseen(name: RedPointName): boolean {
  return Number(storage.getItem(keyOf(name))) === 0 && isFeatureOpen(name);
}

/** Stores that the player has seen a piece or a gem in the bag. */
export function markSeenInBag(uid: string): void {
  const uids = cachedUids();
  if (!uid || uids.has(uid)) return;
  storage.setItem(keyOf(RedPointName.EquipGemEvery), [...uids.add(uid)].join(','));
}

export function seenInBag(): string[] {
  const stored = storage.getItem(keyOf(RedPointName.EquipGemEvery));
  return stored ? stored.split(',') : [];
}

export function isSeenInBag(uid: string): boolean {
  return cachedUids().has(uid);
}

function cachedUids(): Set<string> {
  const key = keyOf(RedPointName.EquipGemEvery);
  if (cache?.key !== key) cache = { key, uids: new Set(seenInBag()) };
  return cache.uids;
}
