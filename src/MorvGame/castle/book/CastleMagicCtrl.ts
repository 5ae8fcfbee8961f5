/*
 * Links skill level-ups to the magic book's page: the event's skill id goes to the view, which
 * redraws that one book. Creating the controller already subscribes it.
 */
import type { CastleMagicModel } from '#game/castle/book/CastleMagicModel';
import type { CastleMagicView } from '#game/castle/book/CastleMagicView';
import { Core } from '#main/core/Core';

/** The magic book: a shelf with one book for each skill. */
export class CastleMagicCtrl {
  constructor(
    readonly magicView: CastleMagicView,
    readonly magicModel: CastleMagicModel,
  ) {
    this.registerListener();
    magicView.setCtrl(this);
  }

  updateListView(): void {
    this.magicView.updateListView();
  }

  registerListener(): void {
    Core.message.on('event_skill_level_up', this.onSkillLevelUp, this);
  }

  /**
   * Event, method and target must be the same as in `registerListener`, or `off` finds nothing to
   * remove.
   */
  unRegisterListener(): void {
    Core.message.off('event_skill_level_up', this.onSkillLevelUp, this);
  }

  private onSkillLevelUp(_event: string, skillId: number): void {
    this.magicView.updateSingleSkill(skillId);
  }
}
