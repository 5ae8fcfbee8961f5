import Big from 'big.js';

export type ShowItemArray = readonly [type: number, id: number, num: number, para: number | string];

/** One reward to show. */
export class SPackShowItem {
  type = 0;
  id = 0;
  num = 0;
  /** May exceed the safe integer range. */
  para = new Big(0);

  parsingData([type, id, num, para]: ShowItemArray): this {
    return Object.assign(this, { type, id, num, para: new Big(para) });
  }
}

/** The rewards of one response. */
export class SPackArrayShowItem {
  readonly items: SPackShowItem[] = [];

  parsingData(arrays: readonly ShowItemArray[]): void {
    this.items.splice(0, this.items.length, ...arrays.map((array) => new SPackShowItem().parsingData(array)));
  }
}
