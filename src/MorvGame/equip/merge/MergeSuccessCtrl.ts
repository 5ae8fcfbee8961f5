/*
 * Lists what a merge made and lets the first cells appear one after another. The list node and the
 * data must be set before viewStart, which looks up the products, adjusts the layout and fills the
 * grid. A running count of revealed cells gives each new one its place in the sequence.
 */
import type { Node } from '#engine/Node';
import { VirtualList } from '#engine/widgets/VirtualList';
import { reveal } from '#game/city/rewards/reveal';
import { EChooseCellType } from '#game/equip/EChooseCellType';
import { EViewType } from '#game/equip/gems/GemstoneIconCtrl';
import {
  type MergeResult,
  mergeKind,
  type Portion,
  portionsOf,
  showPortion,
} from '#game/equip/merge/mergeKinds';
import { BagGrid } from '#game/equip/page/BagGrid';
import { Core } from '#main/core/Core';
import { UIID } from '#main/ui/UIID';

const CELL_SIZE = 154;
/** These drop into place one after another; those further down are simply there. */
const REVEALED = 15;
/**
 * Multiplied by the number of cells revealed before: the first gets 0, the third 0.1 and the
 * fifteenth 0.7.
 */
const REVEAL_SECONDS = 0.05;

/** Shows what a merge made. */
export class MergeSuccessCtrl {
  private list: Node;
  private made: MergeResult = {};
  private type = EChooseCellType.Equip;
  private cellsMade = 0;

  setGemstoneContainer(list: Node): void {
    this.list = list;
  }

  setData(made: MergeResult, type: EChooseCellType): void {
    this.made = made;
    this.type = type;
  }

  viewStart(): void {
    // The keys are uids, which portionsOf looks up among the player's stacks, so the record must
    // already hold the products.
    const entries = Object.entries(this.made).map(([id, { count }]) => ({ id, count }));
    const portions = portionsOf(this.type, entries);
    const list = this.list.getComponent(VirtualList)!;
    // A single row is centred.
    if (portions.length <= list.columns) {
      // Never 0, even if nothing was found. The margin shares out the height that one cell leaves
      // free: a list 454 high gives (454 - 154) / 2 = 150.
      list.columns = Math.max(1, portions.length);
      list.margin = (this.list.height - CELL_SIZE) / 2;
    }
    new BagGrid<Portion>(this.list, mergeKind(this.type).cell, (cell, portion) =>
      this.show(cell, portion),
    ).show(portions);
  }

  closeSelf(): void {
    Core.gui.remove(UIID.MergerResult);
  }

  private show(cell: Node, portion: Portion): void {
    showPortion(cell, portion, EViewType.Display);
    // A cell that already has a parent is being bound again and must not drop in a second time.
    if (cell.parent || this.cellsMade >= REVEALED) return;
    reveal(cell, REVEAL_SECONDS * this.cellsMade++, portion.stack.quality);
  }
}
