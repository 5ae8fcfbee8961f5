/** A condition in the legacy tables: an id, a kind and two amounts. */
export class ItemStruct {
  readonly isValid = true;

  constructor(
    readonly id: number,
    readonly type: number,
    readonly num1: number,
    readonly num2: number,
    readonly rtype: number,
  ) {}
}
