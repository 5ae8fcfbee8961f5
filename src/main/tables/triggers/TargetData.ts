import { NumberUtil } from '#main/core/util/NumberUtil';
import type { Cells } from '#main/tables/store/TableRow';
import { TypeValue } from '#main/tables/triggers/TypeValue';

/** The target of a trigger or of one of its effects. */
export class TargetData {
  /** A code of `EmTriggerTarget`. */
  readonly type: number;
  /** Narrows the type to a skill, a series or a health fraction. */
  readonly value: TypeValue | undefined;

  constructor(target?: Cells) {
    this.type = NumberUtil.stringToInt(target?.type);
    this.value = target ? typedValue(target.value) : new TypeValue(0, 0);
  }
}

/** A string without a type code is a flat number. */
function typedValue(cell: unknown): TypeValue | undefined {
  if (typeof cell !== 'string') return undefined;
  return cell.includes('|') ? new TypeValue(cell) : new TypeValue(1, NumberUtil.stringToFloat(cell));
}
