const FLAT_TYPES = new Set<number | undefined>([1, 3, 5]);
const RATIO_DIVISORS: Readonly<Record<number, number>> = { 2: 1000, 4: 100 };

/** A number with a type code: flat (1, 3, 5), per mille (2) or percent (4). Written "type|value" in data files. */
export class TypeValue {
  readonly type: number | undefined;
  /** NaN if parsing failed, so that the error shows in any sum that uses it. */
  value = Number.NaN;

  constructor(type: number | string, value = 0) {
    if (typeof type === 'number') {
      this.type = type;
      this.value = value;
    } else if (typeof type !== 'string') {
      console.error('参数类型错误!', typeof type);
    } else if (!type.includes('|')) {
      console.error('参数格式错误!', type);
    } else {
      [this.type, this.value] = type.split('|').map(Number);
    }
  }

  get ratio(): number {
    return this.divisor ? this.value / this.divisor : 0;
  }

  /** Returns `base` with this value applied. */
  add(base: number): number {
    return this.isFlat ? base + this.value : base * (1 + this.ratio);
  }

  toString(): string {
    if (this.isFlat) return String(this.value);
    return this.divisor ? `${this.ratio}%` : 'Invalid';
  }

  private get isFlat(): boolean {
    return FLAT_TYPES.has(this.type);
  }

  private get divisor(): number | undefined {
    return RATIO_DIVISORS[this.type ?? 0];
  }

  // Nothing calls the members below

  toFixed(digits: number): string {
    if (this.isFlat) return this.value.toFixed(digits);
    return this.divisor ? `${this.ratio.toFixed(digits)}%` : 'Invalid';
  }
}
