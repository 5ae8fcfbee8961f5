import { BagEntry } from '#main/player/items/BagEntry';
import type { SBackpackData } from '#main/player/older/records/SBackpackData';

/** One bit for each of the three inlay schemes. */
const INLAID = 0b111;

/** View model of an entry in the legacy bag. */
export class BackpackDataModel extends BagEntry<boolean> {
  constructor(protected readonly data: SBackpackData) {
    super();
  }

  get id(): number {
    return this.data.id;
  }

  get count(): number {
    return this.data.count.value;
  }

  get isLock(): boolean {
    return this.data.isLock.value;
  }

  get isUse(): boolean {
    return this.data.state.value > 0;
  }

  isInlay(): boolean {
    return (this.data.state.value & INLAID) !== 0;
  }
}
