const FLAT_TYPES = new Set([1, 3, 5]);
const RATIO_DIVISORS: Readonly<Record<number, number>> = { 2: 1000, 4: 100 };

/** A number with a type code: flat (1, 3, 5), per mille (2) or percent (4). Written "type|value" in data files. */
export class TypeValue {
  private _type: number | undefined;
  private _value: number | undefined;

  constructor(type: number | string, value = 0) {
    if (typeof type === 'number') {
      this._type = type;
      this._value = value;
    } else if (typeof type === 'string') {
      this.parse(type);
    } else {
      console.error('参数类型错误!', typeof type);
    }
  }

  get type(): number | undefined {
    return this._type;
  }

  /** Not-a-number when the text could not be read, so that a sum built on it shows the fault. */
  get value(): number {
    return this._value ?? Number.NaN;
  }

  set value(value: number) {
    this._value = value;
  }

  get ratio(): number {
    const divisor = this.divisor;
    return divisor ? this.value / divisor : 0;
  }

  /** The base changed by this value. */
  add(base: number): number {
    if (this.isFlat) return this.value + base;
    return this.divisor ? base * (1 + this.ratio) : base;
  }

  toString(): string {
    if (this.isFlat) return String(this.value);
    return this.divisor ? `${this.ratio}%` : 'Invalid';
  }

  toFixed(digits: number): string {
    if (this.isFlat) return this.value.toFixed(digits);
    return this.divisor ? `${this.ratio.toFixed(digits)}%` : 'Invalid';
  }

  private get isFlat(): boolean {
    return this._type !== undefined && FLAT_TYPES.has(this._type);
  }

  private get divisor(): number | undefined {
    return this._type === undefined ? undefined : RATIO_DIVISORS[this._type];
  }

  private parse(text: string): void {
    if (!text.includes('|')) {
      console.error('参数格式错误!', text);
      return;
    }
    const [type, value] = text.split('|');
    this._type = Number(type);
    this._value = Number(value);
  }
}
