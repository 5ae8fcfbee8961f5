import type { EquipSlotRecord } from '#main/player/records';
import { ValueEx } from '#main/player/ValueEx';

/** One equipment slot. Its level counts for whatever is worn in it. */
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
