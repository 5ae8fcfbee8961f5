/*
 * Opens the popup for one card and hands its id to three sections: required cards, the card itself
 * and excluded cards. The id waits in `pending` until an update, when the sections have been
 * created by `onLoad`. Each section then redraws itself on its own update.
 */
import { Component } from '#engine/Component';
import { MutualExclusionView } from '#game/castle/book/tree/MutualExclusionView';
import { PreSkillView } from '#game/castle/book/tree/PreSkillView';
import type { TreeOptions, TreeSection } from '#game/castle/book/tree/TreeSection';
import { TriggerSkillView } from '#game/castle/book/tree/TriggerSkillView';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { openPopup } from '#main/ui/openPopup';
import { UIID } from '#main/ui/UIID';

/** Shows what a card needs and what it excludes. */
export class SpecialSkillsTreeView extends Component {
  static open(cardId: number): void {
    openPopup(UIID.SpecialSkillsTree, SpecialSkillsTreeView, (view) => view.setOptions({ cardId }));
  }

  private sections: TreeSection[] = [];
  /**
   * Holds the options between `setOptions` and the next update, so it doesn't matter whether they
   * are set before or after `onLoad`.
   */
  private pending: TreeOptions | undefined;

  setOptions(options: TreeOptions): void {
    this.pending = options;
  }

  override onLoad(): void {
    const child = (path: string) => this.node.getChildByPath(path)!;
    BtnUtil.btnTween(child('Container/BtnClose'), () => this.closeSelf());
    BtnUtil.btnClick(child('MaskBg'), () => this.closeSelf());
    this.sections = [
      child('Container/SkillShow/PreSkill').addComponent(PreSkillView),
      child('Container/SkillShow/TriggerSkill').addComponent(TriggerSkillView),
      child('Container/SkillShow/MutualExclusion').addComponent(MutualExclusionView),
    ];
    TweenUtil.commonLayerPop(this.node, 'Container');
  }

  override update(): void {
    if (!this.pending) return;
    for (const section of this.sections) section.setOptions(this.pending);
    // Cleared once handed over; otherwise each frame would mark the sections as changed and
    // rebuild them.
    this.pending = undefined;
  }

  closeSelf(): void {
    // The sections go first, as `doDestroy` also takes down the card faces that they hold.
    for (const section of this.sections) section.doDestroy();
    this.destroy();
    Core.gui.remove(UIID.SpecialSkillsTree);
  }
}
