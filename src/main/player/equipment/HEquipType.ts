import type { EquipSlotRecord } from '#main/player/records';
import { ValueEx } from '#main/player/ValueEx';

/** An equipment slot. Its level applies to whichever piece is equipped in it. */
export class HEquipType {
  type: number;
  readonly level: ValueEx<number>;

  constructor({ type, level }: EquipSlotRecord) {
    this.type = type;
    this.level = new ValueEx(level);
  }

  updateData({ type, level }: EquipSlotRecord): void {
    this.type = type;
    this.level.setNewData(level);
  }
}
