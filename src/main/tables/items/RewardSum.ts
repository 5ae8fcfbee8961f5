import { ItemNumStruct } from '#main/tables/items/ItemNumStruct';

interface Stack {
  id: string;
  type?: number;
  num: number;
}

/** Adds rewards up: one stack for each item, in the order in which the items came. */
export class RewardSum {
  private readonly byId = new Map<string, ItemNumStruct>();

  get stacks(): ItemNumStruct[] {
    return [...this.byId.values()];
  }

  /** Replaces what there is of the item. */
  set({ id, type, num }: Stack): void {
    this.byId.set(id, new ItemNumStruct(id, type, num));
  }

  add(stacks: readonly Stack[], times = 1): void {
    for (const { id, type, num } of stacks) {
      const sum = this.byId.get(id);
      if (sum) sum.num += num * times;
      else this.set({ id, type, num: num * times });
    }
  }
}
