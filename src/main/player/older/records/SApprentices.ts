/*
 * Decodes apprentice arrays from the legacy protocol and indexes the results by unique index.
 * Position 0 becomes a Big, a slice becomes the talents, and the layout fills the other fields.
 * The map is keyed by the index as a decimal string, so both storing and looking up go through
 * keyOf.
 */
import Big from 'big.js';
import { type Layout, readPositions } from '#main/player/older/records/positions';

const LAYOUT: Layout<SApprenticeData> = {
  initValue: 1,
  growthValue: 2,
  grade: 3,
  type: 4,
  level: 5,
  isLock: 6,
  skillPoolId: 7,
  skillUnlockIndex: 8,
};

/** An apprentice in the legacy protocol. */
export class SApprenticeData {
  uniqueIndex = new Big(0);
  initValue = 0;
  growthValue = 0;
  grade = 0;
  type = 0;
  level = 0;
  isLock = false;
  skillPoolId = 0;
  skillUnlockIndex = 0;
  talents: unknown[] = [];

  parsingData(array: readonly unknown[]): this {
    this.uniqueIndex = new Big(String(array[0]));
    // The end of the slice is exclusive, so this takes positions 9 to 15, and fewer entries if the
    // array is shorter.
    this.talents = array.slice(9, 16);
    readPositions<SApprenticeData>(this, array, LAYOUT);
    return this;
  }
}

/** The legacy protocol's apprentices, keyed by a unique index that may exceed the safe integer range. */
export class SApprentices {
  readonly apprentices = new Map<string, SApprenticeData>();

  parsingData(arrays: readonly unknown[][]): void {
    this.apprentices.clear();
    this.updateMultiApprenticeData(arrays);
  }

  getApprenticeByIndex(index: number | string | Big): SApprenticeData | undefined {
    return this.apprentices.get(keyOf(index));
  }

  updateOneApprenticeData(array: readonly unknown[]): void {
    const apprentice = new SApprenticeData().parsingData(array);
    this.apprentices.set(keyOf(apprentice.uniqueIndex), apprentice);
  }

  updateMultiApprenticeData(arrays: readonly unknown[][]): void {
    for (const array of arrays) this.updateOneApprenticeData(array);
  }
}

function keyOf(index: number | string | Big): string {
  // toFixed without an argument writes plain digits, where toString would switch to an exponent
  // for very large values. The inputs 5, '5' and Big(5) therefore all give the key '5'. Big throws
  // on input that is not a number.
  return new Big(index).toFixed();
}
