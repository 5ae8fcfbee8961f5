import { NumberUtil } from '#main/core/util/NumberUtil';

/** A monster and its spawn weight, stored as "{id, weight}" in a cell. Both are 0 for an empty cell. */
export class MMonsterWeight {
  readonly id: number;
  readonly weight: number;

  constructor(cell: unknown) {
    const { id, weight } = (cell ?? {}) as { id?: unknown; weight?: unknown };
    this.id = NumberUtil.stringToInt(id);
    this.weight = NumberUtil.stringToInt(weight);
  }
}
