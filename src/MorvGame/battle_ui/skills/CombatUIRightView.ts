/*
 * Turns the children of `SkillList` into the slots of the skill bar and registers their
 * controllers.
 */
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { CombatUIRightCtrl } from '#game/battle_ui/skills/CombatUIRightCtrl';
import { SkillShowView } from '#game/battle_ui/skills/SkillShowView';
import { getNodeByPath } from '#main/core/view/NodeUtil';

export class CombatUIRightView extends Component {
  readonly ctrl = new CombatUIRightCtrl();

  get rootNode(): Node {
    return this.node;
  }

  override onLoad(): void {
    this.ctrl.setView(this);
    // The order of the children matters: free slots are given out from the front, and a phantom
    // battle hides the last two.
    for (const slot of getNodeByPath(this.node, 'SkillList')!.children) {
      this.ctrl.addSkillView(slot.addComponent(SkillShowView).ctrl);
    }
  }
}
