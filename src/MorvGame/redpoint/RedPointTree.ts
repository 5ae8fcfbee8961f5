import { EmRPCondition } from '#game/redpoint/RedPointConst';
import type { RedPointItem } from '#game/redpoint/RedPointItem';
import { Singleton } from '#main/core/Singleton';

/** The registry of the badge tree's items. */
export class RedPointTree extends Singleton<RedPointTree>() {
  private readonly _rpItemMap = new Map<string, RedPointItem>();
  private _rpItems: RedPointItem[] = [];
  /** Items before this index have had their full check. */
  private _rpItemIdx = 0;

  getRedPointItem(nodeName: string): RedPointItem | undefined {
    return this._rpItemMap.get(nodeName);
  }

  /** The first item of a name wins. */
  addRedPointItem(item: RedPointItem): void {
    if (this._rpItemMap.has(item.nodeName)) return;
    this._rpItemMap.set(item.nodeName, item);
    this._rpItems.push(item);
  }

  /** Runs the full check on the items below the index `bound` that haven't had it. 0 means all of them. */
  refreshRedPointTree(bound = 0): void {
    const { length } = this._rpItems;
    const end = bound > 0 ? Math.min(bound, length) : length;
    while (this._rpItemIdx < end) this._rpItems[this._rpItemIdx++].conditionCheck(EmRPCondition.All, 0);
  }

  clear(): void {
    this._rpItemMap.clear();
    this._rpItems = [];
    this._rpItemIdx = 0;
  }
}
