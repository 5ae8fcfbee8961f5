/*
 * Shows the card itself, and once its achievement has been picked, shows the reward and tells the
 * required cards through `PickSkillAchievement`.
 */
import { TreeSection } from '#game/castle/book/tree/TreeSection';
import { showRewardBox } from '#game/city/rewards/AwardDialogUI';
import { Core } from '#main/core/Core';

/** The card that the tree is about. */
export class TriggerSkillView extends TreeSection {
  override onLoad(): void {
    this.addFaces(['CardItem01']);
    this.bindAward((reply) => {
      showRewardBox(reply);
      Core.message.dispatchEvent('PickSkillAchievement');
    });
  }

  override buildSelf(): void {
    // The list has exactly one id, so this section isn't hidden.
    this.showCards([this.cardId]);
  }
}
