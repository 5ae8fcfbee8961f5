import type { EmRPCondition } from '#game/redpoint/RedPointConst';
import { RedPointTree } from '#game/redpoint/RedPointTree';
import { Core } from '#main/core/Core';

/** Shows an item's count on screen. */
export interface RedPointObject {
  setRedPointItem(item: RedPointItem): void;
  updateRedPoint(showType: number, count: number, item: RedPointItem): void;
}

export const PLAIN_DOT = 0;
const NO_DOT = -1;

/** A counter in the badge tree: what its own rule has added, plus the counts of its children. */
export class RedPointItem {
  count = 0;
  readonly showType = PLAIN_DOT;
  private readonly _redPointObjs = new Set<RedPointObject>();

  /** Registers the item under its name, and for the given conditions. */
  constructor(
    readonly nodeName: string,
    public parent?: RedPointItem,
    conditions: readonly EmRPCondition[] = [],
  ) {
    RedPointTree.Inst.addRedPointItem(this);
    for (const condition of conditions) Core.redPoint.registerConditionCheck(condition, this);
  }

  /** The item's own rule. An item without one only sums its children. */
  conditionCheck(_condition: EmRPCondition, _argument?: unknown): void {}

  /** The count stops at 0, and the parent receives only the change that was applied. */
  updateCount(delta: number): void {
    const applied = Math.max(delta, -this.count);
    this.count += applied;
    this.showRedPoint();
    this.parent?.updateCount(applied);
  }

  updateShowRed(show: boolean): void {
    if (show !== this.count > 0) this.updateCount(show ? 1 : -this.count);
  }

  setRedPointObject(badge: RedPointObject | undefined): void {
    if (!badge) return;
    this._redPointObjs.add(badge);
    badge.setRedPointItem(this);
    this.showRedPoint();
  }

  removeRedPointObject(badge: RedPointObject): void {
    this._redPointObjs.delete(badge);
  }

  showRedPoint(): void {
    const showType = this.count > 0 ? this.showType : NO_DOT;
    for (const badge of this._redPointObjs) badge.updateRedPoint(showType, this.count, this);
  }

  // Nothing calls the members below

  /** The count stays with the old parent. */
  changeParent(parent: RedPointItem | undefined): void {
    this.parent = parent;
  }
}
