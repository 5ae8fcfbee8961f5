import { ItemNumStruct } from '#main/tables/items/ItemNumStruct';

interface Stack {
  id: string;
  type?: number;
  num: number;
}

/** Accumulates rewards into one stack per item, in insertion order. */
export class RewardSum {
  private readonly byId = new Map<string, ItemNumStruct>();

  get stacks(): ItemNumStruct[] {
    return [...this.byId.values()];
  }

  /** Overwrites the item's accumulated amount. */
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
