import type { GemPlace, GemRecord, Keyed } from '#main/player/records';
import { ValueEx } from '#main/player/ValueEx';

/** A gem as sent by the server or in rewards. Display-only gems omit most fields. */
export type GemInfo = Partial<GemRecord>;

/** A stack of identical gems, or an empty socket. */
export class GemstoneData {
  id: string | undefined;
  _uid: string | undefined;
  count: ValueEx<number>;
  isLock: ValueEx<boolean>;
  /** The slot that the gem fits. */
  equipPos: number;
  quality: number;
  /** The sockets that the gem fills, by plan, slot and socket: "2_5_3". */
  planList: Keyed<GemPlace> | undefined;

  constructor() {
    this.resetData();
  }

  get uid(): string | undefined {
    return this._uid;
  }

  init(record: GemInfo): this {
    this.id = record.id;
    this._uid = record.uid;
    this.count.setNewData(record.count || 1);
    this.isLock.setNewData(record.isLock === 1);
    this.equipPos = record.type ?? 0;
    this.quality = record.quality ?? 0;
    this.planList =
      record.planList && Object.keys(record.planList).length > 0 ? { ...record.planList } : undefined;
    return this;
  }

  /** Resets this to an empty socket with no listeners. */
  resetData(): void {
    this.id = undefined;
    this._uid = undefined;
    this.count = new ValueEx(0);
    this.isLock = new ValueEx(false);
    this.equipPos = 0;
    this.quality = 0;
    this.planList = undefined;
  }
}
