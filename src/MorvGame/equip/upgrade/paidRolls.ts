import { Core } from '#main/core/Core';
import type { LastWash, RolledLines } from '#main/net/contracts/equipment';
import type { GemRecord } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';

/**
 * A wash is paid before its roll is seen, and the answer can be lost. The player's record names the last roll, so one that
 * was never shown is found there.
 */
class PaidRolls<Roll> {
  constructor(
    private readonly name: string,
    private readonly record: () => { lastWash?: LastWash<Roll> },
  ) {}

  private get shownKey(): string {
    return `${SPlayer.Inst.id}_${this.name}`;
  }

  /** Returns the roll that the player has paid for and not seen. */
  unseen(uid: string): Roll | undefined {
    const { lastWash } = this.record();
    const isShown = Core.storage.get(this.shownKey) === JSON.stringify(lastWash);
    return lastWash?.uid === uid && !isShown ? lastWash.roll : undefined;
  }

  /** Call it with each roll that is shown. */
  markShown(uid: string, roll: Roll): void {
    const lastWash = { uid, roll };
    this.record().lastWash = lastWash;
    Core.storage.set(this.shownKey, JSON.stringify(lastWash));
  }
}

export const pieceRolls = new PaidRolls<RolledLines>('shownPieceRoll', () => SPlayer.Inst.hEquipments);
export const gemRolls = new PaidRolls<GemRecord>('shownGemRoll', () => SPlayer.Inst.hGemstones);
