/*
 * Wires the buttons of a panel to the methods of its own controller as the node loads.
 */
import { Component } from '#engine/Component';
import type { Label } from '#engine/widgets/Label';
import { BSCtrl } from '#game/battle_ui/end/older/BSCtrl';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { getLabelByPath, getNodeByPath } from '#main/core/view/NodeUtil';

/** A stand-alone "become stronger" panel. `CombatEndView` has buttons of its own. */
export class BSView extends Component {
  readonly ctrl = new BSCtrl();
  labels: Label[] = [];

  override onLoad(): void {
    const { node, ctrl } = this;
    this.labels = ['Label01', 'Label02'].map((name) => getLabelByPath(node, name)!);
    for (const n of ['01', '02', '03'] as const) {
      // `as const` above keeps the suffixes literal, so a name such as `becomeStronger01` is
      // checked against `BSCtrl` when compiling.
      BtnUtil.btnTween(getNodeByPath(node, `Button${n}`)!, () => ctrl[`becomeStronger${n}`]());
    }
  }
}
