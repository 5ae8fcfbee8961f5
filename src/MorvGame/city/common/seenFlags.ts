import { storage } from '#engine/system';
import { UnLockMgr } from '#game/city/gates/UnLockMgr';
import { EmRPCondition, RedPointName } from '#game/redpoint/RedPointConst';
import { Core } from '#main/core/Core';
import { SPlayer } from '#main/player/SPlayer';

const keyOf = (name: RedPointName) => `${name}_${SPlayer.Inst.id}`;

/** The seen gems of one player, so that a bag of gems doesn't read the storage for every cell. */
let redDataEvery: { key: string; uids: Set<string> } | undefined;

export function checkRedIsOpen(name: RedPointName): boolean {
  return UnLockMgr.checkRedModelIsUnlocked(name);
}

/** Stores that the player has seen a feature, which also puts out its badge in the tree. */
export function setLocalStorageRedData(name: RedPointName, value: string | number = '1'): void {
  storage.setItem(keyOf(name), String(value));
  if (Number(value) !== 0) Core.redPoint.triggerConditionCheck(EmRPCondition.UpdateLocalStorage, name);
}

/** Whether a feature is unlocked and the player hasn't seen it yet. */
export function getLocalStorageRedData(name: RedPointName): boolean {
  return Number(storage.getItem(keyOf(name))) === 0 && checkRedIsOpen(name);
}

/** Stores that the player has seen a gem. */
export function setLocalStorageRedDataEvery(uid: string): void {
  const uids = seenGems();
  if (!uid || uids.has(uid)) return;
  storage.setItem(keyOf(RedPointName.EquipGemEvery), [...uids.add(uid)].join(','));
}

export function getLocalStorageRedDataEvery(): string[] {
  const stored = storage.getItem(keyOf(RedPointName.EquipGemEvery));
  return stored ? stored.split(',') : [];
}

/** Whether the player has seen a gem. */
export function checkRedDataEvery(uid: string): boolean {
  return seenGems().has(uid);
}

function seenGems(): Set<string> {
  const key = keyOf(RedPointName.EquipGemEvery);
  if (redDataEvery?.key !== key) redDataEvery = { key, uids: new Set(getLocalStorageRedDataEvery()) };
  return redDataEvery.uids;
}
