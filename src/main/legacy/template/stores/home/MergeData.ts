/*
 * Keeps merges as arrays that begin with their id, and finds or replaces them by it.
 */
import { deepClone } from '#main/core/older/common/clones';
import { withAccessors } from '#main/legacy/template/stores/methods';
import { replaceOrAppend } from '#main/legacy/template/stores/replaceOrAppend';

type Merge = [id: number, ...unknown[]];

class Fields {
  mergeData: Merge[] = [];
  changeData: unknown;
}

/** The older template's merges. */
export default class MergeData extends withAccessors(Fields, (store) => store, {
  changeData: 'getChangeData setChangeData',
}) {
  init(merges: Merge[]): void {
    this.mergeData = merges;
  }

  /** Returns a copy, or 0 if there is none. */
  getMergeDataByID(id: number): Merge | 0 {
    // Since callers get a copy, their changes reach the store only through `setMergeData`. An
    // unknown id finds undefined, which ends as 0.
    return deepClone(this.mergeData.find((merge) => merge[0] === id)) ?? 0;
  }

  setMergeData(merge: Merge): void {
    replaceOrAppend(this.mergeData, merge, ([id]) => id === merge[0]);
  }
}
