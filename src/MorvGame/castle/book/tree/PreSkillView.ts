/*
 * Shows up to three required cards and the connecting route that fits their number. It also marks
 * its cards as activated when the tree's award has been picked.
 */
import { CARD_ROW, TreeSection } from '#game/castle/book/tree/TreeSection';
import { Core } from '#main/core/Core';

/** The cards that have to be taken first. */
export class PreSkillView extends TreeSection {
  override onLoad(): void {
    this.addFaces(CARD_ROW);
    this.listen(Core.message, 'PickSkillAchievement', this.onPickSkillAchievement);
  }

  override buildSelf(): void {
    const needed = this.card?.preSkill ?? [];
    this.showCards(needed, { front: true });
    // One card needs neither route, two use `route2`, and three or more use `route3`.
    this.node.getChildByName('route2')!.active = needed.length === 2;
    this.node.getChildByName('route3')!.active = needed.length > 2;
  }

  onPickSkillAchievement(): void {
    for (const face of this.faces) if (face.node.active) face.setActivated(1);
  }
}
