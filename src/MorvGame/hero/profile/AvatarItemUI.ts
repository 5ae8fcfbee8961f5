/*
 * Draws one cell and passes its taps on to the controller. The controller must be set before start
 * runs, because start asks it at once for the picture, the marks and the name.
 */
import { showPicture } from '#game/hero/fashion/fashionViews';
import type { AvatarItemCtrl } from '#game/hero/profile/AvatarItemCtrl';
import { BaseView } from '#main/ui/BaseView';

/** The cell of an avatar or a frame. */
export class AvatarItemUI extends BaseView {
  ctrl: AvatarItemCtrl;

  override start(): void {
    this.listen(this.node, 'click', () => this.ctrl.choose());
    this.ctrl.viewOnStart();
  }

  initIcon(path: string, isChosen: boolean, isOwned: boolean): void {
    showPicture(this.getNode('icon'), path);
    this.setNodeActive(this.getNode('choose'), isChosen);
    this.setNodeActive(this.getNode('lockNode'), !isOwned);
  }

  initName(name: string): void {
    this.setLabelStr(this.getNode('name'), name);
  }

  /**
   * Can only add the mark; the list has to take the old one off first.
   */
  updateChooseState(): void {
    this.setNodeActive(this.getNode('choose'), true);
  }
}
