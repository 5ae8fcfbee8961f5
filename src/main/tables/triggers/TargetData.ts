import { NumberUtil } from '#main/core/util/NumberUtil';
import type { Cells } from '#main/tables/store/TableRow';
import { TypeValue } from '#main/tables/triggers/TypeValue';

/** What a trigger or one of its effects aims at. */
export class TargetData {
  /** A code of `EmTriggerTarget`. */
  readonly type: number;
  /** Narrows the type: a skill, a series, a share of health. */
  readonly value: TypeValue | undefined;

  constructor(target?: Cells) {
    this.type = NumberUtil.stringToInt(target?.type);
    this.value = target ? typedValue(target.value) : new TypeValue(0, 0);
  }
}

/** A text without a type is a flat number. */
function typedValue(cell: unknown): TypeValue | undefined {
  if (typeof cell !== 'string') return undefined;
  return cell.includes('|') ? new TypeValue(cell) : new TypeValue(1, NumberUtil.stringToFloat(cell));
}
