/*
 * Gives the abyss skill list its five slots and ties the controller's message subscriptions to the
 * life of the component.
 */
import { Component } from '#engine/Component';
import { SkillListCtrl } from '#game/battle_ui/skills/SkillListCtrl';
import { SkillView } from '#game/battle_ui/skills/SkillView';
import { getNodeByPath } from '#main/core/view/NodeUtil';

const SLOTS = ['Skill01', 'Skill02', 'Skill03', 'Skill04', 'Skill05'];

export class SkillListView extends Component {
  readonly ctrl = new SkillListCtrl();

  override onLoad(): void {
    this.ctrl.setView(this);
    for (const name of SLOTS) this.ctrl.setSkillView(getNodeByPath(this.node, name)!.addComponent(SkillView));
    // Comes last, so that the slots are registered before the first skill message can arrive.
    this.ctrl.viewOnLoad();
  }

  override onDestroy(): void {
    this.ctrl.viewOnDestroy();
  }

  /**
   * Destroying the component leads to `onDestroy`, where the controller unsubscribes.
   */
  hide(): void {
    this.destroy();
  }
}
