/** A reward in a legacy response. */
export class SPackItem {
  constructor(
    public id = 0,
    public type = 0,
    public num = 0,
  ) {}

  initFromArray([type, id, num]: readonly number[]): void {
    Object.assign(this, { type, id, num });
  }
}
