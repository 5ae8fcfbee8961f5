import { keyMaker } from '#game/redpoint/nodeNames';
import { EmRPCondition } from '#game/redpoint/RedPointConst';
import { RedPointItem } from '#game/redpoint/RedPointItem';

/** For each condition, returns the change of the item's count. */
export type Rule = Partial<Record<EmRPCondition, (item: RedPointItem, argument: unknown) => number>>;

/** A leaf whose rule is a table. */
export class RuleItem extends RedPointItem {
  constructor(
    nodeName: string,
    parent: RedPointItem | undefined,
    conditions: readonly EmRPCondition[],
    private readonly rule: Rule,
  ) {
    super(nodeName, parent, conditions);
  }

  override conditionCheck(condition: EmRPCondition, argument?: unknown): void {
    const change = this.rule[condition];
    if (change) this.updateCount(change(this, argument));
  }
}

/** Lit from the start until its update. */
export class OnceItem extends RuleItem {
  constructor(nodeName: string, parent: RedPointItem, update: EmRPCondition) {
    super(nodeName, parent, [update], { [EmRPCondition.All]: () => 1, [update]: () => -1 });
  }
}

/** Sums its children and passes checks on to them. */
export class GroupItem extends RedPointItem {
  readonly _items = new Map<string | number, RedPointItem>();

  refreshRedPoint(condition: EmRPCondition, key: string | number, argument?: unknown): void {
    this._items.get(key)?.conditionCheck(condition, argument);
  }
}

/** A tab with three cells that are each lit until their update. */
export class CellGroup extends GroupItem {
  constructor(nodeName: string, parent: RedPointItem, prefix: string, update: EmRPCondition) {
    super(nodeName, parent);
    for (const cell of [1, 2, 3])
      this._items.set(cell, new OnceItem(keyMaker(prefix)(nodeName, cell), this, update));
  }
}
