import { Core } from '#main/core/Core';
import { HttpFunction } from '#main/net/http/HttpFunction';
import { SPlayer } from '#main/player/SPlayer';

/** A lock changes what can be merged or dismantled, so the badges are checked again. */
export function toggleEquipLock(uid: string): void {
  HttpFunction.reqLockEquip(uid, () => {
    SPlayer.Inst.hEquipments.lockEquipment(uid);
    Core.message.dispatchEvent('LockEquipChanged');
    Core.message.dispatchEvent('EquipRootBtn');
  });
}

export function toggleGemLock(uid: string, onToggled: () => void): void {
  HttpFunction.reqLockGemstone(uid, '', 0, 0, () => {
    SPlayer.Inst.hGemstones.lockGemstone(uid);
    onToggled();
    Core.message.dispatchEvent('Update_GemTable_Red');
    Core.message.dispatchEvent('EquipRootBtn');
  });
}

/** Returns a gem's own lock flag, which its model hides while it is inlaid. Undefined if it isn't owned. */
export function gemLockFlag(uid: string): boolean | undefined {
  return SPlayer.Inst.hGemstones.gemList.get(uid)?.isLock.value;
}
