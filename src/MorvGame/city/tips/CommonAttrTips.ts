/*
 * Shows the base, upgrade and gemstone parts of an attribute in a small card under a row. `open`
 * takes the tip from the pool, fills it, adds it to the root and only then places the card. A
 * touch on the background or the message `CLOSEPREFAB` closes it.
 */
import type { Node } from '#engine/Node';
import { placeOnScreen } from '#game/city/tips/placement';
import { BundleID } from '#main/core/assets/BundleID';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';
import { EResPath } from '#main/ui/EResPath';
import { MBaseView } from '#main/ui/MBaseView';

type Value = number | string;

export interface AttributeParts {
  baseValue: Value;
  upgradeValue: Value;
  gemstoneValue: Value;
}

const GAP = 10;

/** Shows what a skill's attribute is made of. */
export class CommonAttrTips extends MBaseView {
  /** Opens the tip above all screens, just below the given row. */
  static open(values: AttributeParts, row: Node): void {
    // Read before loading, so the callback doesn't depend on the row still being there.
    const { bottom } = row.worldBox;
    PoolSystem.Inst.getNode(BundleID.MorvBundle, EResPath.CommonAttrTips, (error, tip) => {
      if (!tip) {
        console.error(error);
        return;
      }
      tip.getComponent(CommonAttrTips)!.init(values);
      Core.gui.root.addChild(tip);
      const card = tip.getChildByName('bg')!;
      // `toLocal` needs the tip in the tree. With the row's bottom at a local 300 and a card 120
      // high, the centre goes to 300 - 10 - 60 = 230, leaving the gap of 10 above the card.
      placeOnScreen(card, 0, tip.toLocal(0, bottom).y - GAP - card.height / 2);
    });
  }

  init({ baseValue, upgradeValue, gemstoneValue }: AttributeParts): void {
    this.setLabelStr(this.getNode('bg/lab1'), textByKey('castle_book_tips_9', baseValue));
    this.setLabelStr(this.getNode('bg/lab2'), textByKey('castle_book_tips_10', upgradeValue));
    this.setLabelStr(this.getNode('bg/lab3'), textByKey('castle_book_tips_11', gemstoneValue));
  }

  override start(): void {
    this.listen(this.getNode('BackGround')!, 'touch-end', this.close);
    this.listen(Core.message, 'CLOSEPREFAB', this.close);
  }
}
